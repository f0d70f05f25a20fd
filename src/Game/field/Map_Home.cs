namespace Game;

/// <summary>The way home from the field.</summary>
public class Map_Home : Component, IHitCasting
{
    public int CastOrder => 0;
}
