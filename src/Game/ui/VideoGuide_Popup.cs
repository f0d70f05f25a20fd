namespace Game;

/// <summary>Offers a film that explains what the player sees for the first time. It opens outside the game.</summary>
public class VideoGuide_Popup : UI_Popup
{
    public enum Images { TouchGuard }
    public enum Buttons { NoBtn, VideoBtn }

    SceneObject _panel = null!;
    Group _background = null!;
    string _url = "";

    public override void FirstSetting()
    {
        base.FirstSetting();
        Bind<Button>(typeof(Buttons));
        Bind<Image>(typeof(Images));
        _panel = Object.FindChild("Panel")!;
        _background = Util.FindChild<Group>(Object, "Background", true)!;
        GetButton(Buttons.NoBtn).AddButtonEvent(Exit);
        GetButton(Buttons.VideoBtn).AddButtonEvent(() => CustomOpenURL.OpenURL(_url));
    }

    public override void Init()
    {
        base.Init();
        GetImage(Images.TouchGuard).Object.Active = true;
        OpenPop(_panel, _background, () => GetImage(Images.TouchGuard).Object.Active = false);
    }

    public void SetUrl(string url) => _url = url;

    public void Exit()
    {
        GetImage(Images.TouchGuard).Object.Active = true;
        ClosePop(_panel, _background);
    }
}
