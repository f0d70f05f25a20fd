namespace Game;

/// <summary>How many of the day's golden animals were caught. After the last one, tickets bring new ones.</summary>
public class UI_AdventureHuntInfo : UI_Base
{
    public enum Buttons { HuntBtn }
    public enum Images { HuntingIcon, Check }
    public enum Texts { HuntingText }
    public enum Objects { RefreshRope, RefreshPanel }

    static AdventureData Rules => DataRepository.Event.MiniGameData;

    /// <summary>Twice as many tickets each time.</summary>
    static int Price => Rules.DefaultRefreshCost << Me.Map.DailyCoinRefresh;

    protected override void OnCreate() => Init();

    public override void Init()
    {
        BindControls();
        GetButton(Buttons.HuntBtn).AddButtonEvent(Click);
        this.SetListener(GameObserverType.Data.Map, Refresh);
        var panel = GetObject(Objects.RefreshPanel);
        Tweens.Sequence(panel)
            .Append(panel.PunchScale(new Vector3(0.05f), 0.2f, 4))
            .Join(panel.PunchAngles(new Vector3(0, 0, 20), 0.2f, 4))
            .Wait(2).Loops(-1);
        Refresh();
    }

    public void Refresh()
    {
        var isDone = Me.Map.DailyCoin == Rules.DailyGetCoinCount;
        GetTextMesh(Texts.HuntingText).Text = $"{Me.Map.DailyCoin}/{Rules.DailyGetCoinCount}";
        GetObject(Objects.RefreshRope).Active = GetImage(Images.Check).Object.Active = isDone;
        GetImage(Images.HuntingIcon).Sprite = Pictures.Load<Sprite>($"Gold_Target_{Me.Map.GetSafeLevel()}_UI");
    }

    void Click()
    {
        if (Me.Map.DailyCoin != Rules.DailyGetCoinCount) return;
        if (Me.Map.DailyCoinRefresh >= Rules.MaxRefreshCount) UI.ShowTextNotify("event_minigame_field_refresh");
        else if (Me.GetItem(Define.ItemType.GoldTicket) == 0) UI.ShowTextNotify("event_minigame_field_noticket");
        else UI.ShowPopupUI<RVTicketQ_Popup>()?.SetRewardAction(isEnough =>
        {
            if (!isEnough) UI.ShowTextNotify("event_minigame_field_noticket");
            else Api.MiniGameTargetRefresh().OnResult((ok, _) =>
            {
                if (ok) Services.Hunt.EventRespawn();
            });
        }, Price);
    }
}
