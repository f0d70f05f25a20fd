namespace Game;

/// <summary>One of the things that a voucher can become.</summary>
public class UI_SelectionItemButton : Component
{
    Label AmountText = null!;
    bool _isSetting;

    public Button Button { get; private set; } = null!;
    public Define.ItemType ItemType { get; private set; }
    public Define.EggType EggType { get; private set; }

    public void Init()
    {
        if (_isSetting) return;
        _isSetting = true;
        Button = Get<Button>()!;
        AmountText = Util.FindChild<Label>(Object, "AmountText", true)!;
    }

    public void SetInfo(Item item)
    {
        Init();
        ItemType = item.Type;
        if (item is EggItem egg) EggType = egg.EggType;
        Pictures.ApplyIconImage(Util.FindChild<Image>(Object, "Icon", true)!, item);
        AmountText.Text = $"{item.Amount}";
    }
}
