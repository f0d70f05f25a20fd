namespace Game;

/// <summary>Something to choose, or a place for what was chosen.</summary>
public class UI_IAPCustomItem : Component
{
    Item? _item;

    /// <summary>Nothing makes it an empty place.</summary>
    public void SetItemData(Item? item)
    {
        _item = item;
        Part<Image>("ItemIcon").Sprite = item == null ? Pictures.Load<Sprite>("CustomItemPlus") : Pictures.GetItemSprite(item.Type);
        Part<Label>("ItemCountText").Text = item == null ? "" : $"{item.Amount}";
    }

    public Item? GetItemData() => _item;

    public void AddButtonEvent(Action action) => Get<Button>()!.AddButtonEvent(action);

    public void SetSelected(bool isSelected) => Part("CheckImage").Active = isSelected;
}
