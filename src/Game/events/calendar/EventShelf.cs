namespace Game;

/// <summary>The goods of an event, paid with its coins.</summary>
public sealed class EventShelf
{
    readonly EventType _type;
    readonly UI_ShopStockItem[] _shopStockItems;
    readonly string _poor;
    bool _isBuying;

    /// <param name="dress">Gives a place the colours of the event.</param>
    /// <param name="poor">What somebody reads who has too few coins.</param>
    public EventShelf(EventType type, SceneObject grid, Action<UI_ShopStockItem> dress, string poor = "")
    {
        (_type, _poor) = (type, poor);
        _shopStockItems = [.. (Running?.MetaData.ShopData.ShopItems ?? [])
            .Select(_ => Pictures.Instantiate("UI_EventShopItem", grid)!.Get<UI_ShopStockItem>()!)];
        foreach (var item in _shopStockItems) dress(item);
    }

    Event? Running => DataRepository.Event.GetEventInValid(_type);

    /// <summary>The server knows the goods by their place on the shelf.</summary>
    public void Refresh()
    {
        if (Running is not { } running || UserEvent.Instance.GetShopModule(running.Id) is not { } mine) return;
        foreach (var (i, (id, goods)) in running.MetaData.ShopData.ShopItems.Index())
            _shopStockItems[i].Init(goods, mine.ShopPoint, id, mine.Shop.GetItem(i).PurchaseCount, discount: 0, count => Buy(running, i, goods, count));
    }

    void Buy(Event running, int place, ShopItem goods, int count)
    {
        if (_isBuying || UserEvent.Instance.GetShopModule(running.Id) is not { } mine) return;
        if (mine.ShopPoint < goods.Price)
        {
            if (_poor != "") UI.ShowTextNotify(_poor);
            return;
        }
        _isBuying = true;
        Api.PurchaseEventShop(running.Id, place, count).OnResult((ok, _) =>
        {
            _isBuying = false;
            if (ok) UI.StartClaimEffect(goods.Item);
        });
    }
}
