namespace Game;

public static partial class Define
{
    /// <summary>The languages' own names, by language index.</summary>
    public static IReadOnlyList<string> Languages { get; } =
    [
        "English", "한국어", "日本語", "繁體中文", "Deutsch", "Français", "عربي", "Русский", "Türkçe", "Español", "Italiano",
        "Português", "Tiếng Việt", "Indonesia", "ภาษาไทย", "Filipino", "Brasil", "język polski", "українська мова",
        "magyar nyelv", "svenska", "čeština",
    ];

    /// <summary>Text key of a hunted animal's name, by its type.</summary>
    public static IReadOnlyList<string> HuntTargetNameKeys { get; } =
    [
        "iguanodon", "triceratops", "brachiosaurus", "carbonemys", "gallimimus", "diplodocus", "centrosaurus",
        "ankylosaurus", "brontosaurus", "kentrosaurus", "parasaurolophus", "protoceratops", "stegosaurus",
        "diplodocus", "pachyrhinosaurus",
    ];

    /// <summary>Text key of the raid boss's name, by the level of the field.</summary>
    public static IReadOnlyList<string> BossNameKeys { get; } =
    [
        "velociraptor", "therizinosaurus", "spinosaurus", "allosaurus", "megalosaurus",
    ];

    /// <summary>Text keys of the tips that are shown while the game loads, by their range.</summary>
    public static IReadOnlyDictionary<int, IReadOnlyList<string>> TipStringDic { get; } =
        new Dictionary<int, IReadOnlyList<string>>
        {
            [0] =
            [
                "loading_tip_levelinfo", "loading_tip_looting", "loading_tip_mutation",
                "loading_tip_bestlevel_desc", "loading_tip_collection_bone_revive",
            ],
        };

    /// <summary>Letters in the names of players, of their creatures and of their groups.</summary>
    public const int LongestName = 14, ShortestPlayerName = 3, ShortestUnitName = 2;

    /// <summary>Blanks, line breaks and invisible marks, which no name may hold.</summary>
    public static IReadOnlyList<char> ForbiddenCharacters { get; } =
    [
        '\u0020', '\u00A0', '\u1680', '\u180E', '\u2000', '\u2001', '\u2002', '\u2003', '\u2004', '\u2005',
        '\u2006', '\u2007', '\u2008', '\u2009', '\u200A', '\u202F', '\u205F', '\u3000', '\u0009', '\u000A',
        '\u000B', '\u000C', '\u000D', '\u0085', '\u2028', '\u2029', '\u200B', '\u200C', '\u200D', '\u200E',
        '\u200F', '\u2060', '\u2061', '\u2062', '\u2063', '\uFEFF', '\u3164', '\u115F', '\u1160', '\uFFA0',
        '\uFFF9', '\uFFFA', '\uFFFB', '\uFFFC', '\uFFFD', '\u00AD', '\u0000',
    ];

    /// <summary>Products that can be bought only once.</summary>
    public static IReadOnlyList<string> OnlyOnePurchaseIAPKey { get; } =
    [
        "zorvik_growth_achievement_package_1", "zorvik_normal_mbr_pass_1", "zorvik_normal_mbr_pass_2",
        "zorvik_normal_mbr_pass_3", "zorvik_beginner_skin_egg_package_1", "zorvik_beginner_color_egg_package_1",
        "zorvik_beginner_gold_ticket_package_1", "zorvik_beginner_golden_meat_package_1", "zorvik_fever_package_1",
        "zorvik_map_boost_fever_package_1", "zorvik_beginner_package_1", "zorvik_intermediate_package_1",
        "zorvik_veteran_package_1",
    ];

    /// <summary>Where errors of the client are reported. A setting; while it is empty, nothing is reported.</summary>
    public static string ClientUrl { get; set; } = "";

    /// <summary>Where errors of the tribe map are reported. A setting like the one above.</summary>
    public static string TribeUrl { get; set; } = "";
}
