namespace Game;

/// <summary>
/// Tiles lie in layers. Those that nothing covers go into a tray of seven places, where three alike vanish. An empty board
/// wins, a full tray loses.
/// </summary>
public partial class AdventureTripleTile(AdventureManager manager) : IMiniGame
{
    public const int TILE_DISTANCE = 18, SELECTED_SIZE = 7, SCORE_RATIO = AdventureData.ScoreOfTile, MAP_COUNT = 30, ITEM_LIMIT = AdventureData.MostHelpers;

    const float WIDTH = 0.95f, HEIGHT = 1.1f;
    const int Seconds = 210;

    public enum ScoreType { UNDER = 0, OVER = 1, CLEAR = 2 }

    static readonly Vector3 Corner = AdventureManager.BASE_POS + new Vector3(-3.325f, 5, TILE_DISTANCE);
    static readonly Vector3 FirstSlot = AdventureManager.BASE_POS + new Vector3(-2.85f, -4.5f, TILE_DISTANCE);

    readonly List<TileObject> _tiles = [];

    /// <summary>The tray. Tiles that look alike have the same number and stand together.</summary>
    readonly List<(TileObject Tile, int Order)> _selectedTiles = [];

    /// <summary>The tray in the order in which it was filled.</summary>
    readonly List<TileObject> _selectHistory = [];

    /// <summary>Every move, for the server.</summary>
    readonly List<int> _record = [];

    SceneObject? _background, _slotBackground;
    int _selectOrder;

    /// <summary>Still on the board.</summary>
    public IReadOnlyList<TileObject> Tiles => _tiles;

    public int Score { get; private set; }

    /// <summary>Of a cleared board.</summary>
    public int FullScore { get; private set; }

    MiniGameState State => manager.State;

    public int GetPlayTime() => Seconds;

    public List<int> GetRecord() => _record;

    public ScoreType GetScoreType() =>
        Score == FullScore ? ScoreType.CLEAR : Score > (UserEvent.Instance.Adventure?.MaxScore ?? int.MaxValue) ? ScoreType.OVER : ScoreType.UNDER;

    // --- The stage

    public void LoadBackground()
    {
        _background ??= Place("MG_TT_Background", new(0, 0, 23));
        _slotBackground ??= Place("MG_TT_Slot", new(0, -4.5f, TILE_DISTANCE));
    }

    SceneObject? Place(string template, Vector3 at)
    {
        var thing = Pictures.Instantiate(template, manager.Object);
        thing?.Position = AdventureManager.BASE_POS + at;
        return thing;
    }

    public void ClearBackground()
    {
        Pictures.Destroy(_background);
        Pictures.Destroy(_slotBackground);
        _background = _slotBackground = null;
    }

    public void ClearGame()
    {
        foreach (var tile in _tiles.Concat(_selectedTiles.Select(entry => entry.Tile))) Pictures.Destroy(tile.Button.Object);
        _tiles.Clear();
        _selectedTiles.Clear();
        _selectHistory.Clear();
        _useItems.Clear();
    }

    public void OnGameState(MiniGameState state)
    {
        if (state == MiniGameState.READY) LayOut();
    }

    void LayOut()
    {
        Score = 0;
        ClearGame();
        foreach (var data in _layers.SelectMany(layer => layer))
        {
            var button = Pictures.Instantiate("MG_TT_Tile", manager.Object)!.Get<SpriteButton>()!;
            var tile = new TileObject(data, button) { Selected = false };
            button.Object.LocalScale = TileObject.DefaultScale;
            button.Object.Position = PlaceOf(data);
            (button.OnPress, button.OnRelease, button.OnClick) = (() => Press(tile), () => Release(tile), () => Click(tile));
            tile.ShowPicture();
            tile.LieOnBoard();
            _tiles.Add(tile);
        }
        RefreshSorting();
    }

    static Vector3 PlaceOf(TileData tile)
    {
        var shift = tile.Layer % 2 * 0.5f;
        return Corner + new Vector3(WIDTH * (tile.X + shift), -HEIGHT * (tile.Y + shift), 0);
    }

    // --- Fingers

    bool CanTouch(TileObject tile) => tile is { Active: true, Selected: false } && State != MiniGameState.DEATH && !UI.IsCovered;

    void Press(TileObject tile)
    {
        if (!CanTouch(tile)) return;
        tile.LieInFront();
        tile.Button.RunTween(tile.Button.Object.ScaleTo(1.2f * TileObject.DefaultScale, 0.3f).Ease(Ease.OutBack));
    }

    void Release(TileObject tile)
    {
        if (!CanTouch(tile)) return;
        tile.LieOnBoard();
        tile.Button.RunTween(tile.Button.Object.ScaleTo(TileObject.DefaultScale, 0.3f).Ease(Ease.InBack));
    }

    void Click(TileObject tile)
    {
        if (!CanTouch(tile)) return;
        Util.Haptic(1);
        Managers.Global.Sound.Play("tile_select", 0.6f);
        SelectTile(tile, ignoreMatch: false);
    }

    // --- The tray

    /// <param name="ignoreMatch">Several tiles come at once, and are matched at the end.</param>
    public void SelectTile(TileObject obj, bool ignoreMatch)
    {
        if (State == MiniGameState.DEATH) return;
        manager.ChangeState(MiniGameState.PLAY);
        if (!ignoreMatch) _record.Add(obj.Data.Item.Id);
        _tiles.Remove(obj);
        var alike = _selectedTiles.FindIndex(entry => entry.Tile.Data.Item.Picture == obj.Data.Item.Picture);
        _selectedTiles.Add((obj, alike >= 0 ? _selectedTiles[alike].Order : _selectOrder++));
        _selectHistory.Add(obj);
        obj.LieInFront();
        obj.Selected = true;
        RefreshSorting();
        if (!ignoreMatch) Match();
    }

    public void Match()
    {
        foreach (var group in _selectedTiles.GroupBy(entry => entry.Tile.Data.Item.Picture).Where(group => group.Count() >= AdventureData.TilesOfGroup).ToList())
        {
            foreach (var (tile, _) in group) Vanish(tile);
            Score += AdventureData.TilesOfGroup * SCORE_RATIO;
            GameObserver.Call(GameObserverType.MiniGame.ON_CHANGE_SCORE);
        }
        var inOrder = _selectedTiles.OrderBy(entry => entry.Order).ToList();
        _selectedTiles.Clear();
        _selectedTiles.AddRange(inOrder);
        foreach (var (i, (tile, _)) in _selectedTiles.Index())
        {
            var thing = tile.Button.Object;
            tile.Button.RunTween(Tweens.Sequence(thing)
                .Append(thing.MoveTo(FirstSlot + new Vector3(WIDTH * i, 0, 0), 0.2f).Ease(Ease.InBack))
                .Join(thing.ScaleTo(TileObject.DefaultScale, 0.2f).Ease(Ease.InBack)));
        }
        if (_selectedTiles.Count >= SELECTED_SIZE) manager.ChangeState(MiniGameState.DEATH);
        else if (_tiles.Count == 0) manager.ChangeState(MiniGameState.END);
    }

    void Vanish(TileObject tile)
    {
        _selectedTiles.RemoveAll(entry => entry.Tile == tile);
        _selectHistory.Remove(tile);
        var thing = tile.Button.Object;
        tile.Button.RunTween(thing.ScaleTo(0, 0.3f).Ease(Ease.InBack).OnComplete(() => Pictures.Destroy(thing)));
    }

    /// <summary>Only tiles that nothing lies on can be taken.</summary>
    public void RefreshSorting()
    {
        var places = _tiles.Select(tile => (tile.Data.Layer, tile.Data.X, tile.Data.Y)).ToHashSet();
        foreach (var tile in _tiles) tile.Active = !tile.Data.GetPlacesAbove(_layers.Count).Any(places.Contains);
    }
}
