namespace Game;

/// <summary>Says what an item is good for.</summary>
public class UI_ItemInfoPanel : PointingPanel
{
    public void SetItem(Define.ItemType itemType)
    {
        var key = $"{itemType}".ToLowerInvariant();
        Write("NameText", key);
        Write("InfoText", key + "_iteminfo");
        Settle();
    }

    void Write(string label, string key) =>
        Part<Label>(label).Say(key);
}
