namespace Game;

/// <summary>The bubble around what somebody says, in the look that they wear: as large as it has to be.</summary>
public class TribeCustomContentSizeFitter : Visual
{
    /// <summary>World units for each pixel of its edge.</summary>
    const float Pixel = 0.014f;

    /// <summary>In world units: around the content, and below it for the tail.</summary>
    [FromTemplate] float _paddingWidth, _paddingHeight, _tail;

    Box _place;
    Sprite?[] _sprites = [];

    public void Init(ChatProfileData? look)
    {
        _sprites = [look?.SpeechBubbleBackgroundSprite, look?.SpeechBubbleFrameSprite];
        Object.Child(0)!.Get<SpriteView>()!.Sprite = look?.SpeechBubbleArrow;
    }

    public void AdjustTextSize(Label text) => AdjustSize(text.Object, new Vector2(text.PreferredWidth, text.PreferredHeight) * text.Object.LocalScale.X);

    /// <summary>Its tail stays where it is, so it grows upward.</summary>
    public void AdjustSize(SceneObject content, Vector2 size)
    {
        size += 2 * new Vector2(_paddingWidth, _paddingHeight);
        _place = new(-size.X / 2, _tail, size.X / 2, _tail + size.Y);
        content.LocalPosition = new(_place.Center, 0);
    }

    protected override void Draw(QuadList quads)
    {
        foreach (var sprite in _sprites)
            if (sprite != null) quads.AddSliced(sprite, _place, Color.White, Pixel);
    }
}
