using static Game.PostApocalypseDefine;
using TileState = Game.PostApocalypseDefine.TileState;

namespace Game;

/// <summary>The board of a stage: 900 hexagons, their neighbours, and the ways over them.</summary>
public class PostApocalypseFieldManager : Component
{
    const float ColumnStep = 4.8f, RowStep = 5.5f, DamageDelay = 0.2f;

    /// <summary>By whether the column is even or odd, in the order in which ways are tried.</summary>
    static readonly (int X, int Y)[][] _neighbors =
        [[(1, 0), (-1, -1), (0, 1), (-1, 0), (0, -1), (1, -1)], [(1, 0), (1, 1), (0, 1), (-1, 0), (-1, 1), (0, -1)]];

    /// <summary>One step away, then two: how far a catapult reaches.</summary>
    static readonly (int X, int Y)[][] _attackable =
    [
        [
            (0, -1), (1, -1), (1, 0), (0, 1), (-1, 0), (-1, -1),
            (0, -2), (1, -2), (2, -1), (2, 0), (2, 1), (0, 2), (-1, 1), (-2, 0), (-2, -1), (-1, -2), (-2, 1), (1, 1),
        ],
        [
            (0, -1), (1, 0), (1, 1), (0, 1), (-1, 1), (-1, 0),
            (0, -2), (1, -1), (2, -1), (2, 0), (2, 1), (1, 2), (0, 2), (-1, 2), (-2, 1), (-2, 0), (-2, -1), (-1, -1),
        ],
    ];

    /// <summary>Where numbers over one head find room, in their own widths and heights.</summary>
    static readonly (int X, int Y)[] _room = [(0, 0), (0, 1), (1, 0), (-1, 0), (1, 1), (-1, 1)];

    static readonly Vector3 Origin = new(1080, -120, -90);

    /// <summary>Column by column.</summary>
    public PostApocalypseTile[] Tiles { get; private set; } = [];

    /// <summary>What stands and walks on the board, and the board itself.</summary>
    public SceneObject? Map { get; private set; }

    public PostApocalypseBoard? Board { get; private set; }

    /// <summary>Olive, snow or ash.</summary>
    public int ColorType { get; private set; }

    /// <summary>Last chosen by the player.</summary>
    public PostApocalypseTile? SelectTile
    {
        get;
        set => (field, SelectEnemy) = (value, value?.GetEnemyGroup());
    }

    /// <summary>Who stood there at that moment. An order is meant for it, wherever it has strolled since.</summary>
    public PostApocalypseUnitGroup? SelectEnemy { get; private set; }

    /// <summary>Where an order leads.</summary>
    public PostApocalypseTile? Goal => SelectEnemy is { IsDead: false } enemy ? enemy.Place : SelectTile;

    // --- Coming and going

    public void SetTiles(PostApocalypseMapData map, int colorType)
    {
        DestroyAll();
        ColorType = colorType;
        Map = new SceneObject("PostApocalypseMap") { Position = Origin };
        var ground = new SceneObject("Ground", Map) { LocalAngles = new(40, 0, 0) };
        Tiles = [.. from x in Enumerable.Range(0, POSTAPOCALYPSE_FIELD_WIDTH)
                    from y in Enumerable.Range(0, POSTAPOCALYPSE_FIELD_HEIGHT)
                    select InstantiateTile(map, x, y, colorType)];
        Board = ground.Add<PostApocalypseBoard>();
    }

    static PostApocalypseTile InstantiateTile(PostApocalypseMapData map, int x, int y, int colorType)
    {
        var ground = map.GetTileIndex(x, y);
        return new(new() { Pos = (x, y), state = PostApocalypseMapData.GetTileState(ground), impassableType = map.GetImpassableType(x, y) }, ground,
            PlaceOf(x, y), colorType);
    }

    public void DestroyAll()
    {
        SelectTile = null;
        Pictures.Destroy(Map);
        (Map, Board, Tiles) = (null, null, []);
    }

    // --- Where things are

    /// <summary>On the leaning ground, from its upper left corner.</summary>
    public static Vector2 GetTilePosition(int x, int y) => new(ColumnStep * x, -RowStep * y - RowStep / 2 * (x & 1));

    /// <summary>In the world, also beyond the edge.</summary>
    public static Vector3 PlaceOf(int x, int y)
    {
        var at = GetTilePosition(x, y);
        return Origin + MoveOffSet * new Vector3(at.X, at.Y, at.Y);
    }

    public static bool IsValidTile(int x, int y) => x is >= 0 and < POSTAPOCALYPSE_FIELD_WIDTH && y is >= 0 and < POSTAPOCALYPSE_FIELD_HEIGHT;

    public static int CoordToIndex(int x, int y) => x * POSTAPOCALYPSE_FIELD_WIDTH + y;

    public PostApocalypseTile? GetTile((int X, int Y) pos) => IsValidTile(pos.X, pos.Y) && Tiles.Length > 0 ? Tiles[CoordToIndex(pos.X, pos.Y)] : null;

    /// <summary>The land goes on beyond the edge as it is there: what was open becomes wood.</summary>
    public int GetGroundBeyond(int x, int y)
    {
        var edge = GetTile((Math.Clamp(x, 0, POSTAPOCALYPSE_FIELD_WIDTH - 1), Math.Clamp(y, 0, POSTAPOCALYPSE_FIELD_HEIGHT - 1)))!;
        return edge.ColorIndex == PostApocalypseMapData.Water ? PostApocalypseMapData.Water : PostApocalypseMapData.Obstacle;
    }

    /// <summary>The tile under a pixel of the screen.</summary>
    public PostApocalypseTile? GetTileAt(Vector2 screen)
    {
        if (Board == null || Camera.Main is not { } camera) return null;
        var at = Board.Object.ToLocal(camera.ScreenToPlane(screen, Origin, Vector3.Transform(Vector3.UnitZ, Board.Object.Rotation)));
        var near = Tiles.MinBy(tile => Vector2.DistanceSquared(GetTilePosition(tile.Pos.X, tile.Pos.Y), new(at.X, at.Y)))!;
        return Vector2.Distance(GetTilePosition(near.Pos.X, near.Pos.Y), new(at.X, at.Y)) < RowStep * 0.6f ? near : null;
    }

    IEnumerable<PostApocalypseTile> Around(PostApocalypseTile tile, (int X, int Y)[][] offsets) =>
        offsets[tile.Pos.X & 1].Select(step => GetTile((tile.Pos.X + step.X, tile.Pos.Y + step.Y))).OfType<PostApocalypseTile>();

    public IEnumerable<PostApocalypseTile> GetNeighbors(PostApocalypseTile tile) => Around(tile, _neighbors);

    public List<PostApocalypseTile> GetAttackableTiles(PostApocalypseTile tile) => [.. Around(tile, _attackable)];

    /// <summary>Over three axes, which sum to nothing, a distance between hexagons is simple. Two of them tell the third.</summary>
    static (int X, int Z) OffsetToCube((int X, int Y) pos) => (pos.X, pos.Y - (pos.X >> 1));

    static (int X, int Y) CubeToOffset(int x, int z) => (x, z + (x >> 1));

    /// <summary>All that is at most so many steps away, the tile itself too.</summary>
    public List<PostApocalypseTile> GetTilesWithinRange((int X, int Y) pos, int range)
    {
        var (x, z) = OffsetToCube(pos);
        List<PostApocalypseTile> tiles = [];
        for (var dx = -range; dx <= range; dx++)
            for (var dy = Math.Max(-range, -dx - range); dy <= Math.Min(range, -dx + range); dy++)
                if (GetTile(CubeToOffset(x + dx, z - dx - dy)) is { } tile) tiles.Add(tile);
        return tiles;
    }

    /// <summary>Somebody who saw this far has gone.</summary>
    public void CheckInVisible(PostApocalypseTile tile, int tileCount)
    {
        foreach (var near in GetTilesWithinRange(tile.Pos, tileCount)) near.InVisibleTile();
    }

    // --- Ways

    /// <summary>Only open ground leads on; the goal itself may be anything.</summary>
    IEnumerable<PostApocalypseTileInfo> GetNeighborsForPath(PostApocalypseTileInfo tile, PostApocalypseTileInfo goal) =>
        GetNeighbors(GetTile(tile.Pos)!).Select(near => near.Info).Where(near => near == goal || near.state == TileState.Neutral);

    static float CalculateHeuristic(PostApocalypseTileInfo a, PostApocalypseTileInfo b) => Math.Abs(a.Pos.X - b.Pos.X) + Math.Abs(a.Pos.Y - b.Pos.Y);

    /// <summary>From tile to tile, both ends included; null when there is none. It need not be the shortest.</summary>
    public List<PostApocalypseTile>? FindPath(PostApocalypseTile from, PostApocalypseTile to)
    {
        var (start, goal) = (from.Info, to.Info);
        foreach (var tile in Tiles) (tile.Info.g, tile.Info.h, tile.Info.parent) = (float.MaxValue, CalculateHeuristic(tile.Info, goal), null);
        start.g = 0;
        List<PostApocalypseTileInfo> open = [start];
        HashSet<PostApocalypseTileInfo> closed = [];
        while (open.MinBy(tile => tile.F) is { } current)
        {
            if (current == goal) return Trace(goal);
            open.Remove(current);
            closed.Add(current);
            foreach (var near in GetNeighborsForPath(current, goal).Where(near => !closed.Contains(near) && near.g > current.g + 1))
            {
                (near.parent, near.g) = (current, current.g + 1);
                if (!open.Contains(near)) open.Add(near);
            }
        }
        return null;
    }

    List<PostApocalypseTile> Trace(PostApocalypseTileInfo goal)
    {
        List<PostApocalypseTile> path = [];
        for (var at = goal; at != null; at = at.parent) path.Add(GetTile(at.Pos)!);
        path.Reverse();
        return path;
    }

    // --- Numbers over the fight

    /// <summary>Numbers that rise at this moment: where from, and until when.</summary>
    readonly List<(Vector3 From, double Until)> _numbers = [];

    /// <param name="target">The highest thing that must stay readable beneath.</param>
    public void ShowDamage(SceneObject target, int damage) => TaskUtil.TaskDelay(this, DamageDelay, () =>
    {
        if (!target.IsAlive) return;
        var from = FindRoom(target.Position + new Vector3(0, 1.3f, 0));
        Pictures.Instantiate("DamageText")?.Get<DamageText>()?.Rise(from, damage);
        _numbers.Add((from, Time.Now + DamageText.Seconds));
    });

    /// <summary>Several may strike at once: then their numbers stand above each other, and side by side.</summary>
    Vector3 FindRoom(Vector3 from)
    {
        const float Width = 3, Height = 1.9f;
        _numbers.RemoveAll(number => number.Until < Time.Now);
        for (var i = 0; ; i++)
        {
            var (x, y) = _room[i % _room.Length];
            var place = from + new Vector3(Width * x, Height * (y + 2 * (i / _room.Length)), 0);
            if (!_numbers.Exists(number => Math.Abs(number.From.X - place.X) < Width * 0.9f && Math.Abs(number.From.Y - place.Y) < Height * 0.9f)) return place;
        }
    }
}
