using System.Drawing;
using System.Globalization;

namespace Game;

/// <summary>The constants of the tribe map.</summary>
public static partial class TribeDefine
{
    public enum Season
    {
        Forest = 0,
        Crystal = 1,
        Metal = 2,
        Summer = 3,
        Undead = 4,
        Winter = 5,
    }

    /// <summary>Why a group cannot go, or what it would leave.</summary>
    public enum TribeUnitState
    {
        Idle = 0,
        Move = 1,
        Battle = 2,
        AttackStructure = 3,
        SameTile = 4,
        Gathering = 5,
    }

    public enum TribeLogType
    {
        TribeServerLog = 0,
        MyTribeLog = 1,
        MyLog = 2,
    }

    /// <summary>Drawn lower things lie over higher ones, starting from here.</summary>
    public const int TribeDefaultSortingValue = -20000;

    /// <summary>From one row of fields to the next, as the leaning board is seen.</summary>
    public const float TribeMapVerticalDistance = 275.776f;

    /// <summary>
    /// By role: free grass, free sand, trees and stones, water, safe land, an enemy's tile, one's own, the chosen tile,
    /// grass and sand that nobody can take, ruins, the boss.
    /// </summary>
    public static IReadOnlyList<Color> TribeTileColorForest { get; } =
        Palette("61744A 899D72 424D36 64CEFF 7E9875 FF6969 7FB48F FFFFFF C8BB9A E0DDB0 93836A B76755");

    public static IReadOnlyList<Color> TribeTileColorWinner { get; } =
        Palette("0C3DFE EBF5F5 D7D7D7 7EC1FF EBF5F5 FF6969 7FB48F FFFFFF C8BB9A E0DDB0 93836A B76755");

    public static IReadOnlyList<Color> TribeTileColorUndead { get; } =
        Palette("34363C 4E5157 232529 6FACC5 EBF5F5 FF6969 7FB48F FFFFFF 787878 9A9A9A 595959 B76755");

    /// <summary>Around one's own land, and around any other.</summary>
    public static IReadOnlyList<Color> TribeOutlineTileColor { get; } = Palette("C5E0AA FFA7A7");

    /// <summary>Behind everything.</summary>
    public static IReadOnlyList<Color> FieldBGColors { get; } = Palette("53634200");

    /// <summary>Names of one's own, of the tribe's, of all others.</summary>
    public static IReadOnlyList<Color> GroupNameColor { get; } = Palette("84E86D 6ED7FF BE5034");

    /// <summary>Where groups stand on open ground: one, two, or three.</summary>
    public static IReadOnlyList<Vector3> TribeUnitPos { get; } =
        [Vector3.Zero, new(-1, 0, 0), new(1, 0, 0), new(0, 0.6f, 0), new(-1, -0.8f, 0), new(1, -0.8f, 0)];

    /// <summary>Where they stand around a structure or a place to gather.</summary>
    public static IReadOnlyList<Vector3> TribeUnitPosOnStructure { get; } =
        [Vector3.Zero, new(-1, 0, 0), new(1, 0, 0), new(0, -0.2f, 0), new(-1.3f, 0, 0), new(1.3f, 0, 0)];

    public static Season CurrentSeason => GetCurrentSeason(TimeManager.CurrentTime);

    public static IReadOnlyList<Color> CurrentPalette => GetCurrentPalette(TimeManager.CurrentTime);

    public static Season GetCurrentSeason(DateTimeOffset nowUtc) => (Season)(TribeSeasons.At(nowUtc) % TribeSeasons.SeasonsOfYear);

    public static IReadOnlyList<Color> GetCurrentPalette(DateTimeOffset nowUtc) => GetCurrentSeason(nowUtc) switch
    {
        Season.Undead => TribeTileColorUndead,
        Season.Winter => TribeTileColorWinner,
        _ => TribeTileColorForest,
    };

    /// <summary>Most seasons look like the forest.</summary>
    public static string GetLook(Season season) => season is Season.Winter or Season.Undead ? season.ToString() : nameof(Season.Forest);

    /// <summary>Reads RRGGBB and RRGGBBAA, with or without a sign in front.</summary>
    public static Color HexToColor(string hex)
    {
        if (hex.StartsWith('#')) hex = hex[1..];
        if (hex.Length is not (6 or 8)) throw new ArgumentException("형식잘못됌 RRGGBB | RRGGBBAA 로 맞춰야됌");
        int Part(int place) => place < hex.Length ? byte.Parse(hex.AsSpan(place, 2), NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture) : 255;
        return Color.FromArgb(Part(6), Part(0), Part(2), Part(4));
    }

    static Color[] Palette(string colors) => [.. colors.Split(' ').Select(HexToColor)];
}
