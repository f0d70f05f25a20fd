namespace Game;

/// <summary>The HUD over the field.</summary>
public class UI_GameScene_Field : UI_Scene
{
    public void SetActiveFieldTouchGuard(bool isActive) { }

    public void CloseFieldSideUIBtn(bool isClose) { }

    public void ChangeBossImage() { }
}
