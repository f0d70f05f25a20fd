namespace Game;

/// <summary>One thing of a step in a chain of offers. A tap collects the step.</summary>
public class UI_RollingItem : UI_Base
{
    public enum Images { Check, Icon, Light, Reddot, Shadow }
    public enum Texts { AmountText }

    static readonly Color PaidPanel = new(219 / 255f, 173 / 255f, 93 / 255f), PaidShadow = new(192 / 255f, 136 / 255f, 39 / 255f);
    static readonly Color FreePanel = new(164 / 255f, 200 / 255f, 144 / 255f), FreeShadow = new(125 / 255f, 164 / 255f, 104 / 255f);

    Tween? forcusEffect;

    public void Setting(Item item, RollingOffer offer)
    {
        Pictures.ApplyIconImage(GetImage(Images.Icon), item);
        GetImage(Images.Check).Object.Active = offer.IsRewarded;
        GetImage(Images.Reddot).Object.Active = offer.IsClaimable;
        GetTextMesh(Texts.AmountText).Text = item is HomeSkinItem ? "" : $"{item.Amount}";
        (Get<Image>()!.Color, GetImage(Images.Shadow).Color) = offer.IsFree ? (FreePanel, FreeShadow) : (PaidPanel, PaidShadow);
        Get<Button>()!.AddButtonEvent(offer.Claim);
    }

    public void SetEffect(bool purchased)
    {
        GetImage(Images.Light).Object.Active = true;
        forcusEffect?.Kill();
        var icon = GetImage(Images.Icon).Object;
        icon.LocalScale = Vector3.One;
        forcusEffect = purchased ? null : icon.ScaleTo(1.15f, 0.7).Ease(Ease.InSine).Loops(-1, thereAndBack: true);
    }
}
