namespace Game;

/// <summary>A chat emoji and how it moves.</summary>
public class EmojiData
{
    public int Id { get; init; }
    public float Duration { get; init; } = 1;
    public float PreviewDuration { get; init; } = 1;
    public List<Sprite>? Sprites { get; init; }
    public List<Sprite>? PreviewSprites { get; init; }

    /// <summary>How often the frames run before an emoji of chance shows its result.</summary>
    public int LoopCount { get; init; }

    public List<Sprite>? RandomSprites { get; init; }
    public bool HasPreview => PreviewSprites is { Count: > 0 };
    public bool IsRandomEmoji => RandomSprites is { Count: > 0 };

    static EmojiData() => DesignAssets.Register<EmojiData>("emojis", emoji => $"Emoji_{emoji.Id}");
}
