namespace Game;

/// <summary>The HUD over the field: boosts for trips, the groups that are out, and the ways to the boss and the loot points.</summary>
public partial class UI_GameScene_Field : UI_Scene
{
    public enum Buttons
    {
        HomeBtn, WorldBtn, FoodFeverBtn, MovingSpeedFeverBtn, MapTipBtn, SideBtn_Raid, SideBtn_Loot1, SideBtn_Loot2, SideBtn_Loot3,
        FieldSideUIExitBtn, HunterFoodFeverBtn, ChatBtn, ChatActiveBtn, ResourceWeekFeverBtn, RewardBtn,
    }

    public enum Images
    {
        FieldTouchGuard, SideBtn_Raid_Icon, RaidHpIcon, RaidHpGauge, ChatArrow, ChatImg, RewardRedDot,
        Loot1HPFillGauge, Loot2HPFillGauge, Loot3HPFillGauge, RaidHPFillGauge, SideBtn_Loot1_Icon, SideBtn_Loot2_Icon, SideBtn_Loot3_Icon,
    }

    public enum Texts
    {
        FoodFeverTimerText, MovingSpeedFeverTimerText, Raid_LevelText, Loot1_LevelText, Loot2_LevelText, Loot3_LevelText,
        Raid_RecoveryText, Loot1_RecoveryText, Loot2_RecoveryText, Loot3_RecoveryText, RaidHpText, HuntingCountText,
        HunterFoodFeverTimerText, ChatText_1, ChatText_2, ChatText_3, ResourceWeekFeveTimerText,
        Loot1HPText, Loot2HPText, Loot3HPText, RaidSideHPText,
    }

    /// <summary>At the corner of the picture, as on its neighbour.</summary>
    static readonly Vector2 TipDot = new(51, 74);

    SceneObject _raidHp = null!, _fieldSideUISet = null!;
    SceneObject? _eventAdventureHuntInfo;
    UI_QuestBanner? _questBanner;
    ChatPreview _chat = null!;

    protected override Button? WayOut =>
        GetImage(Images.FieldTouchGuard).Object.Active ? null : GetButton(_fieldSideBtnNum == NoPanel ? Buttons.HomeBtn : Buttons.FieldSideUIExitBtn);

    protected override void OnCreate()
    {
        base.OnCreate();
        _raidHp = Part("RaidHP");
        _fieldSideUISet = Part("FieldSideUISet");
        _questBanner = FindChild<UI_QuestBanner>("QuestBanner");
        _chat = Object.GetInChildren<ChatPreview>(inactive: true)!;
        BindButtons();
        this.SetListener(GameObserverType.Game.ON_RAID_DAMAGE, () =>
        {
            RefreshRaidHp();
            RefreshDots();
        });
        this.SetListener(GameObserverType.Game.ON_RAID_ARRIVAL, RefreshDots);
        this.SetListener(GameObserverType.Game.ON_LOOT_ARRIVAL, _ => RefreshDots());
        foreach (var change in new[] { GameObserverType.Data.OtherRewardDatas, GameObserverType.Data.RewardDatas, GameObserverType.Data.IapRewardDatas })
            this.SetListener(change, ShowReddot_Reward);
    }

    void BindButtons()
    {
        GetButton(Buttons.HomeBtn).AddButtonEvent(() => Services.Game.ChangePlayMode(Define.PlayType.Home), sound: false);
        GetButton(Buttons.WorldBtn).AddButtonEvent(() => UI.ShowPopupUI<World_Popup>());
        GetButton(Buttons.RewardBtn).AddButtonEvent(() => UI.ShowPopupUI<Reward_Popup>(), sound: false);
        GetButton(Buttons.MapTipBtn).AddTipEvent<Tip_Map_Popup>(TipDot);
        BindFevers();
        BindSideButtons();
        GetButton(Buttons.ChatBtn).AddButtonEvent(() =>
        {
            if (!_chat.IsOpen) return;
            if (ChatPreview.IsLocked) UI.ShowTextNotify("parental_control_chat");
            else Services.Chat.OpenChat();
        });
        GetButton(Buttons.ChatActiveBtn).AddButtonEvent(() =>
        {
            if (ChatPreview.IsLocked) UI.ShowTextNotify("parental_control_chat");
            else ChatActiveBtn(isSaveState: true);
        });
    }

    public override void Show()
    {
        base.Show();
        // A flight of the camera may have ended with the last visit.
        SetActiveFieldTouchGuard(false);
        OnOffSideUI(true);
        _questBanner?.RefreshUI();
        _questBanner?.Object.Active = Me.PlayPhase >= UserPlayPhase.AFTER_TUTORIAL;
        ShowBoss();
        RefreshRaidHp();
        foreach (var button in new[] { Buttons.MapTipBtn, Buttons.FoodFeverBtn, Buttons.MovingSpeedFeverBtn })
            GetButton(button).Object.Active = Me.PlayPhase >= UserPlayPhase.AFTER_HATCH40_NEW;
        OnFeverUpdate();
        ShowAdventure();
        RefreshMap();
        this.SetListener(GameObserverType.Data.Map, RefreshMap);
        Services.Game.AddTimerListener(OnFeverUpdate);
        // Whoever recovers tells nobody.
        Services.Game.AddTimerListener(RefreshGauges);
        _chat.Show();
        GetButton(Buttons.ChatBtn).Object.Active = Me.PlayPhase >= UserPlayPhase.AFTER_LEVEL50_TRIBE;
        ShowReddot_Reward();
    }

    public override void Hide()
    {
        CloseFieldSideUIBtn(isClose: true);
        Services.Game.RemoveTimerListener(OnFeverUpdate);
        Services.Game.RemoveTimerListener(RefreshGauges);
        this.RemoveListener(GameObserverType.Data.Map);
        base.Hide();
    }

    void RefreshMap()
    {
        GetTextMesh(Texts.HuntingCountText).Text = $"{Me.GetHuntingUnitGroupCount()}/{Trips.MostHunts}";
        RefreshGauges();
        RefreshDots();
    }

    /// <summary>How many gold animals can still be caught today.</summary>
    void ShowAdventure()
    {
        var isOn = Me.PlayPhase >= UserPlayPhase.AFTER_HATCH70_EVENT && DataRepository.Event.IsOngoing(EventType.Adventure);
        if (isOn) _eventAdventureHuntInfo ??= Pictures.Instantiate(nameof(UI_AdventureHuntInfo), _fieldSideUISet);
        else
        {
            Pictures.Destroy(_eventAdventureHuntInfo);
            _eventAdventureHuntInfo = null;
        }
    }

    public void ShowReddot_Reward() => GetImage(Images.RewardRedDot).Object.Active =
        Me.RewardDatas.Count + Me.OtherRewardDatas.Count + Me.IapRewardDatas.Count > 0 || IsShowAnnouncementReddot();

    public static bool IsShowAnnouncementReddot() => Pictures.AnnouncementDatas.Exists(news => !Settings.IsCheckedAnnouncement(news.Id));

    /// <summary>Blocks the HUD while the camera flies.</summary>
    public void SetActiveFieldTouchGuard(bool isActive) => GetImage(Images.FieldTouchGuard).Object.Active = isActive;

    /// <summary>Nothing slides in beside a screen on which a group is put together.</summary>
    public void OnOffSideUI(bool isActive) => _fieldSideUISet.Active = isActive;

    // --- Chat

    public void ChatActiveBtn(bool isSaveState) => _chat.Toggle(isSaveState);
}
