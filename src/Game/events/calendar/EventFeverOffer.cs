namespace Game;

/// <summary>A boost that an event sells, beside the one that the player may have anyway.</summary>
public abstract class EventFeverOffer : UI_Popup
{
    public enum Images { TouchGuard, FeverGauge }
    public enum Buttons { BGExitBtn, PremiumPurchaseBtn }
    public enum Texts { PremiumValueText, PremiumRemainText }

    protected abstract EventType Event { get; }
    protected abstract Define.FeverType Fever { get; }
    protected abstract string Product { get; }

    /// <summary>How the factor is written.</summary>
    protected abstract string Format { get; }

    /// <summary>The halves of the gauge that shine: the left one for what runs anyway, the right one for the boost.</summary>
    protected abstract (bool Left, bool Right) Halves { get; }

    bool IsRunning => Me.Fever.IsEventFever(Event, Fever);

    protected override SceneObject Panel => Part("Panel");

    public static void Fill(Image gauge, (bool Left, bool Right) halves) =>
        (gauge.Fill, gauge.FillMode) = ((halves.Left ? 0.5f : 0) + (halves.Right ? 0.5f : 0), halves.Left ? FillMode.Right : FillMode.Left);

    public override void FirstSetting()
    {
        base.FirstSetting();
        var rate = DataRepository.Event.EventFeverData.GetValueOrDefault(Event)?.GetValueOrDefault(Fever) ?? 0;
        GetTextMesh(Texts.PremiumValueText).Say("multiply_value", (rate + 1).ToString(Format, System.Globalization.CultureInfo.InvariantCulture));
        var buy = GetButton(Buttons.PremiumPurchaseBtn);
        buy.AddButtonEvent_IAP(() =>
        {
            if (IsRunning) return;
            // Nobody could grant it.
            if (!DataRepository.Event.IsValid(Event)) UI.ShowTextNotify("event_period_expired");
            else Managers.PurchaseProduct(Product);
        }, Product, parent: buy.Object.FindChild("PurchaseBtn"));
    }

    public override void Init()
    {
        base.Init();
        Refresh();
        this.SetListener(GameObserverType.Game.ON_PURCHASE, Refresh);
        this.SetListener(GameObserverType.Game.TIMER, Refresh);
    }

    public void Refresh()
    {
        GetButton(Buttons.PremiumPurchaseBtn).Object.Part("PurchaseBtn").Active = !IsRunning;
        GetTextMesh(Texts.PremiumRemainText).Object.Active = IsRunning;
        GetTextMesh(Texts.PremiumRemainText).Text = Util.ToTimerTextFormat((int)Me.Fever.GetRemainingTime(Event, Fever));
        Fill(GetImage(Images.FeverGauge), Halves);
    }
}
