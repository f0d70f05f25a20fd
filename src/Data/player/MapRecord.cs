namespace Game;

/// <summary>What the player has done on the field.</summary>
public class MapRecord
{
    public int HuntingWinCount { get; set; }
    public int LootingWinCount { get; set; }
}
