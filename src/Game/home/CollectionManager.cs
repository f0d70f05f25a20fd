namespace Game;

/// <summary>Which looks the player has collected.</summary>
public class CollectionManager : Component
{
    public void SetData() { }
}
