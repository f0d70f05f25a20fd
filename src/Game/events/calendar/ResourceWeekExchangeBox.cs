namespace Game;

/// <summary>One day of the week of resources, with what counts more on it.</summary>
public class ResourceWeekExchangeBox : UI_Base
{
    public enum Texts { DayText, GainCountText, BonusPercentText }

    static readonly Color _today = new(1, 0.8f, 0), _otherDay = Color.White;
    static readonly DayOfWeek[] weeks =
        [DayOfWeek.Monday, DayOfWeek.Tuesday, DayOfWeek.Wednesday, DayOfWeek.Thursday, DayOfWeek.Friday, DayOfWeek.Saturday, DayOfWeek.Sunday];

    /// <summary>The more there are, the smaller and closer they stand.</summary>
    static readonly (int Cell, int Spacing)[] _sizes = [(68, -60), (68, -60), (55, -30), (50, -25)];

    int index;
    Grid _gridLayoutGroup = null!;

    DayOfWeek _dayOfWeek => weeks[index];

    protected override void OnCreate()
    {
        base.OnCreate();
        _gridLayoutGroup = Object.GetInChildren<Grid>(inactive: true)!;
    }

    public void Setting(Define.ItemType[] itemTypes, int day)
    {
        index = day;
        var (cell, spacing) = Util.SafeGet(_sizes, itemTypes.Length);
        (_gridLayoutGroup.Cell, _gridLayoutGroup.Spacing) = (new(cell), spacing);
        foreach (var type in itemTypes)
            Pictures.Instantiate("ResourceWeek_ItemImage", _gridLayoutGroup.Object)!.Get<Image>()!.Sprite = Pictures.GetItemSprite(type, Define.EggType.NORMAL);
        GetTextMesh(Texts.DayText).Say($"{_dayOfWeek}");
        UpdateUI();
    }

    public void UpdateUI()
    {
        var isToday = DataRepository.Event.IsOngoing(EventType.ResourceWeek) && _dayOfWeek == TimeManager.CurrentTime.DayOfWeek;
        GetTextMesh(Texts.DayText).Color = isToday ? _today : _otherDay;
        Part("Today").Active = isToday;
    }
}
