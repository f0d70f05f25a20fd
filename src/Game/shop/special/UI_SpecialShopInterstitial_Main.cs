namespace Game;

/// <summary>A package that is bought for one thing above all, which stands out with its number.</summary>
public class UI_SpecialShopInterstitial_Main : UI_SpecialShopInterstitial_MainLess
{
    public enum Buttons { MainItemButton }
    public new enum Texts { MainItemCountText }

    static readonly Vector2 LargestPicture = new(750);

    public override IAPPageDetailType Detail => IAPPageDetailType.Main;

    public override void SetOffer(SpecialOffer offer)
    {
        base.SetOffer(offer);
        var (type, button) = (offer.Info.MainItemType, GetButton(Buttons.MainItemButton));
        button.Get<Image>()!.Sprite = Pictures.GetItemSprite(type);
        button.AddButtonEvent(() => UI.ShowItemInfoPanel(button, type));
        GetTextMesh(Texts.MainItemCountText).Text = $"{offer.Contents.Find(item => item.Type == type)?.Amount ?? 0}";
    }

    protected override Vector2 SizeOf(Sprite picture) => Vector2.Min(picture.Size, LargestPicture);

    protected override IEnumerable<Item> ShownBelow(SpecialOffer offer) => offer.Contents.Where(item => item.Type != offer.Info.MainItemType);
}
