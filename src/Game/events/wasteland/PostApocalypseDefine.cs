namespace Game;

/// <summary>Numbers and colours of the wasteland.</summary>
public static class PostApocalypseDefine
{
    public const int PostApocalypseGroupSize = 10, GroupUnitCount = 10, UnitGroupMaxCount = 5;

    public const int POSTAPOCALYPSE_FIELD_WIDTH = 30, POSTAPOCALYPSE_FIELD_HEIGHT = 30;

    /// <summary>Beyond it there are no more golden claws to win.</summary>
    public const int MaxStage = 50;

    public const int DefaultSortingValue = -20000;

    /// <summary>By the kind of ground, for each of three looks: olive, snow and ash.</summary>
    public static IReadOnlyList<Color> TileColor { get; } = Colors("61744A AAA083 788C63 424D36 98CAD5 FF6969 7FB48F FFFFFF 4CC0FF 98CAD5 D4EAEC");
    public static IReadOnlyList<Color> TileColorWinner { get; } = Colors("EBF5F5 C3DFE1 788C63 D7D7D7 98CAD5 FF6969 7FB48F FFFFFF 7EC1FF EBF5F5 D4EAEC");
    public static IReadOnlyList<Color> TileColorApo { get; } = Colors("534739 877B62 685947 383129 98CAD5 FF6969 7FB48F FFFFFF 59A9BD 98CAD5 D4EAEC");

    public static IReadOnlyList<Color> OutlineTileColor { get; } = Colors("C5E0AA FFA7A7");

    public static IReadOnlyList<Color> OccupyColor { get; } =
        Colors("FF6969 FAD66B 6F76E0 EBA2F1 F89672 B47850 A672CA 4E82B4 CB9F3E 696969 DCDCDC 414141 B73737 9A43FF FF6CAE");

    /// <summary>Level numbers: own groups, nobody's, enemies.</summary>
    public static IReadOnlyList<Color> GroupNameColor { get; } = Colors("84E86D 6ED7FF BE5034");

    /// <summary>Far beyond the edge of the board, in each look.</summary>
    public static IReadOnlyList<Color> FieldBGColors { get; } = Colors("536342 CBCBCB 463F38");

    /// <summary>The places of groups on a tile: the middle; left and right; and the three of a triangle.</summary>
    public static IReadOnlyList<Vector3> UnitPos { get; } =
        [new(0, 0, 0), new(-1.2f, 0, 0), new(1.2f, 0, 0), new(0, 0.75f, 0), new(-1.2f, -1, 0), new(1.2f, -1, 0)];

    /// <summary>The board leans back: how a way down the screen divides into height and depth.</summary>
    public static readonly Vector3 MoveOffSet = new(1, 0.766f, 0.643f);

    public enum ProjectileType { CLAWPROJECTILE = 0, METALPROJECTILE = 1 }

    public enum UnitState { Idle = 0, Move = 1, Battle = 2, AttackStructure = 3, SameTile = 4 }

    public enum PlayerType { Self = 0, MyTribe = 1, AllyTribe = 2, Enemy = 3 }

    [Flags]
    public enum TileState { Empty = 1, Neutral = 2, Impassable = 4, Portal = 8, Occupied = 16, Safety = 32 }

    public enum ImpassableType { Empty = 0, Water = 1, Ancient = 2, Tree0 = 3, Tree1 = 4, Tree2 = 5, Tree3 = 6, Rock0 = 7, Rock1 = 8, Rock2 = 9, Rock3 = 10 }

    public enum NeutralType { Grass = 0, Sand = 1, Half = 2 }

    static Color[] Colors(string codes) => [.. codes.Split(' ').Select(code => Color.Parse('#' + code))];

    /// <summary>The ground of a look.</summary>
    public static IReadOnlyList<Color> PaletteOf(int colorType) => colorType switch { 0 => TileColor, 1 => TileColorWinner, _ => TileColorApo };

    public static Sprite? GetStateSprite(UnitState state) => state switch
    {
        UnitState.Move => Pictures.Load<Sprite>("PostApocalypse_Move_Icon"),
        UnitState.Battle => Pictures.Load<Sprite>("PostApocalypse_Kill_Icon"),
        UnitState.AttackStructure => Pictures.Load<Sprite>("PostApocalypse_AttackStructure_Icon"),
        UnitState.SameTile => Pictures.Load<Sprite>("PostApocalypse_CurTile_Icon"),
        _ => null,
    };

    /// <summary>Of every enemy on the stage.</summary>
    public static int GetEnemyUnitSpeed(int stage) => stage * 2;
}
