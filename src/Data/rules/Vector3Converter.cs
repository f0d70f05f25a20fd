using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Game;

/// <summary>Positions as an object with x, y and z.</summary>
public class Vector3Converter : JsonConverter
{
    public override bool CanConvert(Type objectType) => objectType == typeof(Vector3);

    public override void WriteJson(JsonWriter writer, object? value, JsonSerializer serializer)
    {
        var position = (Vector3)value!;
        writer.WriteStartObject();
        writer.WritePropertyName("x");
        writer.WriteValue(position.X);
        writer.WritePropertyName("y");
        writer.WriteValue(position.Y);
        writer.WritePropertyName("z");
        writer.WriteValue(position.Z);
        writer.WriteEndObject();
    }

    public override object ReadJson(JsonReader reader, Type objectType, object? existingValue, JsonSerializer serializer)
    {
        var json = JObject.Load(reader);
        return new Vector3(Read("x"), Read("y"), Read("z"));

        float Read(string name) => (float?)json.GetValue(name, StringComparison.OrdinalIgnoreCase) ?? 0;
    }
}
