namespace Game;

/// <summary>The "tribe" sheet: gifts, the reward chest and the research table.</summary>
public class TribeRepository
{
    public Dictionary<int, TribeTechData> TribeTechData { get; set; } = [];

    /// <summary>By gift tier.</summary>
    public Dictionary<int, List<Item>> TribeGiftRewardTable { get; set; } = [];

    /// <summary>What claiming a gift adds to the chest, by gift tier.</summary>
    public Dictionary<int, int> TribeGiftExpTable { get; set; } = [];

    /// <summary>By chest level, from 1.</summary>
    public Dictionary<int, List<Item>> TribeSpecialGiftRewardTable { get; set; } = [];

    /// <summary>Experience that completes a chest level, from 1.</summary>
    public Dictionary<int, int> TribeSpecialGiftExpTable { get; set; } = [];

    /// <summary>The share of the time that the old tower of a field saves those who live there.</summary>
    public float FieldTowerHelp { get; set; }

    /// <summary>Whoever joins later before the end of a season has no part in the place of the tribe.</summary>
    public int SeasonStayDays { get; set; }

    /// <summary>They take turns from season to season.</summary>
    public List<Define.EggType> SeasonEggs { get; set; } = [];

    /// <summary>From the best place down. The last row is for members who have no part in the place of their tribe, too.</summary>
    public List<SeasonPrize> SeasonPrizes { get; set; } = [];

    public TribeTechData GetTechData(int id) =>
        TribeTechData.TryGetValue(id, out var data) ? data : throw new KeyNotFoundException($"Cannot found tech data: {id}");

    /// <summary>Levels beyond it bring the same.</summary>
    public int LastChestLevel => TribeSpecialGiftRewardTable.Count;

    public List<Item> GetChestReward(int level) => TribeSpecialGiftRewardTable[Math.Min(level, LastChestLevel)];

    public int GetChestLevel(long totalExp) => WalkChest(totalExp).Level;

    /// <summary>The experience gathered inside the level that the total reaches.</summary>
    public long GetChestExp(long totalExp) => WalkChest(totalExp).Left;

    /// <summary>Experience that the level after this one asks for; the last threshold repeats for ever.</summary>
    public int GetChestThreshold(int level)
    {
        var key = Math.Min(level + 1, LastChestLevel);
        return TribeSpecialGiftExpTable.TryGetValue(key, out var threshold)
            ? threshold
            : throw new KeyNotFoundException($"TribeSpecialGiftExpTable(level:{key}");
    }

    (int Level, long Left) WalkChest(long exp)
    {
        var level = 0;
        while (true)
        {
            var threshold = GetChestThreshold(level);
            // A threshold of nothing would be reached for ever.
            if (threshold <= 0 || exp < threshold) return (level, exp);
            exp -= threshold;
            level++;
        }
    }
}
