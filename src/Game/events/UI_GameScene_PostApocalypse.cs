namespace Game;

/// <summary>The HUD of the wasteland.</summary>
public class UI_GameScene_PostApocalypse : UI_Scene
{
    public void SetStageText() { }
}
