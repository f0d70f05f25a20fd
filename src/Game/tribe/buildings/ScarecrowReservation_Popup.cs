using System.Globalization;
using Zorvik.Tribe.Battle.Shared.Models.Unions;

namespace Game;

/// <summary>When the tribe practises next. No earlier than the scarecrow is ready, and on five minutes sharp.</summary>
public class ScarecrowReservation_Popup : UI_Popup, IAboutStructure
{
    public enum Buttons { BGExitBtn, ReservationBtn }
    public enum Images { TouchGuard }
    public enum Texts { CooldownTimeInfoText }

    const int Step = 5, Noon = 12;

    Scarecrow _scarecrow = null!;
    DateTimeOffset initialValidTime, startTime;
    DropDown monthDropdown = null!, dayDropdown = null!, hourDropdown = null!, minuteDropdown = null!, ampmDropdown = null!;

    public override void FirstSetting()
    {
        base.FirstSetting();
        (monthDropdown, dayDropdown) = (Part<DropDown>("MonthScroll"), Part<DropDown>("DayScroll"));
        (hourDropdown, minuteDropdown) = (Part<DropDown>("HourScroll"), Part<DropDown>("MinuteScroll"));
        ampmDropdown = Part<DropDown>("AmPmScroll");
        Fill(monthDropdown, Numbers(12));
        Fill(hourDropdown, Numbers(Noon));
        Fill(minuteDropdown, Enumerable.Range(0, 60 / Step).Select(i => $"{i * Step:00}"));
        Fill(ampmDropdown, ["AM", "PM"]);
        monthDropdown.Changed += month =>
        {
            UpdateDaysForMonth(month + 1);
            ValidateTimeDropdowns();
        };
        hourDropdown.Changed += UpdateAmPmByHourChange;
        foreach (var list in new[] { dayDropdown, minuteDropdown, ampmDropdown }) list.Changed += _ => ValidateTimeDropdowns();
        GetButton(Buttons.ReservationBtn).AddButtonEvent(ReservationBtn);
    }

    static void Fill(DropDown list, IEnumerable<string> options)
    {
        list.Clear();
        foreach (var option in options) list.Add(option);
    }

    static IEnumerable<string> Numbers(int last) => Enumerable.Range(1, last).Select(number => number.ToString(CultureInfo.InvariantCulture));

    void IAboutStructure.SetStructure(TribeStructure structure) => SetPopup((Scarecrow)structure);

    public void SetPopup(Scarecrow scarecrow)
    {
        _scarecrow = scarecrow;
        // One that has never practised has been ready for long.
        var (cooldownEndTime, now) = (scarecrow.Data.CooldownEndTime, TimeManager.CurrentTime);
        initialValidTime = NextMark((cooldownEndTime > now ? cooldownEndTime : now).ToLocalTime());
        GetTextMesh(Texts.CooldownTimeInfoText).Say("scarecrow_reservation_time", WriteMoment(initialValidTime));
        SetDropdownsToInitialValidTime();
    }

    /// <summary>Month, day, hour and minute, with the half of the day as the lists have it.</summary>
    internal static string[] WriteMoment(DateTimeOffset time) =>
        [.. new[] { "MM", "dd", "hh", "mm tt" }.Select(part => time.ToString(part, CultureInfo.InvariantCulture))];

    static DateTimeOffset NextMark(DateTimeOffset time) =>
        new DateTimeOffset(time.Year, time.Month, time.Day, time.Hour, time.Minute / Step * Step, 0, time.Offset).AddMinutes(Step);

    /// <summary>A month that is over by then is one of the next year.</summary>
    int YearOf(int month) => month < initialValidTime.Month ? initialValidTime.Year + 1 : initialValidTime.Year;

    void UpdateDaysForMonth(int month) => Fill(dayDropdown, Numbers(DateTime.DaysInMonth(YearOf(month), month)));

    void SetDropdownsToInitialValidTime()
    {
        startTime = initialValidTime;
        monthDropdown.SetQuietly(startTime.Month - 1);
        UpdateDaysForMonth(startTime.Month);
        dayDropdown.SetQuietly(startTime.Day - 1);
        hourDropdown.SetQuietly((startTime.Hour + 11) % Noon);
        minuteDropdown.SetQuietly(startTime.Minute / Step);
        ampmDropdown.SetQuietly(startTime.Hour / Noon);
    }

    /// <summary>Past twelve and past one the other half of the day begins.</summary>
    void UpdateAmPmByHourChange(int hourIndex)
    {
        if (hourIndex is 0 or 11) ampmDropdown.SetQuietly(1 - ampmDropdown.Value);
        ValidateTimeDropdowns();
    }

    /// <summary>What is too early goes back to the first time that is possible.</summary>
    void ValidateTimeDropdowns()
    {
        var (month, hour) = (monthDropdown.Value + 1, (hourDropdown.Value + 1) % Noon + ampmDropdown.Value * Noon);
        // Summer time may begin or end before that day.
        DateTimeOffset chosen = new DateTime(YearOf(month), month, dayDropdown.Value + 1, hour, minuteDropdown.Value * Step, 0, DateTimeKind.Local);
        if (chosen >= initialValidTime) startTime = chosen;
        else SetDropdownsToInitialValidTime();
    }

    void ReservationBtn()
    {
        Services.Tribe.Order(new ScheduleScarecrowCommandWrapper
        {
            Command = new() { TargetEntityId = _scarecrow.Id, StartTime = startTime.ToUniversalTime() },
        });
        Exit();
    }
}
