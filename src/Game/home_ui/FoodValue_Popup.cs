namespace Game;

/// <summary>Food in stock against the food that the young still need, and ways to get more.</summary>
public class FoodValue_Popup : UI_Popup
{
    public enum Buttons { BGExitBtn, ShopBtn, WorldBtn, TipBtn, InviteFriendBannerBtn }
    public enum Images { TouchGuard }
    public enum Texts { CurrentValueText, NeedValueText, ResultText }

    const int ShopOpensToast = 2;
    static readonly Color Enough = Tones.Good, TooLittle = Tones.Bad;

    long _currnetFoodValue, _needFoodValue;

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetButton(Buttons.ShopBtn).AddButtonEvent(OpenShop);
        GetButton(Buttons.WorldBtn).AddButtonEvent(GoToField);
        GetButton(Buttons.TipBtn).AddTipEvent<Tip_FoodValue_Popup>();
        GetButton(Buttons.InviteFriendBannerBtn).AddButtonEvent(() => InviteFriends_Popup.Open());
    }

    public override void Init()
    {
        base.Init();
        Refresh();
        this.SetListener(GameObserverType.Game.TIMER, Refresh);
    }

    public void Refresh()
    {
        (_currnetFoodValue, _needFoodValue) = (Services.Breed.ClientFood, Services.Unit.GetNeedFoodValue());
        var isEnough = _currnetFoodValue >= _needFoodValue;
        var (current, result) = (GetTextMesh(Texts.CurrentValueText), GetTextMesh(Texts.ResultText));
        current.Text = $"{_currnetFoodValue}";
        current.Color = isEnough ? Tones.Ink : TooLittle;
        GetTextMesh(Texts.NeedValueText).Text = $"{_needFoodValue}";
        result.Say(isEnough ? "food_value_o" : "food_value_x");
        result.Size = isEnough ? 40 : 30;
        result.Color = isEnough ? Enough : TooLittle;
        GetButton(Buttons.InviteFriendBannerBtn).Object.Active = !isEnough && Me.FriendInvite is { ClaimedReward: < FriendInvite.MostFriends };
    }

    static void OpenShop()
    {
        if (Me.PlayPhase >= UserPlayPhase.AFTER_HATCH60_SHOP) UI.ShowPopupUI<IAP_NormalShop_Popup>().FirstShowPopup(0);
        else UI.ShowPopupUI<TextNoti_Popup>().SetStringType(ShopOpensToast, isAutoClose: true);
    }

    void GoToField()
    {
        ClosePopupUI();
        if (UI.GetSceneUI<UI_GameScene_Home>().GetSceneButton(UI_GameScene_Home.Buttons.MapBtn) is { Object.Active: true } map) map.Click();
    }
}
