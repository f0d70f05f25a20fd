namespace Game;

/// <summary>Runes and what they do.</summary>
public class RuneManager : Component
{
    public void Init() { }
}
