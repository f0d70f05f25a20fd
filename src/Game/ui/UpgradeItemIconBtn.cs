namespace Game;

/// <summary>One thing that an upgrade costs: how much of it there is, and how much it takes.</summary>
public class UpgradeItemIconBtn : Component
{
    Button button = null!;
    Label text = null!;

    protected override void OnCreate()
    {
        button = Get<Button>()!;
        text = Object.GetInChildren<Label>(inactive: true)!;
    }

    public void SetInfo(Define.ItemType type, long amount, int need) => Show(Pictures.GetItemSprite(type), amount, need);

    /// <summary>The trophy of the ruler over the map of that level.</summary>
    public void SetRaidItemInfo(int incubatorLevel) =>
        Show(Pictures.GetRaidHideSprite(incubatorLevel), Me.GetItem(Define.ItemType.RaidItem), 1);

    void Show(Sprite? sprite, long amount, int need)
    {
        button.Get<Image>()!.Sprite = sprite;
        text.Text = $"{TextUtils.FormatNumberWithUnits(amount).In(amount < need ? Tones.Bad : Tones.Good)}/{need}";
    }
}
