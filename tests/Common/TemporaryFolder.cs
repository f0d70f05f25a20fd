using System.Diagnostics;

/// <summary>Folders that go with this process. What a killed one has left goes with the next.</summary>
static class TemporaryFolder
{
    const string Prefix = "zorvik-run-";

    static readonly string Mine = Path.Combine(Path.GetTempPath(), $"{Prefix}{Environment.ProcessId}");
    static int _count;

    static TemporaryFolder()
    {
        foreach (var left in Directory.GetDirectories(Path.GetTempPath(), $"{Prefix}*").Where(IsAbandoned)) Remove(left);
        AppDomain.CurrentDomain.ProcessExit += (_, _) => Remove(Mine);
    }

    public static string Make() => Directory.CreateDirectory(Path.Combine(Mine, $"{Interlocked.Increment(ref _count)}")).FullName;

    static bool IsAbandoned(string folder)
    {
        try
        {
            using var owner = Process.GetProcessById(int.Parse(Path.GetFileName(folder)[Prefix.Length..], System.Globalization.CultureInfo.InvariantCulture));
            return owner.Id == Environment.ProcessId;
        }
        catch (ArgumentException)
        {
            return true;
        }
    }

    static void Remove(string folder)
    {
        try
        {
            if (Directory.Exists(folder)) Directory.Delete(folder, recursive: true);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            // A server that is just ending may still write. The next run tries again.
        }
    }
}
