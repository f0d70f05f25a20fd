namespace Game;

/// <summary>Offers a film that explains what the player sees for the first time. It opens outside the game.</summary>
public class VideoGuide_Popup : UI_Popup
{
    public enum Images { TouchGuard }
    public enum Buttons { NoBtn, VideoBtn }

    string _url = "";

    protected override SceneObject Panel => Part("Panel");

    protected override Group? Backdrop => FindChild<Group>("Background");

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetButton(Buttons.NoBtn).AddButtonEvent(Exit);
        GetButton(Buttons.VideoBtn).AddButtonEvent(() => CustomOpenURL.OpenURL(_url));
    }

    public void SetUrl(string url) => _url = url;
}
