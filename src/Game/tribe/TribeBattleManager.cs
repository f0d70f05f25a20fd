namespace Game;

/// <summary>Battles on the tribe map.</summary>
public class TribeBattleManager : Component
{
    /// <summary>After each bundle of messages: who has fallen in it leaves the map.</summary>
    public void CheckHitUnitList() { }
}
