namespace Game;

/// <summary>One of the things in a package. A tap explains it.</summary>
public class UI_SpecialShop_Item : Component
{
    public void SetItemData(Item item, int count)
    {
        var label = Part<Label>("ItemCountText");
        if (item.Type == Define.ItemType.Fever) ClaimAll_Popup.ShowDuration(label, item);
        else label.SayNumber($"{count}");
        Pictures.ApplyIconImage(Part<Image>("ItemImage"), item);
        var button = Get<Button>()!;
        button.AddButtonEvent(() => UI.ShowItemInfoPanel(button, item.Type));
    }

    /// <summary>Fills a row that scrolls. An empty one hides.</summary>
    public static void Fill(ScrollView row, IEnumerable<Item> items)
    {
        Empty(row);
        foreach (var item in items) Pictures.Instantiate(nameof(UI_SpecialShop_Item), row.Content)?.Get<UI_SpecialShop_Item>()?.SetItemData(item, item.Amount);
        row.Object.Active = row.Content.Children.Any(item => item.Active);
        row.Position01 = Vector2.Zero;
    }

    public static void Empty(ScrollView row)
    {
        foreach (var item in row.Content.Children.ToList()) Pictures.Destroy(item);
    }
}
