namespace Game;

/// <summary>The boss of a map.</summary>
public class RaidBoss : Component, IHitCasting
{
    public void StartRoar() { }

    public void StopRoar() { }

    public void Hit() => UI.ShowPopupUI<RaidInfo_Popup>()?.SetTarget(this);
}
