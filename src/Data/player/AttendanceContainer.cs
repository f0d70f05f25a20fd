namespace Game;

public class AttendanceContainer
{
    public AttendanceData? NewUser { get; set; }
    public bool InDaysBossKilled { get; set; }
    public bool ClaimBossKilled { get; set; }

    public AttendanceData? GetAttendance(AttendanceType type) =>
        type == AttendanceType.NEW && NewUser?.IsValid() == true ? NewUser : null;
}
