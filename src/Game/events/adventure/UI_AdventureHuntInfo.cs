namespace Game;

/// <summary>How many of the day's golden animals were caught. After the last one, tickets bring new ones.</summary>
public class UI_AdventureHuntInfo : UI_Base
{
    Image _huntingIcon = null!, _check = null!;
    Label _huntingText = null!;
    SceneObject _refreshRope = null!, _refreshPanel = null!;

    static AdventureData Rules => DataRepository.Event.MiniGameData;

    protected override void OnCreate()
    {
        base.OnCreate();
        (_huntingIcon, _check, _huntingText) = (Part<Image>("HuntingIcon"), Part<Image>("Check"), Part<Label>("HuntingText"));
        (_refreshRope, _refreshPanel) = (Part("RefreshRope"), Part("RefreshPanel"));
        Part<Button>("HuntBtn").AddButtonEvent(Click);
        this.SetListener(GameObserverType.Data.Map, Refresh);
        Tweens.Sequence(_refreshPanel)
            .Append(_refreshPanel.PunchScale(new Vector3(0.05f), 0.2f, 4))
            .Join(_refreshPanel.PunchAngles(new Vector3(0, 0, 20), 0.2f, 4))
            .Wait(2).Loops(-1);
        Refresh();
    }

    public void Refresh()
    {
        var isDone = Me.Map.DailyCoin == Rules.DailyGetCoinCount;
        _huntingText.Text = $"{Me.Map.DailyCoin}/{Rules.DailyGetCoinCount}";
        _refreshRope.Active = _check.Object.Active = isDone;
        _huntingIcon.Sprite = Pictures.Load<Sprite>($"Gold_Target_{Me.Map.GetSafeLevel()}_UI");
    }

    void Click()
    {
        if (Me.Map.DailyCoin != Rules.DailyGetCoinCount) return;
        if (Me.Map.DailyCoinRefresh >= Rules.MaxRefreshCount) UI.ShowTextNotify("event_minigame_field_refresh");
        else if (Me.GetItem(Define.ItemType.GoldTicket) == 0) UI.ShowTextNotify("event_minigame_field_noticket");
        else UI.ShowPopupUI<RVTicketQ_Popup>().SetRewardAction(isEnough =>
        {
            if (!isEnough) UI.ShowTextNotify("event_minigame_field_noticket");
            else Api.MiniGameTargetRefresh().OnResult((ok, _) =>
            {
                if (ok) Services.Hunt.EventRespawn();
            });
        }, Rules.GetRefreshCost(Me.Map));
    }
}
