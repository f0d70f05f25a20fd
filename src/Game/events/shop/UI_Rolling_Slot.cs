namespace Game;

/// <summary>A step of a chain of offers: what is in it, and the button that buys or collects it.</summary>
public class UI_Rolling_Slot : UI_Base
{
    public enum Buttons { PurchaseBtn }
    public enum Images { Lock, DiscountLabel }
    public enum Texts { Grade_Text, CostText, Discount }

    const int NoDiscount = 100;

    readonly List<UI_RollingItem> items = [];

    public RollingOffer Offer { get; private set; } = null!;

    /// <summary>The button of a step that is done.</summary>
    [FromTemplate] string claimedSprite = "button-off";

    public void Setting(RollingOffer offer, int id)
    {
        Offer = offer;
        GetImage(Images.DiscountLabel).Object.Active = offer.Step.Discount > NoDiscount;
        GetTextMesh(Texts.Discount).Text = $"{offer.Step.Discount}%";
        GetTextMesh(Texts.Grade_Text).Text = $"{id + 1}";
        var itemContent = Part("Items");
        foreach (var _ in offer.Step.Items)
            items.Add(Pictures.Instantiate(nameof(UI_RollingItem), itemContent)!.Get<UI_RollingItem>()!);
    }

    public void UpdateUI()
    {
        var button = GetButton(Buttons.PurchaseBtn);
        Offer.Serve(button);
        if (Offer.IsRewarded) button.Get<Image>()!.Sprite = Pictures.Load<Sprite>(claimedSprite);
        Offer.ShowPrice(GetTextMesh(Texts.CostText));
        GetImage(Images.Lock).Object.Active = Offer.IsLocked;
        foreach (var (place, item) in items.Zip(Offer.Step.Items)) place.Setting(item, Offer);
    }

    /// <summary>The last step beckons until somebody has it.</summary>
    public void SetEffectItem(bool purcahsed)
    {
        foreach (var item in items) item.SetEffect(purcahsed);
    }
}
