using static Game.PostApocalypseDefine;
using TileState = Game.PostApocalypseDefine.TileState;

namespace Game;

/// <summary>
/// A stage as its maker drew it: a text file with one character for each tile, and what stands there. Places are numbered
/// column by column, kinds of ground row by row.
/// </summary>
public class PostApocalypseMapData
{
    public const int Grass = 0, Sand = 1, Half = 2, Obstacle = 3, PortalGround = 4, Water = 8, SafeGround = 9;

    /// <summary>How each kind of ground is written.</summary>
    public const string Grounds = ".,:TP   ~s";

    /// <summary>Walls, catapults, enemies and the boss stand on sand.</summary>
    public const char Wall = 'W', Catapult = 'C', Enemy = 'E', Boss = 'B';

    static PostApocalypseMapData() => Assets.Register("stages", "txt", file => Read(file.Name, File.ReadAllLines(file.Path)));

    public string Name { get; init; } = "";

    public List<int> enemySpawnTileNum { get; } = [];
    public List<int> bossSpawnTileNum { get; } = [];
    public List<int> wallSpawnTileNums { get; } = [];
    public List<int> catapultSpawnTileNums { get; } = [];

    /// <summary>The first one is always open. On a map they are digits, from 0.</summary>
    public List<int> portalTileNums { get; } = [];

    public int[] tileIndices { get; } = new int[POSTAPOCALYPSE_FIELD_WIDTH * POSTAPOCALYPSE_FIELD_HEIGHT];

    static bool IsInside(int x, int y) => x is >= 0 and < POSTAPOCALYPSE_FIELD_WIDTH && y is >= 0 and < POSTAPOCALYPSE_FIELD_HEIGHT;

    public int GetTileIndex(int x, int y) => IsInside(x, y) ? tileIndices[x + y * POSTAPOCALYPSE_FIELD_WIDTH] : -1;

    public void SetTileIndex(int x, int y, int tileIndex)
    {
        if (IsInside(x, y)) tileIndices[x + y * POSTAPOCALYPSE_FIELD_WIDTH] = tileIndex;
    }

    public static int GetTileNum(int x, int y) => y + x * POSTAPOCALYPSE_FIELD_WIDTH;

    /// <summary>Of the portal there; one more than the last where the map knows of none.</summary>
    public int GetPortalIndex(int x, int y) => portalTileNums.IndexOf(GetTileNum(x, y)) is var index and >= 0 ? index : portalTileNums.Count;

    public static TileState GetTileState(int tileIndex) => tileIndex switch
    {
        Grass or Sand or Half => TileState.Neutral,
        Obstacle or Water => TileState.Impassable,
        PortalGround => TileState.Portal,
        5 or 6 => TileState.Occupied,
        SafeGround => TileState.Safety,
        _ => TileState.Empty,
    };

    /// <summary>What comes before the first row of the board is its maker's thought.</summary>
    public static PostApocalypseMapData Read(string name, IEnumerable<string> lines)
    {
        var map = new PostApocalypseMapData { Name = name };
        var portals = new SortedDictionary<char, int>();
        var rows = lines.Select(line => line.TrimEnd()).Where(line => line.Length == POSTAPOCALYPSE_FIELD_WIDTH && !line.Contains(' ')).ToArray();
        if (rows.Length != POSTAPOCALYPSE_FIELD_HEIGHT) throw new InvalidDataException($"Stage {name} has {rows.Length} rows.");
        foreach (var (y, row) in rows.Index())
            foreach (var (x, sign) in row.Index())
            {
                var ground = char.IsDigit(sign) ? PortalGround : Grounds.IndexOf(sign, StringComparison.Ordinal);
                map.SetTileIndex(x, y, ground < 0 ? Sand : ground);
                if (char.IsDigit(sign)) portals[sign] = GetTileNum(x, y);
                else if (ground < 0) map.Add(sign, GetTileNum(x, y));
            }
        foreach (var portal in portals.Values) map.AddPortalData(portal);
        return map;
    }

    void Add(char sign, int tileNum)
    {
        switch (sign)
        {
            case Wall: AddWallData(tileNum); break;
            case Catapult: AddCatapultData(tileNum); break;
            case Enemy: AddEnemyGroupData(tileNum); break;
            case Boss: AddBossData(tileNum); break;
            default: throw new InvalidDataException($"Stage {Name}: '{sign}' means nothing.");
        }
    }

    // --- What stands where, each place once

    public void AddWallData(int tileNum) => AddTo(wallSpawnTileNums, tileNum);

    public void AddCatapultData(int tileNum) => AddTo(catapultSpawnTileNums, tileNum);

    public void AddEnemyGroupData(int tileNum) => AddTo(enemySpawnTileNum, tileNum);

    public void AddBossData(int tileNum) => AddTo(bossSpawnTileNum, tileNum);

    public void AddPortalData(int tileNum) => AddTo(portalTileNums, tileNum);

    static void AddTo(List<int> places, int tileNum)
    {
        if (!places.Contains(tileNum)) places.Add(tileNum);
    }
}
