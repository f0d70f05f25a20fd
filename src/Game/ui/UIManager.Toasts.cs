namespace Game;

/// <summary>Short words and questions to the player.</summary>
public partial class UIManager
{
    UI_AlertText? _alertTextCanvas;

    public void ShowTextNotify(string langKey) => ShowToast(Words.GetText(langKey));

    /// <summary>For words that are put together from several texts.</summary>
    public void ShowToast(string text) => ShowPopupUI<TextNoti_Popup>().SetString(text, isAutoClose: true);

    /// <summary>What the player wants opens only after so many hatches.</summary>
    public void ShowHatchesNeeded(int needed) =>
        ShowToast($"{Words.GetText("noti_text_3")}<br>{Words.Embed($"({Me.UnitCounter}/{needed})")}");

    /// <summary>Goes on after a yes.</summary>
    public void Ask(Define.ChooseType type, Action yes, bool canSkip = false, Unit? about = null)
    {
        var question = ShowPopupUI<SelectQ_Popup>();
        question.SetType(type, canSkip);
        if (about != null) question.SetUnit(about);
        question.SetAction(yes);
    }

    public void ShowAlertText(string text, Vector2? textSizeDelta = null, Vector2? boxSizeDelta = null)
    {
        if (_alertTextCanvas is not { IsAlive: true })
            _alertTextCanvas = Pictures.Instantiate(nameof(UI_AlertText))?.Get<UI_AlertText>();
        if (_alertTextCanvas == null) return;
        _alertTextCanvas.Object.Active = true;
        _alertTextCanvas.Alert(text, textSizeDelta, boxSizeDelta);
    }
}
