using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Game;

/// <summary>Reads records that carry no type: the members present tell the kind. The first that fits counts.</summary>
public abstract class KindConverter<T>(Func<T> plain, params (string[] Members, Func<T> Create)[] kinds) : JsonConverter
    where T : class
{
    public override bool CanConvert(Type objectType) => typeof(T).IsAssignableFrom(objectType);

    /// <summary>Each kind is written with its own members, which is what tells it apart.</summary>
    public override bool CanWrite => false;

    public override object? ReadJson(JsonReader reader, Type objectType, object? existingValue, JsonSerializer serializer)
    {
        if (reader.TokenType == JsonToken.Null) return null;

        var json = JObject.Load(reader);
        var kind = Array.Find(kinds, kind => Array.Exists(kind.Members, name => Has(json, name)));
        var record = (kind.Create ?? plain)();
        using var members = json.CreateReader();
        serializer.Populate(members, record);
        return record;
    }

    public override void WriteJson(JsonWriter writer, object? value, JsonSerializer serializer) =>
        throw new NotImplementedException();

    /// <summary>Senders write the first letter large or small.</summary>
    static bool Has(JObject json, string name) =>
        json.ContainsKey(name) || json.ContainsKey(char.ToLowerInvariant(name[0]) + name[1..]);
}
