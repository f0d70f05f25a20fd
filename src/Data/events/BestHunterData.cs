namespace Game;

/// <summary>What counts in the hunting contest.</summary>
public class BestHunterData
{
    public int HuntingScore { get; set; }
    public int LootingScore { get; set; }
    public int HuntingCoins { get; set; }
    public int LootingCoins { get; set; }
}
