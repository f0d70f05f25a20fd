namespace Game;

/// <summary>The pass of the hunters, with two rows to buy.</summary>
public class BestHunter_Pass : EventPassPage
{
    public new enum Buttons { PurchaseBtn }

    protected override EventType Event => EventType.BestHunter;

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetButton(Buttons.PurchaseBtn).AddButtonEvent(() => UI.ShowPopupUI<BestHunter_PassPage_Popup>());
    }
}

public class BestHunter_PassPage_Popup : PassOffers;
