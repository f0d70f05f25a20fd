namespace Server;

/// <summary>What a battle leaves behind: wounds, graves, and a report in the mailbox.</summary>
public static class Reports
{
    public static void Add(User player, RewardData report)
    {
        report.Id = ++player.RewardCounter;
        player.RewardDatas.Add(report);
    }

    public static List<KeyValuePair<int, int>> Count(IEnumerable<Item> items) => [.. items.Select(item => KeyValuePair.Create((int)item.Type, item.Amount))];

    /// <summary>Those of the player's own fallen creatures.</summary>
    public static List<KeyValuePair<int, int>> Bones(BattleResultData result) =>
        result.FirstUnitGainBones > 0 ? [new((int)Define.ItemType.Bone, result.FirstUnitGainBones)] : [];

    /// <summary>The members of a group as they stand in a battle.</summary>
    public static List<UnitInfo> InOrder(User player, IEnumerable<int> units) => [.. units.Order().Select(player.GetUnit).OfType<UnitInfo>()];

    public static void Wound(User player, IEnumerable<int> units, BattleResultData result, DateTimeOffset now)
    {
        foreach (var (unit, hurt) in InOrder(player, units).Zip(result.FirstUnitHurts))
        {
            if (hurt == 0) continue;
            (unit.Status.Hurt, unit.Status.HealTime) = (Math.Min(unit.Status.Hurt + hurt, unit.Status.Hp), now);
            if (unit.Status.IsDead()) Herd.Bury(player, unit, now);
        }
    }
}
