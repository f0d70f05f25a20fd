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

    List<TribeDefenseUnitBtn> _tribeDefenseUnitBtns = [];
    TribeBase? _tribeBase;

    List<TribeUnitGroup> _defenseTribeUnitGroups = [];

    int _defenseUnitMaxCount => 1 + TribeRules.MostGuards(Me, _tribeBase!.Data);

    TimeSpan _bubbleRemainingTime => (_tribeBase!.Data.UntilBubbleTime - TimeManager.CurrentTime) ?? default;

    /// <summary>Whoever has just moved cannot hide.</summary>
    TimeSpan _bubbleCoolTimeRemaining => _tribeBase!.Data.LastMoveTime + DataRepository.Instance.TribeData.PlayerBaseMoveCoolTime - TimeManager.CurrentTime;

    bool _isBubbleCoolTime => _bubbleCoolTimeRemaining > TimeSpan.Zero;

    bool IsOwners(TribeUnitGroup group) => group.EntityData.UserId == _tribeBase!.EntityData.UserId;

    bool IsMaxDefenseUnit => _defenseTribeUnitGroups.Count(IsOwners) >= _defenseUnitMaxCount - 1;

    bool IsSupportDefenseUnit => !_defenseTribeUnitGroups.TrueForAll(IsOwners);

    public override void FirstSetting()
    {
        base.FirstSetting();
        InitializeDefenseUnitBtns();
        GetButton(Buttons.UpgradeBtn).AddButtonEvent(() => _tribeBase!.UpgradeBtn());
        GetButton(Buttons.DeployBtn).AddButtonEvent(DeployBtn);
        GetButton(Buttons.RecoveryBtn).AddButtonEvent(RecoveryBtn);
        GetButton(Buttons.BubbleBtn).AddButtonEvent(BubbleBtn);
        TribeBattleReceiver.OnTribeBaseUpdated.Listen(this, Refresh);
    }

    public void SetStructure(TribeStructure structure) => SetUI((TribeBase)structure);

    public void SetUI(TribeBase tribeBase)
    {
        _tribeBase = tribeBase;
        DefenseUnitBtnInit();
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
        SetSkin();
        UnlockDefenseUnitBtn(_defenseUnitMaxCount);
        AddDefenseTribeUnitGroups(data.DefenceUnitEntityIds ?? []);
        OnUpdate();
    }

    void SetSkin()
    {
        _tribeBase!.SetSkin();
        GetImage(Images.EggImg).Object.Active = _tribeBase.Data.StartEmptyTime == null;
        Pictures.ApplyHomeSkinImage(GetImage(Images.EggImg), HomeSkinType.egg, _tribeBase.Data.EggSkin, 0);
        Pictures.ApplyHomeSkinImage(GetImage(Images.Base), HomeSkinType.nest, _tribeBase.Data.NestSkin, 0);
    }

    void InitializeDefenseUnitBtns() => _tribeDefenseUnitBtns = GetObject(GameObjects.DefenseUnitList).GetAllInChildren<TribeDefenseUnitBtn>(inactive: true);

    void DefenseUnitBtnInit()
    {
        foreach (var place in _tribeDefenseUnitBtns) place.Init(_tribeBase!);
    }

    void UnlockDefenseUnitBtn(int maxDefenseUnitCount)
    {
        foreach (var (i, place) in _tribeDefenseUnitBtns.Index())
        {
            if (i < maxDefenseUnitCount) place.Empty();
            else place.Lock();
        }
    }

    void AddDefenseTribeUnitGroups(List<int> defenceUnitEntityIds)
    {
        _defenseTribeUnitGroups = [.. defenceUnitEntityIds.Select(id => Services.TribeGroup.GetTribeUnitGroup(id)).OfType<TribeUnitGroup>()];
        UpdateDefenseUnitBtns();
    }

    void UpdateDefenseUnitBtns()
    {
        foreach (var group in _defenseTribeUnitGroups.Where(group => !IsOwners(group))) _tribeDefenseUnitBtns[SupportSlot].SetSlotButtonInfo(group);
        foreach (var (group, place) in _defenseTribeUnitGroups.Where(IsOwners).Zip(_tribeDefenseUnitBtns.Skip(SupportSlot + 1))) place.SetSlotButtonInfo(group);
        GetImage(Images.IsSupportImg).Object.Active = !IsSupportDefenseUnit;
        GetButton(Buttons.DeployBtn).Object.Active = !(_tribeBase!.IsMine ? IsMaxDefenseUnit : IsSupportDefenseUnit);
    }

    protected override void OnUpdate()
    {
        if (_tribeBase is not { } shown) return;
        if (!shown.IsAlive)
        {
            FollowBase(shown.EntityData.UserId);
            return;
        }
        GetTextMesh(Texts.HPText).Text = $"{(int)shown.Hp}/{(int)shown.MaxHp}";
        HpBar.Fill(GetImage(Images.HP), shown.Hp / shown.MaxHp);
        GetTextMesh(Texts.BubbleTimeText).Object.Active = GetImage(Images.BubbleImg).Object.Active = shown.IsBubble;
        if (shown.IsBubble) GetTextMesh(Texts.BubbleTimeText).Text = StructureState.WriteHours(_bubbleRemainingTime);
        GetButton(Buttons.BubbleBtn).Interactable = !_isBubbleCoolTime;
        if (_isBubbleCoolTime) GetTextMesh(Texts.BubbleText).Text = $"{(int)_bubbleCoolTimeRemaining.TotalMinutes}:{_bubbleCoolTimeRemaining.Seconds:D2}";
        else GetTextMesh(Texts.BubbleText).Say("bubble");
    }

    /// <summary>A raid has thrown it elsewhere, or it has moved. From another field it is out of sight.</summary>
    void FollowBase(string? owner)
    {
        if (Services.TribeBuild.TribeBaseDictionary.Values.FirstOrDefault(nest => nest.EntityData.UserId == owner) is not { CurTile: { } place } found)
            ClosePopupUI();
        else
        {
            Choose(place);
            SetUI(found);
        }
    }

    void DeployBtn()
    {
        if (Tile.IsBattleTile) UI.ShowTextNotify("baseunit_deploy_isbattle");
        else if (!_tribeBase!.IsMine && Me.UserField.SupportBaseCount >= DataRepository.Instance.TribeData.PlayerBaseMaxSupport)
            UI.ShowTextNotify("baseunit_deploy_ismax");
        else
        {
            var popup = UI.ShowPopupUI<TribeSetUnit_Popup>();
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
}
