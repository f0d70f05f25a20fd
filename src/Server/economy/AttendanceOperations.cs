namespace Server;

/// <summary>Gifts for coming back: one for each day, and one for a week without a gap.</summary>
public static class AttendanceOperations
{
    const int Streak = 7;

    public static void AddTo(IDictionary<string, Operation> api) => api["user/attendance-claim"] = Claim;

    static void Claim(Call call)
    {
        call.Include(nameof(User.Attendance), nameof(User.OtherRewardDatas));
        if (call.Player.Attendance.GetAttendance(call.Body.Enum<AttendanceType>("type")) is not { } days) return;
        var sheet = DataRepository.Instance.AttendanceData;
        if (!call.Body.Bool("isContinuous"))
        {
            Mail.Send(call.Document!, sheet.DailyRewards[days.Type][days.ClaimAccumulatedDays..days.AccumulatedDays].SelectMany(day => day));
            days.ClaimAccumulatedDays = days.AccumulatedDays;
        }
        else if (days is { ClaimContinuousDays: 0, MaxContinuousDays: >= Streak })
        {
            Mail.Send(call.Document!, sheet.New7DaysRewards);
            days.ClaimContinuousDays = 1;
        }
    }
}
