namespace Game;

/// <summary>
/// Where the switches of the platform come from: a file of this device. Another service takes the place of this class and of
/// nothing else.
/// </summary>
public static class RemoteConfigService
{
    public const string FileName = "remote-config.json";

    /// <summary>None when there is nothing to read.</summary>
    public static Task<Dictionary<string, string>?> Fetch() => Task.Run(() => Device.Files.Read(FileName, Json.Read<Dictionary<string, string>>));
}
