namespace Game;

/// <summary>The switches that come with the platform services.</summary>
public static class RemoteConfig
{
    public static void AfterSceneLoad() { }

    public static bool GetBool(string key) => false;
}
