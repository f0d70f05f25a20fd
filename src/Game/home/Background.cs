namespace Game;

/// <summary>The ground and the sky of the home, built from the template of the chosen skin.</summary>
public class Background : Component, ISkinable
{
    const string Usual = "Background_0";

    SceneObject? backgroundPrefabs;

    public HomeSkinType _homeSkinType => HomeSkinType.background;

    protected override void OnStart()
    {
        Services.Game.AddSkinable(this);
        ChangeSkin_Default();
    }

    public void ChangeSkin_Default()
    {
        var template = Me.HomeSkin.GetData(_homeSkinType)?.template ?? Usual;
        if (backgroundPrefabs?.Name == template) return;
        Pictures.Destroy(backgroundPrefabs);
        backgroundPrefabs = Pictures.Instantiate(template, Object);
        if (Services.Game.Mode is HomeMode) Services.Input.MainCamTr.Get<Camera>()!.Background = HomeMode.Ground;
    }
}
