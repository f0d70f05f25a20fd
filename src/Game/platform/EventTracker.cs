namespace Game;

/// <summary>Hands milestones to the statistics.</summary>
public static class EventTracker
{
    public static bool isInitialized => false;

    public static void AfterSceneLoad() { }

    public static void LogCustomEvent(string name, string parameter, string value) => Log.Info($"{name} {parameter}={value}");

    public static void LogAttributionEvent(string name) => Log.Info($"attribution {name}");

    public static void InitiateOnDeviceConversion(string mail) { }
}
