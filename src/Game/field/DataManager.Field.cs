namespace Game;

public partial class DataManager
{
    /// <summary>The group that is out for this loot point.</summary>
    public static LootInfo? GetLootData(int index) => Me.Map.LootingData.Find(loot => loot.LootPointIndex == index);
}
