namespace Game;

/// <summary>The passes that belong to no event: which one is meant, how far it is, and what waits on it.</summary>
public static class LevelPasses
{
    /// <summary>Best levels of the player for one of the growth pass.</summary>
    public const int GrowthStep = 50;

    /// <summary>Mutant bosses for each pass of the raid.</summary>
    public const int RaidLevels = 50;

    const int GrowthLevels = 20, ExtraGuards = 2, RaidExpPerLevel = 50;

    static readonly LevelPassType[] _raids = [LevelPassType.NORMALMBR1, LevelPassType.NORMALMBR2, LevelPassType.NORMALMBR3];

    /// <summary>Each boss is a whole level, and nothing lies between two of them.</summary>
    public static bool IsByBoss(LevelPassType type) => _raids.Contains(type);

    public static LevelPass? Of(User player, LevelPassType type) =>
        type == LevelPassType.QUEST ? player.Quests.LevelPass : player.LevelPassData.GetValueOrDefault(type);

    /// <summary>The rewards, one entry for each row. Event passes have theirs with the event.</summary>
    public static List<LevelPassData> DataOf(LevelPassType type) => type switch
    {
        LevelPassType.QUEST => DataRepository.Instance.QuestData.LevelPassData,
        LevelPassType.GROWTH => DataRepository.Instance.ConstantsData.GrowthLevelPassData,
        _ => DataRepository.Instance.MutantBossRaidData.NormalMBRLevelPassData.GetValueOrDefault(type) ?? [],
    };

    /// <summary>The text with its name.</summary>
    public static string NameOf(LevelPassType type) => type switch
    {
        LevelPassType.GROWTH => "zorvik_growth_achievement_package_1",
        LevelPassType.NORMALMBR1 => "zorvik_normal_mbr_pass_1",
        LevelPassType.NORMALMBR2 => "zorvik_normal_mbr_pass_2",
        LevelPassType.NORMALMBR3 => "zorvik_normal_mbr_pass_3",
        _ => "levelpass",
    };

    /// <summary>All that can be claimed now, level by level.</summary>
    public static List<Item> Waiting(LevelPass pass, List<LevelPassData> data)
    {
        var items = new List<Item>();
        for (var level = 0; level < pass.Level; level++)
            foreach (var row in data.OrderBy(row => row.Tier))
                if (pass.IsOwned(row.Tier) && !pass.IsClaim(row.Tier, level) && level < row.RewardTable.Length) items.AddRange(row.RewardTable[level]);
        return items;
    }

    /// <summary>Groups more that may guard a base: a gift of the last row of the quest pass, whatever else was bought.</summary>
    public static int GuardBonus(User player) =>
        player.Quests.LevelPass is { } pass && (pass.Tier & LevelPassTierType.Tier3) != 0 ? ExtraGuards : 0;

    public static int GrowthLevel(User player) => Math.Min(player.Record.BestLevel / GrowthStep, GrowthLevels);

    /// <param name="pass">Counted from 0.</param>
    public static int RaidLevel(User player, int pass) => Math.Clamp(player.MutantBossData.Level - RaidLevels * pass, 0, RaidLevels);

    /// <summary>Two kinds of pass follow what the player has reached: the best level, and the boss of the raid.</summary>
    public static void Follow(User player)
    {
        if (Of(player, LevelPassType.GROWTH) is { } growth)
            (growth.Exp, growth.Level) = (player.Record.BestLevel, GrowthLevel(player));
        for (var i = 0; i < _raids.Length; i++)
            if (Of(player, _raids[i]) is { } raid)
            {
                raid.Level = RaidLevel(player, i);
                raid.Exp = RaidExpPerLevel * raid.Level;
            }
    }
}
