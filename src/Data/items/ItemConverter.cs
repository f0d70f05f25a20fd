using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Game;

/// <summary>Items carry no type in JSON: the members present tell the kind.</summary>
public class ItemConverter : JsonConverter
{
    static readonly (string[] Members, Func<Item> Create)[] Kinds =
    [
        (["EggType"], () => new EggItem()),
        (["FeverType"], () => new FeverItem()),
        (["MedalType"], () => new MedalItem()),
        (["EmojiId"], () => new EmojiItem()),
        (["ProfileSkinId"], () => new ProfileSkinItem()),
        (["EventType"], () => new EventItem()),
        (["HomeSkinType", "HomeSkinId"], () => new HomeSkinItem()),
        (["LevelPassType"], () => new LevelPassItem()),
        (["SelectCount"], () => new CustomItem()),
    ];

    public override bool CanConvert(Type objectType) => typeof(Item).IsAssignableFrom(objectType);

    public override object? ReadJson(JsonReader reader, Type objectType, object? existingValue, JsonSerializer serializer)
    {
        if (reader.TokenType == JsonToken.Null) return null;

        var json = JObject.Load(reader);
        var create = Array.Find(Kinds, kind => Array.Exists(kind.Members, name => Has(json, name))).Create;
        var item = create is null ? new Item() : create();
        using var members = json.CreateReader();
        serializer.Populate(members, item);
        return item;
    }

    public override void WriteJson(JsonWriter writer, object? value, JsonSerializer serializer) =>
        throw new NotImplementedException();

    static bool Has(JObject json, string name) =>
        json.ContainsKey(name) || json.ContainsKey(char.ToLowerInvariant(name[0]) + name[1..]);
}
