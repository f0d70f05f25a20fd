namespace Game;

/// <summary>Begins the battle that it hangs over.</summary>
public class RaidBattleBtn : Component, IHitCasting
{
    public int CastOrder => 10;

    public void StartBattle() { }

    public void Hit() => StartBattle();
}
