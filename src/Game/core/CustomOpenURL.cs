namespace Game;

/// <summary>Opens a web page outside the game.</summary>
public static class CustomOpenURL
{
    public static void OpenURL(string? url)
    {
        if (string.IsNullOrEmpty(url)) Log.Warning("CustomOpenURL: URL is empty or null.");
        else Device.OpenPage(Translate(url));
    }

    /// <summary>The game's own pages come in the language that it is played in, whatever the browser speaks.</summary>
    static string Translate(string url) => !Servers.IsKnown || !url.StartsWith(Servers.Gateway + "/", StringComparison.Ordinal) ? url
        : $"{url}{(url.Contains('?') ? '&' : '?')}language={Texts.Language}";
}
