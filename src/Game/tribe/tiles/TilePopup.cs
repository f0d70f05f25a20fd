namespace Game;

/// <summary>About the tile that the player has chosen. The tile glows until the popup has gone.</summary>
public abstract class TilePopup : UI_Popup
{
    protected TribeTile Tile { get; private set; } = null!;

    public override void Init()
    {
        // Another one may be chosen meanwhile.
        Tile = Services.TribeField.SelectedTile!;
        base.Init();
        Services.TribeInput.ShowAbove(Panel, Tile.Position);
    }

    /// <summary>What it is about stands somewhere else now.</summary>
    protected void Choose(TribeTile tile)
    {
        Tile.UnSelectedTile();
        Services.TribeField.SelectedTile = Tile = tile;
        tile.SelectTileColor();
        Services.TribeInput.ShowAbove(Panel, tile.Position);
    }

    public override void Reset() => Tile.UnSelectedTile();
}
