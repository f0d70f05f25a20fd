using System.Collections.Frozen;
using MessagePack;
using MessagePack.Formatters;
using Zorvik.Tribe.Battle.Shared.Enums;
using Zorvik.Tribe.Battle.Shared.Models;
using Zorvik.Tribe.Battle.Shared.Models.V2;

namespace Zorvik.Tribe.Battle;

/// <summary>Knows how each battle type is written, and nothing else.</summary>
public sealed class GeneratedResolver : IFormatterResolver
{
    public static readonly GeneratedResolver Instance = new();

    GeneratedResolver() { }

    public IMessagePackFormatter<T>? GetFormatter<T>() => Known<T>.Formatter;

    static class Known<T>
    {
        public static readonly IMessagePackFormatter<T>? Formatter = (IMessagePackFormatter<T>?)GeneratedResolverGetFormatterHelper.GetFormatter(typeof(T));
    }
}

/// <summary>The table behind it: the lists that records hold, and every type with a formatter of its own name.</summary>
public static class GeneratedResolverGetFormatterHelper
{
    static readonly FrozenDictionary<Type, Type> Formatters = Lists().Concat(Named()).ToFrozenDictionary();

    public static int Count => Formatters.Count;

    public static object? GetFormatter(Type type) => Formatters.TryGetValue(type, out var formatter) ? Activator.CreateInstance(formatter) : null;

    static IEnumerable<KeyValuePair<Type, Type>> Named() =>
        from formatter in typeof(GeneratedResolver).Assembly.GetTypes()
        where formatter.Namespace?.StartsWith("MessagePack.Formatters.", StringComparison.Ordinal) == true
        let reads = formatter.GetInterfaces().First(type => type.IsGenericType && type.GetGenericTypeDefinition() == typeof(IMessagePackFormatter<>))
        select KeyValuePair.Create(reads.GenericTypeArguments[0], formatter);

    static IEnumerable<KeyValuePair<Type, Type>> Lists()
    {
        Type[] elements =
        [
            typeof(CraftingInfo), typeof(RuneBuffInfo), typeof(RuneInfo), typeof(TowerBuffInfo), typeof(ComponentData), typeof(EntityData), typeof(GatherData),
            typeof(ResearchData), typeof(ResearchProgress), typeof(ScarecrowUserResult), typeof(UnitGroupComponentData), typeof(VipBuffInfo),
            typeof(TilePosition), typeof(int), typeof(string),
        ];
        (Type Key, Type Value)[] maps =
        [
            (typeof(PlayerBaseUpgradeType), typeof(int)), (typeof(TribeAmmoType), typeof(int)), (typeof(TribeItemType), typeof(int)),
            (typeof(int), typeof(List<CraftingInfo>)), (typeof(int), typeof(int)), (typeof(string), typeof(Player)), (typeof(string), typeof(TribeInfo)),
            (typeof(string), typeof(UserDamage)), (typeof(string), typeof(string)),
        ];
        foreach (var type in (Type[])[typeof(GatheringUnitInfo), typeof(TileInfo)])
            yield return new(type.MakeArrayType(), typeof(ArrayFormatter<>).MakeGenericType(type));
        foreach (var type in elements)
            yield return new(typeof(List<>).MakeGenericType(type), typeof(ListFormatter<>).MakeGenericType(type));
        foreach (var (key, value) in maps)
            yield return new(typeof(Dictionary<,>).MakeGenericType(key, value), typeof(DictionaryFormatter<,>).MakeGenericType(key, value));
    }
}
