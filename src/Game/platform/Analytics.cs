namespace Game;

/// <summary>The analytics service: the local log. Another service takes the place of this class and of nothing else.</summary>
public static class Analytics
{
    public static string UserId { get; set; } = "";

    /// <summary>Says, a little later, whether events can be taken.</summary>
    public static Task<bool> CheckDependencies() => Task.Run(() => Directory.CreateDirectory(Device.DataFolder).Exists);

    public static void LogEvent(string name, params ReadOnlySpan<(string Name, object? Value)> parameters) =>
        ServiceLog.Write("analytics", name, parameters);
}
