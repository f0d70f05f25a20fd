namespace Game;

/// <summary>Taps and drags on the tribe map.</summary>
public class TribeInputManager : Component
{
    public void Init() { }
}
