namespace Game;

/// <summary>Turns VIP on for some days.</summary>
public class Vip_Active_Popup : VipOffers
{
    public enum Buttons { BGExitBtn, ShopBtn }

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetButton(Buttons.ShopBtn).AddButtonEvent(() => UI.ShowPopupUI<Quest_PassPage_Popup>());
        var offers = Constants.VipActiveCosts;
        ButtonInit(Part("ActiveButtons"), offers.Select(offer => offer.Cost), Define.ChooseType.VIPActive, Api.VipActive, (button, i) =>
        {
            button.Part<Label>("DayText").Text = $"{offers[i].Days}<size=90%>D</size>";
            button.Part<Label>("InfoText").Say("vip_active_iteminfo", $"{offers[i].Days}");
        });
    }
}
