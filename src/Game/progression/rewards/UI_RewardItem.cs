namespace Game;

/// <summary>One thing that a battle has brought.</summary>
public class UI_RewardItem : Component
{
    static readonly Color Won = Color.Parse("#83B4CA"), Lost = Color.Parse("#CF7A7A");

    Label _countText = null!;
    Image _iconImage = null!, _eggGlowImage = null!, _panelImage = null!;

    protected override void OnCreate()
    {
        _countText = Part<Label>("CountText");
        _iconImage = Part<Image>("Icon");
        _eggGlowImage = Part<Image>("EggGlow");
        _panelImage = Get<Image>()!;
    }

    /// <summary>With an egg the number is its glow, with a trophy the map of its ruler; of both there is one.</summary>
    public void SetItem(bool isWin, int type, int count, Define.EggType eggType)
    {
        var item = (Define.ItemType)type;
        _panelImage.Color = isWin ? Won : Lost;
        _eggGlowImage.Object.Active = item == Define.ItemType.Egg && count >= 0;
        if (_eggGlowImage.Object.Active) _eggGlowImage.Color = Util.SafeGet(Define.EggGlowColors, count);
        _countText.Text = item is Define.ItemType.Egg or Define.ItemType.RaidItem ? "1" : TextUtils.FormatNumberWithUnits(count);
        _iconImage.Sprite = item switch
        {
            Define.ItemType.RaidItem => Pictures.GetRaidHideSprite(count),
            Define.ItemType.Egg => Pictures.GetEggSprite(eggType),
            _ => Pictures.GetItemSprite(item),
        };
    }
}
