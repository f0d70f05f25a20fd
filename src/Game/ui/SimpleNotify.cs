namespace Game;

/// <summary>Says a few words when its button is pressed.</summary>
public class SimpleNotify : Component
{
    public string LangKey { get; set; } = "";

    /// <summary>In passing, instead of as a toast.</summary>
    public bool IsEffect { get; set; }

    protected override void OnCreate() => Get<Button>()?.TemplateClicked += IsEffect ? NotifyEffect : NotifyPopup;

    public void NotifyPopup() => Managers.Game?.UI.ShowTextNotify(LangKey);

    public void NotifyEffect() => Managers.Game?.UI.ShowAlertText(Words.GetText(LangKey));
}
