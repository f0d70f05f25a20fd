namespace Game;

/// <summary>The "attendance" sheet: rewards for coming back every day.</summary>
public class AttendanceRepository
{
    /// <summary>One entry for each day.</summary>
    public Dictionary<AttendanceType, List<Item[]>> DailyRewards { get; set; } = [];

    /// <summary>For seven days in a row.</summary>
    public Item[] New7DaysRewards { get; set; } = [];
    public Item[] New7DaysBossRewards { get; set; } = [];
}
