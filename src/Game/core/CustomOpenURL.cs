namespace Game;

/// <summary>Opens a web page outside the game.</summary>
public static class CustomOpenURL
{
    public static void OpenURL(string? url)
    {
        if (string.IsNullOrEmpty(url)) Log.Warning("CustomOpenURL: URL is empty or null.");
        else Device.OpenPage(url);
    }
}
