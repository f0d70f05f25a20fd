namespace Game;

/// <summary>Out of the ice: the player chooses several, as far as there is room at home, and thaws them together.</summary>
public partial class IceBox_Popup
{
    static readonly Color[] sliderHandleColors = [new(179 / 255f, 217 / 255f, 221 / 255f), new(203 / 255f, 237 / 255f, 241 / 255f)];
    static readonly Color[] meltModeColor = [Color.White, new(170 / 255f, 229 / 255f, 1)];

    /// <summary>In the order in which they were chosen.</summary>
    readonly List<int> _meltList = [];
    UI_IceBoxSlot.MeltSetting _meltSetting = null!;
    bool _isMeltMode;

    static int FreeRoom => Services.Unit.MaxUnitCount - Services.Unit.GetUnitCount();

    public void OnOffMeltMode()
    {
        SetMeltMode(!_isMeltMode);
        RefreshUI(false);
    }

    void SetMeltMode(bool isOn)
    {
        _isMeltMode = isOn;
        _meltList.Clear();
    }

    void ShowMeltMode()
    {
        GetImage(Images.MeltModeCheck).Object.Active = _isMeltMode;
        foreach (var button in new[] { Buttons.MeltConfirmBtn, Buttons.AutoSelectBtn }) GetButton(button).Object.Active = _isMeltMode;
        foreach (var button in new[] { Buttons.MeltBtn, Buttons.MultiFreezeBtn }) GetButton(button).Object.Active = !_isMeltMode;
        GetImage(Images.Panel).Color = meltModeColor[_isMeltMode ? 1 : 0];
        foreach (var scroll in _scrolls) scroll.View.BarColor = sliderHandleColors[_isMeltMode ? 0 : 1];
    }

    UI_IceBoxSlot.ChooseCheckType MeltSelect(int unitId)
    {
        if (_meltList.Remove(unitId)) return UI_IceBoxSlot.ChooseCheckType.CONTAIN;
        if (_meltList.Count >= FreeRoom) return UI_IceBoxSlot.ChooseCheckType.FULL;
        _meltList.Add(unitId);
        return UI_IceBoxSlot.ChooseCheckType.SUCCESS;
    }

    UI_IceBoxSlot.ChooseCheckType IsSelected(int unitId) =>
        _meltList.Contains(unitId) ? UI_IceBoxSlot.ChooseCheckType.SUCCESS : UI_IceBoxSlot.ChooseCheckType.CONTAIN;

    /// <summary>From the top of the list, as many as home has room for.</summary>
    public void AutoMeltSelect()
    {
        _meltList.Clear();
        if (FreeRoom <= 0) UI.ShowTextNotify("auto_melt_select_max");
        else
        {
            _meltList.AddRange(MappedIceBoxUnits.Where(place => place.unitInfo != null).Select(place => place.unitInfo!.Id).Take(FreeRoom));
            UI.ShowToast(Words.GetDynamicText("auto_melt_select_success", $"{_meltList.Count}"));
        }
        RefreshUI(true);
    }

    public void Melt()
    {
        if (_meltList.Count == 0)
        {
            OnOffMeltMode();
            return;
        }
        var question = UI.ShowPopupUI<SelectQ_Popup>();
        question.SetType(Define.ChooseType.MultiMelt);
        question.SetAction(MeltChosen);
    }

    void MeltChosen()
    {
        List<int> ids = [.. _meltList.Where(Me.IsIcedUnit)], places = [.. ids.Select(Me.GetIceBoxIndex)];
        Api.MeltUnit(ids, places).OnResult((ok, _) =>
        {
            if (!ok) return;
            Me.MeltUnit([.. ids.Select(id => Me.GetIceUnit_UnitId(id)!)], places);
            Services.Unit.Ice_SpawnUnit(ids);
            if (IsAlive && _isMeltMode) OnOffMeltMode();
        });
    }
}
