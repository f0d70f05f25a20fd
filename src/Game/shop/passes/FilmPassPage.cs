namespace Game;

/// <summary>Whoever watches a film gets one for nothing, a few times a day.</summary>
public abstract class FilmPassPage(Define.ItemType daily, Define.PassType week, Define.PassType month) : ShortPassPage(daily, week, month)
{
    public new enum Buttons { RVBtn }
    public enum Images { RVReddot }
    public new enum Texts { RVCountText }

    readonly Define.ItemType _daily = daily;

    /// <summary>The film's name in the statistics.</summary>
    protected abstract string Film { get; }

    protected abstract (int Taken, int Limit) Today { get; }

    protected abstract void RefreshTab(IAP_NormalShop_Popup shop);

    bool IsLeft => Today is var (taken, limit) && taken < limit;

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetButton(Buttons.RVBtn).AddButtonEvent(WatchFilm);
    }

    public override void Init()
    {
        base.Init();
        RVTextRefresh();
        this.SetListener(GameObserverType.Data.DailyCount, RVTextRefresh);
    }

    void RVTextRefresh()
    {
        var count = GetTextMesh(Texts.RVCountText);
        count.SayWords($"{Words.GetText("free").ToUpperInvariant()}\n{Words.Embed($"{Today.Taken}/{Today.Limit}")}");
        GetImage(Images.RVReddot).Object.Active = IsLeft;
    }

    void WatchFilm()
    {
        if (IsLeft) Services.Game.Delay_ShowRewarded(TakeGift);
        else UI.ShowTextNotify("noti_text_14");
    }

    void TakeGift() => Api.RV_Shop(_daily).OnResult((ok, _) =>
    {
        Services.Game.IsWaitingReward = false;
        if (!ok) return;
        UI.StartNewsLetterEffect(_daily);
        Managers.Global.Event.SendEvent_Reward_Video(Film);
    });

    public override void Reset()
    {
        base.Reset();
        if (UI.Slot<IAP_NormalShop_Popup>() is { } shop) RefreshTab(shop);
    }
}
