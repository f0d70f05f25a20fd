namespace Game;

/// <summary>The shelf of an event, paid with its coins.</summary>
public abstract class EventCoinShop : UI_Page
{
    public enum Texts { CoinCountText }

    UI_ShopStockItem[] _shopStockItems = [];
    bool _isBuying;

    protected abstract EventType Event { get; }

    /// <summary>Gives a place on the shelf the colours of the event.</summary>
    protected abstract void Dress(UI_ShopStockItem item);

    Event? Running => DataRepository.Event.GetEventInValid(Event);

    public override void FirstSetting()
    {
        base.FirstSetting();
        var shelf = Object.FindChild("ShopGrid")!;
        _shopStockItems = [.. (Running?.MetaData.ShopData.ShopItems ?? []).Select(_ => Pictures.Instantiate("UI_EventShopItem", shelf)!.Get<UI_ShopStockItem>()!)];
        foreach (var item in _shopStockItems) Dress(item);
    }

    public override void Init()
    {
        base.Init();
        InitShop();
        this.SetListener(GameObserverType.Event.ON_DATA_UPDATE, InitShop);
    }

    /// <summary>The server knows the goods by their place on the shelf.</summary>
    public void InitShop()
    {
        if (Running is not { } running || UserEvent.Instance.GetShopModule(running.Id) is not { } mine) return;
        GetTextMesh(Texts.CoinCountText).Text = $"{mine.ShopPoint}";
        foreach (var (i, (id, goods)) in running.MetaData.ShopData.ShopItems.Index())
            _shopStockItems[i].Init(goods, mine.ShopPoint, id, mine.Shop.GetItem(i).PurchaseCount, discount: 0, count => Buy(running, i, goods, count));
    }

    void Buy(Event running, int place, ShopItem goods, int count)
    {
        if (_isBuying || UserEvent.Instance.GetShopModule(running.Id) is not { } mine || mine.ShopPoint < goods.Price) return;
        _isBuying = true;
        Api.PurchaseEventShop(running.Id, place, count).OnResult((ok, _) =>
        {
            _isBuying = false;
            if (ok) UI.StartClaimEffect(goods.Item);
        });
    }

    public override void Close() { }
}
