using MessagePack;
using MessagePack.Formatters;
using MessagePack.Resolvers;
using Zorvik.Tribe.Battle.Shared.Models;
using Zorvik.Tribe.Battle.Shared.Models.Unions;

namespace Zorvik.Tribe.Battle;

/// <summary>How everything that crosses the battle hub is written and read.</summary>
public sealed class TribeBattleHubResolver : IFormatterResolver
{
    static readonly IFormatterResolver[] Chain =
        [GeneratedResolver.Instance, MessagePackGeneratedResolver.Instance, BuiltinResolver.Instance, StandardResolver.Instance];

    public static MessagePackSerializerOptions Options { get; } = MessagePackSerializerOptions.Standard
        .WithResolver(new TribeBattleHubResolver()).WithCompression(MessagePackCompression.Lz4BlockArray);

    TribeBattleHubResolver() { }

    public IMessagePackFormatter<T>? GetFormatter<T>() => Known<T>.Formatter;

    static class Known<T>
    {
        public static readonly IMessagePackFormatter<T>? Formatter = typeof(T) == typeof(TilePosition)
            ? (IMessagePackFormatter<T>)(object)new TilePositionFormatter()
            : Chain.Select(resolver => resolver.GetFormatter<T>()).FirstOrDefault(formatter => formatter is not null);
    }
}

/// <summary>The two collections that only the hub itself uses.</summary>
public sealed class MessagePackGeneratedResolver : IFormatterResolver
{
    public static readonly MessagePackGeneratedResolver Instance = new();

    static readonly ArrayFormatter<BroadcastedMessageUnion?> Array = new();
    static readonly ListFormatter<BroadcastedMessageUnion?> List = new();

    MessagePackGeneratedResolver() { }

    public IMessagePackFormatter<T>? GetFormatter<T>() => Array as IMessagePackFormatter<T> ?? List as IMessagePackFormatter<T>;
}
