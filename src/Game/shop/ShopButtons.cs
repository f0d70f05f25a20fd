using static Game.UI_GameScene_Home;

namespace Game;

/// <summary>Shops, boosts and VIP.</summary>
sealed class ShopButtons : HomeButtons
{
    /// <summary>Where the shop for everyday things opens.</summary>
    const int Films = 0, Mutation = 5, CoolTime = 6;

    public override HomeButton[] Rows =>
    [
        new(Buttons.BoneBtn, UserPlayPhase.AFTER_TUTORIAL)
        {
            Press = () =>
            {
                if (Me.PlayPhase >= UserPlayPhase.AFTER_HATCH30_QUEST) UI.ShowPopupUI<BoneAmmoShop_Popup>().SelectTab(BoneAmmoShop_Popup.TabType.Bone);
                else UI.ShowPopupUI<TextNoti_Popup>().SetStringType(2, isAutoClose: true);
            },
        },
        new(Buttons.NormalShopBtn, UserPlayPhase.AFTER_HATCH60_SHOP)
        {
            Press = () => Touch(() => OpenAt(Films)),
            HasNews = () => Enum.GetValues<Define.PassType>().Any(Managers.Global.Data.IsCanClaimPass) || HasFilms(),
            ChangedBy = [GameObserverType.Game.DAILY, GameObserverType.Data.PassData],
        },
        new(Buttons.SpecialShopBtn, UserPlayPhase.AFTER_HATCH60_SHOP)
        {
            Press = () => Touch(() => UI.ShowPopupUI<IAP_SpecialShop_Popup>()),
            HasNews = HasSpecialShopReddot,
            ChangedBy = [GameObserverType.Game.DAILY, GameObserverType.Data.DailyCount, GameObserverType.Data.LevelPassData],
        },
        new(Buttons.VipBtn, UserPlayPhase.AFTER_HATCH60_SHOP) { Press = Open<Vip_Popup> },
        new(Buttons.PurchasePromotionBtn, UserPlayPhase.AFTER_HATCH60_SHOP)
        {
            Press = Open<FirstPurchase_Popup>, IsOffered = () => !Me.PromotionClaims.Contains((int)Define.FreePromotionType.FirstPurchase),
        },
        new(Buttons.RecoveryFeverIcon, UserPlayPhase.AFTER_HATCH60_SHOP)
        {
            Press = () => Offer(Services.Fever.IsRecoveryFever, () => UI.ShowPopupUI<Fever_Popup>().SetFeverType(Define.FeverType.Recovery)),
        },
        new(Buttons.MutationFeverIcon, UserPlayPhase.AFTER_HATCH60_SHOP)
        {
            Press = () => Offer(Me.Fever.IsMutationRateFever_Ever, () => OpenAt(Mutation)),
        },
        new(Buttons.CoolTimeFeverIcon, UserPlayPhase.AFTER_HATCH60_SHOP)
        {
            Press = () => Offer(Me.Fever.IsCoolTimeFever_Ever, () => OpenAt(CoolTime)),
        },
    ];

    static void Touch(Action open)
    {
        Util.Haptic(1);
        open();
    }

    static void OpenAt(int offer) => UI.ShowPopupUI<IAP_NormalShop_Popup>().FirstShowPopup(offer);

    static void Offer(bool hasIt, Action open)
    {
        if (hasIt) UI.ShowTextNotify("noti_text_13");
        else open();
    }

    /// <summary>Those that pay are news until the shop has been opened that day.</summary>
    static bool HasFilms() => Settings.IsShowRVReddot == 0
        && (Me.DailyCount.GoldTicket < Constants.RVGoldTicketLimit || Me.DailyCount.Pheromone < Constants.RVPheromoneLimit);

    static bool HasSpecialShopReddot()
    {
        var shop = Managers.Global.Data;
        return shop.GetSeasonalDatas().Exists(page => shop.CanShowSpecialShopTab(page.ShowCondition) && shop.HasFreeReward(page)) || shop.HasGrowthReward();
    }
}
