namespace Game;

/// <summary>
/// Lets the player pick creatures. Whoever opens it says what for, and whether one or several are wanted: one is
/// handed back by the tap on its row, several by the button.
/// </summary>
public partial class UnitChoose_Popup : UnitList_Popup
{
    public new enum Buttons { BGExitBtn, AvailableBtn, ChooseBtn, TipBtn, ClearModeBtn, BanishModeBtn, AutoSelectBtn }
    public new enum Images { BG, TouchGuard, AvailableCheck }
    public enum Texts { AvailableUnitCountText }

    public enum Skin { Default = 0, Contest = 1 }

    /// <summary>In the order in which they were chosen.</summary>
    readonly List<int> _chooseUnitList = [];
    Define.ChooseType _type;
    bool _isMultiMode;
    UI_SlotBtn.ChooseSetting _chooseSetting = null!;
    UI_UnitSort _sortUI = null!;

    /// <summary>Closes when the player has chosen. Who wants to ask first turns it off.</summary>
    public bool forceExit = true;

    /// <summary>Behind the list, by <see cref="Skin"/>.</summary>
    public Sprite[] SkinSprites { get; set; } = [];

    ChoosePurpose Purpose => ChoosePurpose.Of(_type);

    public override void FirstSetting()
    {
        base.FirstSetting();
        _sortUI = Object.GetInChildren<UI_UnitSort>(inactive: true)!;
        _chooseSetting = new UI_SlotBtn.ChooseSetting
        {
            ChooseSelect = ChooseSelect,
            IsMultiMode = () => _isMultiMode,
            IsChoose = unit => _chooseUnitList.Contains(unit.UnitId),
            ChooseType = () => _type,
        };
        GetButton(Buttons.ChooseBtn).AddButtonEvent(OnChoose);
        GetButton(Buttons.ClearModeBtn).AddButtonEvent(() => AutoSelect(isHighest: true));
        GetButton(Buttons.BanishModeBtn).AddButtonEvent(() => AutoSelect(isHighest: false));
        GetButton(Buttons.AutoSelectBtn).AddButtonEvent(AutoSelect_IceBox);
    }

    public override void Init()
    {
        base.Init();
        RefreshUI(false);
        CheckTipReddot();
    }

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

    void Clear_ChooseDic() => _chooseUnitList.Clear();

    // --- The list

    public override void RefreshUI(bool keepRefresh)
    {
        base.RefreshUI(keepRefresh);
        GetTextMesh(Texts.AvailableUnitCountText).Text = $"{ListedCount}";
    }

    protected override Unit[] ListedUnits(bool isAvailable) =>
        [.. Services.Unit.GetUnits(isAvailable, tagFilter: true, Purpose.MinLevel).Where(Purpose.IsListed)];

    protected override void Fill(UI_SlotBtn row, Unit unit) => row.SetSlotButtonInfo(unit, _chooseSetting);
}
