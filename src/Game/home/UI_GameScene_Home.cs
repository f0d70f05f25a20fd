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

    HomeButtonBar _buttons = null!;
    UI_QuestBanner? _questBanner;
    UI_UnitImage? _profileImage;
    UI_Timer? _clock;

    protected override void OnCreate()
    {
        base.OnCreate();
        FindEventButtons();
        _buttons = Object.Add<HomeButtonBar>();
        _buttons.Bind(this);
        On(Buttons.FeverCombinationBtn, OpenCombinationOffer);
        SetRedDotHandlers();
        _chat = Object.GetInChildren<ChatPreview>(inactive: true)!;
        _questBanner = FindChild<UI_QuestBanner>("QuestBanner");
        _profileImage = FindChild<UI_UnitImage>("UnitImage");
        _clock = Object.GetInChildren<UI_Timer>(inactive: true);
        Listen();
    }

    void Listen()
    {
        this.SetListener(GameObserverType.Data.Food, RefreshFood);
        this.SetListener(GameObserverType.Data.Inventory, RefreshBone);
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
        this.SetListener(GameObserverType.Event.ON_EVENT_POPUP_OPEN, RefreshEventButtons);
        this.SetListener(GameObserverType.Game.DAILY, FollowCalendar);
        this.SetListener(GameObserverType.Game.ON_LOOT_ARRIVAL, _ => ShowMapReddot(true));
        this.SetListener(GameObserverType.Game.ON_RAID_ARRIVAL, () => ShowMapReddot(true));
        ShowMapReddot(Services.Group.IsAnyoneWaiting);
        this.SetListener(GameObserverType.Game.TIMER, OnTimer);
        this.SetListener(GameObserverType.Game.ON_PURCHASE_EVENT, UpdateEventPromotion);
        if (Me.IncubatorLevel == 0)
            this.SetListener(GameObserverType.Data.MaxLevelUnitGrow, () => GetImage(Images.NestOverviewReddot).Object.Active |= Me.IncubatorLevel == 0);
    }

    protected override void OnStart()
    {
        CheckEnoughFood();
        _chat.Show();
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
            FollowCalendar, RefreshUIPhase, ShowCombinationFeverBtn, OnFeverUpdate,
            () => Services.Game.AddTimerListener(OnFeverUpdate),
            SettingProfileZorvik, SettingBestLevel, _chat.Show, () => Services.Chat.PrimeChatForDesiredType(ChatType.GLOBAL),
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

    /// <summary>The ground below the buttons comes with the first of them.</summary>
    public void ShowDock()
    {
        var dock = Part("Dock");
        dock.Get<Image>()!.Enabled = dock.Part("Tools").Children.Append(GetButton(Buttons.TribeBtn).Object).Append(GetButton(Buttons.MapBtn).Object)
            .Any(button => button.Active);
    }

    /// <summary>Shows what the player has come far enough for.</summary>
    void RefreshUIPhase()
    {
        _buttons.Refresh();
        _questBanner?.Object.Active = Me.PlayPhase >= UserPlayPhase.AFTER_TUTORIAL;
        GetImage(Images.UI_TopBG).Object.Active = Me.PlayPhase >= UserPlayPhase.AFTER_HATCH40_NEW;
        // Events begin and end by the hour.
        _clock?.Object.Active = Me.PlayPhase >= UserPlayPhase.AFTER_HATCH70_EVENT;
    }
}
