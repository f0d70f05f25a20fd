namespace Game;

/// <summary>The bubble around a text, in the look that its speaker wears: as large as the words ask for.</summary>
public class TribeCustomContentSizeFitter : Visual
{
    /// <summary>In world units: around the text, and below it for the tail.</summary>
    [FromTemplate] float _paddingWidth, _paddingHeight, _tail;

    Box _place;
    float _pixel;
    Sprite?[] _sprites = [];

    public void Init(Label text, ChatProfileData? look)
    {
        _pixel = text.Object.LocalScale.X;
        var size = new Vector2(text.PreferredWidth, text.PreferredHeight) * _pixel + 2 * new Vector2(_paddingWidth, _paddingHeight);
        // Its tail stays where it is, so it grows upward.
        _place = new(-size.X / 2, _tail, size.X / 2, _tail + size.Y);
        text.Object.LocalPosition = new(_place.Center, 0);
        _sprites = [look?.SpeechBubbleBackgroundSprite, look?.SpeechBubbleFrameSprite];
        Object.Child(0)!.Get<SpriteView>()!.Sprite = look?.SpeechBubbleArrow;
        if (look != null) text.Color = look.TextColor;
    }

    protected override void Draw(QuadList quads)
    {
        foreach (var sprite in _sprites)
            if (sprite != null) quads.AddSliced(sprite, _place, Color.White, _pixel);
    }
}
