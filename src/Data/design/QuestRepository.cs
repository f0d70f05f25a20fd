namespace Game;

/// <summary>The "quest" sheet: what quests ask for and what they give.</summary>
public class QuestRepository
{
    /// <summary>Points that each level of the quest pass needs.</summary>
    public List<int> LevelPassProgress { get; set; } = [];
    public List<LevelPassData> LevelPassData { get; set; } = [];

    /// <summary>By quest id.</summary>
    public Dictionary<int, QuestClearData> ClearData { get; set; } = [];

    /// <summary>By quest id: one reward for each of its levels.</summary>
    public Dictionary<int, QuestRewardData[]> RewardData { get; set; } = [];

    public QuestRewardData DailyClearReward { get; set; } = null!;
    public QuestRewardData WeeklyClearReward { get; set; } = null!;

    /// <summary>Quests to finish before the daily bonus can be claimed.</summary>
    public int RequiredDailyClear { get; set; }
    public int RequiredWeeklyClear { get; set; }

    // The sheets may name the members of these two after the constructor's arguments or after the properties.

    public class QuestClearData(QuestConditionType type, int[]? clearValue, Define.ItemType? itemType)
    {
        /// <summary>What the quest counts.</summary>
        public QuestConditionType ConditionType { get; set; } = type;

        /// <summary>The goal of each level.</summary>
        public int[] ClearValues { get; set; } = clearValue ?? [];

        /// <summary>The item whose use is counted.</summary>
        public Define.ItemType? ClearItemType { get; set; } = itemType;
    }

    public class QuestRewardData(int contentPoint, int passPoint, Item[]? items)
    {
        public Item[] Items { get; set; } = items ?? [];

        /// <summary>Ammonites.</summary>
        public int ContentPoint { get; set; } = contentPoint;

        /// <summary>Progress in the quest pass.</summary>
        public int PassPoint { get; set; } = passPoint;
    }
}
