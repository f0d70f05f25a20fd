using System.Collections;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Server;

/// <summary>What a request says, key by key. A key that is missing or of another kind ends the request.</summary>
public class Body(JObject content)
{
    const int LongestList = 1000, LongestText = 5000;

    JToken Get(string key) => content[key] ?? throw Refusal.Wrong($"'{key}' is missing");

    T Get<T>(string key, JTokenType type)
    {
        var value = Get(key);
        if (value.Type != type) throw Refusal.Wrong($"'{key}' is no {type}");
        try
        {
            return value.Value<T>()!;
        }
        // What does not fit into 64 bits arrives as another kind of number.
        catch (Exception fault) when (fault is OverflowException or InvalidCastException or FormatException)
        {
            throw Refusal.Wrong($"'{key}' is too large");
        }
    }

    public bool Has(string key) => content[key] is { Type: not JTokenType.Null };

    public int Int(string key) => Get<int>(key, JTokenType.Integer);

    public bool Bool(string key) => Get<bool>(key, JTokenType.Boolean);

    public string Text(string key) =>
        Get<string>(key, JTokenType.String) is { Length: <= LongestText } text ? text : throw Refusal.Wrong($"'{key}' is too long");

    public string? TextOrNull(string key) => Has(key) ? Text(key) : null;

    /// <summary>Only values that the enumeration names.</summary>
    public T Enum<T>(string key) where T : struct, Enum
    {
        var value = (T)System.Enum.ToObject(typeof(T), Int(key));
        return System.Enum.IsDefined(value) ? value : throw Refusal.Wrong($"'{key}' is no {typeof(T).Name}");
    }

    public int[] Ints(string key) => Read<int[]>(key);

    /// <summary>Reads a list, map or record.</summary>
    public T Read<T>(string key)
    {
        var value = Get(key);
        if (value is JContainer { Count: > LongestList }) throw Refusal.Wrong($"'{key}' is too long");
        // A record keeps its own beginnings where the client has nothing to say.
        if (value is JObject record && !typeof(IDictionary).IsAssignableFrom(typeof(T)))
            foreach (var member in record.Properties().Where(member => member.Value.Type == JTokenType.Null).ToList()) member.Remove();
        if (value.Values().Any(entry => entry.Type == JTokenType.Null)) throw Refusal.Wrong($"'{key}' has an empty entry");
        try
        {
            return value.ToObject<T>(JsonSerializer.Create(Json.Settings)) ?? throw Refusal.Wrong($"'{key}' is null");
        }
        catch (Exception fault) when (fault is JsonException or FormatException or OverflowException or ArgumentException)
        {
            throw Refusal.Wrong($"'{key}' cannot be read");
        }
    }
}
