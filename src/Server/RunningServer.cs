using System.Diagnostics;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Server;

/// <summary>
/// The note in a data folder that says who serves it and where. A lock beside it lets one server in at a time.
/// </summary>
public sealed class RunningServer : IDisposable
{
    static readonly TimeSpan _step = TimeSpan.FromMilliseconds(50);

    readonly FileStream _lock;
    readonly string _note;

    RunningServer(FileStream held, string note)
    {
        _lock = held;
        _note = note;
    }

    static string NoteIn(string folder) => Path.Combine(folder, "running.json");

    /// <summary>Null when another server holds the folder.</summary>
    static RunningServer? TryEnter(string folder)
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

    /// <summary>The folder, as soon as it is free, or the line of a server that stays there.</summary>
    public static async Task<(RunningServer? Place, string? Other)> Enter(string folder, TimeSpan patience)
    {
        for (var waited = TimeSpan.Zero; waited < patience; waited += _step)
        {
            if (TryEnter(folder) is { } place) return (place, null);
            if (ReadNote(folder) is { } note && Stays(note)) return (null, note);
            await Task.Delay(_step);
        }
        throw new IOException($"{folder} is held by a server that neither comes up nor ends");
    }

    static string? ReadNote(string folder)
    {
        try
        {
            return File.ReadAllText(NoteIn(folder));
        }
        // It is not up yet, or ends just now.
        catch (FileNotFoundException)
        {
            return null;
        }
    }

    /// <summary>Whoever closes the game and opens it again at once still meets the server of before.</summary>
    static bool Stays(string note)
    {
        try
        {
            return (int?)JObject.Parse(note)["parent"] is not { } parent || !Process.GetProcessById(parent).HasExited;
        }
        catch (ArgumentException)
        {
            return false;
        }
    }

    /// <summary>Written aside and moved, so that nobody reads half a note.</summary>
    public string Write(Addresses addresses)
    {
        var line = JsonConvert.SerializeObject(addresses);
        File.WriteAllText(_note + ".new", line);
        File.Move(_note + ".new", _note, overwrite: true);
        return line;
    }

    /// <summary>From now on nobody is sent here.</summary>
    public void Leave() => File.Delete(_note);

    public void Dispose()
    {
        Leave();
        _lock.Dispose();
    }
}
