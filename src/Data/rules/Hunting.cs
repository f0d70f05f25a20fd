namespace Game;

/// <summary>Whom a group beats, and what that yields.</summary>
public static class Hunting
{
    /// <summary>Gold prey is numbered from here on.</summary>
    public const int FirstGold = 1000;

    /// <summary>From these places on, prey yields more and is drawn larger.</summary>
    public const int Medium = 30, Large = 90;

    /// <summary>Levels from which on the greatest prey of the last map pays three and five times.</summary>
    const int TripleLevel = 2306, FivefoldLevel = 2503;

    const float EventBoost = 1.5f, BonusOfTheDay = 0.5f;

    /// <summary>The most of thatch, hide and claw, by map and size of the prey.</summary>
    static readonly int[][] _rewardTable = [[1, 2, 3], [4, 5, 6], [8, 10, 12], [14, 16, 18], [20, 22, 24]];

    static readonly int[][] _metal = [[0, 0, 0], [0, 0, 0], [0, 0, 0], [4, 5, 6], [7, 8, 9]];

    /// <summary>Resources that prey can yield.</summary>
    public static IReadOnlyList<Define.ItemType> Resources { get; } =
        [Define.ItemType.Thatch, Define.ItemType.Hide, Define.ItemType.Claw, Define.ItemType.Metal];

    static int Quotient(int number, int by) => by == 0 ? 0 : number / by;

    /// <summary>Whether the group outlasts the prey. Nothing but strength counts, and it is no matter of luck.</summary>
    public static bool IsSuccess(FieldEnemy prey, IEnumerable<Status?> group)
    {
        var (hp, damage) = (0, 0);
        foreach (var status in group)
            if (status is not null) (hp, damage) = (hp + status.Hp, damage + status.Damage);
        return IsSuccess(prey, hp, damage);
    }

    public static bool IsSuccess(FieldEnemy prey, int hp, int damage) => Quotient(hp, prey.Damage) >= Quotient(prey.HP, damage);

    // --- Food

    /// <summary>What the prey pays without any boost.</summary>
    public static int GetFood(FieldEnemy prey, int map)
    {
        var level = prey.GetLevel();
        var times = level >= FivefoldLevel ? 5 : level >= TripleLevel ? 3 : 1;
        return DataRepository.Instance.ConstantsData.FoodValue[Math.Clamp(map, 0, Define.MapMaxLevel - 1)] * level * times;
    }

    /// <summary>By how much the player's boosts raise the food.</summary>
    public static float GetFoodScale(User player) =>
        (player.Fever.IsFever(Define.FeverType.Food) ? 2 : 1)
        * (1 + player.Fever.GetEventFeverValue(Define.FeverType.Food, Define.FeverType.EventFood));

    // --- Resources

    /// <summary>The most of a resource that the prey yields, 0 where there is none. The least is always 1.</summary>
    public static int GetMost(Define.ItemType resource, int map, int index)
    {
        var size = index < Medium ? 0 : index < Large ? 1 : 2;
        return (resource == Define.ItemType.Metal ? _metal : _rewardTable)[Math.Clamp(map, 0, Define.MapMaxLevel - 1)][size];
    }

    /// <summary>By how much the resource week raises this resource today.</summary>
    public static float GetResourceScale(User player, Define.ItemType resource)
    {
        var scale = player.Fever.IsEventFever(EventType.ResourceWeek, Define.FeverType.EventResource) ? EventBoost : 1;
        return IsBonusOfTheDay(player, resource) ? scale + BonusOfTheDay : scale;
    }

    static bool IsBonusOfTheDay(User player, Define.ItemType resource) =>
        player.PlayPhase >= UserPlayPhase.AFTER_HATCH70_EVENT
        && DataRepository.Event.IsOngoing(EventType.ResourceWeek)
        && DataRepository.Event.ResourceWeekData.resourceBonusWeek
            .GetValueOrDefault(TimeManager.CurrentTime.DayOfWeek, []).Contains(resource);

    /// <summary>How much of a raised amount the day's bonus has added.</summary>
    public static int GetBonusOfTheDay(User player, Define.ItemType resource, int amount) =>
        IsBonusOfTheDay(player, resource) ? (int)(amount * BonusOfTheDay / GetResourceScale(player, resource)) : 0;

    public static int Raise(int amount, float scale) => (int)MathF.Ceiling(amount * scale);
}
