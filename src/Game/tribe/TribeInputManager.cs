namespace Game;

/// <summary>Taps and drags on the tribe map.</summary>
public class TribeInputManager : Component
{
    /// <summary>What is moved to look around.</summary>
    public SceneObject? MainCamTr { get; set; }

    public void SetInput(bool isOn) => Enabled = isOn;

    /// <summary>Begins where the player's tribe lives.</summary>
    public void PlaceCamera() { }
}
