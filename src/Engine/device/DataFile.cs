using System.Collections.Concurrent;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Engine;

/// <summary>
/// Files that survive accidents. Each is flushed and replaced as a whole, ends with its check sum, and has a copy beside
/// it that takes over when the file is gone or broken.
/// </summary>
static class DataFile
{
    /// <summary>A comment for whoever reads the file as JSON. What was written by hand does without.</summary>
    const string SumMark = "\n//";

    const string Copy = ".copy", Broken = ".broken", Draft = ".new";

    /// <summary>Files that are there but could not be read. What stands in them must not be written over.</summary>
    internal static readonly ConcurrentDictionary<string, string> Unreadable = [];

    internal static readonly JsonSerializerOptions Json = new()
    {
        WriteIndented = true,
        NumberHandling = JsonNumberHandling.AllowNamedFloatingPointLiterals,
    };

    /// <summary>Null when there is nothing to read. The parser answers null, or throws, when the text makes no sense.</summary>
    internal static T? Read<T>(string path, Func<string, T?> parse) where T : class
    {
        try
        {
            var text = ReadText(path);
            Unreadable.TryRemove(path, out _);
            if (text != null)
            {
                if (Parse(text, parse) is { } whole) return whole;
                File.Move(path, path + Broken, overwrite: true);
                Log.Error($"{path} is broken and now lies in {path + Broken}");
            }
            if (ReadText(path + Copy) is not { } copy || Parse(copy, parse) is not { } last) return null;
            Log.Warning($"The last good copy of {path} takes over");
            Put(path, copy);
            return last;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Unreadable[path] = failure.Message;
            Log.Error($"{path} cannot be read and is left alone: {failure.Message}");
            return null;
        }
    }

    static string? ReadText(string path)
    {
        try
        {
            return File.ReadAllText(path);
        }
        catch (Exception missing) when (missing is FileNotFoundException or DirectoryNotFoundException)
        {
            return null;
        }
    }

    static T? Parse<T>(string whole, Func<string, T?> parse) where T : class
    {
        var end = whole.LastIndexOf(SumMark, StringComparison.Ordinal);
        var text = end < 0 ? whole : whole[..end];
        if (end >= 0 && whole[(end + SumMark.Length)..] != SumOf(text)) return null;
        try
        {
            return parse(text);
        }
        catch (Exception failure) when (failure is not (IOException or UnauthorizedAccessException))
        {
            // Whatever the reader stumbles over, this is not what was once written. Its message could quote a secret.
            return null;
        }
    }

    internal static void Write(string path, string text)
    {
        if (Unreadable.ContainsKey(path)) return;
        MakeFolder(Path.GetDirectoryName(path)!);
        var whole = text + SumMark + SumOf(text);
        Put(path, whole);
        Put(path + Copy, whole);
    }

    /// <summary>Who is signed in is nobody else's business.</summary>
    internal static void MakeFolder(string folder)
    {
        if (OperatingSystem.IsWindows()) Directory.CreateDirectory(folder);
        else Directory.CreateDirectory(folder, UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute);
    }

    static string SumOf(string text) => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(text)))[..16];

    static void Put(string path, string text)
    {
        using (var draft = new FileStream(path + Draft, FileMode.Create, FileAccess.Write))
        {
            draft.Write(Encoding.UTF8.GetBytes(text));
            draft.Flush(flushToDisk: true);
        }
        File.Move(path + Draft, path, overwrite: true);
    }

    /// <summary>Nothing stays, whatever has become of the file over time.</summary>
    internal static void Delete(string path)
    {
        foreach (var name in new[] { path, path + Copy, path + Broken, path + Draft })
            if (File.Exists(name)) File.Delete(name);
    }
}
