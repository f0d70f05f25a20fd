namespace Game;

/// <summary>Begins the battle that it hangs over.</summary>
public class LootBattleBtn : Component, IHitCasting
{
    public int CastOrder => 10;

    public void StartBattle() { }

    public void Hit() => StartBattle();
}
