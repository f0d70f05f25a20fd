namespace Game;

/// <summary>A VIP screen that sells for gold tickets.</summary>
public abstract class VipOffers : VipScreen
{
    public new enum Images { VipPanel_1, VipIconBg_2, VipTextBg_2 }
    public new enum Texts { GoldTicketText }

    static readonly Color Short = Tones.BadOnDark;

    readonly List<(Label Price, int Cost)> _prices = [];

    static long Tickets => Me.GetItem(Define.ItemType.GoldTicket);

    public override void Init()
    {
        base.Init();
        ItemRefresh();
        this.SetListener(GameObserverType.Data.Inventory, ItemRefresh);
    }

    void ItemRefresh()
    {
        GetTextMesh(Texts.GoldTicketText).Text = $"{Tickets}";
        foreach (var (price, cost) in _prices) price.Color = Tickets >= cost ? Color.White : Short;
    }

    /// <summary>One button for each offer of the sheet.</summary>
    protected void ButtonInit(SceneObject buttons, IEnumerable<int> costs, Define.ChooseType question, Func<int, NetworkRequest> buy,
        Action<SceneObject, int> describe)
    {
        foreach (var ((i, cost), offer) in costs.Index().Zip(buttons.Children))
        {
            offer.GetInChildren<Button>()!.AddButtonEvent(() => UI.Ask(question, () =>
            {
                if (Tickets >= cost) buy(i);
            }));
            var price = offer.Part<Label>("CostText");
            price.Text = $"{cost}";
            _prices.Add((price, cost));
            describe(offer, i);
        }
    }

    protected override void ShowColors(Color[] panels)
    {
        GetImage(Images.VipPanel_1).Color = panels[0];
        GetImage(Images.VipIconBg_2).Color = GetImage(Images.VipTextBg_2).Color = panels[1];
    }
}
