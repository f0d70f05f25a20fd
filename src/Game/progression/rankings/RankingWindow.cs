namespace Game;

/// <summary>Until rankings are made anew, what was fetched is still right.</summary>
static class RankingWindow
{
    const int Minutes = RankingInfo.Minutes;

    /// <summary>When the present rankings were made.</summary>
    public static DateTimeOffset Start
    {
        get
        {
            var now = TimeManager.CurrentTime;
            return now - TimeSpan.FromMinutes(now.Minute % Minutes) - TimeSpan.FromSeconds(now.Second);
        }
    }

    public static bool IsOpen(DateTimeOffset start) => TimeManager.CurrentTime - start < TimeSpan.FromMinutes(Minutes);
}
