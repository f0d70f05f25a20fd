namespace Game;

/// <summary>Taps and drags in the wasteland.</summary>
public class PostApocalypseInputManager : Component
{
    /// <summary>What is moved to look around.</summary>
    public SceneObject? MainCamTr { get; set; }

    public void SetInput(bool isOn) => Enabled = isOn;

    /// <summary>Begins where the enemies come from.</summary>
    public void PlaceCamera() { }
}
