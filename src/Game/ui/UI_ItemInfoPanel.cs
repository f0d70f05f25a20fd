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
        Util.FindChild<Label>(Object, label, true)!.Say(key);
}
