namespace Game;

/// <summary>Home, field and everything else that is played.</summary>
public class GameScene : BaseScene, ISkinable
{
    SceneObject? snowParticle;

    public bool _isScene => true;

    public HomeSkinType _homeSkinType => throw new NotSupportedException("The scene wears no skin of its own");

    public override void Init()
    {
        Managers.CreateGameManagers();
        SceneType = Define.Scene.Game;
        Services.Game.AddSkinable(this);
        this.SetListener(GameObserverType.Data.Effect, OnChangeEffectSetting);
    }

    protected override void OnStart() => Services.Input.Greet();

    public override void Clear() { }

    public void OnChangeEffectSetting()
    {
        if (snowParticle is { IsAlive: true }) snowParticle.Active = Settings.UseEffect;
    }

    public void ChangeSkin_Default()
    {
        Pictures.Destroy(snowParticle);
        snowParticle = null;
    }

    public void ChangeSkin_Christmas()
    {
        snowParticle ??= Pictures.Instantiate("ChristmasEffect");
        OnChangeEffectSetting();
    }
}
