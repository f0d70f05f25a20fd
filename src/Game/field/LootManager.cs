namespace Game;

/// <summary>Places to loot and their guards.</summary>
public class LootManager : Component
{
    public void Init() { }
}
