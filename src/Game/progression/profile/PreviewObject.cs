namespace Game;

/// <summary>A line of chat that shows how the player's lines would look to others.</summary>
public class PreviewObject : Component
{
    public void SetSkin(int profileBackground, int profileFrame, int speechBackground, int speechFrame)
    {
        Pictures.ApplyProfileSkin(Part<Image>("ProfileBackground"), ProfileSkinType.ProfileBackground, profileBackground);
        Pictures.ApplyProfileSkin(Part<Image>("ProfileFrame"), ProfileSkinType.ProfileFrame, profileFrame);
        Pictures.ApplyProfileSkin(Part<Image>("SpeechBackground"), ProfileSkinType.SpeechBubbleBackground, speechBackground);
        Pictures.ApplyProfileSkin(Part<Image>("SpeechFrame"), ProfileSkinType.SpeechBubbleFrame, speechFrame);
        Pictures.ApplyProfileSkin(Part<Image>("SpeechArrow"), ProfileSkinType.SpeechBubbleArrow, speechFrame);
        if (Pictures.GetProfileSkin(speechFrame) is { } bubble) Part<Label>("SpeechText").Color = bubble.TextColor;
    }

    public void SetUser()
    {
        Part<UI_UnitImage>("UnitImage").SetUnitInfo(Me.GetMyZorvik()?.Status.Skin);
        Part<Label>("UnitName").Text = $"Lv{Me.Record.BestLevel} {Me.UserName}";
    }
}
