using System.Collections;
using Newtonsoft.Json;

namespace Game;

/// <summary>What the collection book counts.</summary>
public enum CollectionType
{
    BodyColor, BellyColor, Pattern, SkinBody, SkinHead, SkinLeg, PatternColor,
}

/// <summary>The book of looks found so far: a bit for each of the first ids, a list of those beyond.</summary>
public class Collection
{
    public static int MaxBit => 128;

    public Collection()
    {
        // Everybody starts with the plain colours.
        BodyColor[0] = true;
        BellyColor[0] = true;
    }

    [JsonConverter(typeof(BitArrayConverter))]
    public BitArray BodyColor { get; set; } = new(MaxBit);
    public List<int>? BodyColorEx { get; set; }

    [JsonConverter(typeof(BitArrayConverter))]
    public BitArray BellyColor { get; set; } = new(MaxBit);
    public List<int>? BellyColorEx { get; set; }

    [JsonConverter(typeof(BitArrayConverter))]
    public BitArray Pattern { get; set; } = new(MaxBit);
    public List<int>? PatternEx { get; set; }

    [JsonConverter(typeof(BitArrayConverter))]
    public BitArray SkinBody { get; set; } = new(MaxBit);
    public List<int>? SkinBodyEx { get; set; }

    [JsonConverter(typeof(BitArrayConverter))]
    public BitArray SkinHead { get; set; } = new(MaxBit);
    public List<int>? SkinHeadEx { get; set; }

    [JsonConverter(typeof(BitArrayConverter))]
    public BitArray SkinLeg { get; set; } = new(MaxBit);
    public List<int>? SkinLegEx { get; set; }

    [JsonConverter(typeof(BitArrayConverter))]
    public BitArray PatternColor { get; set; } = new(MaxBit);
    public List<int>? PatternColorEx { get; set; }

    /// <summary>Callers ask first whether the look is new: beyond the bits, one added twice counts twice.</summary>
    public void AddCollection(CollectionType type, int id)
    {
        if (id < MaxBit) GetBits(type)?.Set(id, true);
        else GetList(type, create: true)?.Add(id);
    }

    public bool HasCollection(CollectionType type, int id) =>
        (id < MaxBit ? GetBits(type)?[id] : GetList(type)?.Contains(id)) ?? false;

    public int Count(CollectionType type) =>
        (GetBits(type)?.Cast<bool>().Count(found => found) ?? 0) + (GetList(type)?.Count ?? 0);

    /// <summary>The looks found, in the order of their numbers.</summary>
    public IEnumerable<int> GetIds(CollectionType type) =>
        Enumerable.Range(0, MaxBit).Where(id => GetBits(type)?[id] == true).Concat(GetList(type) ?? []);

    public int TotalCount() => Enum.GetValues<CollectionType>().Sum(Count);

    BitArray? GetBits(CollectionType type) => type switch
    {
        CollectionType.BodyColor => BodyColor,
        CollectionType.BellyColor => BellyColor,
        CollectionType.Pattern => Pattern,
        CollectionType.SkinBody => SkinBody,
        CollectionType.SkinHead => SkinHead,
        CollectionType.SkinLeg => SkinLeg,
        CollectionType.PatternColor => PatternColor,
        _ => null,
    };

    List<int>? GetList(CollectionType type, bool create = false) => type switch
    {
        CollectionType.BodyColor => BodyColorEx ??= create ? [] : null,
        CollectionType.BellyColor => BellyColorEx ??= create ? [] : null,
        CollectionType.Pattern => PatternEx ??= create ? [] : null,
        CollectionType.SkinBody => SkinBodyEx ??= create ? [] : null,
        CollectionType.SkinHead => SkinHeadEx ??= create ? [] : null,
        CollectionType.SkinLeg => SkinLegEx ??= create ? [] : null,
        CollectionType.PatternColor => PatternColorEx ??= create ? [] : null,
        _ => null,
    };
}
