namespace Game;

/// <summary>Trees, stones and ruins of half a row of tiles. They stand at the same height, so they share one place in the drawing order.</summary>
public class TribeScenery : Visual
{
    /// <summary>Their feet stand a little in front of the middle of the tile.</summary>
    const float Forward = 0.5f;

    const int Ruins = 6;

    readonly List<(Sprite Picture, float X, bool IsFlipped)> _obstacleList = [];

    (int, int) _row;

    /// <summary>Which ones stand where follows from the ground and the season of the moment.</summary>
    public static void LoadObstacle(SceneObject parent, IEnumerable<TribeTile> tiles)
    {
        var look = TribeDefine.GetLook(TribeDefine.CurrentSeason);
        foreach (var row in tiles.Where(tile => NameOf(tile.Info, look) != null).GroupBy(RowOf))
        {
            var place = row.First().Position;
            var obj = new SceneObject("Scenery", parent);
            obj.Position = new Vector3(parent.Position.X, place.Y, place.Z) - new Vector3(0, 0.766f, 0.643f) * Forward;
            obj.SetLayer("TribeLayer2");
            var scenery = obj.Add<TribeScenery>();
            (scenery._row, scenery.Order) = (row.Key, TribeSorting.Order(place.Y));
            foreach (var tile in row)
                scenery._obstacleList.Add((Pictures.Load<Sprite>(NameOf(tile.Info, look)!)!, tile.Position.X - parent.Position.X,
                    (tile.Pos.X * 5 + tile.Pos.Y * 3) % 2 == 0));
        }
    }

    public static void ShowSeason(SceneObject things, IEnumerable<TribeTile> tiles)
    {
        foreach (var old in things.GetAllInChildren<TribeScenery>()) old.Object.Destroy();
        LoadObstacle(things, tiles);
    }

    static (int, int) RowOf(TribeTile tile) => (tile.Pos.Y, tile.Pos.X & 1);

    /// <summary>The ground below has changed, so something else stands there.</summary>
    public static void CreateObstacle(TribeTile tile)
    {
        if (Services.TribeField.Things is not { } things) return;
        ClearExistingObstacles(things, tile);
        LoadObstacle(things, Services.TribeField.TileList.Where(other => RowOf(other) == RowOf(tile)));
    }

    static void ClearExistingObstacles(SceneObject things, TribeTile tile) =>
        things.GetAllInChildren<TribeScenery>().Find(scenery => scenery._row == RowOf(tile))?.Object.Destroy();

    static string? NameOf(TileInfo tile, string look) => tile.TileState switch
    {
        TileState.Tree => "Tribe_Tree_" + look,
        TileState.Stone => "Tribe_Stone_" + look,
        TileState.TempleStone when !tile.IsBuildable() => $"Tribe_Temple_{(tile.Pos.X * 7 + tile.Pos.Y * 3) % Ruins}",
        _ => null,
    };

    protected override void Draw(QuadList quads)
    {
        foreach (var (picture, x, isFlipped) in _obstacleList)
        {
            var place = picture.Bounds;
            quads.Add(picture, new Box(x + place.Min.X, place.Min.Y, x + place.Max.X, place.Max.Y), isFlipped ? new Box(1, 0, 0, 1) : Box.Unit, Color.White);
        }
    }
}
