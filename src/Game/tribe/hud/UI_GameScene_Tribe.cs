using System.Collections;

namespace Game;

/// <summary>The HUD over the tribe map: the ways to everything about the tribe, the player's groups, and what calls for them.</summary>
public partial class UI_GameScene_Tribe : UI_Scene
{
    public enum Images { TribeTouchGuard, FieldInboxReddot, TombReddot, GroupInfoSet, BattleFrame }

    public enum Buttons
    {
        InventoryBtn, GatheringInfoBtn, TombBtn, RelicBtn, TribeShopBtn, BattleModeBtn, MyZorvikBtn, MyBaseBtn, MyWareHouseBtn,
        TribeInfoBtn, ChangeServerBtn, InboxBtn, HomeBtn, ChatBtn, ChatActiveBtn, RankingBtn, AnnouncementBtn, TribeRecommendBtn, TribalClashBtn, GuideBtn,
    }

    public enum Texts
    {
        ChatText_1, ChatText_2, ChatText_3, FieldInboxReddotCount, CurrentServerText, MyTrophyText, TombReddotCount, RelicTimerText, TribeTagText,
        BattleModeText,
    }

    ChatPreview _chat = null!;
    UI_LobbyChat _lobbyChat = null!;
    SceneObject _warehouseNotiText = null!;
    Sequence? _announcementSequence;

    protected override void OnCreate()
    {
        base.OnCreate();
        _chat = Object.GetInChildren<ChatPreview>(inactive: true)!;
        _lobbyChat = Object.GetInChildren<UI_LobbyChat>(inactive: true)!;
        _warehouseNotiText = Part("WarehouseNotiText");
        BindButtons();
        BindGroupInfo();
    }

    public override void Show()
    {
        base.Show();
        _chat.Show();
        Services.Chat.PrimeChatForDesiredType(Services.Tribe.HasTribe ? ChatType.TRIBE : ChatType.TRIBESERVER);
        GetImage(Images.GroupInfoSet).Object.Active = false;
        RefreshSidebar();
        SetTribeServer();
        SetMyTrophy();
        CheckFieldInboxReddot(0, isReset: false);
        CheckTombReddot();
        ShowTribe();
        CheckWarehouseNoti();
        CheckRecommendedTribe();
        CheckGuide();
        var tribe = Me.TribeId;
        this.SetListener(GameObserverType.Data.tribe, () =>
        {
            ShowTribe();
            CheckRecommendedTribe();
            // Whoever founds one here, or is taken in, learns at once what it lacks.
            if (tribe == Me.TribeId) return;
            tribe = Me.TribeId;
            CheckWarehouseNoti();
        });
        this.SetListener(GameObserverType.Data.DeadUnitDatas, CheckTombReddot);
        this.SetListener(GameObserverType.Data.FieldInboxMessages, () => CheckFieldInboxReddot(0, isReset: false));
        SetActiveTribeTouchGuard(false);
        GetButton(Buttons.TribeInfoBtn).Get<UIRedDotHandler>()!.Init(TribeDoor.HasNews, GameObserverType.Data.tribe);
        GetButton(Buttons.TribeShopBtn).Get<UIRedDotHandler>()!.Init(() => !Tribe_TribeShop_Popup.IsFreeRewardClaimed, GameObserverType.Data.DailyCount);
        StartRoutine(UpdateRelicTimerRoutine());
    }

    public override void Hide()
    {
        StopAllRoutines();
        EnableChatbox(false);
        RemovePings();
        this.RemoveListener(GameObserverType.Data.tribe);
        this.RemoveListener(GameObserverType.Data.DeadUnitDatas);
        this.RemoveListener(GameObserverType.Data.FieldInboxMessages);
        base.Hide();
    }

    /// <summary>Blocks the HUD while the camera flies.</summary>
    public void SetActiveTribeTouchGuard(bool isActive) => GetImage(Images.TribeTouchGuard).Object.Active = isActive;

    /// <summary>A line for the tribe, in the middle of a battle. Nobody writes whom somebody keeps from it.</summary>
    public void EnableChatbox(bool isOn) =>
        _lobbyChat.Object.Active = isOn && !ChatPreview.IsLocked && (Services.Chat.IsActiveChat || Services.Chat.CurrentChatType == ChatType.TRIBE);

    // --- Who and where

    public void SetMyTrophy() => GetTextMesh(Texts.MyTrophyText).Text = $"{Me.UserField.Trophy:N0}";

    public void SetTribeServer() =>
        GetTextMesh(Texts.CurrentServerText).Text = $"{Services.Tribe.CurrentServerInfo.ServerName}-{Services.TribeField.FieldIndex:00}";

    void ShowTribe()
    {
        var tribe = Services.Tribe.Data;
        if (tribe == null) GetTextMesh(Texts.TribeTagText).Say("tribe");
        else GetTextMesh(Texts.TribeTagText).SayNumber($"[{tribe.Tag}]");
        Object.GetInChildren<UI_TribeSymbol>(inactive: true)!.SetSymbolData(tribe?.Symbol ?? new());
        CheckAnnouncement();
    }

    /// <summary>Swings until the player has read it.</summary>
    void CheckAnnouncement()
    {
        var button = GetButton(Buttons.AnnouncementBtn).Object;
        _announcementSequence?.Kill();
        _announcementSequence = null;
        var notice = Services.Tribe.Data?.Notice;
        button.Active = HasButtons && !string.IsNullOrEmpty(notice) && notice != Settings.TribeAnnouncement;
        if (!button.Active) return;
        button.LocalScale = Vector3.One;
        _announcementSequence = Tweens.Sequence(button);
        _announcementSequence.Append(button.ScaleTo(1.1f, 0.6f).Ease(Ease.OutCirc)).Append(button.ScaleTo(1, 0.6f).Ease(Ease.OutCirc)).Loops(-1);
    }

    /// <summary>Whoever is here for the first time gets the guide.</summary>
    void CheckGuide()
    {
        if (Settings.HasSeenTribeGuide) return;
        Settings.HasSeenTribeGuide = true;
        TaskUtil.TaskWaitUntil(this, () => UI.ShowPopupUI<Tribe_Guide_Popup>(), () => !UI.IsShowPopup());
    }

    /// <summary>Once a run somebody without a tribe hears which ones would fit.</summary>
    void CheckRecommendedTribe()
    {
        GetButton(Buttons.TribeRecommendBtn).Object.Active = HasButtons && IsOffered(Buttons.TribeRecommendBtn);
        if (Services.Tribe.HasTribe || Session.ReadData<bool>("RecommendedTribePopup")) return;
        Session.WriteData("RecommendedTribePopup", true);
        TaskUtil.TaskWaitUntil(this, () => UI.ShowPopupUI<Tribe_RecommendedTribe_Popup>(), () => !UI.IsShowPopup());
    }

    /// <summary>From afar, and in battle, nobody reads about it.</summary>
    bool LacksWarehouse
    {
        get;
        set => _warehouseNotiText.Active = (field = value) && HasButtons;
    }

    /// <summary>A tribe without a warehouse cannot build anything, and its members should know.</summary>
    public void CheckWarehouseNoti()
    {
        if (!Services.Tribe.HasTribe || Services.TribeBuild.IsMyWareHouseInField())
        {
            LacksWarehouse = false;
            return;
        }
        Api.GetWarehouseData().OnResult((ok, reply) =>
        {
            if (ok && IsAlive) LacksWarehouse = reply is "" or "null";
        });
    }

    // --- What waits for the player

    public void CheckFieldInboxReddot(int addValue, bool isReset)
    {
        FieldInboxReddotController.SyncFieldInboxCount = isReset ? 0 : FieldInboxReddotController.SyncFieldInboxCount + addValue;
        ShowCount(Images.FieldInboxReddot, Texts.FieldInboxReddotCount, FieldInboxReddotController.GetTotalReddotCount());
    }

    void CheckTombReddot() => ShowCount(Images.TombReddot, Texts.TombReddotCount, Services.Unit.GetDeadUnits()?.Length ?? 0);

    void ShowCount(Images dot, Texts text, int count)
    {
        GetImage(dot).Object.Active = count > 0;
        GetTextMesh(text).Text = count < 100 ? $"{count}" : "99+";
    }

    IEnumerator UpdateRelicTimerRoutine()
    {
        while (true)
        {
            var now = TimeManager.CurrentTime;
            var left = Relics.GetNextRelicSpawnUtc(now) - now;
            GetTextMesh(Texts.RelicTimerText).Text = $"{(int)left.TotalHours:00}:{left.Minutes:00}:{left.Seconds:00}";
            yield return Wait.RealSeconds(1);
        }
    }
}
