namespace Game;

/// <summary>What the player has done on the field.</summary>
public class MapRecord
{
    public int LootingCount { get; set; }
    public int LootingWinCount { get; set; }
    public int RaidStartCount { get; set; }
    public int RaidWinCount { get; set; }
    public int StartHuntingCount { get; set; }
    public int HuntingWinCount { get; set; }
    public int FailHuntingCount { get; set; }
}
