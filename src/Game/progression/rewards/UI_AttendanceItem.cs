namespace Game;

/// <summary>One day of the calendar for newcomers, with its two gifts.</summary>
public class UI_AttendanceItem : Component
{
    const int ITEM_COUNT = 2;

    readonly Image[] _itemIcon = new Image[ITEM_COUNT];
    readonly Button[] _itemButton = new Button[ITEM_COUNT];
    readonly Label[] _itemText = new Label[ITEM_COUNT];

    Image _panel = null!, _levelBox = null!;
    Label _levelText = null!;
    Button _claimButton = null!;
    SceneObject _claimComplete = null!;

    /// <summary>Every other day looks different.</summary>
    public Sprite[] PanelSprites { get; set; } = [];

    /// <summary>Of the button: not to be claimed, to be claimed.</summary>
    public Sprite[] ClaimSprites { get; set; } = [];

    /// <summary>Of the box with the number: a day still to come, a day that was.</summary>
    public Sprite[] LevelSprites { get; set; } = [];

    /// <summary>Eggs of strong creatures by how they glow: not at all, much, otherwise.</summary>
    public Sprite[] EggLevelSprites { get; set; } = [];

    protected override void OnCreate()
    {
        (_panel, _levelBox) = (Get<Image>()!, Part<Image>("LevelBox"));
        (_levelText, _claimButton, _claimComplete) = (Part<Label>("LevelText"), Part<Button>("ClaimBtn"), Part("ClaimComplete"));
        for (var i = 0; i < ITEM_COUNT; i++)
            (_itemIcon[i], _itemButton[i], _itemText[i]) = (Part<Image>($"Item{i + 1}Icon"), Part<Button>($"Item{i + 1}Btn"), Part<Label>($"Item{i + 1}Text"));
    }

    public void Init(AttendanceType type, int day, Action claim)
    {
        if (Me.Attendance.GetAttendance(type) is not { } days) return;
        var isReached = day < days.AccumulatedDays;
        var isClaimed = isReached && day < days.ClaimAccumulatedDays;
        var isClaimable = isReached && !isClaimed;

        _panel.Sprite = PanelSprites[day % 2];
        _levelBox.Sprite = LevelSprites[isReached ? 1 : 0];
        _levelText.Text = $"{day + 1}";
        _claimButton.Get<Image>()!.Sprite = ClaimSprites[isClaimable ? 1 : 0];
        (_claimButton.Object.Active, _claimComplete.Active) = (!isClaimed, isClaimed);

        Action press = isClaimable ? claim : () => UI.ShowTextNotify("attendance_invalid_claim");
        _claimButton.AddButtonEvent(press);
        var items = DataRepository.Instance.AttendanceData.DailyRewards[type][day];
        for (var i = 0; i < ITEM_COUNT; i++)
        {
            _itemButton[i].AddButtonEvent(press);
            _itemButton[i].Object.Part("Claim").Active = isClaimed;
            _itemButton[i].Object.Part("Reddot").Active = isClaimable;
            ShowItem(i, items[i]);
        }
    }

    void ShowItem(int place, Item item)
    {
        var icon = _itemIcon[place];
        Pictures.ApplyIconImage(icon, item);
        _itemButton[place].Object.Part("ShineStar").Active = item is EggItem;
        _itemText[place].Text = item is EggItem { EggType: Define.EggType.STAT } ? "" : $"{item.Amount}";
        if (item is EggItem { EggType: Define.EggType.STAT } egg) icon.Sprite = EggLevelSprites[egg.GlowLevel switch { 0 => 0, 2 => 1, _ => 2 }];
    }
}
