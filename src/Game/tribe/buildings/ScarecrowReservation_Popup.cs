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
    DateTimeOffset _initialValidTime, _startTime;
    DropDown _month = null!, _day = null!, _hour = null!, _minute = null!, _ampm = null!;

    public override void FirstSetting()
    {
        base.FirstSetting();
        (_month, _day, _hour, _minute, _ampm) = (Find("MonthScroll"), Find("DayScroll"), Find("HourScroll"), Find("MinuteScroll"), Find("AmPmScroll"));
        Fill(_month, Numbers(12));
        Fill(_hour, Numbers(Noon));
        Fill(_minute, Enumerable.Range(0, 60 / Step).Select(i => $"{i * Step:00}"));
        Fill(_ampm, ["AM", "PM"]);
        _month.Changed += month =>
        {
            UpdateDaysForMonth(month + 1);
            Validate();
        };
        _hour.Changed += UpdateAmPmByHourChange;
        foreach (var list in new[] { _day, _minute, _ampm }) list.Changed += _ => Validate();
        GetButton(Buttons.ReservationBtn).AddButtonEvent(ReservationBtn);
    }

    DropDown Find(string name) => Object.FindChild(name)!.Get<DropDown>()!;

    static void Fill(DropDown list, IEnumerable<string> options)
    {
        list.Clear();
        foreach (var option in options) list.Add(option);
    }

    static IEnumerable<string> Numbers(int last) => Enumerable.Range(1, last).Select(number => number.ToString(CultureInfo.InvariantCulture));

    public void SetStructure(TribeStructure structure)
    {
        _scarecrow = (Scarecrow)structure;
        var now = Device.UtcNow;
        // One that has never practised has been ready for long.
        _initialValidTime = NextMark((_scarecrow.Data.CooldownEndTime > now ? _scarecrow.Data.CooldownEndTime : now).ToLocalTime());
        GetTextMesh(Texts.CooldownTimeInfoText).Say("scarecrow_reservation_time",
            $"{_initialValidTime.Month:D2}", $"{_initialValidTime.Day:D2}", $"{(_initialValidTime.Hour + 11) % Noon + 1:D2}", $"{_initialValidTime.Minute:D2}");
        SetDropdownsToInitialValidTime();
    }

    static DateTimeOffset NextMark(DateTimeOffset time) =>
        new DateTimeOffset(time.Year, time.Month, time.Day, time.Hour, time.Minute / Step * Step, 0, time.Offset).AddMinutes(Step);

    void UpdateDaysForMonth(int month)
    {
        Fill(_day, Numbers(DateTime.DaysInMonth(_initialValidTime.Year, month)));
    }

    void SetDropdownsToInitialValidTime()
    {
        _startTime = _initialValidTime;
        _month.SetQuietly(_startTime.Month - 1);
        UpdateDaysForMonth(_startTime.Month);
        _day.SetQuietly(_startTime.Day - 1);
        _hour.SetQuietly((_startTime.Hour + 11) % Noon);
        _minute.SetQuietly(_startTime.Minute / Step);
        _ampm.SetQuietly(_startTime.Hour / Noon);
    }

    /// <summary>Past twelve and past one the other half of the day begins.</summary>
    void UpdateAmPmByHourChange(int hour)
    {
        if (hour is 0 or 11) _ampm.SetQuietly(1 - _ampm.Value);
        Validate();
    }

    /// <summary>What is too early goes back to the first time that is possible.</summary>
    void Validate()
    {
        var hour = (_hour.Value + 1) % Noon + _ampm.Value * Noon;
        var chosen = new DateTimeOffset(_initialValidTime.Year, _month.Value + 1, _day.Value + 1, hour, _minute.Value * Step, 0, _initialValidTime.Offset);
        if (chosen >= _initialValidTime) _startTime = chosen;
        else SetDropdownsToInitialValidTime();
    }

    void ReservationBtn()
    {
        TribeStock.Order(new ScheduleScarecrowCommandWrapper { Command = new() { TargetEntityId = _scarecrow.Id, StartTime = _startTime.ToUniversalTime() } });
        Exit();
    }
}
