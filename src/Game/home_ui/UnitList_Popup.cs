namespace Game;

/// <summary>A list of the creatures at home, by the order and the filters that all such lists share.</summary>
public abstract class UnitList_Popup : UI_Popup
{
    public enum Buttons { AvailableBtn, TipBtn }
    public enum Images { AvailableCheck }

    RecyclingList _unitScroll = null!;
    UI_TagFilter _tagFilter = null!;
    SceneObject _empty = null!;
    Unit[] _unitListTemp = [];

    protected int ListedCount => _unitListTemp.Length;

    protected abstract Unit[] ListedUnits(bool isAvailable);

    /// <summary>Says what a tap on the row does.</summary>
    protected abstract void Fill(UI_SlotBtn row, Unit unit);

    public override void FirstSetting()
    {
        base.FirstSetting();
        _tagFilter = Object.GetInChildren<UI_TagFilter>(inactive: true)!;
        _empty = Part("Empty");
        _unitScroll = Part<RecyclingList>("Body");
        _unitScroll.Fill += OnUnitSlotFill;
        GetButton(Buttons.AvailableBtn).AddButtonEvent(CheckAvailableButton);
        GetButton(Buttons.TipBtn).AddTipEvent<Tip_ZorvikState_Popup>();
    }

    public override void Init()
    {
        base.Init();
        ShowAvailable();
        _tagFilter.Init(() => Settings.UnitTagFilter, tag =>
        {
            Settings.UnitTagFilter = tag;
            Prefs.Save();
        }, canSelectAll: true, canHideAll: false, onSelectTag: () => RefreshUI(true));
        this.SetListener(GameObserverType.Data.UnitDatas, () => RefreshUI(true));
    }

    /// <param name="keepRefresh">Stays where the player has scrolled to.</param>
    public virtual void RefreshUI(bool keepRefresh)
    {
        _unitListTemp = ListedUnits(Services.Unit.IsUnitAvailable);
        _unitScroll.RecycleAll();
        if (keepRefresh) _unitScroll.Refresh(_unitListTemp.Length);
        else _unitScroll.Init(_unitListTemp.Length);
        _empty.Active = _unitListTemp.Length == 0;
    }

    void OnUnitSlotFill(int index, SceneObject row)
    {
        var slot = row.Get<UI_SlotBtn>()!;
        Fill(slot, _unitListTemp[index]);
    }

    void CheckAvailableButton()
    {
        Services.Unit.SetUnitAvailable(!Services.Unit.IsUnitAvailable);
        ShowAvailable();
        RefreshUI(false);
    }

    void ShowAvailable() => GetImage(Images.AvailableCheck).Object.Active = Services.Unit.IsUnitAvailable;

    public void CheckTipReddot() => GetButton(Buttons.TipBtn).CheckTipReddot<Tip_ZorvikState_Popup>();
}
