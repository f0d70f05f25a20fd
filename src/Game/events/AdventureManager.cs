namespace Game;

/// <summary>The tile-matching game.</summary>
public class AdventureManager : Component
{
    public void Init() { }
}
