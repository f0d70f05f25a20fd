namespace Game;

/// <summary>Where the buttons lead.</summary>
public partial class UI_GameScene_Tribe
{
    sealed record Row(Buttons Control, Action Press, Func<bool>? IsOffered = null);

    Row[] _rows = [];

    void BindButtons()
    {
        _rows =
        [
            new(Buttons.HomeBtn, GoHome),
            new(Buttons.BattleModeBtn, () => CheckBattleMode(Services.TribeGroup.GetMyGroups().Count, isButtonClick: true)),
            new(Buttons.MyZorvikBtn, ToggleGroupInfo),
            new(Buttons.MyBaseBtn, GoToMyBase),
            new(Buttons.MyWareHouseBtn, () => WarehouseInfo_Popup.Visit(WarehouseInfo_Popup.TabType.Warehouse)),
            new(Buttons.InventoryBtn, Open<Inventory_Popup>),
            new(Buttons.GatheringInfoBtn, Open<GatheringInfo_Popup>),
            new(Buttons.TombBtn, Open<DeadUnit_Popup>),
            new(Buttons.InboxBtn, Open<FieldInbox_Popup>),
            new(Buttons.RelicBtn, Open<Relic_Popup>),
            new(Buttons.TribeShopBtn, Open<Tribe_TribeShop_Popup>),
            new(Buttons.RankingBtn, Open<Ranking_Popup>, () => Constants.allowRanking != 0),
            new(Buttons.AnnouncementBtn, ReadAnnouncement),
            new(Buttons.TribeRecommendBtn, Open<Tribe_RecommendedTribe_Popup>, () => !Services.Tribe.HasTribe),
            new(Buttons.TribalClashBtn, Open<TribalClash_Popup>, () => DataRepository.Event.IsOngoing(EventType.TribalClash)),
            new(Buttons.TribeInfoBtn, TribeDoor.Open),
            new(Buttons.ChangeServerBtn, Open<Tribe_JoinServer_Popup>),
            new(Buttons.GuideBtn, Open<Tribe_Guide_Popup>),
        ];
        foreach (var row in _rows)
            GetButton(row.Control).AddButtonEvent(row.Press, sound: row.Control != Buttons.HomeBtn);
        GetButton(Buttons.ChatBtn).AddButtonEvent(() =>
        {
            if (ChatPreview.IsLocked) UI.ShowTextNotify("parental_control_chat");
            else if (_chat.IsOpen) Services.Chat.OpenChat();
        });
        GetButton(Buttons.ChatActiveBtn).AddButtonEvent(() => _chat.Toggle(isSaveState: true));
    }

    static void Open<T>() where T : UI_Popup => UI.ShowPopupUI<T>();

    bool IsOffered(Buttons control) => Array.Find(_rows, row => row.Control == control)!.IsOffered?.Invoke() != false;

    /// <summary>Not from afar, and not in battle: then news changes nothing that is in sight.</summary>
    bool HasButtons => GetButton(Buttons.HomeBtn).Object.Active;

    /// <summary>From afar, and in battle, the map has the screen for itself.</summary>
    public void SetAllButtonsActive(bool isActive)
    {
        foreach (var row in _rows)
            if (row.Control != Buttons.AnnouncementBtn || !isActive) GetButton(row.Control).Object.Active = isActive && IsOffered(row.Control);
        LacksWarehouse = LacksWarehouse;
        Part("Dock").Active = isActive;
        Part("TopShade").Active = isActive;
        Part("Trophies").Active = isActive;
        Sidebar.Active = isActive;
        _chat.Object.Active = isActive || Services.TribeGroup.IsBattleMode;
        if (!isActive) GetImage(Images.GroupInfoSet).Object.Active = false;
        else CheckAnnouncement();
    }

    /// <summary>In a battle, where each tap sends a group, its end comes first.</summary>
    protected override Button? WayOut => GetImage(Images.TribeTouchGuard).Object.Active
        ? null
        : GetButton(Services.TribeGroup.IsBattleMode ? Buttons.BattleModeBtn : Buttons.HomeBtn);

    /// <summary>From afar there are no buttons.</summary>
    public override void OnEscape()
    {
        if (Services.TribeInput.IsFar) Services.TribeInput.ComeCloser();
        else base.OnEscape();
    }

    void GoHome()
    {
        SetActiveTribeTouchGuard(true);
        Services.Tribe.DisconnectFromTribeBattleServerAndGoHome();
    }

    void ReadAnnouncement()
    {
        UI.ShowPopupUI<Tribe_Announcement_Popup>();
        Settings.TribeAnnouncement = Services.Tribe.Data?.Notice ?? "";
        CheckAnnouncement();
    }

    /// <summary>A little above the foot of what the player wants to see.</summary>
    static readonly Vector3 Closer = new(0, 0, 15);

    static void GoToMyBase()
    {
        if (Services.TribeBuild.GetMyBase() is { } nest) Services.TribeInput.CamFollowTarget(nest.Object.Position + Closer);
        else if (Me.UserField.BaseLocation is { FieldIndex: > 0 } there) UI.ShowPopupUI<MoveField_Popup>().SetData(there, isBaseMove: true);
        else UI.ShowTextNotify("tribe_unreachable");
    }

    // --- Battle mode

    /// <summary>A tap sends the nearest group, until the player wants peace or has lost the last one.</summary>
    public void CheckBattleMode(int groupCount, bool isButtonClick)
    {
        SetBattleMode(groupCount != 0 && !Services.TribeGroup.IsBattleMode);
        if (groupCount == 0 && isButtonClick) UI.ShowTextNotify("not_exist_unitgroup");
    }

    public void SetBattleMode(bool isBattle)
    {
        Services.TribeGroup.IsBattleMode = isBattle;
        SetAllButtonsActive(!isBattle);
        EnableChatbox(isBattle);
        var button = GetButton(Buttons.BattleModeBtn).Object;
        button.Active = true;
        button.Part<Image>("BattleModeIcon").Sprite = Pictures.Load<Sprite>(isBattle ? "Tribe_Icon_BattleMode_Exit" : "Tribe_Icon_BattleMode");
        GetTextMesh(Texts.BattleModeText).Say(isBattle ? "to_peace" : "to_battle");
        GetImage(Images.BattleFrame).Object.Active = isBattle;
    }
}
