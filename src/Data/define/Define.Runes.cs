namespace Game;

public static partial class Define
{
    /// <summary>What the description of a rune names, by rune id.</summary>
    public static IReadOnlyDictionary<int, RuneInfoFlag> RuneInfoFlags { get; } = new (RuneInfoFlag Flags, int[] Runes)[]
    {
        (RuneInfoFlag.ActRate1 | RuneInfoFlag.EffectValue1 | RuneInfoFlag.EffectValue2
            | RuneInfoFlag.PassiveValue1 | RuneInfoFlag.PassiveValue2,
            [1]),
        (RuneInfoFlag.ActRate1 | RuneInfoFlag.EffectValue1 | RuneInfoFlag.ActRate2
            | RuneInfoFlag.EffectValue2 | RuneInfoFlag.PassiveValue1 | RuneInfoFlag.PassiveValue2,
            [2]),
        (RuneInfoFlag.ActRate1 | RuneInfoFlag.EffectValue1, [3, 6, 15, 16, 27, 28]),
        (RuneInfoFlag.PassiveValue1, [4, 5, 7, 8, 9, 10, 11, 12, 13, 14, 20, 21, 25, 26, 30, 31, 32, 33]),
        (RuneInfoFlag.ActRate1 | RuneInfoFlag.BuffValue1 | RuneInfoFlag.BuffEndValue1, [17]),
        (RuneInfoFlag.BuffValue1 | RuneInfoFlag.BuffValue2, [18, 19, 23, 34, 35]),
        (RuneInfoFlag.BuffValue1 | RuneInfoFlag.BuffEndValue1, [22, 29]),
        (RuneInfoFlag.EffectValue1, [24]),
    }.SelectMany(group => group.Runes, (group, rune) => (rune, group.Flags)).OrderBy(entry => entry.rune)
        .ToDictionary(entry => entry.rune, entry => entry.Flags);

    /// <summary>Visual effect of a rune, by rune id; most have none.</summary>
    public static IReadOnlyDictionary<int, string> RuneEffectNames { get; } = new Dictionary<int, string>
    {
        [1] = "Meteor",
        [2] = "Lightning",
        [3] = "DrainLife",
        [6] = "Heal",
        [15] = "ReadyToDie",
        [16] = "Sacrifice",
        [17] = "FinalGift",
        [18] = "UnifiedStrike",
        [19] = "LoneFury",
        [22] = "VictoryRoar",
        [23] = "NaturesEmbrace",
        [24] = "TripleImpact",
        [27] = "DamageResistance_i",
        [28] = "DamageResistance_ii",
        [34] = "TribesBlessing_i",
        [35] = "TribesBlessing_ii",
    };

    /// <summary>Runes that belong together in pairs.</summary>
    public static IReadOnlyDictionary<int, int> RunePairDic { get; } = new Dictionary<int, int> { [20] = 21, [21] = 20 };

    /// <summary>Strength of a rune's visual effect, for every five levels of the rune.</summary>
    public static IReadOnlyDictionary<int, IReadOnlyList<int>> RuneEffectLevels { get; } =
        new Dictionary<int, IReadOnlyList<int>>
        {
            [1] = [0, 0, 0, 1, 1, 1, 2],
            [2] = [0, 0, 0, 1, 1, 1, 2],
        };
}
