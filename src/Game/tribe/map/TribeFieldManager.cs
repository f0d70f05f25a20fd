namespace Game;

/// <summary>
/// The loaded field: a board of 100 by 100 hexagons that leans back, one of 25 that lie side by side. It is built in one go
/// from the picture that the server sends, and answers where things are.
/// </summary>
public partial class TribeFieldManager : Component
{
    /// <summary>Fields in a row of the world, and the place of the one in its middle.</summary>
    public const int GridSize = 5, CenterIndex = TribeFields.Closed - 1;

    public const float Lean = 40;

    const float ColumnStep = 3.1f, RowStep = 3.6f;

    static readonly Vector3 WorldPlace = new(10000, 0, 0);

    SceneObject _world = null!;

    /// <summary>The tribe for which the map is painted, and whether it was known then.</summary>
    (string? Id, bool IsKnown) _side;

    /// <summary>The season that the field shows.</summary>
    TribeDefine.Season _season;

    /// <summary>What lies flat: the board, and the marks on it.</summary>
    public SceneObject? TribeMap { get; private set; }

    /// <summary>What stands upright on the board.</summary>
    public SceneObject? Things { get; private set; }

    public TribeBoard? Board { get; private set; }

    /// <summary>By place, row after row. Empty until a field is loaded.</summary>
    public List<TribeTile> TileList { get; } = [];

    /// <summary>What the player has picked last.</summary>
    public TribeTile? SelectedTile { get; set; }

    /// <summary>The field in the middle of the view.</summary>
    public int RayMapIndex { get; set; }

    /// <summary>Of the loaded field, from 1.</summary>
    public int FieldIndex { get; private set; }

    /// <summary>The player's base stands on the loaded field.</summary>
    public bool IsBaseInFieldAtJoinServer { get; private set; }

    public bool IsCurMap => FieldIndex == RayMapIndex + 1;

    public void Init()
    {
        _world = new SceneObject("TribeWorld") { Position = WorldPlace, Angles = new(Lean, 0, 0) };
        this.SetListener(GameObserverType.Data.tribe, CheckSide);
        this.SetListener(GameObserverType.Game.TIMER, CheckSeason);
    }

    // --- Coming and going

    public void LoadTribeMap(FieldDetails field)
    {
        Lay(field.FieldIndex - 1, field.Tiles!);
        Services.TribeBuild.BuildFromFieldDetails(field);
    }

    /// <summary>A ground from a file, with nobody on it.</summary>
    public void LoadTribeMap(string mapName, int mapIndex)
    {
        if (Assets.Find<TribeTileMapData>(mapName) is not { } map)
        {
            Log.Error("Failed to load map data: " + mapName);
            return;
        }
        Lay(mapIndex, Enumerable.Range(0, PositionExtension.Size * PositionExtension.Size).Select(PositionExtension.At).Select(pos =>
        {
            var (state, flag) = map.GetTileStateAndFlag(pos.X, pos.Y);
            return new TileInfo { Pos = pos, TileState = state, Flag = flag };
        }));
    }

    void Lay(int mapIndex, IEnumerable<TileInfo> tiles)
    {
        DestroyAll();
        (FieldIndex, RayMapIndex) = (mapIndex + 1, mapIndex);
        IsBaseInFieldAtJoinServer = Me.UserField.BaseLocation?.FieldIndex == FieldIndex;
        TribeMap = new SceneObject("TribeMap", _world) { LocalPosition = GetMapPosition(RayMapIndex) };
        Things = new SceneObject("TribeThings") { Position = TribeMap.Position };
        var (origin, right, down) = (TribeMap.Position, Vector3.UnitX, TribeMap.ToWorld(-Vector3.UnitY) - TribeMap.Position);
        foreach (var tile in tiles)
        {
            var at = GetTilePosition(tile.Pos);
            TileList.Add(new TribeTile(tile, origin + right * at.X - down * at.Y));
        }
        Board = TribeMap.Add<TribeBoard>();
        (_side, _season) = (Side, TribeDefine.CurrentSeason);
        foreach (var tile in TileList) tile.SetTileColor();
        TribeScenery.LoadObstacle(Things, TileList);
        Things.Add<TribeSight>();
        Things.Add<TribeSpeech>();
    }

    public void DestroyAll()
    {
        SelectedTile?.UnSelectedTile();
        SelectedTile = null;
        DeactivateWideMap();
        DestroyMap();
    }

    void DestroyMap()
    {
        TileList.Clear();
        TribeMap?.Destroy();
        Things?.Destroy();
        (TribeMap, Things, Board) = (null, null, null);
    }

    // --- Where things are

    /// <summary>Where a field lies in the world of its server.</summary>
    public static Vector3 GetMapPosition(int mapIndex) => new(mapIndex % GridSize * 310 - 620, 720 - mapIndex / GridSize * 360, 0);

    /// <summary>The middle of a tile on its field.</summary>
    public static Vector2 GetTilePosition(TilePosition pos) => new(ColumnStep * pos.X, -RowStep * pos.Y - RowStep / 2 * (pos.X & 1));

    public TribeTile? GetTile(TilePosition pos) => pos.IsOnField && TileList.Count > pos.Index ? TileList[pos.Index] : null;

    /// <summary>The tile under a pixel of the screen.</summary>
    public TribeTile? GetTileAt(Vector2 screen)
    {
        if (TribeMap == null || Camera.Main is not { } camera) return null;
        var normal = Vector3.Transform(Vector3.UnitZ, TribeMap.Rotation);
        var at = TribeMap.ToLocal(camera.ScreenToPlane(screen, TribeMap.Position, normal));
        var column = (int)MathF.Round(at.X / ColumnStep);
        return Enumerable.Range(column - 1, 3)
            .Select(x => new TilePosition(x, (int)MathF.Round((-at.Y - RowStep / 2 * (x & 1)) / RowStep)))
            .Where(pos => Vector2.Distance(GetTilePosition(pos), new(at.X, at.Y)) < RowStep * 0.6f)
            .OrderBy(pos => Vector2.Distance(GetTilePosition(pos), new(at.X, at.Y)))
            .Select(GetTile).FirstOrDefault();
    }

    public IEnumerable<TribeTile> GetNeighborTiles(TribeTile tile) => tile.Pos.Neighbours().Select(GetTile).OfType<TribeTile>();

    /// <summary>One or two steps away.</summary>
    public IEnumerable<TribeTile> GetAttackableTiles(TribeTile tile) => GetTilesWithinRange(tile.Pos, 2).Where(near => near != tile);

    /// <summary>So many steps away at most, the middle too.</summary>
    public IEnumerable<TribeTile> GetTilesWithinRange(TilePosition pos, int range) => pos.Within(range).Select(GetTile).OfType<TribeTile>();

    public bool IsEnemyStructureNearby(TribeTile? tile) =>
        tile != null && GetNeighborTiles(tile).Any(near => Services.TribeBuild.IsEnemyStructureOnTile(near.Pos));

    public bool IsPointTowerNearby(TribeTile? tile) => tile != null && GetNeighborTiles(tile).Any(near => Services.TribeBuild.IsPointTowerOnTile(near.Pos));

    public bool IsMyTileInNeighbors(TribeTile tile) => GetNeighborTiles(tile).Any(near => near.IsMyTile);

    // --- How they look

    /// <summary>The boss claims its tile and those around it, whoever holds them.</summary>
    public void SetBossTileColor(TribeTile? tile, bool isBoss)
    {
        if (tile == null) return;
        tile.SetBoss(isBoss);
        foreach (var near in GetNeighborTiles(tile)) near.SetBoss(isBoss);
    }

    static (string?, bool) Side => (Me.TribeId, Services.Tribe.Data != null);

    /// <summary>Friends may have become strangers: land, bases and groups show it.</summary>
    void CheckSide()
    {
        if (Board == null || _side == Side) return;
        _side = Side;
        UpdateTileColor();
        Services.TribeBuild.RefreshAllBase();
        Services.TribeGroup.RefreshAllGroup();
    }

    /// <summary>The next one may begin while somebody looks.</summary>
    void CheckSeason()
    {
        if (Board == null || _season == TribeDefine.CurrentSeason) return;
        _season = TribeDefine.CurrentSeason;
        UpdateTileColor();
        Board.ShowSeason();
        TribeScenery.ShowSeason(Things!, TileList);
        Services.TribeInput.ShowSeason();
    }

    /// <summary>The player belongs to another tribe now, or to none.</summary>
    public void UpdateTileColor()
    {
        foreach (var tile in TileList) tile.UpdateTileColor();
    }

    /// <summary>Shows the fights that were on before the player came.</summary>
    public void SetBattleTile()
    {
        foreach (var tile in Services.TribeGroup.TribeGroups.Values.Select(group => group.CurTile).OfType<TribeTile>().Distinct().ToList())
            if (tile.IsBattleTile) tile.OnBattlePos();
    }
}
