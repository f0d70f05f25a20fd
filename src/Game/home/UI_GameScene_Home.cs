namespace Game;

/// <summary>The HUD over the home: what the player owns, what is running, and the ways to all screens.</summary>
public partial class UI_GameScene_Home : UI_Scene
{
    public enum Buttons
    {
        SettingBtn, BoneBtn, FoodBG, AllUnitBtn, NestOverviewBtn, CollectionBtn, InventoryBtn, QuestBtn, NormalShopBtn, SpecialShopBtn,
        EventScheduleBtn, EventShortcutBtn, PurchasePromotionBtn, NewAttendanceBtn, SupportQuestBtn, ChatBtn, MapBtn, RewardBtn,
        RecoveryFeverIcon, MutationFeverIcon, CoolTimeFeverIcon, FeverCombinationBtn, TribeBtn, ChatActiveBtn, RankingBtn, TribeInfoBtn,
        UserPromotionBtn, VipBtn,
    }

    public enum Images
    {
        RewardRedDot, NewAttendanceRedDot, ChatArrow, ChatImg, TribeReddot, TribeInfoReddot, BalloonIcon, ProfileReddot,
        NestOverviewReddot, UI_TopBG, VipIcon,
    }

    public enum Texts
    {
        FoodText, BoneText, UnitCountText, RecoveryFeverTimerText, MutationFeverTimerText, CoolTimeFeverTimerText, CombiTimerText,
        ChatText_1, ChatText_2, ChatText_3, BestLevelText, UserPromotionTimer, VipText,
    }

    /// <summary>From when on a control shows.</summary>
    static readonly (UserPlayPhase From, Buttons[] Buttons)[] Phases =
    [
        (UserPlayPhase.AFTER_TUTORIAL, [Buttons.AllUnitBtn, Buttons.InventoryBtn, Buttons.MapBtn, Buttons.RewardBtn, Buttons.SettingBtn, Buttons.BoneBtn, Buttons.CollectionBtn]),
        (UserPlayPhase.AFTER_HATCH30_QUEST, [Buttons.QuestBtn]),
        (UserPlayPhase.AFTER_HATCH60_SHOP, [Buttons.RecoveryFeverIcon, Buttons.MutationFeverIcon, Buttons.CoolTimeFeverIcon, Buttons.NormalShopBtn, Buttons.SpecialShopBtn, Buttons.VipBtn]),
        (UserPlayPhase.AFTER_HATCH70_EVENT, [Buttons.EventScheduleBtn]),
        (UserPlayPhase.AFTER_LEVEL50_TRIBE, [Buttons.ChatBtn, Buttons.TribeBtn, Buttons.TribeInfoBtn, Buttons.RankingBtn]),
    ];

    UI_QuestBanner? _questBanner;
    UI_UnitImage? _profileImage;

    protected override void OnCreate()
    {
        base.OnCreate();
        FindEventButtons();
        BindButtons();
        SetRedDotHandlers();
        GetImage(Images.ProfileReddot).Object.Active = !Me.PromotionClaims.Contains(CommunityPromotion);
        _questBanner = Util.FindChild<UI_QuestBanner>(Object, "QuestBanner", true);
        _profileImage = Util.FindChild<UI_UnitImage>(Object, "UnitImage", true);
        Listen();
    }

    void Listen()
    {
        this.SetListener(GameObserverType.Data.Food, RefreshFood);
        this.SetListener(GameObserverType.Data.Inventory, RefreshBone);
        foreach (var mail in new[] { GameObserverType.Data.OtherRewardDatas, GameObserverType.Data.RewardDatas, GameObserverType.Data.IapRewardDatas })
            this.SetListener(mail, ShowReddot_Reward);
        this.SetListener(GameObserverType.Data.UnitDatas, () =>
        {
            RefreshUnitCount();
            SettingProfileZorvik();
        });
        foreach (var change in new[] { GameObserverType.Data.IceUnitDatas, GameObserverType.Data.NestDatas, GameObserverType.Data.IncubatorLevel })
            this.SetListener(change, RefreshUnitCount);
        foreach (var progress in new[] { GameObserverType.Data.TutorialCount, GameObserverType.Data.UnitCounter, GameObserverType.Data.Iap_PromotionClaimList })
            this.SetListener(progress, RefreshUIPhase);
        this.SetListener(GameObserverType.Data.Vip, RefreshVip);
        this.SetListener(GameObserverType.Data.Attendance, ShowReddot_NewAttendance);
        this.SetListener(GameObserverType.Game.IsChat, SetPingLimits);
        this.SetListener(GameObserverType.Event.ON_EVENT_POPUP_OPEN, RefreshEventButtons);
        this.SetListener(GameObserverType.Data.OnChangeHomeSkinData, CheckSettingReddot);
        GameObserver.Call(GameObserverType.Event.ON_EVENT_POPUP_OPEN);
        this.SetListener(GameObserverType.Game.TIMER, OnTimer);
        this.SetListener(GameObserverType.Game.ON_PURCHASE_EVENT, UpdateEventPromotion);
        if (Me.IncubatorLevel == 0)
            this.SetListener(GameObserverType.Data.MaxLevelUnitGrow, () => GetImage(Images.NestOverviewReddot).Object.Active |= Me.IncubatorLevel == 0);
    }

    protected override void OnStart()
    {
        ShowReddot_NormalShop_RV();
        CheckEnoughFood();
        SetChatPanel();
        ShowEventBalloon();
    }

    public override void Show()
    {
        Action[] steps =
        [
            () => Object.Active = true,
            () => _prevFood = Services.Breed.ClientFood,
            () => _prevBone = Me.GetItem(Define.ItemType.Bone),
            () => _questBanner?.RefreshUI(),
            RefreshFood, RefreshBone,
            () =>
            {
                RefreshVip();
                RefreshUnitCount();
            },
            ShowReddot_Reward, RefreshUIPhase, ShowCombinationFeverBtn,
            ShowReddot_NormalShop_Pass, ShowReddot_Collection, OnFeverUpdate, CheckSettingReddot,
            () => Services.Game.AddTimerListener(OnFeverUpdate),
            RefreshReddot_NestOverview, SettingProfileZorvik, SettingBestLevel, SetChatPanel,
        ];
        var step = 0;
        try
        {
            for (; step < steps.Length; step++) steps[step]();
        }
        catch (Exception failure)
        {
            Log.Exception(failure, this);
            Managers.FailWithCode("I", failure.ToString(), "", $"GameScene_Home Error / LineCount{step}");
        }
    }

    public override void Hide()
    {
        Services.Game.RemoveTimerListener(OnFeverUpdate);
        Object.Active = false;
        RemovePings();
    }

    /// <summary>Shows what the player has come far enough for.</summary>
    void RefreshUIPhase()
    {
        var phase = Me.PlayPhase;
        foreach (var (from, buttons) in Phases)
            foreach (var button in buttons) GetButton(button).Object.Active = phase >= from;
        _questBanner?.Object.Active = phase >= UserPlayPhase.AFTER_TUTORIAL;

        var isRegular = phase >= UserPlayPhase.AFTER_HATCH40_NEW;
        GetImage(Images.UI_TopBG).Object.Active = isRegular;
        GetButton(Buttons.NewAttendanceBtn).Object.Active = isRegular && Me.Attendance.GetAttendance(AttendanceType.NEW) != null;
        ShowReddot_NewAttendance();
        GetButton(Buttons.SupportQuestBtn).Object.Active = isRegular && Me.Quests.Support is [{ IsClaim: false }, ..];
        if (phase >= UserPlayPhase.AFTER_HATCH60_SHOP) CheckPurchasePromotionButton();
        else GetButton(Buttons.PurchasePromotionBtn).Object.Active = false;
        GetButton(Buttons.NestOverviewBtn).Object.Active =
            Me.TutorialCount > Define.TutorialEndCount[1] && Managers.Global.Config.GetConfig<bool>("NestoverviewAvailable");
        ShowReddot_Collection();
    }
}
