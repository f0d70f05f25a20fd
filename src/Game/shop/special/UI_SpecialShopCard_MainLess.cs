namespace Game;

/// <summary>A package of many things, with a picture of its own.</summary>
public class UI_SpecialShopCard_MainLess : UI_SpecialShopCard_Base
{
    protected override void ShowPicture(SpecialOffer offer, bool canShow)
    {
        MainImage.Sprite = Pictures.Load<Sprite>($"IAP_{offer.Info.Key}_Main");
        MainImage.Enabled = MainImage.Sprite != null;
        MainImage.Color = canShow ? Color.White : Grey;
        if (MainImage.Sprite is { } picture) MainImage.Object.Rect!.SizeDelta = SizeOf(picture);
    }

    protected virtual Vector2 SizeOf(Sprite picture) => picture.Size;
}
