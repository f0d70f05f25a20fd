namespace Game;

/// <summary>Where the player's groups come from. The first is open; the others open when somebody has reached one of them.</summary>
public class PostApocalypsePortal : Component
{
    SceneObject Egg => Part("Egg");

    /// <summary>0 is the first.</summary>
    public int portalTileNum { get; private set; }

    /// <summary>It looks like the player's own nest.</summary>
    public void Init()
    {
        HomeLook.Apply(Part<SpriteView>("Nest"), HomeSkinType.nest, 0, "Nest_0");
        HomeLook.Apply(Egg.Get<SpriteView>()!, HomeSkinType.egg, 0, "Egg_Normal");
    }

    public void Setting(int number)
    {
        portalTileNum = number;
        Egg.Active = number == 0 || Settings.PostApocalypseCheckPoint;
    }

    public void TryActivePortal()
    {
        if (Settings.PostApocalypseCheckPoint || portalTileNum <= 0) return;
        Settings.PostApocalypseCheckPoint = true;
        Services.Particle.SpawnEffect(Define.EffectType.SpawnParticle, Object.Position);
        Egg.Active = true;
        UI.GetSceneUI<UI_GameScene_PostApocalypse>().OnActivePortal();
    }
}
