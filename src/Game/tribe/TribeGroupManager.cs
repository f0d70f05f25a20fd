namespace Game;

/// <summary>Groups of creatures on the tribe map.</summary>
public class TribeGroupManager : Component
{
    public void Init() { }
}
