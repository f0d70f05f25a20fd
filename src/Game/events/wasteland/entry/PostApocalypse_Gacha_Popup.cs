namespace Game;

/// <summary>What golden claws buy, and behind a second tab the looks for amber.</summary>
public partial class PostApocalypse_Gacha_Popup : EventGachaPopup
{
    public new enum Buttons { ShopBtn, GoldClawTabBtn, SkinTabBtn, SkinSelectBtn }
    public new enum Texts { GoldClawCountText, AmberCountText }

    const string NoAmber = "noti_text_7";

    UITabController _tabs = null!;
    SceneObject SkinShopTab = null!, GoldClawTab = null!;
    UI_ShopStockItem amberRefundSlot = null!;
    bool _isBuying;

    protected override EventType Event => EventType.PostApocalypse;

    protected override string NoCoins => "postapocalypse_no_coin";

    protected override (string, string) Chances => ("postapocalypse_gacha_prob", "postapocalypse_gacha_prob_desc");

    static int Amber => UserEvent.Instance.PostApocalypse?.FlowerAmber ?? 0;

    public override void FirstSetting()
    {
        base.FirstSetting();
        (SkinShopTab, GoldClawTab) = (Part("SkinShopTab"), Part("GoldClawShopTab"));
        _tabs = Object.GetInChildren<UITabController>(inactive: true)!;
        _tabs.SetAction($"{Buttons.GoldClawTabBtn}", () => ShowTab(GoldClawTab));
        _tabs.SetAction($"{Buttons.SkinTabBtn}", () => ShowTab(SkinShopTab));
        GetButton(Buttons.ShopBtn).AddButtonEvent(() => UI.ShowPopupUI<PostApocalypse_IAP_Popup>());
        amberRefundSlot = Pictures.Instantiate("UI_EventShopItem", Part("ShopGrid"))!.Get<UI_ShopStockItem>()!;
        Dress(amberRefundSlot, "#D69D6C", Define.ItemType.FlowerAmber);
        GetButton(Buttons.SkinSelectBtn).AddButtonEvent(() => UI.ShowPopupUI<HomeSkinSelect_Popup>().Setting(HomeSkinType.egg));
        GetButton(Buttons.SkinSelectBtn).Get<UIRedDotHandler>()!.Init(Services.HomeSkin.IsNew, GameObserverType.Data.OnChangeHomeSkinData);
    }

    public override void Init()
    {
        base.Init();
        OpenTap(Buttons.GoldClawTabBtn);
    }

    public void OpenTap(Buttons tab) => _tabs.Action($"{tab}");

    void ShowTab(SceneObject tab)
    {
        GoldClawTab.Active = tab == GoldClawTab;
        SkinShopTab.Active = tab == SkinShopTab;
    }

    protected override void Dress(UI_ShopStockItem item) => Dress(item, "#DDC097", Define.ItemType.GoldClaw);

    static void Dress(UI_ShopStockItem item, string colour, Define.ItemType coin) =>
        item.SetDesign(colour, "#FFFFFF", Color.Black.WithAlpha(76 / 255f), Pictures.GetItemSprite(coin));

    protected override Item? UniqueOf(ShopModuleData data) => data.GachaItems.ElementAtOrDefault(data.GachaUniquePickup);

    protected override void ShowCoins(int coins)
    {
        GetTextMesh(Texts.GoldClawCountText).Text = $"{coins}";
        GetTextMesh(Texts.AmberCountText).Text = $"{Amber}";
    }

    public override void InitShop()
    {
        base.InitShop();
        if (Running is not { } running || !DataRepository.Event.PostApocalypseData.AmberShopItems.TryGetValue(running.Theme, out var shop)) return;
        ShowRefund(shop);
        ShowSkins(running, shop);
        ShowSet(running);
    }

    /// <summary>Whoever has too much amber can have claws for it.</summary>
    void ShowRefund(Dictionary<int, ShopItem> shop)
    {
        var (id, claws) = shop.FirstOrDefault(entry => entry.Value.Item.Type == Define.ItemType.GoldClaw);
        amberRefundSlot.Object.Active = claws != null;
        if (claws != null)
            amberRefundSlot.Init(claws, Amber, claws.Price == 0 ? 0 : Amber / claws.Price,
                count => Buy(id, count, claws.Price, _ => UI.StartDirectEffect(claws.Item)));
    }

    /// <summary>Pays with amber, once at a time.</summary>
    void Buy(int id, int count, int price, Action<string> onBought)
    {
        if (_isBuying || Running is not { } running) return;
        if (Amber < price)
        {
            UI.ShowTextNotify(NoAmber);
            return;
        }
        _isBuying = true;
        Api.EventShopAmber(running.Id, id, count).OnResult((ok, reply) =>
        {
            _isBuying = false;
            if (ok) onBought(reply);
        });
    }
}
