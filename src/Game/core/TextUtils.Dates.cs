using System.Globalization;

namespace Game;

/// <summary>Dates and remaining times.</summary>
public static partial class TextUtils
{
    /// <summary>As the game's language writes dates, but by the calendar of the game: some languages count other years.</summary>
    internal static DateTimeFormatInfo DateForm
    {
        get
        {
            var culture = CultureInfo.GetCultureInfo(Texts.Language);
            var form = (DateTimeFormatInfo)culture.DateTimeFormat.Clone();
            if (form.Calendar is not GregorianCalendar && culture.OptionalCalendars.OfType<GregorianCalendar>().FirstOrDefault() is { } common)
                form.Calendar = common;
            if (Words.IsArabic && !form.AbbreviatedMonthNames[0].All(char.IsAscii))
            {
                // The date runs from left to right, and Arabic names in it would stand backwards.
                form.AbbreviatedMonthNames = form.AbbreviatedMonthGenitiveNames = [.. Enumerable.Range(1, 12).Select(month => $"{month}"), ""];
                (form.AMDesignator, form.PMDesignator) = ("AM", "PM");
            }
            return form;
        }
    }

    /// <summary>The day's short name.</summary>
    public static void ShowDay(Label label, DayOfWeek day) =>
        label.SayWords(Texts.Adopt(DateForm.GetAbbreviatedDayName(day)));

    static DateTimeOffset Local(DateTimeOffset time) => TimeZoneInfo.ConvertTime(time, Device.TimeZone);

    static TimeSpan NotNegative(TimeSpan span) => span < TimeSpan.Zero ? TimeSpan.Zero : span;

    internal static string Clock(TimeSpan span) => $"{span.Hours:D2}:{span.Minutes:D2}:{span.Seconds:D2}";

    // --- Moments

    /// <summary>"2026 - Dec - 24 UTC 9:05 PM"</summary>
    public static string GetUTCFormat(DateTimeOffset timeOffset) =>
        timeOffset.ToString("yyyy - MMM - dd 'UTC' h:mm tt", DateForm);

    /// <summary>"2026 - Dec - 24 10:05 PM", and below it "(GMT+01:00)".</summary>
    public static string GetLocalTimeFormat(DateTimeOffset timeOffset) =>
        Local(timeOffset).ToString("yyyy - MMM - dd h:mm tt<br>'(GMT'zzz')'", DateForm);

    /// <summary>The last day of something, where the player is: "2026-Dec-24 +01".</summary>
    public static string GetExpiryFormat(DateTimeOffset end) => Local(end).ToString("yyyy-MMM-dd zz", DateForm);

    /// <summary>"Dec-24 22:05"</summary>
    public static string GetMomentFormat(DateTimeOffset time) => Local(time).ToString("MMM-dd HH:mm", DateForm);

    /// <summary>"Dec-24 22:05 – Dec-31 22:05"</summary>
    public static string GetPeriodFormat(DateTimeOffset start, DateTimeOffset end) =>
        $"{GetMomentFormat(Util.SimpleTime(start))} {Words.To} {GetMomentFormat(Util.SimpleTime(end))}";

    // --- What is left, here of 27 hours, 15 minutes and 9 seconds. A new countdown takes GetRemainHourFormat3, which suits any length.

    /// <summary>"1d 03:15:09", and "0d 03:15:09" on the last day. No line ends between the days and the clock.</summary>
    public static string GetRemainFormat(TimeSpan timeSpan)
    {
        var left = NotNegative(timeSpan);
        return $"{left.Days}d\u00A0{Clock(left)}";
    }

    /// <summary>"27:15:09"</summary>
    public static string GetRemainHourFormat2(TimeSpan timeSpan)
    {
        var left = NotNegative(timeSpan);
        return $"{(int)left.TotalHours:D2}:{left.Minutes:D2}:{left.Seconds:D2}";
    }

    /// <summary>"1d 03:15:09", and "03:15:09" on the last day.</summary>
    public static string GetRemainHourFormat3(TimeSpan timeSpan)
    {
        var left = NotNegative(timeSpan);
        return left.Days > 0 ? GetRemainFormat(left) : Clock(left);
    }

    /// <summary>"27 h", in the player's language.</summary>
    public static string GetRemainHourFormat_OnlyHour(TimeSpan timeSpan) => timeSpan < TimeSpan.Zero
        ? "0" + Words.GetText("hours") : $"{(int)timeSpan.TotalHours} {Words.GetText("hours")}";

    /// <summary>"3 h 15 min 9 s", in the player's language: only for what never lasts a day.</summary>
    public static string GetRemainFormatNatural(TimeSpan timeSpan)
    {
        var small = $"{Words.GetDynamicText("time_minute", $"{timeSpan.Minutes}")} {Words.GetDynamicText("time_second", $"{timeSpan.Seconds}")}";
        return timeSpan.TotalHours >= 1 ? $"{Words.GetDynamicText("time_hour", $"{timeSpan.Hours}")} {small}" : small;
    }

    /// <summary>"27h 15min"; below an hour "15min", below a minute "9s".</summary>
    public static string GetRemainFormatWord(TimeSpan timeSpan) => (timeSpan.Days * 24 + timeSpan.Hours, timeSpan.Minutes) switch
    {
        (>= 1 and var h, >= 1 and var m) => $"{h}h\u00A0{m}min",
        (>= 1 and var h, _) => $"{h}h",
        (_, >= 1 and var m) => $"{m}min",
        _ => $"{timeSpan.Seconds}s",
    };

    /// <summary>How long ago somebody was seen: the text's key and its number.</summary>
    public static (string Key, int Value) GetMemberLastTimeValue(int min) => min switch
    {
        > 1439 => ("time_day", min / 1440),
        > 59 => ("time_hour", min / 60),
        _ => ("time_minute", min),
    };
}
