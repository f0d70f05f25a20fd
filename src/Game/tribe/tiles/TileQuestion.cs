namespace Game;

/// <summary>Asks before something happens to the tile. It goes at once, so that the map shows what comes of it.</summary>
public abstract class TileQuestion : TilePopup
{
    public override void Exit() => ClosePopupUI();

    protected void Order(Func<TribeData, bool> isAllowed, Action order)
    {
        Exit();
        if (Services.Tribe.Data is { } tribe && isAllowed(tribe)) order();
        else Services.Tribe.ShowNoPermission();
    }
}
