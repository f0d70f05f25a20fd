namespace Game;

/// <summary>The raid on the mutant boss.</summary>
public class MutantBossRaidManager : Component
{
    public void Init() { }
}
