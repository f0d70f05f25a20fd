namespace Game;

/// <summary>The HUD over the tribe map.</summary>
public class UI_GameScene_Tribe : UI_Scene
{
    public void SetAllButtonsActive(bool isActive) { }
}
