namespace Game;

/// <summary>Reports from the tribe map, the newest first, on four tabs.</summary>
public partial class FieldInbox_Popup : UI_Popup
{
    public enum Buttons { GatheringTabBtn, BattleTabBtn, TribeTabBtn, SystemTabBtn, ClaimAllBtn, DeleteAllBtn, RewardPopupBtn, ExitBtn, TribeLogBtn }
    public enum Images { TouchGuard, GatheringTabReddot, BattleTabReddot, SystemTabReddot, TribeTabReddot, RewardRedDot }
    public enum Texts { GatheringTabReddotCountText, BattleTabReddotCountText, SystemTabReddotCountText, TribeTabReddotCountText, ClaimAllText, NoMailText }
    public enum TabType { Gathering, Battle, Tribe, System }

    /// <summary>A tab with its button, its tally and what it shows.</summary>
    sealed record Tab(Buttons Button, Images Reddot, Texts Count, IReadOnlyList<FieldInboxType> Filter);

    const int MostShown = 99;

    static readonly Tab[] _tabs =
    [
        new(Buttons.GatheringTabBtn, Images.GatheringTabReddot, Texts.GatheringTabReddotCountText, Define.FieldInboxGatheringTypes),
        new(Buttons.BattleTabBtn, Images.BattleTabReddot, Texts.BattleTabReddotCountText, Define.FieldInboxBattleTypes),
        new(Buttons.TribeTabBtn, Images.TribeTabReddot, Texts.TribeTabReddotCountText, Define.FieldInboxTribeTypes),
        new(Buttons.SystemTabBtn, Images.SystemTabReddot, Texts.SystemTabReddotCountText, Define.FieldInboxSystemTypes),
    ];

    List<FieldInboxMessage> _currentMessages = [];
    RecyclingList _scroll = null!;
    TabType _currentType;

    /// <summary>Then new reports are fetched at once, and not only counted.</summary>
    public static bool IsOpen => UI.IsShowPopup<FieldInbox_Popup>();

    static bool IsLeader => Services.Tribe.HasTribe && Services.Tribe.Data?.IsMasterOrSubMaster() == true;

    IReadOnlyList<FieldInboxType> GetFilter() => _tabs[(int)_currentType].Filter;

    public override void FirstSetting()
    {
        base.FirstSetting();
        _scroll = Part<RecyclingList>("Scroll");
        _scroll.Fill += (i, row) => row.Get<UI_FieldInboxItem>()!.SetInfo(_currentMessages[i]);
        foreach (var (i, tab) in _tabs.Index()) GetButton(tab.Button).AddButtonEvent(() => SelectTab((TabType)i, false));
        GetButton(Buttons.ExitBtn).AddButtonEvent(Exit);
        GetButton(Buttons.ClaimAllBtn).AddButtonEvent(() =>
        {
            if (_currentType == TabType.Tribe) ShowClaimAllInfo_Tribe();
            else ShowClaimAllInfo();
        });
        GetButton(Buttons.DeleteAllBtn).AddButtonEvent(DeleteAll);
        GetButton(Buttons.TribeLogBtn).AddButtonEvent(() => UI.ShowPopupUI<TribeLog_Popup>());
        GetButton(Buttons.RewardPopupBtn).AddButtonEvent(() => UI.ShowPopupUI<Reward_Popup>(), sound: false);
    }

    public override void Init()
    {
        base.Init();
        GetButton(Buttons.RewardPopupBtn).Object.Active = Services.Game.PlayType == Define.PlayType.Tribe;
        foreach (var news in new[] { GameObserverType.Data.FieldInboxMessages, GameObserverType.Data.tribe })
            this.SetListener(news, () => SelectTab(_currentType, true));
        foreach (var mail in new[] { GameObserverType.Data.RewardDatas, GameObserverType.Data.OtherRewardDatas, GameObserverType.Data.IapRewardDatas })
            this.SetListener(mail, CheckRewardBtnReddot);
        CheckRewardBtnReddot();
        SelectTab(_currentType, false);
        GetFieldInbox();
    }

    void GetFieldInbox()
    {
        var hasLeftGoods = Me.FieldInboxMessages.Exists(message => message.IsOver() && message.IsClaimable() && !message.IsOfTribe());
        Api.GetFieldInboxData().OnResult((ok, _) =>
        {
            if (!ok) return;
            FieldInboxReddotController.MarkAllMailsAsReadWithPermission();
            if (!IsAlive) return;
            SelectTab(_currentType, true);
            if (hasLeftGoods) UI.ShowTextNotify("fieldinbox_late");
        });
    }

    public void SelectTab(TabType type, bool keepRefresh)
    {
        _currentType = type;
        foreach (var (i, tab) in _tabs.Index())
            GetButton(tab.Button).Get<Image>()!.Sprite = Pictures.Load<Sprite>(i == (int)type ? "Tribe_FieldInBox_Able" : "Tribe_FieldInBox_DisAble");
        var isTribe = type == TabType.Tribe;
        GetButton(Buttons.ClaimAllBtn).Object.Active = !isTribe || Services.Tribe.HasTribe;
        GetButton(Buttons.DeleteAllBtn).Object.Active = !isTribe || IsLeader;
        GetButton(Buttons.TribeLogBtn).Object.Active = isTribe && Services.Tribe.HasTribe;
        GetTextMesh(Texts.ClaimAllText).Say(isTribe && !IsLeader ? "fieldinbox_read_all" : "read_and_claim");

        FilteringMessage();
        GetTextMesh(Texts.NoMailText).Object.Parent!.Active = _currentMessages.Count == 0;
        GetButton(Buttons.ClaimAllBtn).Interactable = HasWork || _currentMessages.Exists(FieldInboxReddotController.IsUnread);
        GetButton(Buttons.DeleteAllBtn).Interactable = _currentMessages.Exists(IsDone);
        if (keepRefresh) _scroll.Refresh(_currentMessages.Count);
        else _scroll.Init(_currentMessages.Count);
        CheckTabReddot();
    }

    /// <summary>The newest first.</summary>
    void FilteringMessage() =>
        _currentMessages = [.. Me.FieldInboxMessages.Where(message => GetFilter().Contains(message.InboxType)).OrderByDescending(message => message.GetDate())];

    void CheckTabReddot()
    {
        foreach (var tab in _tabs)
            ActiveReddot(tab, Me.FieldInboxMessages.Count(message => tab.Filter.Contains(message.InboxType) && FieldInboxReddotController.IsUnread(message)));
    }

    void ActiveReddot(Tab tab, int count)
    {
        GetImage(tab.Reddot).Object.Active = count > 0;
        GetTextMesh(tab.Count).Text = count > MostShown ? $"{MostShown}+" : $"{count}";
    }

    void CheckRewardBtnReddot() => GetImage(Images.RewardRedDot).Object.Active =
        Me.RewardDatas.Count + Me.OtherRewardDatas.Count + Me.IapRewardDatas.Count > 0 || Reward_Popup.HasUnreadNews;

    public override void Reset() => GameObserver.Call(GameObserverType.Data.FieldInboxMessages);
}
