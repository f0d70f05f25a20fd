namespace Game;

/// <summary>Taps, drags and the camera at home and in the field.</summary>
public class InputManager : Component
{
    /// <summary>An egg is on its way, so a tap on its nest is not meant.</summary>
    public bool IsEggSelected { get; set; }

    public void CancelNestMoveCo() { }

    public void SetInput(bool isOn) => Enabled = isOn;
}
