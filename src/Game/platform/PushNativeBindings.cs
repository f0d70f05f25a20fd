namespace Game;

/// <summary>The system's say in notices. A desktop lets every program show what it likes in its own window.</summary>
public static class PushNativeBindings
{
    public static Task<bool> RequestPermission() => Task.Run(() => true);

    /// <summary>There is no such page on a desktop.</summary>
    public static void OpenPushSettings() => VelkardLogger.Info("There are no notification settings on this platform");

    public static void OpenNotificationSettings() => OpenPushSettings();
}
