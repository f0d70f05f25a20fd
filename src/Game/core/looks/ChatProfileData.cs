namespace Game;

/// <summary>One look of a profile and of its speech bubbles.</summary>
public class ChatProfileData
{
    public int Id { get; init; }
    public float Duration { get; init; } = 1;

    /// <summary>Of the words in its bubble.</summary>
    public Color TextColor { get; init; } = Color.Black;
    public List<Sprite>? ProfileFrameSprites { get; init; }
    public List<Sprite>? ProfileBackgroundSprites { get; init; }
    public Sprite? SpeechBubbleFrameSprite { get; init; }
    public Sprite? SpeechBubbleBackgroundSprite { get; init; }
    public Sprite? SpeechBubbleArrow { get; init; }

    static ChatProfileData() => DesignAssets.Register<ChatProfileData>("chat-profiles", profile => $"ChatProfile_{profile.Id}");
}
