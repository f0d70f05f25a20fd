namespace Game;

/// <summary>The three helpers.</summary>
public partial class AdventureTripleTile
{
    public enum UseType { UNDO = 0, AUTO = 1, SHUFFLE = 2 }

    /// <summary>What each helper is in the bag, and how the record names its use.</summary>
    static readonly Dictionary<UseType, (Define.ItemType Item, int Record)> _helpers = new()
    {
        [UseType.UNDO] = (Define.ItemType.MiniGameTripleTileUndo, 1001),
        [UseType.AUTO] = (Define.ItemType.MiniGameTripleTileAuto, 1003),
        [UseType.SHUFFLE] = (Define.ItemType.MiniGameTripleTileShuffle, 1002),
    };

    readonly Dictionary<UseType, int> _startItems = [], _useItems = [];
    Tween? _shakeTween;

    /// <summary>Owned when the game began.</summary>
    public int GetStartItemCount(UseType type) => _startItems.GetValueOrDefault(type);

    public int GetItemUseCount(UseType type) => _useItems.GetValueOrDefault(type);

    public void UseItem(UseType type)
    {
        if (State != MiniGameState.PLAY) return;
        var uses = GetItemUseCount(type);
        if (uses >= GetStartItemCount(type) || uses >= ITEM_LIMIT)
        {
            UI.ShowTextNotify("noti_text_7");
            return;
        }
        if (type == UseType.UNDO && _selectHistory.Count == 0) return;

        _record.Add(_helpers[type].Record);
        _useItems[type] = uses + 1;
        Util.Haptic(1);
        Api.MiniGameUseItem(_helpers[type].Item);
        manager.GetGameUI<UI_Adventure_TripleTile>().ShowItemEffect(type);
        GameObserver.Call(GameObserverType.MiniGame.ON_CHANGE_ITEM);
        switch (type)
        {
            case UseType.UNDO: UndoTile(_selectHistory[^1]); break;
            case UseType.SHUFFLE: ShuffleTile(); break;
            default: CompleteGroup(); break;
        }
        if (type != UseType.UNDO) ShakeCam();
    }

    /// <summary>Takes what is missing to three alike, from under other tiles too.</summary>
    void CompleteGroup()
    {
        var picture = (_selectedTiles.Count > 0 ? _selectedTiles[0].Tile : _tiles[^1]).Data.Item.Picture;
        var missing = AdventureData.TilesOfGroup - _selectedTiles.Count(entry => entry.Tile.Data.Item.Picture == picture);
        foreach (var tile in _tiles.AsEnumerable().Reverse().Where(tile => tile.Data.Item.Picture == picture).Take(missing).ToList())
            SelectTile(tile, ignoreMatch: true);
        Match();
    }

    public void UndoTile(TileObject obj)
    {
        _selectHistory.Remove(obj);
        _selectedTiles.RemoveAll(entry => entry.Tile == obj);
        _tiles.Add(obj);
        obj.Button.RunTween(obj.Button.Object.MoveTo(PlaceOf(obj.Data), 0.3f).Ease(Ease.InBack));
        obj.Button.Object.LocalScale = TileObject.DefaultScale;
        obj.LieOnBoard();
        obj.Selected = false;
        RefreshSorting();
    }

    /// <summary>The tiles stay where they are; what they show goes round.</summary>
    public void ShuffleTile()
    {
        var pairs = _tiles.Select(tile => tile.Data.Item).ToList();
        TileDeal.SwapShuffle(pairs, _level, manager.Seeded);
        foreach (var (tile, pair) in _tiles.Zip(pairs))
        {
            tile.Data.Item = pair;
            tile.ShowPicture();
        }
    }

    public void ShakeCam()
    {
        var camera = Services.Input.MainCamTr;
        _shakeTween?.Kill();
        camera.Position = AdventureManager.BASE_POS;
        _shakeTween = camera.Shake(0.1f, 0.2f, 20).OnComplete(() => camera.Position = AdventureManager.BASE_POS);
    }
}
