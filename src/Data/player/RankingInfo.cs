namespace Game;

/// <summary>One page of a ranking.</summary>
public class RankingInfo
{
    /// <summary>Rankings are made anew whenever the clock shows a multiple of so many minutes.</summary>
    public const int PeriodMinutes = 10;

    public List<UserRanking> Rankings { get; set; } = [];

    /// <summary>Null for a player who has no rank.</summary>
    public int? MyRank { get; set; }
}

/// <summary>One player in a ranking.</summary>
public class UserRanking
{
    public int Rank { get; set; }
    public string UserId { get; set; } = "";
    public string UserName { get; set; } = "";
    public Skin? Zorvik { get; set; }
    public List<Medal> Medals { get; set; } = [];
    public string? TribeTag { get; set; }
    public TribeSymbol? TribeSymbol { get; set; }
    public double Score { get; set; }
}
