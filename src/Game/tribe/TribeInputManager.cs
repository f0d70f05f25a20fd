namespace Game;

/// <summary>Taps and drags on the tribe map.</summary>
public class TribeInputManager : Component
{
    public void SetInput(bool isOn) => Enabled = isOn;

    /// <summary>Begins where the player's tribe lives.</summary>
    public void PlaceCamera() { }
}
