namespace Game;

/// <summary>A word of warning before something that may cost a creature its life. Each kind of danger can be silenced.</summary>
public class ZorvikDieNoti_Popup : UI_Popup
{
    public enum Buttons { LeftBtn, RightBtn, CheckBtn, BGExitBtn }
    public enum Images { TouchGuard, CheckImage }
    public enum Texts { Q_Text, LeftBtnText, RightBtnText }

    Action? _action;
    string _dieType = "";
    bool _isNeverShow;

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetButton(Buttons.LeftBtn).AddButtonEvent(OnYes);
        GetButton(Buttons.RightBtn).AddButtonEvent(Exit);
        GetButton(Buttons.CheckBtn).AddButtonEvent(NeverShowPopup);
        GetImage(Images.CheckImage).Object.Active = _isNeverShow;
    }

    /// <param name="dieType">The kind of danger, such as "Loot".</param>
    public void SetAction(Action action, string dieType) => (_action, _dieType) = (action, dieType);

    public void NeverShowPopup()
    {
        _isNeverShow = !_isNeverShow;
        GetImage(Images.CheckImage).Object.Active = _isNeverShow;
    }

    public void OnYes()
    {
        if (_isNeverShow)
        {
            Prefs.SetInt($"NeverShowZorvikDiePopup_{_dieType}", 1);
            Prefs.Save();
        }
        ClosePopupUI();
        _action?.Invoke();
    }
}
