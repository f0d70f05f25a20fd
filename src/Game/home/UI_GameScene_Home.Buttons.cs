namespace Game;

/// <summary>What the buttons do.</summary>
public partial class UI_GameScene_Home
{
    const int HatchesForMap = 10;

    /// <summary>Where the shop for everyday things opens.</summary>
    const int ShopFilms = 0, ShopMutation = 5, ShopCoolTime = 6;

    /// <summary>Screens that open without more ado.</summary>
    static readonly (Buttons Button, string Screen)[] Screens =
    [
        (Buttons.SettingBtn, nameof(Setting_Popup)), (Buttons.FoodBG, nameof(FoodValue_Popup)), (Buttons.AllUnitBtn, nameof(AllUnit_Popup)),
        (Buttons.CollectionBtn, "Collection_Popup"), (Buttons.InventoryBtn, "Inventory_Popup"), (Buttons.QuestBtn, "Quest_Popup"),
        (Buttons.NewAttendanceBtn, nameof(Attendance_Popup)), (Buttons.SupportQuestBtn, "SupportQuest_Popup"), (Buttons.VipBtn, "Vip_Popup"),
    ];

    void On(Buttons button, Action action, bool sound = true) => GetButton(button).AddButtonEvent(action, sound);

    static void Toast(string key) => UI.ShowTextNotify(key);

    /// <summary>By name, since some screens are still to come. Then the player is told so.</summary>
    static void Open(string screen) => UI.ShowPopupUI<UI_Popup>(screen);

    static bool IsChatLocked => Settings.ParentalControl_Chat > 0;

    void BindButtons()
    {
        foreach (var (button, screen) in Screens) On(button, () => Open(screen));
        On(Buttons.RewardBtn, () => Open("Reward_Popup"), sound: false);
        On(Buttons.MapBtn, TryOpenMap, sound: false);
        BindShops();
        On(Buttons.NestOverviewBtn, () =>
        {
            GetImage(Images.NestOverviewReddot).Object.Active = false;
            Open(nameof(NestOverview_Popup));
        });
        On(Buttons.EventScheduleBtn, () =>
        {
            Util.Haptic(1);
            Open(EventSchedule);
            GetImage(Images.BalloonIcon).Object.Parent!.Active = false;
        });
        On(Buttons.TribeBtn, () =>
        {
            if (Services.Tribe.IsConnecting) return;
            GetImage(Images.TribeReddot).Object.Active = false;
            Services.Tribe.MakeConnection();
        });
        On(Buttons.TribeInfoBtn, () =>
        {
            Services.Tribe.SyncTribeData(true);
            Open(string.IsNullOrEmpty(Me.TribeId) ? "Tribe_CreateOrJoin_Popup" : "Tribe_MainInfo_Popup");
        });
        On(Buttons.RankingBtn, () =>
        {
            if (Constants.allowRanking == 0) Toast("ranking_invaild");
            else Open("Ranking_Popup");
        });
        On(Buttons.ChatBtn, () =>
        {
            if (!_isChat) return;
            if (IsChatLocked) Toast("parental_control_chat");
            else Open(nameof(Chat_Popup));
        });
        On(Buttons.ChatActiveBtn, () =>
        {
            if (IsChatLocked) Toast("parental_control_chat");
            else ChatActiveBtn(isSaveState: true);
        });
    }

    void BindShops()
    {
        On(Buttons.BoneBtn, () =>
        {
            if (Me.PlayPhase >= UserPlayPhase.AFTER_HATCH30_QUEST) UI.ShowPopupUI<BoneAmmoShop_Popup>()?.SelectTab(BoneAmmoShop_Popup.TabType.Bone);
            else UI.ShowPopupUI<TextNoti_Popup>()?.SetStringType(2, isAutoClose: true);
        });
        On(Buttons.NormalShopBtn, () =>
        {
            Util.Haptic(1);
            OpenShop(ShopFilms);
        });
        On(Buttons.SpecialShopBtn, () =>
        {
            Util.Haptic(1);
            Open("IAP_SpecialShop_Popup");
        });
        On(Buttons.RecoveryFeverIcon, () => Offer(Services.Fever.IsRecoveryFever, () => Open("Fever_Popup")));
        On(Buttons.MutationFeverIcon, () => Offer(Me.Fever.IsMutationRateFever_Ever, () => OpenShop(ShopMutation)));
        On(Buttons.CoolTimeFeverIcon, () => Offer(Me.Fever.IsCoolTimeFever_Ever, () => OpenShop(ShopCoolTime)));
        On(Buttons.FeverCombinationBtn, OpenCombinationOffer);
    }

    static void OpenShop(int offer) => UI.ShowPopupUI<IAP_NormalShop_Popup>()?.FirstShowPopup(offer);

    static void Offer(bool hasIt, Action open)
    {
        if (hasIt) Toast("noti_text_13");
        else open();
    }

    public void TryOpenMap()
    {
        if (Me.UnitCounter >= HatchesForMap) OpenMap(Services.Game.StartHuntingTutorial);
        else UI.ShowHatchesNeeded(HatchesForMap);
    }

    void OpenMap(Action lesson)
    {
        Services.Game.ChangePlayMode(Define.PlayType.Field);
        ShowMapReddot(false);
        lesson();
    }

    public void ShowMapReddot(bool isShow) => GetButton(Buttons.MapBtn).Object.Child(0)!.Active = isShow;

    /// <summary>A hint flies to the map button, which from then on opens the map without conditions. It also waits while the HUD is hidden.</summary>
    public void ShowImpactReddot_Delay() => Services.Game.StartRoutine(ImpactCo());

    System.Collections.IEnumerator ImpactCo()
    {
        while (Services.Game.PlayType != Define.PlayType.Home || UI.IsShowPopup() || Services.Unit.GetAvailableUnitCount() <= 2) yield return null;

        var target = GetButton(Buttons.MapBtn).Object.Rect!;
        var hint = new SceneObject("MapHint", Object);
        var rect = hint.Add<Rect>();
        (rect.AnchorMin, rect.AnchorMax, rect.Pivot) = (target.AnchorMin, target.AnchorMax, target.Pivot);
        rect.SizeDelta = new Vector2(180);
        rect.AnchoredPosition = new Vector2(-Object.Rect!.Width, Object.Rect.Height) / 2;
        hint.Add<Image>().Sprite = Pictures.Load<Sprite>("LootSprite");
        hint.LocalScale = Vector3.Zero;

        On(Buttons.MapBtn, () =>
        {
            OpenMap(Services.Game.StartLootingTutorial);
            On(Buttons.MapBtn, () => OpenMap(Services.Game.StartHuntingTutorial));
        });
        yield return hint.ScaleTo(1.5f, 0.5f).Ease(Ease.OutBack);
        rect.AnchorTo(target.AnchoredPosition, 1).Ease(Ease.InBack);
        yield return hint.ScaleTo(1, 1).Ease(Ease.InBack);
        ShowMapReddot(true);
        hint.Destroy();
    }
}
