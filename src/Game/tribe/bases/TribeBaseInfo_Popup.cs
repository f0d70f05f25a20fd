namespace Game;

/// <summary>A base of the player or of a mate: how it is, who defends it, and what its owner can do for it.</summary>
public class TribeBaseInfo_Popup : TilePopup, IAboutStructure
{
    public enum GameObjects { DefenseUnitList, Btns }
    public enum Buttons { UpgradeBtn, BGExitBtn, DeployBtn, RecoveryBtn, BubbleBtn }
    public enum Images { BG, EggImg, LoadingImage, TouchGuard, HP, IsSupportImg, BubbleImg, Base }
    public enum Texts { TrophyText, UserNameText, HPText, BubbleTimeText, BubbleText }

    /// <summary>The first place is for a group of somebody else.</summary>
    const int SupportSlot = 0;
    const int LeastPlaces = 3, PlacesOfThePass = 2, MostSupported = 3;

    List<TribeDefenseUnitBtn> _tribeDefenseUnitBtns = [];
    TribeBase? _tribeBase;

    List<TribeUnitGroup> DefenseTribeUnitGroups =>
        [.. (_tribeBase!.Data.DefenceUnitEntityIds ?? []).Select(id => Services.TribeGroup.GetTribeUnitGroup(id)).OfType<TribeUnitGroup>()];

    int DefenseUnitMaxCount => LeastPlaces + (_tribeBase!.Data.BaseLevels?.GetValueOrDefault(PlayerBaseUpgradeType.DefenceGroup) ?? 0)
        + (Me.Vip.IsApply ? Me.Vip.Effect.DefenceGroupBonus : 0) + (Me.Quests.LevelPass.Tier.HasFlag(LevelPassTierType.Tier3) ? PlacesOfThePass : 0);

    TimeSpan BubbleCoolTime => _tribeBase!.Data.LastMoveTime + DataRepository.Instance.TribeData.PlayerBaseMoveCoolTime - TimeManager.CurrentTime;

    public override void FirstSetting()
    {
        base.FirstSetting();
        _tribeDefenseUnitBtns = GetObject(GameObjects.DefenseUnitList).GetAllInChildren<TribeDefenseUnitBtn>(inactive: true);
        GetButton(Buttons.UpgradeBtn).AddButtonEvent(() => _tribeBase!.UpgradeBtn());
        GetButton(Buttons.DeployBtn).AddButtonEvent(DeployBtn);
        GetButton(Buttons.RecoveryBtn).AddButtonEvent(RecoveryBtn);
        GetButton(Buttons.BubbleBtn).AddButtonEvent(BubbleBtn);
        TribeBattleReceiver.OnTribeBaseUpdated += Refresh;
    }

    public void SetStructure(TribeStructure structure) => SetUI((TribeBase)structure);

    public void SetUI(TribeBase tribeBase)
    {
        _tribeBase = tribeBase;
        Refresh(tribeBase);
        ShowOwner().Forget();
    }

    async Task ShowOwner()
    {
        GetImage(Images.LoadingImage).Object.Active = true;
        var owner = await TribeDataManager.GetPlayerAsync(_tribeBase!.EntityData.UserId ?? "");
        if (!IsAlive) return;
        GetImage(Images.LoadingImage).Object.Active = false;
        GetTextMesh(Texts.UserNameText).Quote(owner?.Name, "tribe_sign_base");
    }

    void Refresh(TribeBase changed)
    {
        if (changed != _tribeBase) return;
        var data = changed.Data;
        GetObject(GameObjects.Btns).Active = changed.IsMine;
        GetTextMesh(Texts.TrophyText).Text = $"{data.Trophy}";
        GetTextMesh(Texts.HPText).Text = $"{(int)changed.Hp}/{(int)changed.MaxHp}";
        GetImage(Images.HP).Fill = changed.Hp / changed.MaxHp;
        SetSkin();
        UpdateDefenseUnitBtns();
        OnUpdate();
    }

    void SetSkin()
    {
        _tribeBase!.SetSkin();
        GetImage(Images.EggImg).Object.Active = _tribeBase.Data.StartEmptyTime == null;
        Pictures.ApplyHomeSkinImage(GetImage(Images.EggImg), HomeSkinType.egg, _tribeBase.Data.EggSkin, 0);
        Pictures.ApplyHomeSkinImage(GetImage(Images.Base), HomeSkinType.nest, _tribeBase.Data.NestSkin, 0);
    }

    void UpdateDefenseUnitBtns()
    {
        var places = DefenseUnitMaxCount;
        foreach (var (i, place) in _tribeDefenseUnitBtns.Index())
        {
            place.Init(_tribeBase!);
            if (i < places) place.Empty();
            else place.Lock();
        }
        var groups = DefenseTribeUnitGroups.ToLookup(group => group.EntityData.UserId == _tribeBase!.EntityData.UserId);
        foreach (var group in groups[false]) _tribeDefenseUnitBtns[SupportSlot].SetSlotButtonInfo(group);
        foreach (var (group, place) in groups[true].Zip(_tribeDefenseUnitBtns.Skip(1))) place.SetSlotButtonInfo(group);
        GetImage(Images.IsSupportImg).Object.Active = !groups[false].Any();
        GetButton(Buttons.DeployBtn).Object.Active = _tribeBase!.IsMine ? groups[true].Count() < places - 1 : !groups[false].Any();
    }

    protected override void OnUpdate()
    {
        if (_tribeBase is not { IsAlive: true } shown) return;
        GetTextMesh(Texts.BubbleTimeText).Object.Active = GetImage(Images.BubbleImg).Object.Active = shown.IsBubble;
        if (shown.Data.UntilBubbleTime - TimeManager.CurrentTime is { } left && left > TimeSpan.Zero) GetTextMesh(Texts.BubbleTimeText).Text = $"{left:hh\\:mm\\:ss}";
        var rest = BubbleCoolTime;
        GetButton(Buttons.BubbleBtn).Interactable = rest <= TimeSpan.Zero;
        if (rest > TimeSpan.Zero) GetTextMesh(Texts.BubbleText).Text = $"{(int)rest.TotalMinutes}:{rest.Seconds:D2}";
        else GetTextMesh(Texts.BubbleText).Say("bubble");
    }

    void DeployBtn()
    {
        if (Tile.IsBattleTile) UI.ShowTextNotify("baseunit_deploy_isbattle");
        else if (!_tribeBase!.IsMine && Me.UserField.SupportBaseCount >= MostSupported) UI.ShowTextNotify("baseunit_deploy_ismax");
        else if (UI.ShowPopupUI<TribeSetUnit_Popup>() is { } popup)
        {
            popup.SetTargetEntityId(_tribeBase.Id);
            popup.IsSupportMode(true);
        }
    }

    void RecoveryBtn()
    {
        if (Tile.IsBattleTile) UI.ShowTextNotify("item_use_isbattle");
        else if (_tribeBase!.Hp == _tribeBase.MaxHp) UI.ShowTextNotify("structure_maxhp");
        else UI.ShowPopupUI<BaseRecovery_Popup>();
    }

    void BubbleBtn()
    {
        if (Tile.IsBattleTile) UI.ShowTextNotify("item_use_isbattle");
        else if (Services.TribeGroup.GetMyGroups().Count > 0) UI.ShowTextNotify("base_bubble_recallunit");
        else UI.ShowPopupUI<BaseBubble_Popup>();
    }

    public override void Reset()
    {
        base.Reset();
        TribeBattleReceiver.OnTribeBaseUpdated -= Refresh;
    }
}
