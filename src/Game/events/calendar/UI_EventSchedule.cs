namespace Game;

/// <summary>One event on its days, and below it the days on which it only pays out.</summary>
public class UI_EventSchedule : Component
{
    const int SINGLE_SIZE = 200, DOUBLE_SIZE = 320, CELL_SIZE = 144, Width = 990, BarHeight = 89, Today = 2 * CELL_SIZE, Week = 7 * CELL_SIZE;

    /// <summary>Of great events and of others: the bar of the event, and that of its rewards.</summary>
    [FromTemplate] Sprite[] _mainBarSpr = [], _subBarSpr = [];

    /// <summary>Of the event, and of its rewards.</summary>
    public Label[] Texts { get; set; } = [];
    public Image[] Icons { get; set; } = [];
    public Image[] Bars { get; set; } = [];

    static bool IsPayingLonger(Event named) => named.EndDate != named.ValidDate;

    public static int HeightOf(Event named) => IsPayingLonger(named) ? DOUBLE_SIZE : SINGLE_SIZE;

    static DateTimeOffset DayOf(DateTimeOffset time) => Util.ZeroTime(Util.SimpleTime(time));

    public void Init(EventScheduleData scheduleData, Event eventData)
    {
        var pictures = scheduleData.IsMain ? _mainBarSpr : _subBarSpr;
        for (var i = 0; i < Bars.Length; i++) Bars[i].Sprite = pictures[i];
        (Icons[0].Sprite, Icons[1].Sprite) = (scheduleData.MainIcon, scheduleData.SubIcon);
        Texts[0].Say(scheduleData.NameKey);
        Texts[1].Say(scheduleData.NameSubKey);

        var start = DayOf(eventData.StartDate);
        var (isLonger, x) = (IsPayingLonger(eventData), (start - DayOf(TimeManager.CurrentTime)).Days * CELL_SIZE + Today);
        Place(0, eventData.EndDate, isLonger ? 65 : 0);
        Place(1, eventData.ValidDate, -70);
        Bars[1].Object.Active = isLonger;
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
}
