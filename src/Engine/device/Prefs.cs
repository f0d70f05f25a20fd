using System.Text.Json;

namespace Engine;

/// <summary>Small values that outlive the program. They count at once and reach the disk at the end of the frame.</summary>
public static class Prefs
{
    const string FileName = "preferences.json";

    static Store _store = new();
    static bool _changed;

    /// <summary>A number and a text of the same key live side by side: two features may share a name.</summary>
    sealed class Store
    {
        public Dictionary<string, int> Numbers { get; init; } = [];
        public Dictionary<string, float> Fractions { get; init; } = [];
        public Dictionary<string, string> Texts { get; init; } = [];
    }

    /// <summary>A missing key, or one that holds another kind of value, gives the default.</summary>
    public static int GetInt(string key, int otherwise = 0) => _store.Numbers.GetValueOrDefault(key, otherwise);

    public static float GetFloat(string key, float otherwise = 0) => _store.Fractions.GetValueOrDefault(key, otherwise);

    public static string GetString(string key, string otherwise = "") => _store.Texts.GetValueOrDefault(key, otherwise);

    public static void SetInt(string key, int value) => Set(_store.Numbers, key, value);

    public static void SetFloat(string key, float value) => Set(_store.Fractions, key, value);

    /// <summary>What a reply left out counts as empty: the file would be broken by it.</summary>
    public static void SetString(string key, string? value) => Set(_store.Texts, key, value ?? "");

    public static bool Has(string key) =>
        _store.Numbers.ContainsKey(key) || _store.Fractions.ContainsKey(key) || _store.Texts.ContainsKey(key);

    public static void Delete(string key) =>
        _changed |= _store.Numbers.Remove(key) | _store.Fractions.Remove(key) | _store.Texts.Remove(key);

    public static void DeleteAll()
    {
        _store = new Store();
        _changed = true;
    }

    /// <summary>Writes what has changed now instead of at the end of the frame.</summary>
    public static void Save()
    {
        if (!_changed) return;
        _changed = false;
        try
        {
            DataFile.Write(PathOfStore, JsonSerializer.Serialize(_store, DataFile.Json));
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            // The values still count, and the next change tries again.
            Log.Error($"Preferences are not saved: {failure.Message}");
        }
    }

    /// <summary>A broken file that was put aside tells of the player too.</summary>
    internal static void DropAside()
    {
        DataFile.Delete(PathOfStore);
        _changed = true;
    }

    static string PathOfStore => Path.Combine(Device.DataFolder, FileName);

    static void Set<T>(Dictionary<string, T> values, string key, T value)
    {
        if (values.TryGetValue(key, out var old) && Equals(old, value)) return;
        values[key] = value;
        _changed = true;
    }

    internal static void Load()
    {
        _store = DataFile.Read(PathOfStore, Parse) ?? new Store();
        _changed = false;
    }

    static Store? Parse(string text)
    {
        var store = JsonSerializer.Deserialize<Store>(text, DataFile.Json);
        return store is { Numbers: not null, Fractions: not null, Texts: not null } && !store.Texts.ContainsValue(null!) ? store : null;
    }

    internal static void Reset()
    {
        _store = new Store();
        _changed = false;
    }
}
