namespace Game;

/// <summary>What stands in the middle of a page with one package.</summary>
public abstract class UI_SpecialShopInterstitial_Base : UI_Base
{
    public enum Texts { BenefitText, DescText }

    bool _isInit;

    /// <summary>The pages that it is for.</summary>
    public abstract IAPPageDetailType Detail { get; }

    public override void Init()
    {
        if (_isInit) return;
        _isInit = true;
        BindControls();
    }

    public virtual void SetOffer(SpecialOffer offer)
    {
        Init();
        GetTextMesh(Texts.BenefitText).Text = offer.Benefit;
        GetTextMesh(Texts.DescText).Say(offer.ProductKey + "_desc");
    }

    public virtual void Clear() { }
}
