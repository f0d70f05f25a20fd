namespace Game;

/// <summary>Which looks the player has seen, and how rare each of them is.</summary>
public class CollectionManager : Component
{
    const int Body = 1, Head = 2, Leg = 3;

    static readonly Dictionary<Define.CollectionTierType, (string Tag, string Color)> Tiers = new()
    {
        [Define.CollectionTierType.Normal] = ("N", "#78BEBF"),
        [Define.CollectionTierType.Rare] = ("R", "#83CF46"),
        [Define.CollectionTierType.Epic] = ("E", "#F1C516"),
        [Define.CollectionTierType.Unique] = ("U", "#FF9D29"),
        [Define.CollectionTierType.Legendary] = ("L", "#FF4224"),
        [Define.CollectionTierType.Mystery] = ("M", "#6EADA6"),
        [Define.CollectionTierType.Limited] = ("LT", "#BA24FF"),
        [Define.CollectionTierType.Eternal] = ("ET", "#4256FF"),
    };

    /// <summary>All skin parts in the order by which they are numbered within their tier.</summary>
    static readonly (int Part, int Skin, Define.CollectionTierType Tier)[] SkinParts =
        [.. Define.CollectionSkinTier.SelectMany(skin => skin.Value.Select((tier, i) => (i + 1, skin.Key, tier)))];

    /// <summary>The reveal adds to this copy; the player's record follows with the next reply.</summary>
    public Collection Collections { get; private set; } = new();

    public void SetData() => Collections = Util.DeepCopy(Me.Collections);

    // --- What the player has not looked at yet

    public bool IsBodyNewCollection => Settings.NewCollection_BodyColor != "";
    public bool IsBellyNewCollection => Settings.NewCollection_BellyColor != "";
    public bool IsPatternNewCollection => Settings.NewCollection_Pattern != "";
    public bool IsPatternColorNewCollection => Settings.NewCollection_PatternColor != "";
    public bool IsSkinNewCollection => (Settings.NewCollection_Skin_0 + Settings.NewCollection_Skin_1 + Settings.NewCollection_Skin_2) != "";

    public bool IsNewCollection() =>
        IsBodyNewCollection || IsBellyNewCollection || IsPatternNewCollection || IsPatternColorNewCollection || IsSkinNewCollection;

    // --- Tiers

    public Define.CollectionTierType GetTier(CollectionType type, int id) => Looks.GetTier(type, id);

    public Define.CollectionTierType GetSkinTier(int part, int skin) => part switch
    {
        Body => GetTier(CollectionType.SkinBody, skin),
        Head => GetTier(CollectionType.SkinHead, skin),
        Leg => GetTier(CollectionType.SkinLeg, skin),
        _ => Define.CollectionTierType.Normal,
    };

    public string GetTierTag(Define.CollectionTierType tier) => Tiers.TryGetValue(tier, out var known) ? known.Tag : "";

    public Color GetTierColor(Define.CollectionTierType tier) => Tiers.TryGetValue(tier, out var known) ? Color.Parse(known.Color) : Color.White;

    // --- Short names, such as "L-H-1": tier, part, place within the tier

    static int IndexIn(IReadOnlyDictionary<int, Define.CollectionTierType> table, Define.CollectionTierType tier, int id) =>
        table.Where(entry => entry.Value == tier).Select(entry => entry.Key).ToList().IndexOf(id);

    public int GetColorCollectionTierIndex(Define.CollectionTierType tier, int id) => IndexIn(Define.CollectionColorTier, tier, id);

    public int GetPatternCollectionTierIndex(Define.CollectionTierType tier, int id) => IndexIn(Define.CollectionPatternTier, tier, id);

    public int GetSkinCollectionTierIndex(int part, Define.CollectionTierType tier, int skin) =>
        SkinParts.Where(entry => entry.Tier == tier).ToList().IndexOf((part, skin, tier));

    string NameIn(IReadOnlyDictionary<int, Define.CollectionTierType> table, int id) =>
        table.TryGetValue(id, out var tier) ? $"{GetTierTag(tier)}-{IndexIn(table, tier, id)}" : "-";

    public string GetColorName(int id) => NameIn(Define.CollectionColorTier, id);

    public string GetPatternName(int id) => NameIn(Define.CollectionPatternTier, id);

    public string GetSkinName(int part, int skin)
    {
        if (!Define.CollectionSkinTier.ContainsKey(skin)) return "-";
        var tier = GetSkinTier(part, skin);
        var letter = part switch { Body => "B", Head => "H", Leg => "L", _ => "" };
        return $"{GetTierTag(tier)}-{letter}-{GetSkinCollectionTierIndex(part, tier, skin)}";
    }

    public string GetName(CollectionType type, int id) => type switch
    {
        CollectionType.BodyColor or CollectionType.BellyColor or CollectionType.PatternColor => GetColorName(id),
        CollectionType.Pattern => GetPatternName(id),
        CollectionType.SkinBody => GetSkinName(Body, id),
        CollectionType.SkinHead => GetSkinName(Head, id),
        CollectionType.SkinLeg => GetSkinName(Leg, id),
        _ => "",
    };

    public int GetColorCount(Define.CollectionTierType tier) => Define.CollectionColorTier.Count(entry => entry.Value == tier);

    public int GetPatternCount(Define.CollectionTierType tier) => Define.CollectionPatternTier.Count(entry => entry.Value == tier);

    public int GetSkinCount(Define.CollectionTierType tier) => SkinParts.Count(entry => entry.Tier == tier);
}
