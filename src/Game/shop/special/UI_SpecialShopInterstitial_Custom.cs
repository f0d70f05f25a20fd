namespace Game;

/// <summary>A package that the player fills: so many things out of a list.</summary>
public class UI_SpecialShopInterstitial_Custom : UI_SpecialShopInterstitial_Base
{
    const string Choice = "IAP_CUSTOM_SELECTLIST";

    readonly List<UI_IAPCustomItem> _selectedItems = [], _itemList = [];
    readonly List<Item> _selectedItemsData = [];
    ScrollView _selectedScrollRect = null!, _itemListScrollRect = null!;

    public override IAPPageDetailType Detail => IAPPageDetailType.Custom;

    /// <summary>What goes into the package when it is bought now.</summary>
    public static List<Define.ItemType>? Chosen => Session.ReadData<List<Define.ItemType>>(Choice);

    protected override void OnCreate()
    {
        base.OnCreate();
        _selectedScrollRect = Part<ScrollView>("SelectedScrollRect");
        _itemListScrollRect = Part<ScrollView>("ItemListScrollRect");
    }

    public override void SetOffer(SpecialOffer offer)
    {
        base.SetOffer(offer);
        if (offer.Items.FirstOrDefault() is not CustomItem box) return;
        InitSelectedItems(box.SelectCount);
        InitItemList(box.Items);
        _selectedScrollRect.Position01 = Vector2.Zero;
        _itemListScrollRect.Position01 = Vector2.UnitY;
    }

    void InitSelectedItems(int count)
    {
        for (var i = 0; i < count; i++)
            if (AddTo(_selectedScrollRect, _selectedItems) is { } slot) slot.AddButtonEvent(() => RemoveSelectedItem(slot.GetItemData()));
    }

    void InitItemList(List<Item> items)
    {
        foreach (var item in items)
        {
            if (AddTo(_itemListScrollRect, _itemList) is not { } choice) continue;
            choice.SetItemData(item);
            choice.AddButtonEvent(() =>
            {
                if (_selectedItemsData.Contains(item)) RemoveSelectedItem(item);
                else AddSelectedItem(item);
            });
        }
    }

    static UI_IAPCustomItem? AddTo(ScrollView list, List<UI_IAPCustomItem> items)
    {
        if (Pictures.Instantiate(nameof(UI_IAPCustomItem), list.Content)?.Get<UI_IAPCustomItem>() is not { } item) return null;
        item.SetItemData(null);
        item.SetSelected(false);
        items.Add(item);
        return item;
    }

    void AddSelectedItem(Item item)
    {
        if (_selectedItemsData.Count == _selectedItems.Count || _selectedItemsData.Contains(item)) return;
        _selectedItemsData.Add(item);
        RefreshUI();
    }

    void RemoveSelectedItem(Item? item)
    {
        if (item != null && _selectedItemsData.Remove(item)) RefreshUI();
    }

    void RefreshUI()
    {
        foreach (var (i, slot) in _selectedItems.Index()) slot.SetItemData(_selectedItemsData.ElementAtOrDefault(i));
        foreach (var choice in _itemList) choice.SetSelected(_selectedItemsData.Contains(choice.GetItemData()!));
        Session.WriteData(Choice, _selectedItemsData.ConvertAll(item => item.Type));
    }

    public override void Clear()
    {
        foreach (var item in _selectedItems.Concat(_itemList)) Pictures.Destroy(item.Object);
        _selectedItems.Clear();
        _itemList.Clear();
        _selectedItemsData.Clear();
        Session.WriteData(Choice, null);
    }
}
