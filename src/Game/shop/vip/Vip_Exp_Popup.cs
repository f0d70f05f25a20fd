namespace Game;

/// <summary>Raises the VIP level, for gold tickets or with what souvenirs have brought.</summary>
public class Vip_Exp_Popup : VipOffers
{
    public enum Buttons { BGExitBtn, ShopLinkBtn }
    public new enum Texts { ShopPointText }

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetButton(Buttons.ShopLinkBtn).AddButtonEvent(ClaimSouvenirs);
        GetButton(Buttons.ShopLinkBtn).Object.Active = GetTextMesh(Texts.ShopPointText).Object.Active = Setting_Popup.HasSouvenirs;
        var offers = Constants.VipExpPurchases;
        ButtonInit(Part("ExpButtons"), offers.Select(offer => offer.Cost), Define.ChooseType.VIPExp, Api.VipPurchaseExp, (button, i) =>
        {
            button.Part<Label>("EXPText").Text = $"{offers[i].Exp}";
            button.Part<Label>("InfoText").Say("vip_xp_iteminfo", $"{offers[i].Exp}");
        });
    }

    protected override void VipRefresh()
    {
        base.VipRefresh();
        Part("ExpButtons").Active = !Me.Vip.IsHighest;
        GetTextMesh(Texts.ShopPointText).Say("souvenir_point", $"{Me.Vip.ShopExp}");
    }

    static void ClaimSouvenirs()
    {
        var before = Me.Vip.ShopExp;
        Api.VipSouvenirLink().OnResult((ok, _) =>
        {
            if (!ok) return;
            var gain = Me.Vip.ShopExp - before;
            if (gain == 0) UI.ShowTextNotify("souvenir_link_empty");
            else UI.ShowToast(Words.GetDynamicText("souvenir_link_gain", $"{gain}"));
        });
    }
}
