namespace Game;

/// <summary>Dresses its object in the theme of the event that is running.</summary>
public class EventResourceSwapper : Component
{
    public class SwapResource
    {
        public int Theme { get; set; }
        public ObjectResource? Object { get; set; }
        public ImageResource? Image { get; set; }
        public SpriteResource? Sprite { get; set; }
        public TextResource? Text { get; set; }
    }

    public class ObjectResource
    {
        public bool Active { get; set; } = true;
    }

    public class ImageResource
    {
        public Sprite? Sprite { get; set; }
        public Color Color { get; set; } = Color.White;
    }

    /// <summary>The same in the world.</summary>
    public class SpriteResource : ImageResource;

    public class TextResource
    {
        public string Key { get; set; } = "";
        public Color Color { get; set; } = Color.White;
    }

    public EventType EventType { get; set; }

    public SwapResource[] Resources { get; set; } = [];

    /// <summary>Leaves everything as it is when the theme has no look of its own here.</summary>
    public void ApplyResource(int theme)
    {
        if (Array.Find(Resources, entry => entry.Theme == theme) is not { } look) return;
        if (look.Object != null) Object.Active = look.Object.Active;
        if (look.Image != null && Get<Image>() is { } image)
            (image.Sprite, image.Color) = (look.Image.Sprite ?? image.Sprite, look.Image.Color);
        if (look.Sprite != null && Get<SpriteView>() is { } renderer)
            (renderer.Sprite, renderer.Color) = (look.Sprite.Sprite ?? renderer.Sprite, look.Sprite.Color);
        if (look.Text == null || Get<Label>() is not { } label) return;
        if (look.Text.Key != "") label.Say(look.Text.Key);
        label.Color = look.Text.Color;
    }
}
