namespace Game;

/// <summary>A thing and how many of it, for lists of what can be won.</summary>
public class UI_RewardTableItem : Component
{
    Image _itemImage = null!;
    Label _itemCountText = null!;
    bool _isInit;

    public void Init()
    {
        if (_isInit) return;
        _isInit = true;
        _itemImage = Get<Image>()!;
        _itemCountText = Util.FindChild<Label>(Object, "CountText", true)!;
    }

    public void SetInfo(Item item)
    {
        Init();
        _itemImage.Sprite = Pictures.GetItemSprite(item);
        _itemCountText.Text = TextUtils.FormatNumberWithUnits(item.Amount);
    }
}
