using System.Collections;

namespace Game;

/// <summary>The servers on which tribes meet. There are none yet.</summary>
public static class ServerInfo
{
    public static List<string> ServerList { get; } = [];

    public static IEnumerator FetchServerList()
    {
        yield break;
    }
}
