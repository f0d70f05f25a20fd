namespace Game;

/// <summary>
/// The creature that goes out: onto the map, or into a base that it shall defend. Folded, it offers the strongest and the
/// weakest one at a tap.
/// </summary>
public partial class TribeSetUnit_Popup : UnitSetting_Popup
{
    const float FoldedHeight = 545, OpenHeight = 1370;

    public enum Buttons
    {
        SpawnBtn, ExitBtn, BGExitBtn, SelectUnitBtn, AutoSelectBtn, SupportBtn, StrongAutoSpawnBtn, WeakAutoSpawnBtn,
        PresetBtn1, PresetBtn2, PresetBtn3, PresetBtn4, PresetBtn5, FoldingBtn,
    }

    public enum Images { TouchGuard, BG, PlusImage }
    public enum Texts { TotalHPText, TotalDamageText, TotalSpeedText, UnitGroupCountText, AvailableUnitCountText }

    UI_UnitImage _selectedUnitImage = null!;
    SceneObject _unitInfoSet = null!;

    /// <summary>Those who could go, in the order of the roster. Favourites are never sent without being asked for.</summary>
    List<Unit> _availableUnit = [];

    int _targetBaseEntityId;
    bool _isFolding;

    /// <summary>The server has not said yet whether the creature may go.</summary>
    bool _isSending;

    static TribeGroupManager Groups => Services.TribeGroup;

    /// <summary>It defends a base and does not walk about.</summary>
    public bool IsSupport { get; private set; }

    Unit? SelectedUnit => GetSelectUnits().FirstOrDefault();

    protected override SceneObject Panel => GetImage(Images.BG).Object;

    public override void FirstSetting()
    {
        base.FirstSetting();
        _selectedUnitImage = Part<UI_UnitImage>("UnitImage");
        _unitInfoSet = Part("UnitInfo");
        GetButton(Buttons.ExitBtn).AddButtonEvent(ClosePopup);
        GetButton(Buttons.BGExitBtn).AddButtonEvent(ClosePopup);
        GetButton(Buttons.SelectUnitBtn).AddButtonEvent(ShowChoosePopup);
        GetButton(Buttons.AutoSelectBtn).AddButtonEvent(() => AutoSelect());
        GetButton(Buttons.SpawnBtn).AddButtonEvent(Spawn);
        GetButton(Buttons.SupportBtn).AddButtonEvent(Support);
        GetButton(Buttons.StrongAutoSpawnBtn).AddButtonEvent(() => AutoSpawn(isStrong: true));
        GetButton(Buttons.WeakAutoSpawnBtn).AddButtonEvent(() => AutoSpawn(isStrong: false));
        GetButton(Buttons.FoldingBtn).AddButtonEvent(() => OnFolding(!_isFolding));
        BindRunes();
        TribeBattleReceiver.OnRemoveUnit.Listen(this, UpdateUnitGroupCountText);
    }

    public override void Init()
    {
        base.Init();
        OnFolding(Settings.IsUnitPopupFolded);
        StartAnew();
        SetEmptySlot();
        SelectPreset(Settings.RunePresetIndex);
    }

    /// <summary>The last one has gone. The next one can follow at once.</summary>
    public void StartAnew()
    {
        Wait(false);
        UpdateUnitGroupCountText();
        LoadAvailableUnits();
        Reset();
    }

    public void UpdateUnitGroupCountText() => GetTextMesh(Texts.UnitGroupCountText).Text = $"{Groups.GetMyGroups().Count}/{Groups.GetMaxUnitGroup()}";

    public void ClosePopup()
    {
        ClosePopupUI();
        Services.TribeField.SelectedTile?.UnSelectedTile();
    }

    // --- Its two forms

    public void IsSupportMode(bool isSupport)
    {
        IsSupport = isSupport;
        OnFolding(!isSupport && _isFolding);
    }

    public void SetTargetEntityId(int targetBaseEntityId) => _targetBaseEntityId = targetBaseEntityId;

    void OnFolding(bool folding)
    {
        Settings.IsUnitPopupFolded = _isFolding = folding;
        foreach (var part in new[] { _runeSlotSet, _emptySlotSet, _unitInfoSet }) part.Active = !folding;
        GetButton(Buttons.SelectUnitBtn).Object.Active = GetButton(Buttons.AutoSelectBtn).Object.Active = !folding;
        GetButton(Buttons.StrongAutoSpawnBtn).Object.Active = GetButton(Buttons.WeakAutoSpawnBtn).Object.Active = folding;
        GetButton(Buttons.SpawnBtn).Object.Active = !folding && !IsSupport;
        GetButton(Buttons.SupportBtn).Object.Active = IsSupport;
        GetButton(Buttons.FoldingBtn).Object.Active = !IsSupport;
        GetButton(Buttons.FoldingBtn).Get<Image>()!.Sprite = Pictures.Load<Sprite>("Btn_" + (folding ? "Expand" : "Collapse"));
        var sheet = Panel.Rect!;
        sheet.SizeDelta = sheet.SizeDelta with { Y = folding ? FoldedHeight : OpenHeight };
        if (Services.TribeField.SelectedTile is { } tile) Services.TribeInput.ShowAbove(Panel, tile.Position);
    }

    // --- The choice

    void LoadAvailableUnits()
    {
        _availableUnit = Services.Unit.GetUnits(available: true, tagFilter: true, TribeData.LeastLevel).Where(unit => !Me.IsFavoriteUnit(unit.UnitId)).ToList();
        GetTextMesh(Texts.AvailableUnitCountText).Text = $"{_availableUnit.Count}";
    }

    public override void SetUnit(Unit unit)
    {
        ResetSlot();
        base.SetUnit(unit);
        ShowChoice();
    }

    public override void Reset()
    {
        base.Reset();
        ShowChoice();
    }

    void ShowChoice()
    {
        var status = SelectedUnit?.Info?.Status;
        if (status != null) _selectedUnitImage.SetUnitInfo(status.Skin);
        else _selectedUnitImage.SetBaseUnit();
        _selectedUnitImage.Object.Active = status != null;
        GetImage(Images.PlusImage).Object.Active = status == null;
        GetButton(Buttons.SpawnBtn).Interactable = GetButton(Buttons.SupportBtn).Interactable = status != null;
        GetTextMesh(Texts.TotalHPText).Text = $"{status?.Hp ?? 0}";
        GetTextMesh(Texts.TotalDamageText).Text = $"{status?.Damage ?? 0}";
        GetTextMesh(Texts.TotalSpeedText).Text = $"{status?.Speed ?? 0}";
    }

    static void ShowChoosePopup()
    {
        var picker = UI.ShowPopupUI<UnitChoose_Popup>();
        picker.SetChooseType(Define.ChooseType.Tribe);
        picker.SetChooseMode(true);
    }

    /// <summary>The first one that has nothing to do, or the strongest where it shall defend a base.</summary>
    bool AutoSelect()
    {
        LoadAvailableUnits();
        if (_availableUnit.Count == 0)
        {
            UI.ShowTextNotify("tribe_no_available_unit_filter");
            return false;
        }
        Reset();
        var idle = _availableUnit.Where(unit => unit.UnitState == Define.StateType.Idle);
        if ((IsSupport ? idle.MaxBy(unit => unit.Info!.GetLevel()) : idle.FirstOrDefault()) is { } chosen) SetUnit(chosen);
        return true;
    }

    void AutoSpawn(bool isStrong)
    {
        Settings.UnitAscendingSort = isStrong ? 1 : 0;
        Services.Unit.SortUnitList(Define.SortType.Level, isAscending: !isStrong);
        if (AutoSelect()) Spawn();
    }
}
