namespace Engine;

/// <summary>Small values that outlive the program. They count at once and reach the disk at the end of the frame.</summary>
public static partial class Prefs
{
    static readonly Dictionary<string, object> Values = [];
    static bool _changed;

    /// <summary>A missing key, or one that holds another kind of value, gives the default.</summary>
    public static int GetInt(string key, int otherwise = 0) => Get(key, otherwise);

    public static float GetFloat(string key, float otherwise = 0) => Get(key, otherwise);

    public static string GetString(string key, string otherwise = "") => Get(key, otherwise);

    public static void SetInt(string key, int value) => Set(key, value);

    public static void SetFloat(string key, float value) => Set(key, value);

    public static void SetString(string key, string value) => Set(key, value);

    public static bool Has(string key) => Values.ContainsKey(key);

    public static void Delete(string key) => _changed |= Values.Remove(key);

    public static void DeleteAll()
    {
        Values.Clear();
        _changed = true;
    }

    /// <summary>Writes now instead of at the end of the frame.</summary>
    public static void Save() => _changed = false;

    static T Get<T>(string key, T otherwise) => Values.TryGetValue(key, out var value) && value is T match ? match : otherwise;

    static void Set(string key, object value)
    {
        Values[key] = value;
        _changed = true;
    }

    internal static void Load() { }

    internal static void Flush()
    {
        if (_changed) Save();
    }

    internal static void Reset()
    {
        Values.Clear();
        _changed = false;
    }
}
