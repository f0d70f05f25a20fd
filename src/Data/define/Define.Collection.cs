namespace Game;

public static partial class Define
{
    /// <summary>Chapters of the collection book. A skin has three parts.</summary>
    public enum CollectionType
    {
        BodyColor, BellyColor, Pattern, Skin_0, Skin_1, Skin_2, PatternColor,
    }

    /// <summary>How rare an entry of the collection book is.</summary>
    public enum CollectionTierType
    {
        Normal, Rare, Epic, Unique, Legendary, Mystery, Limited, Eternal,
    }

    /// <summary>How rare a colour of body, belly or pattern is, by colour id.</summary>
    public static IReadOnlyDictionary<int, CollectionTierType> CollectionColorTier { get; } = ByTier(
        (CollectionTierType.Normal, [0, 7, 21, 22, 23, 24, 25, 26, 27, 28, 29, 30, 31, 32, 33, 34, 35, 36, 37, 38]),
        (CollectionTierType.Rare, [2, 5, 9, 15, 39, 40, 41, 42, 43, 44, 45, 46, 47, 48]),
        (CollectionTierType.Epic, [3, 4, 6, 8, 14, 17, 18, 49, 50, 51, 52]),
        (CollectionTierType.Unique, [1, 10, 11, 16, 20, 53, 54, 55]),
        (CollectionTierType.Legendary, [12, 13, 19, 56, 57]));

    /// <summary>How rare a pattern is, by pattern id.</summary>
    public static IReadOnlyDictionary<int, CollectionTierType> CollectionPatternTier { get; } = ByTier(
        (CollectionTierType.Normal, [2, 5, 6, 10, 11, 13, 20, 22, 23, 24, 33, 34, 35, 36, 37, 38, 39, 40, 41, 42, 45, 46, 47]),
        (CollectionTierType.Rare, [1, 4, 15, 18, 21, 27, 28, 29, 32, 43, 44]),
        (CollectionTierType.Epic, [7, 9, 14, 16, 17, 26, 30, 31]),
        (CollectionTierType.Unique, [3, 12, 25]),
        (CollectionTierType.Legendary, [8, 19]));

    /// <summary>How rare the three parts of a skin are, by skin id.</summary>
    public static IReadOnlyDictionary<int, IReadOnlyList<CollectionTierType>> CollectionSkinTier { get; } = SkinTiers();

    static Dictionary<int, CollectionTierType> ByTier(params (CollectionTierType Tier, int[] Ids)[] tiers) =>
        tiers.SelectMany(tier => tier.Ids, (tier, id) => (tier.Tier, Id: id))
            .OrderBy(entry => entry.Id)
            .ToDictionary(entry => entry.Id, entry => entry.Tier);

    static Dictionary<int, IReadOnlyList<CollectionTierType>> SkinTiers()
    {
        // Skins 1 to 44: the first letters of their three tiers.
        const string Parts =
            """
            RNR URN UUR EUU LLE NNN EEN EUR RUN NRR EEE RRN RER RRN EEU ELU EUE RUR LEL RER NNN ENE
            RNN NNN NNN NEN NNN ENU NER NRN NRR LLE LEL NNN NNN NNN NNN RRR RRR RRR EEE EEE UUU LLL
            """;
        var tiers = new Dictionary<int, IReadOnlyList<CollectionTierType>>();
        foreach (var skin in Parts.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries))
            tiers[tiers.Count + 1] = [.. skin.Select(Tier)];

        AddWhole(1000, 17, CollectionTierType.Limited);
        AddWhole(2000, 5, CollectionTierType.Limited);
        AddWhole(3000, 2, CollectionTierType.Mystery);
        AddWhole(10000, 2, CollectionTierType.Eternal);
        return tiers;

        static CollectionTierType Tier(char letter) =>
            Enum.GetValues<CollectionTierType>().First(tier => tier.ToString()[0] == letter);

        void AddWhole(int first, int count, CollectionTierType tier)
        {
            foreach (var skin in Enumerable.Range(first, count)) tiers[skin] = [tier, tier, tier];
        }
    }
}
