namespace Game;

/// <summary>A page with the shelf of an event.</summary>
public abstract class EventCoinShop : UI_Page
{
    public enum Texts { CoinCountText }

    EventShelf _shelf = null!;

    protected abstract EventType Event { get; }

    /// <summary>Gives a place on the shelf the colours of the event.</summary>
    protected abstract void Dress(UI_ShopStockItem item);

    public override void FirstSetting()
    {
        base.FirstSetting();
        _shelf = new(Event, Part("ShopGrid"), Dress);
    }

    public override void Init()
    {
        base.Init();
        InitShop();
        this.SetListener(GameObserverType.Event.ON_DATA_UPDATE, InitShop);
    }

    public void InitShop()
    {
        GetTextMesh(Texts.CoinCountText).Text = $"{(UserEvent.Instance.GetUserEvent(Event) as IShopModule)?.ShopPoint}";
        _shelf.Refresh();
    }

    public override void Close() { }
}
