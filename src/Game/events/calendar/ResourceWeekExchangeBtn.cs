namespace Game;

/// <summary>A resource that the player can ask for.</summary>
public class ResourceWeekExchangeBtn : UI_Base
{
    public enum Images { Icon }
    public enum Texts { HaveCountText }

    Action? onSelect;

    public Define.ItemType ItemType { get; private set; }

    protected override void OnCreate()
    {
        base.OnCreate();
        Get<Button>()!.AddButtonEvent(() => onSelect?.Invoke());
        this.SetListener(GameObserverType.Data.ON_UPDATE, ShowCount);
        UnSelect();
    }

    public void Setting(Define.ItemType itemType, Action select)
    {
        (ItemType, onSelect) = (itemType, select);
        GetImage(Images.Icon).Sprite = Pictures.GetItemSprite(itemType, Define.EggType.NORMAL);
        ShowCount();
    }

    void ShowCount() => GetTextMesh(Texts.HaveCountText).Say("owned_count", $"{Me.GetItem(ItemType)}");

    public void Select() => Get<Image>()!.Sprite = Pictures.Load<Sprite>("Btn_Inner_Select");

    public void UnSelect() => Get<Image>()!.Sprite = Pictures.Load<Sprite>("Btn_Inner");
}
