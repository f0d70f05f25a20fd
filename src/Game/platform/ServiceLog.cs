using System.Globalization;

namespace Game;

/// <summary>
/// What analytics and attribution would send away, kept in a file that anybody can read. When it has grown long it starts
/// anew and the old one is put aside.
/// </summary>
public static class ServiceLog
{
    const long Longest = 1 << 20;

    public static string FileName => Path.Combine(Device.DataFolder, "services.log");

    /// <summary>Some lines name the player.</summary>
    public static void Delete()
    {
        File.Delete(FileName);
        File.Delete(FileName + ".old");
    }

    public static void Write(string service, string name, params ReadOnlySpan<(string Name, object? Value)> parameters)
    {
        var line = $"{TimeManager.CurrentTime:u} {service} {name}";
        foreach (var (key, value) in parameters) line += string.Create(CultureInfo.InvariantCulture, $" {key}={value}");
        try
        {
            Directory.CreateDirectory(Device.DataFolder);
            if (new FileInfo(FileName) is { Exists: true, Length: > Longest }) File.Move(FileName, FileName + ".old", overwrite: true);
            File.AppendAllText(FileName, line + "\n");
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            // Nobody plays worse for a missing line.
            VelkardLogger.Info($"Not noted: {failure.Message}");
        }
    }
}
