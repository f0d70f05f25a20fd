using static Game.PostApocalypseDefine;
using TileState = Game.PostApocalypseDefine.TileState;

namespace Game;

/// <summary>
/// A stage as its maker drew it: a text file with one character for each tile, and what stands there. Places are numbered
/// column by column, kinds of ground row by row.
/// </summary>
public class PostApocalypseMapData
{
    public const int Grass = (int)NeutralType.Grass, Sand = (int)NeutralType.Sand, Half = (int)NeutralType.Half;
    public const int Obstacle = 3, PortalGround = 4, Water = 8, SafeGround = 9;

    /// <summary>How each kind of ground is written.</summary>
    public const string Grounds = ".,:TP   ~s";

    /// <summary>Walls, catapults, enemies and the boss stand on sand. A ruin is in the way like a tree.</summary>
    public const char Wall = 'W', Catapult = 'C', Enemy = 'E', Boss = 'B', Ruin = 'R', Portal = 'P';

    /// <summary>All that a map can be painted with.</summary>
    public const string Signs = ".,:T~sWCEBRP";

    static PostApocalypseMapData() => Assets.Register("stages", "txt", file => Read(file.Name, File.ReadAllLines(file.Path)));

    public string Name { get; init; } = "";

    /// <summary>What its maker had in mind.</summary>
    public string Thought { get; init; } = "";

    public List<int> enemySpawnTileNum { get; } = [];
    public List<int> bossSpawnTileNum { get; } = [];
    public List<int> wallSpawnTileNums { get; } = [];
    public List<int> catapultSpawnTileNums { get; } = [];

    /// <summary>The first one is always open. On a map they are digits, from 0.</summary>
    public List<int> portalTileNums { get; } = [];

    /// <summary>Obstacles that are no trees.</summary>
    public List<int> ruinTileNums { get; } = [];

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

    public ImpassableType GetImpassableType(int x, int y) => GetTileIndex(x, y) switch
    {
        Water => ImpassableType.Water,
        Obstacle => ruinTileNums.Contains(GetTileNum(x, y)) ? ImpassableType.Rock0 : ImpassableType.Tree0,
        _ => ImpassableType.Empty,
    };

    // --- The file

    static bool IsRow(string line) => line.Length == POSTAPOCALYPSE_FIELD_WIDTH && !line.Contains(' ');

    /// <summary>What comes before the first row of the board is its maker's thought.</summary>
    public static PostApocalypseMapData Read(string name, IEnumerable<string> lines)
    {
        var text = lines.Select(line => line.TrimEnd()).ToArray();
        var map = new PostApocalypseMapData { Name = name, Thought = string.Join(' ', text.TakeWhile(line => !IsRow(line))).Trim() };
        var portals = new List<(char Sign, int TileNum)>();
        var rows = text.Where(IsRow).ToArray();
        if (rows.Length != POSTAPOCALYPSE_FIELD_HEIGHT) throw new InvalidDataException($"Stage {name} has {rows.Length} rows.");
        foreach (var (y, row) in rows.Index())
            foreach (var (x, sign) in row.Index())
            {
                map.Paint(x, y, char.IsDigit(sign) ? Portal : sign);
                if (map.GetTileIndex(x, y) == PortalGround) portals.Add((sign, GetTileNum(x, y)));
            }
        map.portalTileNums.Clear();
        // Those without a number come last.
        map.portalTileNums.AddRange(portals.OrderBy(portal => portal.Sign).Select(portal => portal.TileNum));
        return map;
    }

    /// <summary>Puts on a tile what a sign means, in place of what was there.</summary>
    public void Paint(int x, int y, char sign)
    {
        var (tileNum, ground) = (GetTileNum(x, y), sign == Ruin ? Obstacle : Grounds.IndexOf(sign, StringComparison.Ordinal));
        foreach (var places in (ReadOnlySpan<List<int>>)[.. Things, ruinTileNums, portalTileNums]) places.Remove(tileNum);
        SetTileIndex(x, y, ground < 0 ? Sand : ground);
        if (sign == Ruin) AddTo(ruinTileNums, tileNum);
        else if (sign == Portal) ClearTile(tileNum);
        else if (ground < 0) Add(sign, tileNum);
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

    public IEnumerable<string> Write() =>
        [Thought, "", .. Enumerable.Range(0, POSTAPOCALYPSE_FIELD_HEIGHT)
            .Select(y => string.Concat(Enumerable.Range(0, POSTAPOCALYPSE_FIELD_WIDTH).Select(x => SignOf(x, y))))];

    /// <summary>As it is written: portals by their numbers.</summary>
    public char SignOf(int x, int y)
    {
        var tileNum = GetTileNum(x, y);
        return portalTileNums.IndexOf(tileNum) is var portal and >= 0 ? (char)('0' + portal)
            : ruinTileNums.Contains(tileNum) ? Ruin
            : wallSpawnTileNums.Contains(tileNum) ? Wall
            : catapultSpawnTileNums.Contains(tileNum) ? Catapult
            : enemySpawnTileNum.Contains(tileNum) ? Enemy
            : bossSpawnTileNum.Contains(tileNum) ? Boss
            : Grounds[GetTileIndex(x, y)];
    }

    // --- What stands where, each place once

    List<int>[] Things => [wallSpawnTileNums, catapultSpawnTileNums, enemySpawnTileNum, bossSpawnTileNum];

    public bool IsTaken(int x, int y) => Things.Any(places => places.Contains(GetTileNum(x, y)));

    public void AddWallData(int tileNum) => AddTo(wallSpawnTileNums, tileNum);

    public void AddCatapultData(int tileNum) => AddTo(catapultSpawnTileNums, tileNum);

    public void AddEnemyGroupData(int tileNum) => AddTo(enemySpawnTileNum, tileNum);

    public void AddBossData(int tileNum) => AddTo(bossSpawnTileNum, tileNum);

    public void AddPortalData(int tileNum) => AddTo(portalTileNums, tileNum);

    /// <summary>Whatever stood there makes room for a portal.</summary>
    public void ClearTile(int tileNum)
    {
        foreach (var places in Things) places.Remove(tileNum);
        AddPortalData(tileNum);
    }

    static void AddTo(List<int> places, int tileNum)
    {
        if (!places.Contains(tileNum)) places.Add(tileNum);
    }
}
