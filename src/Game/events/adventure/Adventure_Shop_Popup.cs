namespace Game;

/// <summary>Coins and helpers for money. They are sold as long as they can be granted.</summary>
public class Adventure_Shop_Popup : UI_Popup
{
    public enum Buttons
    {
        ExitBtn, ItemCoinPackBtn, Item10PackBtn, Item5PackBtn, ItemAutoBtn, ItemShuffleBtn, ItemUndoBtn,
        Coin100GoldBtn, Coin50GoldBtn, Coin100Btn, Coin10Btn, Coin30Btn, Coin50Btn,
    }

    public enum Images { TouchGuard }
    public enum PageType { Item = 0, Coin = 1 }

    static readonly Dictionary<Buttons, string> _products = new()
    {
        [Buttons.ItemCoinPackBtn] = "zorvik_event_mini_coin_100_itempack",
        [Buttons.Item10PackBtn] = "zorvik_event_mini_triple_itempack",
        [Buttons.Item5PackBtn] = "zorvik_event_mini_triple_itempack_2",
        [Buttons.ItemAutoBtn] = "zorvik_event_mini_triple_auto_10",
        [Buttons.ItemShuffleBtn] = "zorvik_event_mini_triple_reroll_10",
        [Buttons.ItemUndoBtn] = "zorvik_event_mini_triple_undo_10",
        [Buttons.Coin100GoldBtn] = "zorvik_event_mini_coin_100_gold_100",
        [Buttons.Coin50GoldBtn] = "zorvik_event_mini_coin_50_gold_50",
        [Buttons.Coin100Btn] = "zorvik_event_mini_coin_100",
        [Buttons.Coin10Btn] = "zorvik_event_mini_coin_10",
        [Buttons.Coin30Btn] = "zorvik_event_mini_coin_30",
        [Buttons.Coin50Btn] = "zorvik_event_mini_coin_50",
    };

    SceneObject _pageItem = null!, _pageCoin = null!;
    UITabController _tabs = null!;

    public override void FirstSetting()
    {
        base.FirstSetting();
        (_pageItem, _pageCoin) = (Part("PageItem"), Part("PageCoin"));
        GetButton(Buttons.ExitBtn).AddButtonEvent(Exit);
        foreach (var (button, product) in _products)
        {
            var offer = GetButton(button);
            offer.AddButtonEvent_IAP(() => Managers.PurchaseProduct(product), product, parent: offer.Object.FindChild("Btn"));
            offer.SetIAP_Price(product);
        }
        _tabs = Object.GetInChildren<UITabController>(inactive: true)!;
        _tabs.SetAction("TabItemBtn", () => ShowPage(PageType.Item), IsClosed);
        _tabs.SetAction("TabCoinBtn", () => ShowPage(PageType.Coin), IsClosed);
    }

    static bool IsClosed()
    {
        var isClosed = !DataRepository.Event.IsOngoing(EventType.Adventure);
        if (isClosed) UI.ShowTextNotify("event_period_expired");
        return isClosed;
    }

    public override void Init()
    {
        base.Init();
        ShowPage(PageType.Item);
        _tabs.Refresh("TabItemBtn");
    }

    public void ShowPage(PageType page) => (_pageItem.Active, _pageCoin.Active) = (page == PageType.Item, page == PageType.Coin);
}
