using Newtonsoft.Json;

namespace Game;

/// <summary>What designers write down about pictures, one file for each kind. Pictures and colours stand there by name.</summary>
static class DesignAssets
{
    static readonly JsonSerializerSettings Settings = new() { Converters = { new Named() } };

    internal static void Register<T>(string file, Func<T, string> name) where T : class =>
        Assets.Register<T>(() => (JsonConvert.DeserializeObject<List<T>>(Assets.Text($"looks/{file}.json"), Settings) ?? [])
            .Select(asset => (name(asset), asset)));

    sealed class Named : JsonConverter
    {
        public override bool CanConvert(Type type) => type == typeof(Sprite) || type == typeof(Color);

        public override object? ReadJson(JsonReader reader, Type type, object? existing, JsonSerializer serializer) => reader.Value switch
        {
            string text when type == typeof(Color) => Color.Parse(text),
            string text => Assets.Sprite(text),
            _ => null,
        };

        public override void WriteJson(JsonWriter writer, object? value, JsonSerializer serializer) => throw new NotSupportedException();
    }
}
