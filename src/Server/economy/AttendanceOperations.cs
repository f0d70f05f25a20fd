namespace Server;

/// <summary>Gifts for coming back: one for each day, and one for a week without a gap.</summary>
public static class AttendanceOperations
{
    public static void AddTo(IDictionary<string, Operation> api) => api["user/attendance-claim"] = Claim;

    static void Claim(Call call)
    {
        call.Include(nameof(User.Attendance), nameof(User.OtherRewardDatas));
        if (call.Player.Attendance.GetAttendance(call.Body.Enum<AttendanceType>("type")) is { } days)
            Passes.HandOver(call, call.Body.Bool("isContinuous") ? TakeStreak(days) : TakeDays(days), "attendance");
    }

    /// <summary>All that was earned, when the days are over.</summary>
    public static List<Item> TakeRest(AttendanceData days) => [.. TakeDays(days), .. TakeStreak(days)];

    static List<Item> TakeDays(AttendanceData days)
    {
        var gifts = DataRepository.Instance.AttendanceData.DailyRewards[days.Type][days.ClaimAccumulatedDays..days.AccumulatedDays];
        days.ClaimAccumulatedDays = days.AccumulatedDays;
        return [.. gifts.SelectMany(day => day)];
    }

    static List<Item> TakeStreak(AttendanceData days)
    {
        if (days is not { ClaimContinuousDays: 0, HasStreak: true }) return [];
        days.ClaimContinuousDays = 1;
        return [.. DataRepository.Instance.AttendanceData.New7DaysRewards];
    }
}
