using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Game;

/// <summary>How records are read from the JSON of server and sheets.</summary>
public static class Json
{
    /// <summary>
    /// A list or object in the text takes the place of the default. Dates stay text until a member asks for one,
    /// or a document tree would move them into this machine's time zone.
    /// </summary>
    public static JsonSerializerSettings Settings { get; } = new()
    {
        ObjectCreationHandling = ObjectCreationHandling.Replace,
        DateParseHandling = DateParseHandling.None,
        ContractResolver = new Members(),
    };

    public static T? Read<T>(string text) => JsonConvert.DeserializeObject<T>(text, Settings);

    public static object? Read(string text, Type type) => JsonConvert.DeserializeObject(text, type, Settings);

    public static T? Read<T>(JToken json) => json.ToObject<T>(JsonSerializer.Create(Settings));

    /// <summary>Fails when the text is anything but one object.</summary>
    public static JObject ReadObject(string text)
    {
        using var reader = new JsonTextReader(new StringReader(text)) { DateParseHandling = DateParseHandling.None };
        return JObject.Load(reader);
    }

    /// <summary>Fills an existing record; members that the text leaves out keep their values.</summary>
    public static void Populate(JObject json, object record)
    {
        using var reader = json.CreateReader();
        JsonSerializer.Create(Settings).Populate(reader, record);
    }
}
