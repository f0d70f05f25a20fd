namespace Game;

/// <summary>The pass of the hunters, with a second row to buy.</summary>
public class BestHunter_Pass : EventPassPage
{
    public new enum Buttons { PurchaseBtn }

    const string Product = "zorvik_event_besthunter_pass_2";

    protected override EventType Event => EventType.BestHunter;

    public override void FirstSetting()
    {
        base.FirstSetting();
        var buy = GetButton(Buttons.PurchaseBtn);
        buy.AddButtonEvent_IAP(() =>
        {
            if (Pass?.IsOwned(LevelPassTierType.Tier2) == true) UI.ShowTextNotify("pass_already_purchase");
            else EventUtils.CheckPassWarn(Event, () => Managers.PurchaseProduct(Product));
        }, Product, parent: buy.Object.FindChild("Image"));
    }
}
