namespace Game;

/// <summary>Colours, patterns and skin parts: how rare they are, and how new ones are drawn.</summary>
public static class Looks
{
    /// <summary>Skin parts from here on consist of moving pictures. They are numbered from 0 in the sprite libraries.</summary>
    public const int FirstAnimated = 10_000;

    /// <summary>Skin parts that only the supply crate brings, and those for invited friends.</summary>
    public const int OfSupply = 3000, OfFriends = 3001;

    const int LastAnimated = 19_999;
    const int Legs = 2;

    public static bool IsAnimated(int part) => part is >= FirstAnimated and <= LastAnimated;

    /// <summary>Other players' looks may come from a newer game: a colour that this one does not know is the plain one.</summary>
    public static System.Drawing.Color GetColor(int number) => Define.ZorvikColors[number >= 0 && number < Define.ZorvikColors.Count ? number : 0];

    /// <summary>Looks that no table knows are normal.</summary>
    public static Define.CollectionTierType GetTier(CollectionType type, int id) => type switch
    {
        CollectionType.Pattern => Define.CollectionPatternTier.GetValueOrDefault(id),
        CollectionType.SkinBody => PartTier(id, 0),
        CollectionType.SkinHead => PartTier(id, 1),
        CollectionType.SkinLeg => PartTier(id, 2),
        CollectionType.BodyColor or CollectionType.BellyColor or CollectionType.PatternColor => Define.CollectionColorTier.GetValueOrDefault(id),
        _ => Define.CollectionTierType.Normal,
    };

    static Define.CollectionTierType PartTier(int id, int part) =>
        Define.CollectionSkinTier.TryGetValue(id, out var tiers) ? tiers[part] : Define.CollectionTierType.Normal;

    static Define.CollectionTierType DrawTier()
    {
        var weights = DataRepository.Instance.ConstantsData.LookTierWeights;
        var lot = Random.Shared.Next(weights.Sum());
        var tier = 0;
        while (lot >= weights[tier]) lot -= weights[tier++];
        return (Define.CollectionTierType)tier;
    }

    /// <summary>One look of the tier, or of one drawn by lot; a tier without any passes to the one below.</summary>
    static int Draw(IEnumerable<int> ids, CollectionType type, Define.CollectionTierType? tier)
    {
        var looks = ids.ToLookup(id => GetTier(type, id));
        var wanted = tier ?? DrawTier();
        while (wanted > Define.CollectionTierType.Normal && !looks.Contains(wanted)) wanted--;
        return Random.Shared.GetItems(looks[wanted].ToArray(), 1)[0];
    }

    /// <summary>Colour 0 is the plain one: news only on a ground of another colour.</summary>
    static int DrawColour(Define.CollectionTierType? tier, int ground = 0) =>
        Draw(Define.CollectionColorTier.Keys.Where(id => id > 0 || ground > 0), CollectionType.BodyColor, tier);

    /// <summary>A plain look with one trait that is not.</summary>
    public static Skin Mutant()
    {
        var skin = new Skin();
        Mutate(skin, Random.Shared.Next(3));
        return skin;
    }

    /// <summary>
    /// Puts in something new: a colour of body or belly for 0, a pattern with its colour for 1, a skin part for 2.
    /// </summary>
    /// <param name="isStriking">Everybody sees it: bellies are small, and legs are still in the shell at first, so neither comes alone.</param>
    public static void Mutate(Skin skin, int kind, Define.CollectionTierType? tier = null, bool isStriking = false)
    {
        switch (kind)
        {
            case 0:
                var isBelly = Random.Shared.Next(2) == 0;
                if (isBelly) skin.BellyColorNum = DrawColour(tier);
                if (!isBelly || isStriking) skin.BodyColorNum = DrawColour(tier);
                break;
            case 1:
                skin.PatternNum = Draw(Define.CollectionPatternTier.Keys, CollectionType.Pattern, tier);
                skin.PatternColorNum = DrawColour(null, skin.BodyColorNum);
                break;
            default:
                var part = Random.Shared.Next(Legs + 1);
                Part(skin, tier, part);
                if (part == Legs && isStriking) Part(skin, tier, Random.Shared.Next(Legs));
                break;
        }
    }

    /// <summary>One new skin part.</summary>
    public static void Part(Skin skin, Define.CollectionTierType? tier) => Part(skin, tier, Random.Shared.Next(3));

    static void Part(Skin skin, Define.CollectionTierType? tier, int part) =>
        SetPart(skin, part, Draw(Define.CollectionSkinTier.Keys, CollectionType.SkinBody + part, tier));

    /// <summary>Body, head and legs are 0, 1 and 2.</summary>
    public static void SetPart(Skin skin, int part, int id)
    {
        switch (part)
        {
            case 0: skin.Skin_0 = id; break;
            case 1: skin.Skin_1 = id; break;
            default: skin.Skin_2 = id; break;
        }
    }

    /// <summary>Gives a look one trait of the collection book.</summary>
    public static void Set(Skin skin, CollectionType type, int id)
    {
        switch (type)
        {
            case CollectionType.BodyColor: skin.BodyColorNum = id; break;
            case CollectionType.BellyColor: skin.BellyColorNum = id; break;
            case CollectionType.Pattern: skin.PatternNum = id; break;
            case CollectionType.PatternColor:
                // It needs a pattern to show on.
                Mutate(skin, 1);
                skin.PatternColorNum = id;
                break;
            default: SetPart(skin, type - CollectionType.SkinBody, id); break;
        }
    }

    /// <summary>Whether the collection book lacks any of it.</summary>
    public static bool IsNew(User player, Skin skin) => GetTraits(skin).Any(look => !player.Collections.HasCollection(look.Type, look.Id));

    public static bool Wears(Skin skin, CollectionType type, int id) => GetTraits(skin).Contains((type, id));

    /// <summary>
    /// What the player has bred before and neither wakes nor sleeps in the ice any more. What was just brought back counts
    /// already in its egg; other eggs keep their secret.
    /// </summary>
    public static List<(CollectionType Type, int Id)> GetLost(User player)
    {
        var broughtBack = player.EggDatas.Concat(player.OtherRewardDatas.Select(mail => mail.RewardEgg).OfType<EggStatus>())
            .Where(egg => egg.SpecialEgg == Define.EggType.LOST_MUTATION).Select(egg => egg.UnitInfo);
        var worn = player.UnitDatas.Concat(player.IceUnitDatas.OfType<UnitInfo>()).Concat(broughtBack).SelectMany(unit => GetTraits(unit.Status.Skin))
            .ToHashSet();
        return [.. Enum.GetValues<CollectionType>().SelectMany(type => player.Collections.GetIds(type), (type, id) => (type, id))
            .Where(look => !worn.Contains(look))];
    }

    /// <summary>What a look has of each page of the collection book. Without a pattern, its colour does not show.</summary>
    public static IEnumerable<(CollectionType Type, int Id)> GetTraits(Skin skin)
    {
        yield return (CollectionType.BodyColor, skin.BodyColorNum);
        yield return (CollectionType.BellyColor, skin.BellyColorNum);
        if (skin.PatternNum > 0)
        {
            yield return (CollectionType.Pattern, skin.PatternNum);
            yield return (CollectionType.PatternColor, skin.PatternColorNum);
        }
        if (skin.Skin_0 > 0) yield return (CollectionType.SkinBody, skin.Skin_0);
        if (skin.Skin_1 > 0) yield return (CollectionType.SkinHead, skin.Skin_1);
        if (skin.Skin_2 > 0) yield return (CollectionType.SkinLeg, skin.Skin_2);
    }

    /// <summary>Looks that have hatched stay in the book for good.</summary>
    public static void Collect(User player, Skin skin)
    {
        foreach (var (type, id) in GetTraits(skin))
            if (!player.Collections.HasCollection(type, id)) player.Collections.AddCollection(type, id);
    }
}
