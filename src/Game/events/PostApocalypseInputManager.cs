namespace Game;

/// <summary>Taps and drags in the wasteland.</summary>
public class PostApocalypseInputManager : Component
{
    public void SetInput(bool isOn) => Enabled = isOn;

    /// <summary>Begins where the enemies come from.</summary>
    public void PlaceCamera() { }
}
