namespace Game;

/// <summary>One of the things that a voucher can become.</summary>
public class UI_SelectionItemButton : Component
{
    Label AmountText = null!;

    public Button Button { get; private set; } = null!;
    public Define.ItemType ItemType { get; private set; }
    public Define.EggType EggType { get; private set; }

    protected override void OnCreate()
    {
        Button = Get<Button>()!;
        AmountText = Part<Label>("AmountText");
    }

    public void SetInfo(Item item)
    {
        ItemType = item.Type;
        if (item is EggItem egg) EggType = egg.EggType;
        Pictures.ApplyIconImage(Part<Image>("Icon"), item);
        AmountText.Text = $"{item.Amount}";
    }
}
