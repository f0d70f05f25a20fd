namespace Game;

public interface IRankingModuleData
{
    string RankingRewardTag { get; set; }
    RankingModuleData RankingData { get; set; }
}

public interface IThemeRankingModuleData
{
    Dictionary<int, IRankingModuleData> ThemeRanking { get; set; }
}

/// <summary>What the ranks of an event receive.</summary>
public class RankingModuleData
{
    /// <summary>Best rank first.</summary>
    public List<EventRankReward> Rewards { get; set; } = [];

    /// <summary>For the ranks of tribes; only some events have them.</summary>
    public List<EventRankReward>? BonusRewards { get; set; }
}
