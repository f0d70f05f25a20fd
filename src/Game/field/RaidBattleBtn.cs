namespace Game;

/// <summary>Begins the battle with the boss.</summary>
public class RaidBattleBtn : BattleButton
{
    protected override void Begin()
    {
        Services.Raid.StartBattleSimulation();
        Pictures.Destroy(Object);
    }
}
