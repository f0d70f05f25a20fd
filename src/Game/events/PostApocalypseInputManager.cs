namespace Game;

/// <summary>Taps and drags in the wasteland.</summary>
public class PostApocalypseInputManager : Component
{
    public void Init() { }
}
