namespace Game;

/// <summary>A film that shows how something is played.</summary>
public class VideoGuide_Popup : UI_Popup
{
    public void SetUrl(string url) { }
}
