namespace Game;

/// <summary>A package that a player buys once.</summary>
public class UI_SpecialShopCard_OnlyOne : UI_SpecialShopCard_MainLess
{
    const float Widest = 380;

    protected override Vector2 SizeOf(Sprite picture) => picture.Size * Math.Min(1, Widest / picture.Size.X);
}
