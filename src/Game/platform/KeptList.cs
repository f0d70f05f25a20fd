using Newtonsoft.Json;

namespace Game;

/// <summary>A list that the game keeps in a file of its own.</summary>
static class KeptList
{
    internal static List<T> Read<T>(string name) => Device.Files.Read(name, Json.Read<List<T>>) ?? [];

    internal static void Write<T>(string name, List<T> list) => Device.Files.Write(name, JsonConvert.SerializeObject(list));
}
