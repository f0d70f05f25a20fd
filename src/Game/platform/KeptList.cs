using Newtonsoft.Json;

namespace Game;

/// <summary>A list that the game keeps in a file of its own.</summary>
static class KeptList
{
    /// <summary>A broken file is put aside, since it may name what was paid for, and the game goes on without it.</summary>
    internal static List<T> Read<T>(string name)
    {
        if (Device.Files.Read(name) is not { } kept) return [];
        try
        {
            return Json.Read<List<T>>(kept) ?? [];
        }
        catch (JsonException)
        {
            Log.Error($"{name} is broken and put aside");
            Device.Files.Write(name + ".broken", kept);
            Device.Files.Delete(name);
            return [];
        }
    }

    internal static void Write<T>(string name, List<T> list) => Device.Files.Write(name, JsonConvert.SerializeObject(list));
}
