using System.Collections;
using Newtonsoft.Json.Linq;

namespace Game;

/// <summary>Switches and numbers that the operators set. A key that did not arrive reads as its type's default.</summary>
public class ConfigManager
{
    const int MostTries = 3;
    const float Pause = 1;

    readonly Dictionary<string, object> _config = [];

    /// <summary>The operators have been asked, whatever came of it.</summary>
    public bool IsInitialized { get; private set; }

    public T? GetConfig<T>(string key) => _config.TryGetValue(key, out var value) && value is T typed ? typed : default;

    /// <summary>Asks again when the answer is garbled. In the end the game starts with what it has.</summary>
    public IEnumerator LoadConfig()
    {
        IsInitialized = false;
        var test = VersionValidate.Validation?.server is "dev" or "staging" ? "?test=true" : "";
        for (var tries = 1; !IsInitialized; tries++)
        {
            if (tries > 1) yield return Wait.RealSeconds(Pause);
            _config.Clear();
            var request = WebRequest.Get($"{Servers.Gateway}/zorvik/fetch-configs{test}");
            yield return request;
            IsInitialized = !request.IsSuccess || Read(request.Text) || tries == MostTries;
        }
    }

    /// <summary>Takes the switches from the operators' reply. What comes before a fault in it stays.</summary>
    public bool Read(string reply)
    {
        try
        {
            foreach (var entry in Json.ReadObject(reply)["configs"]!)
                if (Typed(entry["value"]) is { } value) _config[(string)entry["key"]!] = value;
            return true;
        }
        // Nothing that the operators send may keep the game from starting.
        catch (Exception failure)
        {
            Log.Error($"Malformed configuration: {failure.Message}");
            return false;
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
