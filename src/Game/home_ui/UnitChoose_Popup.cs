namespace Game;

/// <summary>
/// Lets the player pick creatures. Whoever opens it says what for, and whether one or several are wanted: one is
/// handed back by the tap on its row, several by the button.
/// </summary>
public partial class UnitChoose_Popup : UI_Popup
{
    public enum Buttons { BGExitBtn, AvailableBtn, ChooseBtn, TipBtn, ClearModeBtn, BanishModeBtn, AutoSelectBtn }
    public enum Images { BG, TouchGuard, AvailableCheck }
    public enum Texts { AvailableUnitCountText }

    public enum Skin { Default = 0, Contest = 1 }

    /// <summary>In the order in which they were chosen.</summary>
    readonly List<int> _chooseUnitList = [];
    Define.ChooseType _type;
    bool _isMultiMode;
    RecyclingList _unitScroll = null!;
    SceneObject _empty = null!;
    UI_SlotBtn.ChooseSetting _chooseSetting = null!;
    UI_TagFilter _tagFilter = null!;
    UI_UnitSort _sortUI = null!;
    Unit[] _unitListTemp = [];

    /// <summary>Closes when the player has chosen. Who wants to ask first turns it off.</summary>
    public bool forceExit;

    /// <summary>Behind the list, by <see cref="Skin"/>.</summary>
    public Sprite[] SkinSprites { get; set; } = [];

    ChoosePurpose Purpose => ChoosePurpose.Of(_type);

    public override void FirstSetting()
    {
        base.FirstSetting();
        _tagFilter = Object.GetInChildren<UI_TagFilter>(inactive: true)!;
        _sortUI = Object.GetInChildren<UI_UnitSort>(inactive: true)!;
        _chooseSetting = new UI_SlotBtn.ChooseSetting
        {
            ChooseSelect = ChooseSelect,
            IsMultiMode = () => _isMultiMode,
            IsChoose = unit => _chooseUnitList.Contains(unit.UnitId),
            ChooseType = () => _type,
        };
        _unitScroll = Util.FindChild<RecyclingList>(Object, "Body", true)!;
        _unitScroll.Fill += OnUnitSlotFill;
        _empty = Object.FindChild("Empty")!;

        GetButton(Buttons.AvailableBtn).AddButtonEvent(CheckAvailableButton);
        GetButton(Buttons.ChooseBtn).AddButtonEvent(OnChoose);
        GetButton(Buttons.TipBtn).AddTipEvent<Tip_ZorvikState_Popup>();
        GetButton(Buttons.ClearModeBtn).AddButtonEvent(() => AutoSelect(isHighest: true));
        GetButton(Buttons.BanishModeBtn).AddButtonEvent(() => AutoSelect(isHighest: false));
        GetButton(Buttons.AutoSelectBtn).AddButtonEvent(AutoSelect_IceBox);
    }

    public override void Init()
    {
        base.Init();
        Clear_ChooseDic();
        GetImage(Images.AvailableCheck).Object.Active = Services.Unit.IsUnitAvailable;
        RefreshUI(false);
        SetSkin(Skin.Default);
        _tagFilter.Init(() => Settings.UnitTagFilter, tag =>
        {
            Settings.UnitTagFilter = tag;
            Prefs.Save();
        }, canSelectAll: true, canHideAll: false, onSelectTag: () => RefreshUI(true));
        this.SetListener(GameObserverType.Data.UnitDatas, () => RefreshUI(true));
        forceExit = true;
    }

    public override void Reset() => Clear_ChooseDic();

    // --- What it is opened for

    /// <summary>Starts with the creatures that the calling screen holds already.</summary>
    public void SetChooseType(Define.ChooseType type)
    {
        _type = type;
        GetButton(Buttons.ClearModeBtn).Object.Active = GetButton(Buttons.BanishModeBtn).Object.Active = Purpose.AutoSelects;
        ShowModeButtons();
        if (Purpose.Members != null)
        {
            Clear_ChooseDic();
            _chooseUnitList.AddRange(Purpose.Members().Distinct());
        }
        RefreshUI(false);
    }

    public void SetChooseMode(bool isMultiMode)
    {
        _isMultiMode = isMultiMode;
        ShowModeButtons();
    }

    void ShowModeButtons()
    {
        GetButton(Buttons.ChooseBtn).Object.Active = _isMultiMode;
        GetButton(Buttons.AutoSelectBtn).Object.Active = _isMultiMode && _type == Define.ChooseType.FreezeUnit;
    }

    public void SetSkin(Skin skin) => GetImage(Images.BG).Sprite = SkinSprites[(int)skin];

    public void Clear_ChooseDic() => _chooseUnitList.Clear();

    // --- The list

    public void RefreshUI(bool keepRefresh)
    {
        _unitListTemp = ListedUnits(Services.Unit.IsUnitAvailable);
        _unitScroll.RecycleAll();
        if (keepRefresh) _unitScroll.Refresh(_unitListTemp.Length);
        else _unitScroll.Init(_unitListTemp.Length);
        GetTextMesh(Texts.AvailableUnitCountText).Text = $"{_unitListTemp.Length}";
        _empty.Active = _unitListTemp.Length == 0;
    }

    Unit[] ListedUnits(bool isAvailable) =>
        [.. Services.Unit.GetUnits(isAvailable, tagFilter: true, Purpose.MinLevel).Where(Purpose.IsListed)];

    void OnUnitSlotFill(int index, SceneObject row)
    {
        var slot = row.Get<UI_SlotBtn>()!;
        slot.Init();
        slot.SetSlotButtonInfo(_unitListTemp[index], _chooseSetting);
    }

    void CheckAvailableButton()
    {
        Services.Unit.SetUnitAvailable(!Services.Unit.IsUnitAvailable);
        GetImage(Images.AvailableCheck).Object.Active = Services.Unit.IsUnitAvailable;
        RefreshUI(false);
    }

    public void CheckTipReddot() => GetButton(Buttons.TipBtn).CheckTipReddot<Tip_ZorvikState_Popup>();
}
