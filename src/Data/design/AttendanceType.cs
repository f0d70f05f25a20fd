namespace Game;

public enum AttendanceType
{
    NONE = 0,
    NEW = 1,
    INDAYS_BOSS = 2,
}
