namespace Game;

/// <summary>A pass that brings something every day.</summary>
public class PassData
{
    public Define.PassType PassType { get; set; }
    public DateTimeOffset StartTime { get; set; }

    /// <summary>In days.</summary>
    public int PeriodValue { get; set; }

    /// <summary>Daily gifts taken so far.</summary>
    public int RewardCount { get; set; }
    public bool IsGetTodayReward { get; set; }

    public bool IsValid() => TimeManager.Instance.GetToday() < End;

    /// <summary>Whether a daily gift is due.</summary>
    public bool CanClaim() => IsValid() && PeriodValue - (End - TimeManager.Instance.GetToday()).Days >= RewardCount;

    DateTimeOffset End => StartTime.AddDays(PeriodValue);
}
