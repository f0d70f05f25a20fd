namespace Game;

/// <summary>Tells where players come from and what they bring in. Here it is only written into the local log.</summary>
public static class Attribution
{
    // Films of this run that brought in something.
    static int IS_COUNT, RV_COUNT;

    public static bool LimitsSharing { get; set; }

    public static string UserId { get; set; } = "";

    /// <summary>Takes the link that opened the game, and what came along with it.</summary>
    public static Action<string?, string?>? OnLink { get; set; }

    public static void Start() => ServiceLog.Write("attribution", "start", ("limitsSharing", LimitsSharing));

    public static void Event(string name) => ServiceLog.Write("attribution", name, ("user", UserId));

    /// <summary>The fifth and the tenth film of a run are milestones.</summary>
    public static void SendRevenue(AdInfo ad)
    {
        ServiceLog.Write("attribution", "ad_revenue", ("unit", ad.UnitId), ("currency", "USD"), ("revenue", ad.Revenue));
        if (ad.Format == "REWARDED" && ++RV_COUNT is 5 or 10) Event($"RV_{RV_COUNT}");
        if (ad.Format == "INTER" && ++IS_COUNT is 5 or 10) Event($"IS_{IS_COUNT}");
    }
}
