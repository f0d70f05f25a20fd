namespace Game;

/// <summary>One product of a shop page; several steps share its key.</summary>
public class ProductInfo
{
    public string Key { get; set; } = "";
    public int MaxCount { get; set; }
    public Define.ItemType MainItemType { get; set; }
    public ShowCondition ShowCondition { get; set; }
}
