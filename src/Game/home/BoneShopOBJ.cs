namespace Game;

/// <summary>Where bones are spent.</summary>
public class BoneShopOBJ : Component, IHitCasting
{
    public int CastOrder => 1;
}
