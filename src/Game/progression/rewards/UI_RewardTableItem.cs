namespace Game;

/// <summary>A thing and how many of it, for lists of what can be won.</summary>
public class UI_RewardTableItem : Component
{
    Image _itemImage = null!;
    Label _itemCountText = null!;

    protected override void OnCreate()
    {
        _itemImage = Get<Image>()!;
        _itemCountText = Part<Label>("CountText");
    }

    public void SetInfo(Item item)
    {
        _itemImage.Sprite = Pictures.GetItemSprite(item);
        _itemCountText.Text = TextUtils.FormatNumberWithUnits(item.Amount);
    }
}
