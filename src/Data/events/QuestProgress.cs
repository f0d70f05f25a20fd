namespace Game;

/// <summary>What the player has done in one period.</summary>
public class QuestProgress
{
    public Dictionary<QuestConditionType, int> Progress { get; set; } = [];
    public Dictionary<Define.ItemType, int> UseItems { get; set; } = [];

    public int GetProgress(QuestConditionType type) => Progress.GetValueOrDefault(type);

    public int GetProgress(Define.ItemType type) => UseItems.GetValueOrDefault(type);

    /// <summary>Uses of the item that the quest names, or else what its condition counts.</summary>
    public int GetProgress(QuestRepository.QuestClearData clear) =>
        clear.ClearItemType is { } item ? GetProgress(item) : GetProgress(clear.ConditionType);

    public void AddProgress(QuestConditionType type, int value) => Progress[type] = GetProgress(type) + value;

    public void AddProgress(Define.ItemType type, int value) => UseItems[type] = GetProgress(type) + value;

    public void Clear()
    {
        Progress.Clear();
        UseItems.Clear();
    }
}
