namespace Game;

/// <summary>What stands in the middle of a page with one package.</summary>
public abstract class UI_SpecialShopInterstitial_Base : UI_Base
{
    public enum Texts { BenefitText, DescText }

    /// <summary>The pages that it is for.</summary>
    public abstract IAPPageDetailType Detail { get; }

    public virtual void SetOffer(SpecialOffer offer)
    {
        GetTextMesh(Texts.BenefitText).Text = offer.Benefit;
        GetTextMesh(Texts.DescText).Say(offer.ProductKey + "_desc");
    }

    public virtual void Clear() { }
}
