namespace Game;

/// <summary>Asks before something is done.</summary>
public class SelectQ_Popup : UI_Popup
{
    public void SetType(Define.ChooseType type, bool enableSkipNextTime = false) { }

    public void SetText(string text) { }

    public void SetUnit(Unit unit) { }

    public void SetAction(Action action) { }
}
