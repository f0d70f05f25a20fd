using System.Text.Json;
using System.Text.Json.Serialization;

namespace Engine;

/// <summary>Files that are replaced whole: a crash leaves the old one or the new one.</summary>
static class DataFile
{
    internal static readonly JsonSerializerOptions Json = new()
    {
        WriteIndented = true,
        NumberHandling = JsonNumberHandling.AllowNamedFloatingPointLiterals,
    };

    internal static void Write(string path, string text)
    {
        var folder = Path.GetDirectoryName(path)!;
        // Who is signed in is nobody else's business.
        if (OperatingSystem.IsWindows()) Directory.CreateDirectory(folder);
        else Directory.CreateDirectory(folder, UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute);
        var draft = path + ".new";
        File.WriteAllText(draft, text);
        File.Move(draft, path, overwrite: true);
    }
}
