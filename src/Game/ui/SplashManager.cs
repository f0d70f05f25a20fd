namespace Game;

/// <summary>The first sound of the game.</summary>
public class SplashManager : Component
{
    const float Volume = 0.5f;

    public string RoarSound { get; set; } = "baby roar";

    protected override void OnStart() => PlayRoar();

    public void PlayRoar() => Managers.Global.Sound.Play(RoarSound, Volume);
}
