namespace Game;

/// <summary>The HUD over the field.</summary>
public class UI_GameScene_Field : UI_Scene
{
    public override void Show() => Object.Active = true;

    public override void Hide() => Object.Active = false;

    public void SetActiveFieldTouchGuard(bool isActive) { }

    public void CloseFieldSideUIBtn(bool isClose) { }

    public void ChangeBossImage() { }
}
