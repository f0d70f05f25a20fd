namespace Game;

/// <summary>Announces that something new has opened, and leads there.</summary>
public abstract class FeatureOpen_Popup : UI_Popup
{
    public enum Images { TouchGuard }
    public enum Buttons { ClaimBtn }

    SceneObject _panel = null!;

    protected static UIManager UI => Managers.Game!.UI;

    public override void FirstSetting()
    {
        base.FirstSetting();
        Bind<Image>(typeof(Images));
        Bind<Button>(typeof(Buttons));
        _panel = Object.FindChild("Panel")!;
        GetButton(Buttons.ClaimBtn).AddButtonEvent(Exit);
    }

    public override void Init()
    {
        base.Init();
        GetImage(Images.TouchGuard).Object.Active = true;
        OpenPop(_panel, () => GetImage(Images.TouchGuard).Object.Active = false);
    }

    public void Exit()
    {
        GetImage(Images.TouchGuard).Object.Active = true;
        ClosePop(_panel, Visit);
    }

    /// <summary>Comes when the announcement has gone.</summary>
    protected abstract void Visit();

    protected static void PressAtHome(UI_GameScene_Home.Buttons button) =>
        UI.GetSceneUI<UI_GameScene_Home>()?.GetSceneButton(button).Click();
}
