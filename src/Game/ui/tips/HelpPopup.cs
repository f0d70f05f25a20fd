namespace Game;

/// <summary>A page of help. What it teaches stands in its template.</summary>
public abstract class HelpPopup : UI_Popup
{
    public enum Buttons { BGExitBtn }
    public enum Images { TouchGuard }

    public override void FirstSetting()
    {
        base.FirstSetting();
        Bind<Button>(typeof(Buttons));
        Bind<Image>(typeof(Images));
        GetButton(Buttons.BGExitBtn).AddButtonEvent(Exit);
    }

    public override void Init()
    {
        base.Init();
        OpenGuarded(GetImage(Images.TouchGuard));
    }

    public void Exit() => Exit(null);

    /// <summary>The action comes when the page has gone.</summary>
    public void Exit(Action? action) => CloseGuarded(GetImage(Images.TouchGuard), action);
}
