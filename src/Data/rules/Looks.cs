namespace Game;

/// <summary>Draws new colours, patterns and skin parts: the rarer the tier, the less often.</summary>
public static class Looks
{
    /// <summary>How often each tier comes, from normal to legendary.</summary>
    static readonly int[] _weights = [60, 25, 10, 4, 1];

    static Define.CollectionTierType DrawTier()
    {
        var lot = Random.Shared.Next(_weights.Sum());
        var tier = 0;
        while (lot >= _weights[tier]) lot -= _weights[tier++];
        return (Define.CollectionTierType)tier;
    }

    /// <summary>One id of the tier; a tier without any passes to the one below.</summary>
    static int Draw(IEnumerable<KeyValuePair<int, Define.CollectionTierType>> looks, Define.CollectionTierType? tier)
    {
        // Look 0 is the plain one.
        var all = looks.Where(look => look.Key > 0).ToLookup(look => look.Value, look => look.Key);
        for (var wanted = tier ?? DrawTier(); wanted > Define.CollectionTierType.Normal; wanted--)
            if (all[wanted].Any()) return Pick(all[wanted]);
        return Pick(all[Define.CollectionTierType.Normal]);
    }

    static int Pick(IEnumerable<int> ids) => Random.Shared.GetItems(ids.ToArray(), 1)[0];

    /// <summary>A new colour of body or belly. Without a tier, chance draws one.</summary>
    public static void Colour(Skin skin, Define.CollectionTierType? tier = null)
    {
        var colour = Draw(Define.CollectionColorTier, tier);
        if (Random.Shared.Next(2) == 0) skin.BodyColorNum = colour;
        else skin.BellyColorNum = colour;
    }

    /// <summary>A new pattern with its colour.</summary>
    public static void Pattern(Skin skin, Define.CollectionTierType? tier = null)
    {
        skin.PatternNum = Draw(Define.CollectionPatternTier, tier);
        skin.PatternColorNum = Draw(Define.CollectionColorTier, null);
    }

    /// <summary>One new skin part.</summary>
    public static void Part(Skin skin, Define.CollectionTierType? tier = null)
    {
        var part = Random.Shared.Next(3);
        SetPart(skin, part, Draw(Define.CollectionSkinTier.ToDictionary(look => look.Key, look => look.Value[part]), tier));
    }

    /// <summary>A plain look with one trait that is not.</summary>
    public static Skin Mutant()
    {
        var skin = new Skin();
        Mutate(skin, Random.Shared.Next(3));
        return skin;
    }

    /// <summary>Changes a colour for 0, the pattern for 1, and a skin part for 2.</summary>
    public static void Mutate(Skin skin, int kind)
    {
        switch (kind)
        {
            case 0: Colour(skin); break;
            case 1: Pattern(skin); break;
            default: Part(skin); break;
        }
    }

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
}
