using Newtonsoft.Json;

namespace Game;

/// <summary>How often the player has come since the attendance began.</summary>
public class AttendanceData
{
    /// <summary>Days in a row that bring a gift of their own.</summary>
    public const int Streak = 7;

    public AttendanceData() { }

    public AttendanceData(AttendanceType type, DateTimeOffset startDateTime, DateTimeOffset validDateTime) =>
        (Type, StartDateTime, ValidDateTime) = (type, startDateTime, validDateTime);

    public AttendanceType Type { get; set; }
    public int AccumulatedDays { get; set; }
    public int ContinuousDays { get; set; }
    public int MaxContinuousDays { get; set; }

    // Rewards taken.
    public int ClaimAccumulatedDays { get; set; }
    public int ClaimContinuousDays { get; set; }

    public DateTimeOffset StartDateTime { get; set; }

    /// <summary>It ends at the midnight that begins this day.</summary>
    [Granted] public DateTimeOffset ValidDateTime { get; set; }
    public DateTimeOffset? LastDateTime { get; set; }

    /// <summary>The best streak counts, even when a day was missed since.</summary>
    [JsonIgnore]
    public bool HasStreak => MaxContinuousDays >= Streak;

    public bool IsValid() => TimeManager.CurrentTime <= TimeManager.Midnight(ValidDateTime);
}
