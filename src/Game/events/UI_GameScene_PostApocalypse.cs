namespace Game;

/// <summary>The HUD of the wasteland.</summary>
public class UI_GameScene_PostApocalypse : UI_Scene
{
    public override void Show() => Object.Active = true;

    public override void Hide() => Object.Active = false;

    public void SetStageText() { }
}
