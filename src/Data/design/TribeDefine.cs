namespace Game;

/// <summary>The constants of the tribe map.</summary>
public static partial class TribeDefine
{
    public enum Season
    {
        Forest = 0,
        Crystal = 1,
        Metal = 2,
        Summer = 3,
        Undead = 4,
        Winter = 5,
    }

    /// <summary>Each season lasts two months.</summary>
    public static Season GetCurrentSeason(DateTimeOffset nowUtc) => (Season)((nowUtc.Month - 1) / 2);
}
