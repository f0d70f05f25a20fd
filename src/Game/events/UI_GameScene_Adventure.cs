namespace Game;

/// <summary>The HUD of the tile-matching game.</summary>
public class UI_GameScene_Adventure : UI_Scene;
