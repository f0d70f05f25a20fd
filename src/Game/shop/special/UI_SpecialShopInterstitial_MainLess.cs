namespace Game;

/// <summary>A picture of the package, and below it all that it holds.</summary>
public class UI_SpecialShopInterstitial_MainLess : UI_SpecialShopInterstitial_Base
{
    public enum Images { MainImage, DescBG }

    const float Small = 0.95f, PulseSeconds = 1;

    ScrollView _scrollRect = null!;
    ParticleView _particleImage = null!;
    Tween? _mainImageTween;

    public override IAPPageDetailType Detail => IAPPageDetailType.MainLess;

    Image Picture => GetImage(Images.MainImage);

    protected override void OnCreate()
    {
        base.OnCreate();
        _scrollRect = Object.GetInChildren<ScrollView>(inactive: true)!;
        _particleImage = Object.GetInChildren<ParticleView>(inactive: true)!;
    }

    public override void SetOffer(SpecialOffer offer)
    {
        base.SetOffer(offer);
        var key = offer.Info.Key;
        Picture.Sprite = Pictures.Load<Sprite>($"IAP_{key}_Main");
        Picture.Enabled = Picture.Sprite != null;
        if (Picture.Sprite is { } sprite) Picture.Object.Rect!.SizeDelta = SizeOf(sprite);
        GetImage(Images.DescBG).Sprite = Pictures.Load<Sprite>($"IAP_{key}_info");
        UI_SpecialShop_Item.Fill(_scrollRect, ShownBelow(offer));
        if (Assets.Find<Sprite>($"IAP_{key}_Effect") is { } effect)
        {
            _particleImage.Sprites = [effect];
            _particleImage.Play();
        }
        else if (Picture.Enabled) Pulse();
    }

    protected virtual Vector2 SizeOf(Sprite picture) => picture.Size;

    protected virtual IEnumerable<Item> ShownBelow(SpecialOffer offer) => offer.Contents;

    void Pulse() => _mainImageTween = Picture.Object.ScaleTo(Small, PulseSeconds).Ease(Ease.InOutSine).Loops(-1, thereAndBack: true);

    public override void Clear()
    {
        _mainImageTween?.Kill();
        Picture.Sprite = null;
        Picture.Object.LocalScale = Vector3.One;
        _particleImage.Stop();
        UI_SpecialShop_Item.Empty(_scrollRect);
    }
}
