using Newtonsoft.Json;

namespace Game;

/// <summary>An asset that belongs to one kind of event, in one of its themes.</summary>
public interface IEventAsset
{
    EventType EventType { get; }
    int EventTheme { get; }
}

/// <summary>One look of something at home.</summary>
public class HomeSkinData
{
    public HomeSkinType type { get; init; }
    public int id { get; init; }

    /// <summary>Worn when the player has chosen nothing.</summary>
    public bool defaultSkin { get; init; }

    public Sprite? icon { get; init; }
    public Sprite? sprite_512 { get; init; }
    public List<SpriteGroup> spriteGroups { get; init; } = [];

    /// <summary>The template that a background is built from.</summary>
    public string template { get; init; } = "";

    public Color bgTextColor { get; init; } = Color.Black;

    static HomeSkinData() => DesignAssets.Register<HomeSkinData>("home-skins", skin => $"{skin.type}_{skin.id}");

    public class SpriteGroup
    {
        /// <summary>Seconds for all frames together.</summary>
        public float Duration { get; init; } = 1;

        public List<Sprite> animationSprites { get; init; } = [];
        public Sprite? sprite { get; init; }
    }
}

public class EmojiData
{
    public int Id { get; init; }
    public float Duration { get; init; } = 1;
    public float PreviewDuration { get; init; } = 1;
    public List<Sprite>? Sprites { get; init; }
    public List<Sprite>? PreviewSprites { get; init; }

    /// <summary>How often the frames run before an emoji of chance shows its result.</summary>
    public int LoopCount { get; init; }

    public List<Sprite>? RandomSprites { get; init; }
    public bool HasPreview => PreviewSprites is { Count: > 0 };
    public bool IsRandomEmoji => RandomSprites is { Count: > 0 };

    static EmojiData() => DesignAssets.Register<EmojiData>("emojis", emoji => $"Emoji_{emoji.Id}");
}

public class ChatProfileData
{
    public int Id { get; init; }
    public float Duration { get; init; } = 1;
    public List<Sprite>? ProfileFrameSprites { get; init; }
    public List<Sprite>? ProfileBackgroundSprites { get; init; }
    public Sprite? SpeechBubbleFrameSprite { get; init; }
    public Sprite? SpeechBubbleBackgroundSprite { get; init; }
    public Sprite? SpeechBubbleArrow { get; init; }

    static ChatProfileData() => DesignAssets.Register<ChatProfileData>("chat-profiles", profile => $"ChatProfile_{profile.Id}");
}

public class MedalData
{
    public int Type { get; init; }
    public List<Sprite> Sprites { get; init; } = [];

    public Sprite? GetIcon(int tier) => Sprites.ElementAtOrDefault(tier);

    static MedalData() => DesignAssets.Register<MedalData>("medals", medal => $"Medal_{medal.Type}");
}

public class EventScheduleData : IEventAsset
{
    public EventType EventType { get; init; }
    public int EventTheme { get; init; }
    public bool IsMain { get; init; }
    public Sprite? MainIcon { get; init; }
    public Sprite? BalloonIcon { get; init; }

    static EventScheduleData() => DesignAssets.Register<EventScheduleData>("event-schedules", e => $"Schedule_{e.EventType}_{e.EventTheme}");
}

public enum PromotionType { Phase = 0, Select = 1 }

public class EventPromotionData : IEventAsset
{
    public EventType EventType { get; init; }
    public int EventTheme { get; init; }
    public PromotionType Type { get; init; }
    public string LastIapKey { get; init; } = "";
    public List<string> SelectIapKeys { get; init; } = [];
    public Sprite? PromotionIcon { get; init; }
    public int DayLength { get; init; }

    /// <summary>The template of its popup.</summary>
    public string Popup { get; init; } = "";

    static EventPromotionData() => DesignAssets.Register<EventPromotionData>("event-promotions", e => $"Promotion_{e.EventType}_{e.EventTheme}");
}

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
