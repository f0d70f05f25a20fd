namespace Game;

/// <summary>The HUD of the tile-matching game.</summary>
public class UI_GameScene_Adventure : UI_Scene
{
    public override void Show() => Object.Active = true;

    public override void Hide() => Object.Active = false;
}
