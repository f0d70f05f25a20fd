namespace Game;

/// <summary>Three packs side by side, of which the player may have one, as long as the offer lasts.</summary>
public class Adventure_TimePack_Popup : UI_Popup
{
    public enum Buttons { ExitBtn, PurchaseBtn1, PurchaseBtn2, PurchaseBtn3, OnlyOnePurchaseOKBtn, OnlyOnePurchaseCancelBtn, BesideBtn }
    public enum Images { TouchGuard }
    public enum Texts { TimerText }
    public enum Transforms { Content1, Content2, Content3 }

    static readonly string[] _products = ["zorvik_event_mini_triple_timepack_1", "zorvik_event_mini_triple_timepack_2", "zorvik_event_mini_triple_timepack_3"];

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetButton(Buttons.ExitBtn).AddButtonEvent(Exit);
        GetButton(Buttons.OnlyOnePurchaseCancelBtn).AddButtonEvent(() => Ask(false));
        GetButton(Buttons.BesideBtn).AddButtonEvent(() => Ask(false));
    }

    public override void Init()
    {
        base.Init();
        Ask(false);
        for (var i = 0; i < _products.Length; i++) Fill(Transforms.Content1 + i, Buttons.PurchaseBtn1 + i, _products[i]);
        Timer();
        this.SetListener(GameObserverType.Game.TIMER, Timer);
        // Whoever has bought one is done here.
        this.SetListener(GameObserverType.Game.ON_PURCHASE_EVENT, () =>
        {
            if (_products.Any(product => UserEvent.Instance.Adventure?.GetIAPPurchaseCount(product) > 0)) Exit();
        });
    }

    void Ask(bool isAsking) => Part("OnlyOnePurchasePanel").Active = isAsking;

    void Fill(Transforms content, Buttons button, string product)
    {
        var goods = DataRepository.Instance.IAPData.IAP.GetValueOrDefault(product, []);
        var places = GetObject(content).Children;
        if (places.Count != goods.Count) Log.Error("Content count is not match with IAP data");
        foreach (var (i, place) in places.Index())
        {
            place.Active = i < goods.Count;
            if (!place.Active) continue;
            Pictures.ApplyIconImage(place.Part<Image>("Icon"), goods[i]);
            place.GetInChildren<Label>()!.Text = TextUtils.FormatNumberWithUnits(goods[i].Amount);
            place.Part("Emoji").Active = goods[i].Type == Define.ItemType.Emoji;
            place.Part("HomeSkin").Active = goods[i].Type == Define.ItemType.HomeSkin;
        }
        GetButton(button).AddButtonEvent_IAP(() => ShowOnlyOnePurchasePanel(product), product);
        GetButton(button).SetIAP_Price(product);
    }

    void ShowOnlyOnePurchasePanel(string product)
    {
        Ask(true);
        GetButton(Buttons.OnlyOnePurchaseOKBtn).AddButtonEvent(() =>
        {
            Ask(false);
            Managers.PurchaseProduct(product);
        });
    }

    /// <summary>The popup goes with the offer.</summary>
    void Timer()
    {
        var left = EventUtils.GetPromotionLeft(EventType.Adventure);
        if (left > TimeSpan.Zero) GetTextMesh(Texts.TimerText).Text = TextUtils.GetRemainHourFormat2(left);
        else if (!IsGuarded) Exit();
    }
}
