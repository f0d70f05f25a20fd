namespace Game;

/// <summary>A package for the sake of one thing.</summary>
public class UI_SpecialShopCard_Main : UI_SpecialShopCard_Base
{
    public new enum Texts { MainItemCountText }

    protected override void ShowPicture(SpecialOffer offer, bool canShow)
    {
        MainImage.Sprite = Pictures.GetItemSprite(offer.Info.MainItemType);
        GetTextMesh(Texts.MainItemCountText).Text = $"{offer.Contents.Find(item => item.Type == offer.Info.MainItemType)?.Amount ?? 0}";
    }

    protected override IEnumerable<Item> ShownBeside(SpecialOffer offer) => offer.Contents.Where(item => item.Type != offer.Info.MainItemType);
}
