namespace Game;

/// <summary>What breeding takes: room, food, time and luck.</summary>
public static class Breeding
{
    /// <summary>Creatures for which each nest gives room at home.</summary>
    public const int PlacesOfOneNest = 5;

    const int FirstNests = 9, NestsPerLevel = 3, HatchesForBoosts = 15;

    /// <summary>Nests that a film or a ticket pays for on one day.</summary>
    public const int FreeNestsPerDay = 3;

    /// <summary>Grown creatures that nobody can send away: without a pair the game would be over.</summary>
    public const int KeptAtHome = 2;

    static ConstantsData Constants => DataRepository.Instance.ConstantsData;

    /// <summary>A level beyond the table counts as the last one.</summary>
    static T At<T>(IReadOnlyList<T> table, int level) => table[Math.Clamp(level, 0, table.Count - 1)];

    /// <summary>Living creatures that the base has room for.</summary>
    public static int MaxUnitCount(User player) =>
        At(Constants.BaseUnitCount, player.IncubatorLevel) + PlacesOfOneNest * player.NestDatas.Count;

    /// <summary>By then a herd looks all alike, and whatever makes a pair quicker or luckier is worth knowing.</summary>
    public static bool CanBoost(User player) => player.UnitCounter >= HatchesForBoosts || player.PlayPhase > UserPlayPhase.AFTER_HATCH30_QUEST;

    /// <summary>Places in the incubator, and as many nests.</summary>
    public static int MaxEggCount(User player) => At(Constants.IncubatorMaxEggCount, player.IncubatorLevel);

    /// <summary>Counts the nests that were ever built.</summary>
    public static bool CanBuildNest(User player) => player.NestCounter < FirstNests + NestsPerLevel * player.IncubatorLevel;

    /// <summary>Whether the player holds what a level of nest or incubator costs. There is no level without a price.</summary>
    public static bool CanPay(User player, IReadOnlyDictionary<int, Dictionary<Define.ItemType, int>> prices, int level) =>
        prices.TryGetValue(level, out var price) && price.All(item => player.GetItem(item.Key) >= item.Value);

    /// <summary>Food for the next nest.</summary>
    public static int NestFoodCost(User player) =>
        Constants.NestBuildFoodBaseCost + Constants.NestBuildFoodCost * (player.NestDatas.Count - 1);

    /// <summary>What the player's VIP level takes off or adds; nothing while VIP does not run.</summary>
    public static VipEffect Vip(User player) =>
        player.Vip.IsApply ? player.Vip.Effect : new VipEffect();

    /// <summary>
    /// The multiplier of the mutation chance for a pair. A boost that was used up by the egg now lying in the nest counts
    /// no more.
    /// </summary>
    public static int MutationRate(User player, UnitInfo first, UnitInfo second, EggStatus? laid = null)
    {
        var rate = 1 + Bonus(first, laid) + Bonus(second, laid);
        return player.Fever.IsFever(Define.FeverType.Mutation) ? rate * 2 : rate;
    }

    static int Bonus(UnitInfo parent, EggStatus? laid)
    {
        if (laid is not null && laid.IsParent(parent.Id) && laid.CreatedTime >= parent.CanActionTime) return 0;
        if (parent.FeverEffect.HasFlag(FeverEffectType.Mutation_Nest)) return 1;
        return parent.FeverEffect.HasFlag(FeverEffectType.Mutation_Pheromone) ? 2 : 0;
    }

    /// <summary>Seconds of rest after an egg that was laid just now.</summary>
    public static int CoolDown(User player, UnitInfo parent, int nestLevel) =>
        parent.GetRemainingCoolDownPreview(player, TimeManager.CurrentTime, nestLevel);

    /// <summary>The egg saves more time than the incubator saves by itself.</summary>
    public static bool IsEggBoost(User player, EggStatus egg) =>
        (player.IncubatorLevel * 0.02f + 0.01f) * egg.GetNeedTime() < egg.BoostValue;

    /// <summary>Puts an egg into the incubator, with all that shortens its stay.</summary>
    public static void Incubate(User player, EggStatus egg)
    {
        var share = 1 - Vip(player).IncubatingBoost;
        if (share < 1) egg.FeverEffect |= FeverEffectType.Incubating_VIP;
        if (FieldTowers.HelpOf(TribeStructureType.HatchingBuffTower, player) is > 0 and var help)
        {
            share *= 1 - help;
            egg.FeverEffect |= FeverEffectType.Incubating_Tower;
        }
        foreach (var fever in new[] { Define.FeverType.CoolTime, Define.FeverType.Incubator })
        {
            if (!player.Fever.IsFever(fever)) continue;
            share *= 0.5f;
            egg.FeverEffect |= FeverEffectType.Incubating_Fever;
        }
        share *= 1 - At(Constants.IncubatorLevelBoostValue, player.IncubatorLevel);
        egg.StartIncubateTime = TimeManager.CurrentTime;
        egg.BoostValue = (int)(egg.GetNeedTime() * (1 - share));
    }
}
