using System.Security.Cryptography;
using System.Text;

namespace Game;

/// <summary>The sheets as they lie on disk, one file each.</summary>
public static class SheetFiles
{
    /// <summary>Reads every sheet of a folder; a missing file is a missing sheet.</summary>
    public static Dictionary<string, StaticData> Read(string folder) => DataRepository.SheetNames
        .Select(name => (Name: name, Path: Path.Combine(folder, $"{name}.json")))
        .Where(sheet => File.Exists(sheet.Path))
        .ToDictionary(sheet => sheet.Name, sheet => Create(sheet.Name, File.ReadAllText(sheet.Path)));

    /// <summary>The rules of the tribe map, which no reply of the others carries.</summary>
    public static TribeProperty ReadMapRules(string folder) => Json.Read<TribeProperty>(File.ReadAllText(Path.Combine(folder, "tribe_properties.json")))!;

    /// <summary>The version comes from the text, so nobody has to count edits.</summary>
    static StaticData Create(string name, string text)
    {
        var hash = SHA256.HashData(Encoding.UTF8.GetBytes(text));
        return new() { Key = name, Version = hash[0] << 16 | hash[1] << 8 | hash[2], RawData = text };
    }
}
