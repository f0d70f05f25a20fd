namespace Game;

/// <summary>Begins the battle for an egg.</summary>
public class LootBattleBtn : BattleButton
{
    public int LootPointIndex { get; set; }

    public void SetLootPointIndex(int index)
    {
        LootPointIndex = index;
        StartTween();
    }

    protected override void Begin()
    {
        Services.Loot.StartBattleSimulation(LootPointIndex);
        Services.Loot.RemoveBattleBtn(this);
    }
}
