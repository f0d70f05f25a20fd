namespace Game;

/// <summary>Puts a group together and sends it out of the chosen portal.</summary>
public class PostApocalypseSetUnit_Popup : UI_Popup
{
    public enum Buttons { SpawnBtn, ExitBtn, BGExitBtn, AutoSelectBtn, BubbleBtn, GroupBtn }
    public enum Images { TouchGuard }
    public enum Texts { TotalHPText, TotalDamageText, TotalSpeedText, UnitSelectCountText, UnitGroupCountText }

    readonly PostApocalypseUnitData?[] _units = new PostApocalypseUnitData?[PostApocalypseDefine.GroupUnitCount];
    readonly List<UI_MapUnitSlotBtn> _slotBtns = [];
    UI_UnitImage _unitImg = null!;
    int _slotIndex;
    bool isBubble;

    /// <summary>An answer is on its way. A second tap must not pay for a second bubble.</summary>
    bool _isSending;

    static PostApocalypseManager Stage => Services.postApocalypse;

    static List<Unit> Available => [.. Services.Unit.GetUnits(available: true, tagFilter: false)];

    int BubbleTicket => UserEvent.Instance.PostApocalypse?.BubbleTicket ?? 0;

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetButton(Buttons.ExitBtn).AddButtonEvent(Exit);
        GetButton(Buttons.AutoSelectBtn).AddButtonEvent(AutoSelect);
        GetButton(Buttons.SpawnBtn).AddButtonEvent(SpwanBtn);
        GetButton(Buttons.GroupBtn).AddButtonEvent(ShowUnitList);
        GetButton(Buttons.BubbleBtn).AddButtonEvent(() =>
        {
            isBubble = !isBubble && BubbleTicket > 0;
            BubbleRefresh();
        });
        var slots = Object.GetInChildren<UI_MapUnitSlotGroup>(inactive: true)!;
        for (var i = 0; i < _units.Length; i++)
        {
            var slot = Pictures.Instantiate(nameof(UI_MapUnitSlotBtn), slots.Content.Object)!.Get<UI_MapUnitSlotBtn>()!;
            slot.Button.AddButtonEvent(ShowChoosePopup);
            _slotBtns.Add(slot);
        }
        slots.SettingContentSize(_units.Length);
        slots.ResetPosition();
        _unitImg = Part<UI_UnitImage>("GroupImage");
        this.SetListener(GameObserverType.Event.ON_DATA_UPDATE, BubbleRefresh);
    }

    public override void Init()
    {
        base.Init();
        GetButton(Buttons.BubbleBtn).Object.Active = DataRepository.Event.IsOngoing(EventType.PostApocalypse);
        Stage.chooseUnitList.Clear();
        Reset();
        BubbleRefresh();
        Stage.TutorialEnd();
    }

    public override void Exit()
    {
        Services.postApocalypseField.SelectTile?.UnSelectedTile();
        ClosePopupUI();
    }

    // --- The places

    /// <summary>Empties them all.</summary>
    public override void Reset()
    {
        _slotIndex = 0;
        for (var i = 0; i < _units.Length; i++) SettingSlot(null, i);
        _unitImg.SetBaseUnit();
    }

    /// <summary>In place of those who were chosen before. Whoever comes after the tenth stays at home.</summary>
    public void SetSelectedUnits(IEnumerable<int> ids)
    {
        Reset();
        foreach (var id in ids.Take(_units.Length)) SettingSlot(new(id), _slotIndex++);
    }

    public void SettingSlot(PostApocalypseUnitData? unit, int slot)
    {
        _units[slot] = unit;
        if (unit == null) _slotBtns[slot].Clear();
        else
        {
            _slotBtns[slot].SelectedUnit();
            _slotBtns[slot].SetTribeUnitGroupSkin(unit.Skin);
            if (slot == 0) _unitImg.SetUnitInfo(unit.Skin);
        }
        var members = _units.OfType<PostApocalypseUnitData>().ToList();
        GetButton(Buttons.SpawnBtn).Interactable = members.Count > 0;
        GetTextMesh(Texts.TotalHPText).Text = $"{members.Sum(one => one.Hp)}";
        GetTextMesh(Texts.TotalDamageText).Text = $"{members.Sum(one => one.Damage)}";
        GetTextMesh(Texts.TotalSpeedText).Text = $"{members.Sum(one => one.Speed) / Math.Max(1, members.Count)}";
        GetTextMesh(Texts.UnitSelectCountText).Text = $"{members.Count} / {PostApocalypseDefine.GroupUnitCount}";
        GetTextMesh(Texts.UnitGroupCountText).Text = $"{Stage.playerUnitGroups.Count}/{PostApocalypseDefine.UnitGroupMaxCount}";
    }

    // --- Who goes

    /// <summary>With nobody left there is nothing to do here, and the tile is let go.</summary>
    bool IsAnybodyHere()
    {
        if (Available.Count > 0) return true;
        UI.ShowPopupUI<TextNoti_Popup>()
            .SetText_Action(Words.GetText("postapocalypse_nounit"), () => Services.postApocalypseField.SelectTile?.UnSelectedTile());
        return false;
    }

    void ShowChoosePopup()
    {
        if (!IsAnybodyHere()) return;
        var picker = UI.ShowPopupUI<UnitChoose_Popup>();
        picker.SetChooseType(Define.ChooseType.PostApocalypse);
        picker.SetChooseMode(isMultiMode: true);
    }

    /// <summary>Only those who can go, with the strongest and the weakest ten at hand.</summary>
    void ShowUnitList()
    {
        if (!IsAnybodyHere()) return;
        var list = UI.ShowPopupUI<PostApocalypseUnitChoose_Popup>();
        list.SetChooseMode(multi: true);
        list.SetUnitList(Available.ConvertAll(unit => unit.UnitId).FindAll(id => !Stage.CheckSpawnedUnit(id)), automatic: false);
    }

    /// <summary>The lowest levels first, and no favourites.</summary>
    void AutoSelect()
    {
        if (!IsAnybodyHere()) return;
        var free = Available.Where(unit => !Stage.CheckSpawnedUnit(unit.UnitId) && !Me.IsFavoriteUnit(unit.UnitId));
        SetSelectedUnits(free.OrderBy(unit => unit.Info!.GetLevel()).Take(PostApocalypseDefine.PostApocalypseGroupSize).Select(unit => unit.UnitId));
        if (_slotIndex == 0) UI.ShowTextNotify("postapocalypse_noti_not_enough_unit");
    }

    void BubbleRefresh()
    {
        isBubble &= BubbleTicket > 0;
        var button = GetButton(Buttons.BubbleBtn).Object;
        button.Part<Label>("Count").Text = $"{BubbleTicket}";
        button.Part<Image>("Toggle").Sprite = Pictures.Load<Sprite>(isBubble ? "PostApocalypse_Bubble_Toggle_On" : "PostApocalypse_Bubble_Toggle_Off");
    }

    // --- Out they go

    void SpwanBtn()
    {
        var data = new PostApocalypseGroupData(_units);
        if (_isSending || data.units.Count == 0 || Stage.playerUnitGroups.Count >= PostApocalypseDefine.UnitGroupMaxCount) return;
        Util.Haptic(2);
        var tile = Services.postApocalypseField.SelectTile!;
        if (!isBubble)
        {
            Place(data, tile, inBubble: false);
            return;
        }
        // The way home begins within a second of the event's end.
        if (DataRepository.Event.GetEventInValid(EventType.PostApocalypse) is not { } running) return;
        _isSending = true;
        Api.PostApocalypseUseBubble(running.Id, [.. data.units.Select(unit => unit.UnitId)]).OnResult((ok, _) =>
        {
            _isSending = false;
            if (!ok || Stage.stageEnd) return;
            GameObserver.Call(GameObserverType.Event.ON_DATA_UPDATE);
            Place(data, tile, inBubble: true);
        });
    }

    /// <summary>The next group can follow at once.</summary>
    void Place(PostApocalypseGroupData data, PostApocalypseTile tile, bool inBubble)
    {
        Stage.SpawnUnitGroup(data, tile, inBubble);
        Stage.chooseUnitList.Clear();
        if (!IsAlive || !Object.IsActive) return;
        if (Stage.playerUnitGroups.Count >= PostApocalypseDefine.UnitGroupMaxCount) Exit();
        else Reset();
    }
}
