namespace Server;

/// <summary>Finds creatures and lets them go.</summary>
public static class Herd
{
    public static UnitInfo Get(Call call, int id) => call.Player.GetUnit(id) ?? throw Refusal.Wrong($"no creature {id}");

    public static bool HasRoom(User player, int count = 1) => player.UnitDatas.Count + count <= Breeding.MaxUnitCount(player);

    /// <summary>Somebody who guarded a mate may have taken the last place a moment ago, and the game hears of it by this reply.</summary>
    public static bool IsTooLate(Call call, int count = 1) => call.IsTooLate(!HasRoom(call.Player, count));

    /// <summary>Dead creatures can be woken up for so long.</summary>
    static readonly TimeSpan _revivable = TimeSpan.FromHours(72);

    public static void Bury(User player, UnitInfo unit, DateTimeOffset now)
    {
        unit.RevivableTime = now + _revivable;
        player.UnitDatas.Remove(unit);
        player.DeadUnitDatas.Add(unit);
        Counters.Add(player, QuestConditionType.UNIT_DEATH);
    }

    /// <summary>Out of the nest and off the lists, with all that is noted of it.</summary>
    public static void Remove(Call call, UnitInfo unit)
    {
        Nesting.Leave(call, unit.Id);
        call.Player.UnitDatas.Remove(unit);
        call.Player.FavoriteUnitList.Remove(unit.Id);
        call.Notes.Growth.Remove(unit.Id);
    }
}
