namespace Game;

/// <summary>Whom a tribe takes.</summary>
public class TribeRecruitmentCondition
{
    /// <summary>A tribe cannot ask for more.</summary>
    public const int HighestBestLevel = 1000, HighestIncubatorLevel = 5;

    /// <summary>0: anybody strong enough joins at once, and there are no limits. 1: one has to apply, and to meet both limits.</summary>
    public int IsInstantJoin { get; set; }
    public int BestLevelLimit { get; set; }

    /// <summary>As players count it: the first incubator has level 1.</summary>
    public int IncubatorLevelLimit { get; set; }

    public bool IsMetBy(User player) =>
        player.Record.BestLevel >= Math.Max(TribeData.LeastLevel, BestLevelLimit) && player.IncubatorLevel + 1 >= IncubatorLevelLimit;
}
