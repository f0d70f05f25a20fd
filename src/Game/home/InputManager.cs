namespace Game;

/// <summary>Taps, drags and the camera at home and in the field.</summary>
public class InputManager : Component
{
    public void Init() { }
}
