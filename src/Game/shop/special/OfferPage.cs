namespace Game;

/// <summary>A page of packages that come anew each week.</summary>
public abstract class OfferPage : SpecialShopPage
{
    public enum Buttons { ExitBtn }
    public enum Images { BG }
    public enum Texts { TitleText, TimerText }

    SceneObject _timerSet = null!;

    /// <summary>What was bought can be bought again then.</summary>
    protected virtual DateTimeOffset End => Util.GetNextMondayUTC();

    public override void FirstSetting()
    {
        base.FirstSetting();
        _timerSet = Part("TimerSet");
        GetButton(Buttons.ExitBtn).AddButtonEvent(Exit);
    }

    public override void Init()
    {
        base.Init();
        UpdateTimer();
        this.SetListener(GameObserverType.Game.TIMER, UpdateTimer);
    }

    void UpdateTimer() => GetTextMesh(Texts.TimerText).Text = TextUtils.GetRemainHourFormat3(End - TimeManager.CurrentTime);

    public override void SetIAPData(IAPShopData data)
    {
        base.SetIAPData(data);
        UpdateTimer();
    }

    /// <summary>Time counts for what is on offer this week only, and for what was bought and comes again.</summary>
    public override void RefreshUI() =>
        _timerSet.Active = Data.TabType == IAPTabType.Seasonal || Data.ProductInfoList.Exists(product => Me.HasIAPPurchasedThisWeekWithMainKey(product.Key));
}
