using System.Drawing;

namespace Game;

public static partial class Define
{
    /// <summary>By the tag that the player gave a creature.</summary>
    public static IReadOnlyList<Color> TagColors { get; } = Colors(
        """
        AEAEAE ED4747 4BA0FF 73D369 E3D665 ED9147 7A4EA8 37717A
        """);

    /// <summary>Nest timer: plain, and quickened by a pheromone or boost.</summary>
    public static IReadOnlyList<Color> TimerFillGaugeColors { get; } = Colors("A8E9E8 FEBC49");

    /// <summary>Background of the field, by its level.</summary>
    public static IReadOnlyList<Color> FieldBGColors { get; } = Colors("BCBCBC A69C91 302A2A 33343F 292E48", alpha: 0);

    /// <summary>Background of the mutant raid.</summary>
    public static IReadOnlyList<Color> MutantRaidBG { get; } = Colors("5B6978", alpha: 0);

    /// <summary>A nest's mutation multiplier: x2, x3, x4 and x5, x6, more.</summary>
    public static IReadOnlyList<Color> MutationEffectColors { get; } = Colors("77D7D8 84E86D FFCC00 E78512 F14B4B");

    /// <summary>Glow of an egg, by its colour index.</summary>
    public static IReadOnlyList<Color> EggGlowColors { get; } = Colors("77D7D8 84E86D FFCC00 E78512 BE341E 7A4EA8");

    /// <summary>Body, belly and pattern colours of creatures, by colour id.</summary>
    public static IReadOnlyList<Color> ZorvikColors { get; } = Colors(
        """
        FFFFFF FF778D B98B79 FFEC94 F0C0FF D8D5B2 B3FFFE BEBEBE D13B21 9F5923 FFE24E FF88E2
        99E900 6BC1FF 525252 FFA97E AD66FF 55A885 5F85B0 FF9412 D4FF00 901C0D D9D9D9 D0A9BC
        3657EC 181290 6452A2 9F5478 561706 610F05 A64215 7D611B 2F4C1C 14333C 204783 0F3860
        1D174A DBB349 48172F BFB9D6 CA9D92 BDD2D6 8D9BA8 F568A2 999999 A7C3F0 DF9549 4F808D
        E29D9C 75A55A 4179D2 8D34F6 D640E0 3C3C3C 22D7E9 5F9DFF F14935 FFF100
        """);

    /// <summary>Colours for the parts of a tribe's symbol.</summary>
    public static IReadOnlyList<Color> TribeSymbolColors { get; } = Colors(
        """
        F0F0F0 828282 282828 F793B9 F699FB B38EFA 738AFA 82BBFB A7FDFE AAFCC0 ABFB9C C8FC9D
        FFFDA0 FABD8D F79184 F575A6 F47DF9 9E6FF8 4D6AF8 60A8F9 8FFCFE 93FAAF 94FB81 B8FB82
        FFFD86 F8AB6E F67363 F35792 F261F8 8950F7 264AF6 3DA8F9 7BFA9E 7DFA6D A9FA67 FFFD6C
        F6984F F45440 F13A7F F045F7 7431F6 1C83F7 5FFBFE 64F88D 65F84A 9AF94C FFFD52 F5862F
        F23640
        """);

    /// <summary>Tint of a hunted animal, by its colour index.</summary>
    public static IReadOnlyList<Color> HuntTargetColors { get; } = Colors(
        """
        FFFFFF CFCFCF D9EFF8 FFF7D3 D2DEAF FBD4D4 F4C74D
        """);

    /// <summary>Level of a hunted animal, by that level.</summary>
    public static IReadOnlyList<Color> HuntTargetTextColors { get; } = Colors("7E7E7E 3F3F3F CBCBCB D9D9D9 D2D2D2");

    /// <summary>Tint of a slot whose creature cannot be picked.</summary>
    public static Color InValidButtonColor { get; } = Color.FromArgb(128, 0xCC, 0xCC, 0xCC);

    static Color[] Colors(string rgb, int alpha = 255) =>
        [.. rgb.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries)
            .Select(one => Color.FromArgb(alpha, Color.FromArgb(Convert.ToInt32(one, 16))))];
}
