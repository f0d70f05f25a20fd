namespace Game;

/// <summary>The HUD over the tribe map.</summary>
public class UI_GameScene_Tribe : UI_Scene
{
    public override void Show() => Object.Active = true;

    public override void Hide() => Object.Active = false;

    public void SetAllButtonsActive(bool isActive) { }
}
