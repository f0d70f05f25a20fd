namespace Game;

/// <summary>The mailbox: reports of battles, gifts, things bought and the news.</summary>
public partial class Reward_Popup : UI_Popup
{
    public enum Buttons { BGExitBtn, ExitBtn, OtherRewardTabBtn, RewardTabBtn, IAPRewardTabBtn, AnnouncementTabBtn, ClaimAllInfoBtn, FieldInboxBtn }
    public enum Images { BG, TouchGuard, RewardRedDot, OtherRewardRedDot, IAPRewardRedDot, AnnouncementReddot, FieldInboxReddot }
    public enum Texts { FieldInboxReddotCount, NoMailText }

    public enum FocusType { None = 0, Field = 1, Other = 2, IAP = 3, Announcement = 4 }

    const int MostShown = 99;
    const string Rustle = "newsletter";

    static readonly Dictionary<FocusType, Buttons> Tabs = new()
    {
        [FocusType.Field] = Buttons.RewardTabBtn,
        [FocusType.Other] = Buttons.OtherRewardTabBtn,
        [FocusType.IAP] = Buttons.IAPRewardTabBtn,
        [FocusType.Announcement] = Buttons.AnnouncementTabBtn,
    };

    FocusType _focusType;
    UITabController _tabs = null!;
    RecyclingList _rewardScroll = null!, _rewardOtherScroll = null!, _iapScroll = null!, _announcementScroll = null!;

    static List<AnnouncementData> News => Pictures.AnnouncementDatas;

    public override void FirstSetting()
    {
        base.FirstSetting();
        _rewardScroll = FindList("RewardBody", OnRewardSlotFill);
        _rewardOtherScroll = FindList("OtherRewardBody", OnOtherRewardSlotFill);
        _iapScroll = FindList("IAPRewardBody", OnIAPRewardSlotFill);
        _announcementScroll = FindList("AnnouncementBody", OnAnnouncementSlotFill);
        _tabs = Object.GetInChildren<UITabController>(inactive: true)!;

        GetButton(Buttons.BGExitBtn).AddButtonEvent(Exit, sound: false);
        GetButton(Buttons.ExitBtn).AddButtonEvent(Exit, sound: false);
        foreach (var (type, tab) in Tabs) GetButton(tab).AddButtonEvent(() => ChangeRewardTab(type));
        GetButton(Buttons.ClaimAllInfoBtn).AddButtonEvent(ShowClaimAllInfo);
        GetButton(Buttons.FieldInboxBtn).AddButtonEvent(() => UI.ShowPopupUI<FieldInbox_Popup>());
        SettingAnnouncement();
        CheckAnnouncementReddot();
    }

    RecyclingList FindList(string name, Action<int, SceneObject> fill)
    {
        var list = Part<RecyclingList>(name);
        list.Fill += fill;
        return list;
    }

    public override void Init()
    {
        base.Init();
        foreach (var type in new[] { FocusType.IAP, FocusType.Other, FocusType.Field }) SettingSlotButtons(type);
        CheckFieldInboxReddot();
        ChangeRewardTab(FirstTab);
        PlayRustle();
        GetButton(Buttons.FieldInboxBtn).Object.Active = Me.PlayPhase >= UserPlayPhase.AFTER_LEVEL50_TRIBE && Services.Game.PlayType != Define.PlayType.Tribe;

        this.SetListener(GameObserverType.Data.RewardDatas, () => SettingSlotButtons(FocusType.Field));
        this.SetListener(GameObserverType.Data.OtherRewardDatas, () => SettingSlotButtons(FocusType.Other));
        this.SetListener(GameObserverType.Data.IapRewardDatas, () => SettingSlotButtons(FocusType.IAP));
        this.SetListener(GameObserverType.Data.FieldInboxMessages, CheckFieldInboxReddot);
    }

    static void PlayRustle() => Managers.Global.Sound.Play(Rustle, 0.5f);

    public override void Exit()
    {
        PlayRustle();
        base.Exit();
    }

    // --- Tabs

    (RecyclingList List, int Count, Images Dot) Page(FocusType type) => type switch
    {
        FocusType.Field => (_rewardScroll, Me.RewardDatas.Count, Images.RewardRedDot),
        FocusType.Other => (_rewardOtherScroll, Me.OtherRewardDatas.Count, Images.OtherRewardRedDot),
        FocusType.IAP => (_iapScroll, Me.IapRewardDatas.Count, Images.IAPRewardRedDot),
        _ => (_announcementScroll, News.Count, Images.AnnouncementReddot),
    };

    /// <summary>Where something waits, or else the reports.</summary>
    FocusType FirstTab => Tabs.Keys.FirstOrDefault(type => type == FocusType.Announcement ? HasUnreadNews : Page(type).Count > 0, FocusType.Field);

    public void ChangeRewardTab(FocusType type)
    {
        if (type == _focusType) return;
        _focusType = type;
        _tabs.Refresh($"{Tabs[type]}");
        foreach (var tab in Tabs.Keys) Page(tab).List.Object.Parent!.Active = tab == type;
        SettingSlotButtons(FocusType.None);
    }

    /// <summary>Brings one tab up to date, or the open one.</summary>
    public void SettingSlotButtons(FocusType type)
    {
        if (type == FocusType.None) type = _focusType;
        var (list, count, dot) = Page(type);
        if (type != FocusType.Announcement)
        {
            list.Refresh(count);
            GetImage(dot).Object.Active = count > 0;
        }
        if (type != _focusType) return;
        GetTextMesh(Texts.NoMailText).Object.Parent!.Active = type != FocusType.Announcement && count == 0;
        GetButton(Buttons.ClaimAllInfoBtn).Object.Active = type is FocusType.Field or FocusType.Other && count > 0;
    }

    public static bool HasUnreadNews => News.Exists(news => !Settings.IsCheckedAnnouncement(news.Id));

    void SettingAnnouncement() => _announcementScroll.Init(News.Count);

    void CheckAnnouncementReddot()
    {
        var isUnread = HasUnreadNews;
        GetImage(Images.AnnouncementReddot).Object.Active = isUnread;
        if (!isUnread) UI.GetSceneUI<UI_GameScene_Home>().ShowReddot_Reward();
    }

    void CheckFieldInboxReddot()
    {
        FieldInboxReddotController.MarkAllMailsAsReadWithPermission();
        var count = FieldInboxReddotController.GetTotalReddotCount();
        GetImage(Images.FieldInboxReddot).Object.Active = count > 0;
        GetTextMesh(Texts.FieldInboxReddotCount).Text = count > MostShown ? $"{MostShown}+" : $"{count}";
    }

    // --- Rows

    void OnRewardSlotFill(int index, SceneObject row)
    {
        var slot = row.Get<UI_RewardSlot>()!;
        slot.ResetItem();
        var mail = Me.RewardDatas[index];
        mail.RewardItemList.RemoveAll(item => DataRepository.Event.ResourceWeekData.IsPoint((Define.ItemType)item.Key));
        slot.SetItems(mail.RewardItemList, mail);
    }

    void OnOtherRewardSlotFill(int index, SceneObject row)
    {
        var slot = row.Get<UI_OtherRewardSlot>()!;
        slot.SetItems(Me.OtherRewardDatas[index]);
    }

    void OnIAPRewardSlotFill(int index, SceneObject row)
    {
        var slot = row.Get<UI_IAPRewardSlot>()!;
        slot.SetItems(Me.IapRewardDatas[index], index);
    }

    void OnAnnouncementSlotFill(int index, SceneObject row)
    {
        var slot = row.Get<UI_AnnouncementSlot>()!;
        slot.SetInfo(News[index]);
        slot.ReddotAction(CheckAnnouncementReddot);
    }
}
