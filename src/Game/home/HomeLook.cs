namespace Game;

/// <summary>Dresses a thing at home in the skin that the player chose for it.</summary>
static class HomeLook
{
    /// <param name="look">Which of the skin's pictures: full or empty, front or back.</param>
    internal static void Apply(SpriteView on, HomeSkinType type, int look, string otherwise)
    {
        if (Me.HomeSkin.GetData(type) is { } skin) Pictures.ApplyHomeSkinImage(on, type, skin.id, look);
        else on.Sprite = Pictures.Load<Sprite>(otherwise);
    }
}
