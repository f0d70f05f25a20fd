namespace Game;

/// <summary>Asks once more before a creature moves into the nest.</summary>
public class SelectNestUnit_Popup : UI_Popup
{
    public enum Buttons { LeftBtn, RightBtn, BGExitBtn }
    public enum Images { TouchGuard }
    public enum Texts { Q_Text, LeftBtnText, RightBtnText }

    Unit _selectedUnit = null!;
    UI_UnitImage _unitImage = null!;

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetButton(Buttons.LeftBtn).AddButtonEvent(OnYes);
        GetButton(Buttons.RightBtn).AddButtonEvent(Exit);
        _unitImage = Part<UI_UnitImage>("UnitImage");
    }

    public override void Init()
    {
        base.Init();
        GetButton(Buttons.LeftBtn).Interactable = true;
    }

    public void SetUnit(Unit unit)
    {
        _selectedUnit = unit;
        _unitImage.SetUnitInfo(unit.Info?.Status.Skin);
    }

    public void OnYes()
    {
        if (!GetButton(Buttons.LeftBtn).Interactable) return;
        GetButton(Buttons.LeftBtn).Interactable = false;
        Services.Breed.CurrentNest!.MoveIn(_selectedUnit, ok =>
        {
            if (!IsAlive) return;
            GetButton(Buttons.LeftBtn).Interactable = !ok;
            if (!ok) return;
            // The picker and the card of the nest led here; the card opens anew.
            UI_Popup?[] done = [this, UI.UnitChoose, UI.Nest];
            foreach (var popup in done.OfType<UI_Popup>()) UI.ClosePopupUI(popup);
            Services.Breed.ShowCurrentNestPopup();
        });
    }
}
