namespace Game;

/// <summary>Makes its own object the camera of every place, to look around freely. For developers.</summary>
public class TestCam : Component
{
    protected override void OnStart()
    {
        Services.Input.MainCamTr = Object;
        Services.TribeInput.MainCamTr = Object;
        Services.PostApocalypseInput.MainCamTr = Object;
    }
}
