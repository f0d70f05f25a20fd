namespace Game;

/// <summary>One event on its days, and below it the days on which it only pays out.</summary>
public class UI_EventSchedule : Component
{
    const int SINGLE_SIZE = 200, DOUBLE_SIZE = 320, CELL_SIZE = 144, Width = 990, BarHeight = 89, Today = 2 * CELL_SIZE, Week = 7 * CELL_SIZE, LaterWidth = 640;

    static readonly Color _later = Color.White with { A = 0.55f };

    /// <summary>Of great events and of others: the bar of the event, and that of its rewards.</summary>
    [FromTemplate] Sprite[] _mainBarSpr = [], _subBarSpr = [];

    /// <summary>Of the event, and of its rewards.</summary>
    public Label[] Texts { get; set; } = [];
    public Image[] Icons { get; set; } = [];
    public Image[] Bars { get; set; } = [];

    static DateTimeOffset DayOf(DateTimeOffset time) => Util.ZeroTime(Util.SimpleTime(time));

    static int PlaceOf(Event named) => (DayOf(named.StartDate) - DayOf(TimeManager.CurrentTime)).Days * CELL_SIZE + Today;

    /// <summary>Begins after the days that are shown.</summary>
    static bool IsLater(Event named) => PlaceOf(named) >= Width;

    static bool HasTwoBars(Event named) => named.EndDate != named.ValidDate && !IsLater(named);

    public static int HeightOf(Event named) => HasTwoBars(named) ? DOUBLE_SIZE : SINGLE_SIZE;

    public void Init(EventScheduleData scheduleData, Event eventData)
    {
        var pictures = scheduleData.IsMain ? _mainBarSpr : _subBarSpr;
        for (var i = 0; i < Bars.Length; i++) Bars[i].Sprite = pictures[i];
        (Icons[0].Sprite, Icons[1].Sprite) = (scheduleData.MainIcon, scheduleData.SubIcon);
        Texts[0].Say(scheduleData.NameKey);
        Texts[1].Say(scheduleData.NameSubKey);

        var (start, x) = (DayOf(eventData.StartDate), PlaceOf(eventData));
        Place(0, eventData.EndDate, HasTwoBars(eventData) ? 65 : 0);
        Place(1, eventData.ValidDate, -70);
        Bars[1].Object.Active = HasTwoBars(eventData);
        Bars[0].Color = IsLater(eventData) ? _later : Color.White;
        if (IsLater(eventData)) ShowDate(eventData);
        Object.Rect!.SizeDelta = new(Width, HeightOf(eventData));

        void Place(int bar, DateTimeOffset end, int y)
        {
            var rect = Bars[bar].Object.Rect!;
            var width = (float)(DayOf(end) - start).TotalDays * CELL_SIZE;
            rect.SizeDelta = new(width, BarHeight);
            rect.AnchoredPosition = new(x, y);
            // What it says stays in view, wherever the bar begins and ends.
            var words = Texts[bar].Object.Parent!.Rect!;
            var from = Math.Max(0, -x);
            words.AnchoredPosition = new(from, 0);
            words.SizeDelta = new(Math.Min(width, Week - x) - from, words.SizeDelta.Y);
        }
    }

    /// <summary>It waits at the edge, with its first day.</summary>
    void ShowDate(Event named)
    {
        var (rect, words) = (Bars[0].Object.Rect!, Texts[0].Object.Parent!.Rect!);
        (rect.AnchoredPosition, rect.SizeDelta) = (new(Width - LaterWidth, 0), new(LaterWidth, BarHeight));
        (words.AnchoredPosition, words.SizeDelta) = (default, new(LaterWidth, words.SizeDelta.Y));
        var form = TextUtils.DateForm;
        var pattern = form.MonthDayPattern.Replace("dd", "d");
        // Arabic months have no short names.
        if (!Words.IsArabic) pattern = pattern.Replace("MMMM", "MMM");
        Texts[0].Text += $" · {Engine.Texts.Adopt(named.StartDate.ToString(pattern, form))}";
    }
}
