namespace Game;

/// <summary>How the platform services are set up.</summary>
public class VelkardSettings
{
    public static VelkardSettings Instance { get; } = new();

    public static AdSettings AdSettings => Instance.adSettings;

    public LogLevel logLevel { get; set; } = LogLevel.Warning;

    public bool isTestMode { get; set; }

    public AdSettings adSettings { get; } = new();

    public static LogLevel GetLogLevel() => Instance.logLevel;

    public static void SetLogLevel(LogLevel level) => Instance.logLevel = level;
}
