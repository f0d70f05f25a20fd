namespace Game;

/// <summary>Short words to the player.</summary>
public partial class UIManager
{
    UI_AlertText? _alertTextCanvas;

    public void ShowTextNotify(string langKey) =>
        ShowPopupUI<TextNoti_Popup>()?.SetString(Managers.Global.Text.GetText(langKey), isAutoClose: true);

    public void ShowAlertText(string text, Vector2? textSizeDelta = null, Vector2? boxSizeDelta = null)
    {
        if (_alertTextCanvas is not { IsAlive: true })
            _alertTextCanvas = Managers.Global.Resource.Instantiate(nameof(UI_AlertText))?.Get<UI_AlertText>();
        if (_alertTextCanvas == null) return;
        _alertTextCanvas.Object.Active = true;
        _alertTextCanvas.Alert(text, textSizeDelta, boxSizeDelta);
    }
}
