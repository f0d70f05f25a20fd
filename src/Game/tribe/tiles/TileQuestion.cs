namespace Game;

/// <summary>Asks before something happens to the tile. It goes at once, so that the map shows what comes of it.</summary>
public abstract class TileQuestion : TilePopup
{
    public override void Exit() => ClosePopupUI();

    protected void AsBuilder(Action order)
    {
        Exit();
        if (Services.Tribe.Data?.IsCanBuild() == true) order();
        else UI.ShowTextNotify("no_permission");
    }
}
