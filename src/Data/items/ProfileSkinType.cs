namespace Game;

/// <summary>What a profile skin dresses.</summary>
public enum ProfileSkinType
{
    ProfileFrame = 0,
    ProfileBackground = 1,
    SpeechBubbleFrame = 2,
    SpeechBubbleBackground = 3,
    SpeechBubbleArrow = 99,
}
