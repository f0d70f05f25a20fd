namespace Game;

public enum LogLevel { None, Error, Warning, Info, Debug }

/// <summary>
/// What the platform services and the lines to the hubs say of themselves, as far as anybody wants to hear it. All else
/// is said to <see cref="Log"/>.
/// </summary>
public static class VelkardLogger
{
    static bool Says(LogLevel level) => VelkardSettings.GetLogLevel() >= level;

    public static void Error(object text)
    {
        if (Says(LogLevel.Error)) Log.Error($"[VELKARD][ERROR] {text}");
    }

    public static void Warn(string text)
    {
        if (Says(LogLevel.Warning)) Log.Warning("[VELKARD][WARN] " + text);
    }

    public static void Info(string text)
    {
        if (Says(LogLevel.Info)) Log.Info("[VELKARD][INFO] " + text);
    }

    public static void Debug(string text)
    {
        if (Says(LogLevel.Debug)) Log.Info("[VELKARD][DEBUG] " + text);
    }
}
