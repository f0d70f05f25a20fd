namespace Game;

/// <summary>Announces that something new has opened, and leads there.</summary>
public abstract class FeatureOpen_Popup : UI_Popup
{
    public enum Images { TouchGuard }
    public enum Buttons { ClaimBtn }

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetButton(Buttons.ClaimBtn).AddButtonEvent(() => Exit(Visit));
    }

    /// <summary>Comes when the announcement has gone.</summary>
    protected abstract void Visit();

    protected static void PressAtHome(UI_GameScene_Home.Buttons button) =>
        UI.GetSceneUI<UI_GameScene_Home>().GetSceneButton(button).Click();
}
