namespace Game;

/// <summary>
/// Where a great event begins: the player's coins, how near the machine and the pass are to their next prize, and the doors to
/// all the rest. It can be entered while it is on, and emptied as long as it is valid.
/// </summary>
public abstract class EventCampPopup : EventScreen
{
    public enum Buttons { ExitBtn, RankBtn, GachaBtn, PassBtn, IAPBtn, ShopTipBtn, RankTipBtn }
    public new enum Images { GachaCeilingGauge, PassLevelGauge }
    public enum Texts { GachaCeilingText, PassLevelText }

    /// <summary>The player's record of the event.</summary>
    IShopModule? Shop => UserEvent.Instance.GetUserEvent(Event) as IShopModule;

    LevelPass? Pass => (UserEvent.Instance.GetUserEvent(Event) as IMilestoneModule)?.Milestone?.LevelPass;

    /// <summary>Says how many coins there are, and whether the way in is open.</summary>
    protected abstract void ShowCoins(int coins, bool isOngoing);

    protected abstract void OpenShop();

    protected abstract void OpenPass();

    protected abstract void OpenOffers();

    public override void FirstSetting()
    {
        base.FirstSetting();
        Object.GetInChildren<UI_EventPhaseTag>(inactive: true)!.Init(Running);
        GetButton(Buttons.RankTipBtn).AddButtonEvent(() =>
        {
            if (Running is { } running) UI.ShowPopupUI<Tip_Ranking_Popup>().SetEvent(running.Id);
        });
        GetButton(Buttons.PassBtn).Get<UIRedDotHandler>()!.Init(() => Pass?.IsClaimable() == true, GameObserverType.Event.ON_DATA_UPDATE);
        Lead(Buttons.GachaBtn, OpenShop);
        Lead(Buttons.PassBtn, OpenPass);
        Lead(Buttons.IAPBtn, OpenOffers);
        EventUtils.Dress(Object, Running!);
    }

    /// <summary>A door that is open as long as the event is valid.</summary>
    void Lead(Buttons button, Action open) => GetButton(button).AddButtonEvent(() =>
    {
        if (Running == null) UI.ShowTextNotify("event_period_expired");
        else open();
    });

    public override void Init()
    {
        base.Init();
        this.SetListener(GameObserverType.Event.ON_DATA_UPDATE, RefreshUI);
        this.SetListener(GameObserverType.Data.ON_UPDATE, RefreshUI);
    }

    protected override void OnLoaded() => RefreshUI();

    public void RefreshUI()
    {
        if (Running is not { MetaData: { } design } || Shop is not { } mine) return;
        ShowCoins(mine.ShopPoint, DataRepository.Event.IsOngoing(Event));
        var (drawn, ceiling) = (mine.Shop?.CeilingCount ?? 0, design.ShopData.GachaCeiling);
        GetTextMesh(Texts.GachaCeilingText).Text = $"{drawn}/{ceiling}";
        GetImage(Images.GachaCeilingGauge).Fill = (float)drawn / Math.Max(1, ceiling);
        if (Pass is not { } pass || design.MilestoneData?.LevelPassExpData is not { Count: > 0 } levels) return;
        GetTextMesh(Texts.PassLevelText).Text = $"Lv{pass.Level}";
        GetImage(Images.PassLevelGauge).Fill = pass.Level >= levels.Count ? 1 : (float)pass.Exp / levels[pass.Level];
    }
}
