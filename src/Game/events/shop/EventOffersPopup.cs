namespace Game;

/// <summary>What a great event sells for money: bubbles as long as it is on, and its coins. Each has a page.</summary>
public abstract class EventOffersPopup : UI_Popup
{
    public enum Buttons { ExitBtn, BubblePassBtn }
    public enum Images { TouchGuard }

    /// <summary>On what is sold only as long as the event is on.</summary>
    readonly List<SceneObject> _locks = [];

    protected UITabController Tabs { get; private set; } = null!;

    protected abstract EventType Event { get; }

    protected bool IsOngoing => DataRepository.Event.IsOngoing(Event);

    protected abstract void Refresh();

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetButton(Buttons.ExitBtn).AddButtonEvent(Exit);
        Tabs = Object.GetInChildren<UITabController>(inactive: true)!;
        EventUtils.Dress(Object, DataRepository.Event.GetEventInValid(Event)!);
    }

    public override void Init()
    {
        base.Init();
        Refresh();
        BubbleCheck();
        this.SetListener(GameObserverType.Game.TIMER, BubbleCheck);
        this.SetListener(GameObserverType.Event.ON_DATA_UPDATE, Refresh);
        this.SetListener(GameObserverType.Game.ON_PURCHASE, Refresh);
    }

    void BubbleCheck()
    {
        foreach (var sign in _locks) sign.Active = !IsOngoing;
    }

    /// <param name="closed">What somebody reads who comes too late; coins are sold as long as the event is valid.</param>
    protected void Sell(Enum button, string product, string closed = "")
    {
        var offer = GetButton(button);
        offer.AddButtonEvent_IAP(() =>
        {
            if (closed != "" && !IsOngoing) UI.ShowTextNotify(closed);
            else Managers.PurchaseProduct(product);
        }, product, parent: offer.Object.FindChild("Btn"));
        offer.SetIAP_Price(product);
        if (closed != "") _locks.Add(offer.Object.Part("Lock"));
    }

    protected void ShowPage(string shown, params string[] pages)
    {
        foreach (var page in pages) Part(page).Active = page == shown;
    }
}
