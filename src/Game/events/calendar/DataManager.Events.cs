namespace Game;

/// <summary>Purchases during an event. They count in its record, and each keeps its offers alive.</summary>
public partial class DataManager
{
    public void EventIAP_Register()
    {
        foreach (var (type, products) in EventProducts.All)
            foreach (var product in products) EventIAPSingleRegister(type, product);
    }

    void EventIAPSingleRegister(EventType type, string product) => Register(product, () => Claim(type, product));

    /// <summary>Bought at the last moment of an event that is over now, the goods wait for its next round.</summary>
    void Claim(EventType type, string product)
    {
        if (!DataRepository.Event.IsValid(type)) return;
        Api.Event_IAP_Single(product, type).OnResult((ok, _) =>
        {
            if (!ok) return;
            if (product == EventProducts.LastAdventureOffer)
            {
                UI.RemovePopup<UI_Popup>("Adventure_Promotion_Popup");
                GameObserver.Call(GameObserverType.Data.Iap_PromotionClaimList);
            }
            ShowGoods(type, product);
            FollowPromotion(type);
            GameObserver.Call(GameObserverType.Game.ON_PURCHASE_EVENT);
        });
    }

    /// <summary>Coins of an event are at hand at once, and what comes with them. All else goes to the mailbox.</summary>
    static void ShowGoods(EventType type, string product)
    {
        var goods = Purchases.ContentsOf(DataRepository.Event.GetEventInValid(type), product);
        var isAtHand = goods.Exists(item => item is EventItem);
        foreach (var item in goods)
            for (var i = EventProducts.EffectsOf(product); i > 0; i--)
                if (isAtHand && item.Type is not (Define.ItemType.ProfileSkin or Define.ItemType.RollingProduct)) UI.StartDirectEffect(item);
                else if (!isAtHand && item is not (EmojiItem or FeverItem or LevelPassItem or ProfileSkinItem)) UI.StartNewsLetterEffect(item);
    }

    /// <summary>Whoever buys anything sees the offer for some days more, until it is taken.</summary>
    static void FollowPromotion(EventType type)
    {
        var running = DataRepository.Event.GetEventInValid(type);
        if (running == null || Pictures.GetEventPromotion(running) is not { } offer) return;
        if (offer.IsTaken(UserEvent.Instance.GetUserEvent(running.Id))) UI.RemovePopup<UI_Popup>(offer.Popup);
        else Settings.EventPromotionStart[type] = TimeManager.CurrentTime;
    }
}
