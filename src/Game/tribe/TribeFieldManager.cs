namespace Game;

/// <summary>The tiles of the tribe map.</summary>
public class TribeFieldManager : Component
{
    public void Init() { }
}
