namespace Game;

/// <summary>The HUD over the home.</summary>
public class UI_GameScene_Home : UI_Scene
{
    public override void Show() => Object.Active = true;

    public override void Hide() => Object.Active = false;

    public void SettingBestLevel() { }

    public void ShowImpactReddot_Delay() { }

    public void RefreshReddot_NestOverview() { }

    public void StartHomePingCo(SceneObject target, HomePingType type, Func<bool> isAvailable) { }
}
