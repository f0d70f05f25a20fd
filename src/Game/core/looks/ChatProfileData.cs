namespace Game;

/// <summary>One look of a profile and of its speech bubbles.</summary>
public class ChatProfileData
{
    public int Id { get; init; }

    /// <summary>Sets the price. Limited ones are only won.</summary>
    public Define.CollectionTierType Tier { get; init; }

    /// <summary>Seconds for all frames of a moving picture.</summary>
    public float Duration { get; init; } = 1;

    /// <summary>Of words in this speech bubble.</summary>
    public Color TextColor { get; init; } = Tones.Ink;

    public List<Sprite>? ProfileFrameSprites { get; init; }
    public List<Sprite>? ProfileBackgroundSprites { get; init; }
    public Sprite? SpeechBubbleFrameSprite { get; init; }
    public Sprite? SpeechBubbleBackgroundSprite { get; init; }
    public Sprite? SpeechBubbleArrow { get; init; }

    /// <summary>A look need not have something for every place.</summary>
    public bool HasSkin(ProfileSkinType type) => type switch
    {
        ProfileSkinType.ProfileFrame => ProfileFrameSprites is { Count: > 0 },
        ProfileSkinType.ProfileBackground => ProfileBackgroundSprites is { Count: > 0 },
        ProfileSkinType.SpeechBubbleFrame => SpeechBubbleFrameSprite != null && SpeechBubbleArrow != null,
        ProfileSkinType.SpeechBubbleBackground => SpeechBubbleBackgroundSprite != null,
        _ => false,
    };

    /// <summary>The first one, where there are several.</summary>
    public Sprite? PictureOf(ProfileSkinType type) => type switch
    {
        ProfileSkinType.ProfileFrame => ProfileFrameSprites?.FirstOrDefault(),
        ProfileSkinType.ProfileBackground => ProfileBackgroundSprites?.FirstOrDefault(),
        ProfileSkinType.SpeechBubbleFrame => SpeechBubbleFrameSprite,
        ProfileSkinType.SpeechBubbleBackground => SpeechBubbleBackgroundSprite,
        _ => SpeechBubbleArrow,
    };

    static ChatProfileData() => DesignAssets.Register<ChatProfileData>("chat-profiles", profile => $"ChatProfile_{profile.Id}");
}
