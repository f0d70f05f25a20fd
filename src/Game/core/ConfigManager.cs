using System.Collections;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Game;

/// <summary>Switches and numbers that the operators set. A key that did not arrive reads as its type's default.</summary>
public class ConfigManager
{
    readonly Dictionary<string, object> _config = [];

    public bool IsInitialized { get; set; }

    public T? GetConfig<T>(string key) => _config.TryGetValue(key, out var value) && value is T typed ? typed : default;

    public IEnumerator LoadConfig()
    {
        _config.Clear();
        IsInitialized = false;
        var test = VersionValidate.Validation?.server is "dev" or "staging" ? "?test=true" : "";
        var request = WebRequest.Get($"{Servers.Gateway}/zorvik/fetch-configs{test}");
        yield return request;
        if (!request.IsSuccess)
        {
            IsInitialized = true;
            yield break;
        }
        Read(request.Text);
    }

    /// <summary>Takes the switches from the operators' reply.</summary>
    public void Read(string reply)
    {
        try
        {
            foreach (var entry in Json.ReadObject(reply)["configs"]!)
                if (Typed(entry["value"]) is { } value) _config[(string)entry["key"]!] = value;
            IsInitialized = true;
        }
        catch (Exception failure) when (failure is JsonException or ArgumentException or NullReferenceException or InvalidOperationException)
        {
            // What came before the fault stays; the boot asks again.
            Log.Error($"Malformed configuration: {failure.Message}");
        }
    }

    static object? Typed(JToken? value) => value?.Type switch
    {
        JTokenType.Integer => (int)value,
        JTokenType.Float => (float)value,
        JTokenType.String => (string?)value,
        JTokenType.Boolean => (bool)value,
        _ => null,
    };
}
