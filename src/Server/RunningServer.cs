using Newtonsoft.Json;

namespace Server;

/// <summary>
/// The note in a data folder that says who serves it and where. A lock beside it lets one server in at a time.
/// </summary>
public sealed class RunningServer : IDisposable
{
    readonly FileStream _lock;
    readonly string _note;

    RunningServer(FileStream held, string note)
    {
        _lock = held;
        _note = note;
    }

    static string NoteIn(string folder) => Path.Combine(folder, "running.json");

    /// <summary>Null when another server holds the folder.</summary>
    public static RunningServer? TryEnter(string folder)
    {
        // Keys and players' data are nobody else's business.
        if (OperatingSystem.IsWindows()) Directory.CreateDirectory(folder);
        else Directory.CreateDirectory(folder, UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute);
        FileStream held;
        try
        {
            held = new FileStream(Path.Combine(folder, "running.lock"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
        }
        catch (IOException fault) when (IsHeld(fault))
        {
            return null;
        }
        // A server that was killed leaves its note behind.
        File.Delete(NoteIn(folder));
        return new RunningServer(held, NoteIn(folder));
    }

    /// <summary>A full or read-only disk fails in other ways, and says so.</summary>
    static bool IsHeld(IOException fault)
    {
        const int SharingViolation = 32, WouldBlockOnLinux = 11, WouldBlockOnMac = 35;
        return (fault.HResult & 0xFFFF) is var code && (OperatingSystem.IsWindows() ? code == SharingViolation : code is WouldBlockOnLinux or WouldBlockOnMac);
    }

    /// <summary>The other server's own line; null when it has not come up within the time given.</summary>
    public static async Task<string?> ReadNote(string folder, TimeSpan patience)
    {
        for (var waited = TimeSpan.Zero; waited < patience; waited += TimeSpan.FromMilliseconds(50))
        {
            if (File.Exists(NoteIn(folder))) return await File.ReadAllTextAsync(NoteIn(folder));
            await Task.Delay(50);
        }
        return null;
    }

    /// <summary>Written aside and moved, so that nobody reads half a note.</summary>
    public string Write(Addresses addresses)
    {
        var line = JsonConvert.SerializeObject(addresses);
        File.WriteAllText(_note + ".new", line);
        File.Move(_note + ".new", _note, overwrite: true);
        return line;
    }

    public void Dispose()
    {
        File.Delete(_note);
        _lock.Dispose();
    }
}
