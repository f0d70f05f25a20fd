namespace Game;

/// <summary>Dice for money, and a chain of offers that each open the next.</summary>
public class BoardReward_IAPShop : UI_Page
{
    public enum Buttons { GoldDiceShopBtn, DiceShopBtn, Dice1PurchaseBtn, Dice2PurchaseBtn, Dice3PurchaseBtn, Dice4PurchaseBtn, DicePackPurchaseBtn }
    public enum Texts { DiceCountText, GoldDiceCountText }
    public enum PageType { Rolling = 0, Shop = 1 }

    static readonly Dictionary<Buttons, string> _products = new()
    {
        [Buttons.Dice1PurchaseBtn] = "zorvik_event_board_dice1", [Buttons.Dice2PurchaseBtn] = "zorvik_event_board_dice2",
        [Buttons.Dice3PurchaseBtn] = "zorvik_event_board_dice3", [Buttons.Dice4PurchaseBtn] = "zorvik_event_board_dice4",
        [Buttons.DicePackPurchaseBtn] = "zorvik_event_board_dicepack",
    };

    static readonly Color Closed = new(0.5f, 0.5f, 0.5f);

    readonly List<UI_Rolling_Slot> _rollingItems = [];

    /// <summary>Of the page's own button: closed, and open.</summary>
    public Sprite[] TabSprites { get; set; } = [];

    static Event? Running => DataRepository.Event.GetEventInValid(EventType.BoardReward);

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetButton(Buttons.GoldDiceShopBtn).AddButtonEvent(() => ShowPage(PageType.Rolling));
        GetButton(Buttons.DiceShopBtn).AddButtonEvent(() => ShowPage(PageType.Shop));
        foreach (var (button, product) in _products)
        {
            var offer = GetButton(button);
            offer.AddButtonEvent_IAP(() => Managers.PurchaseProduct(product), product, parent: offer.Object.FindChild("Btn"));
            offer.SetIAP_Price(product);
        }
        BuildChain(Part("RollingContent"));
        GetButton(Buttons.GoldDiceShopBtn).Get<UIRedDotHandler>()!.Init(IsClaimable, GameObserverType.Event.ON_DATA_UPDATE);

        static bool IsClaimable() => UserEvent.Instance.BoardReward is { } mine && Running is { } running
            && mine.RollingIAP.IsClaimable(running.MetaData.RollingIAPData, mine);
    }

    void BuildChain(SceneObject list)
    {
        if (Running is not { } running) return;
        var steps = running.MetaData.RollingIAPData.Products;
        for (var i = 0; i < steps.Count; i++)
        {
            var offer = new RollingOffer(running, i);
            var slot = Pictures.Instantiate(offer.IsFree ? "BoardReward_Rolling_Free" : "BoardReward_Rolling_Paid", list)!.Get<UI_Rolling_Slot>()!;
            slot.Setting(offer, i);
            slot.GetImage(UI_Rolling_Slot.Images.DiscountLabel).Object.Active = !offer.IsFree && i is 4 or 5;
            _rollingItems.Add(slot);
            if (i < steps.Count - 1) Pictures.Instantiate("BoardReward_Rolling_Arrow", list);
        }
    }

    public override void Init()
    {
        base.Init();
        ShowPage(PageType.Shop);
        Refresh();
        this.SetListener(GameObserverType.Event.ON_DATA_UPDATE, Refresh);
        this.SetListener(GameObserverType.Game.ON_PURCHASE, Refresh);
    }

    public void ShowPage(PageType type)
    {
        (PageType, string, Buttons)[] pages =
            [(PageType.Rolling, "PageRolling", Buttons.GoldDiceShopBtn), (PageType.Shop, "PageShop", Buttons.DiceShopBtn)];
        foreach (var (page, name, tab) in pages)
        {
            Part(name).Active = page == type;
            GetButton(tab).Get<Image>()!.Sprite = Util.SafeGet(TabSprites, page == type ? 1 : 0);
            GetButton(tab).Object.GetInChildren<Label>()!.Color = page == type ? Tones.Ink : Closed;
        }
    }

    public void Refresh()
    {
        if (UserEvent.Instance.BoardReward is not { } mine || Running == null) return;
        (GetTextMesh(Texts.DiceCountText).Text, GetTextMesh(Texts.GoldDiceCountText).Text) = ($"{mine.Dice}", $"{mine.GoldDice}");
        foreach (var slot in _rollingItems) slot.UpdateUI();
    }

    public override void Close() { }
}
