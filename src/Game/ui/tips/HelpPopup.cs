namespace Game;

/// <summary>A page of help. What it teaches stands in its template.</summary>
public abstract class HelpPopup : UI_Popup
{
    public enum Buttons { BGExitBtn }
    public enum Images { TouchGuard }
}
