namespace Game;

/// <summary>The "selection_item" sheet: boxes from which the player takes one thing.</summary>
public class SelectionItemData
{
    public Dictionary<int, List<Item>> SelectionRewardList { get; set; } = [];
}
