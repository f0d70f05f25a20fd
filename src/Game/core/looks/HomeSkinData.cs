namespace Game;

/// <summary>One look of something at home.</summary>
public class HomeSkinData
{
    public HomeSkinType type { get; init; }
    public int id { get; init; }

    /// <summary>Worn when the player has chosen nothing.</summary>
    public bool defaultSkin { get; init; }

    public Sprite? icon { get; init; }
    public Sprite? sprite_512 { get; init; }
    public List<SpriteGroup> spriteGroups { get; init; } = [];

    /// <summary>The template that a background is built from.</summary>
    public string template { get; init; } = "";

    public Color bgTextColor { get; init; } = Tones.Ink;

    /// <summary>Of a background, where its pictures are still being drawn.</summary>
    public Color groundColor { get; init; } = Color.White;

    static HomeSkinData() => DesignAssets.Register<HomeSkinData>("home-skins", skin => $"{skin.type}_{skin.id}");

    public class SpriteGroup
    {
        /// <summary>Seconds for all frames together.</summary>
        public float Duration { get; init; } = 1;

        public List<Sprite> animationSprites { get; init; } = [];
        public Sprite? sprite { get; init; }
    }
}
