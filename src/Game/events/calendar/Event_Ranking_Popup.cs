namespace Game;

/// <summary>The players of an event, one's own place, and what it would bring now.</summary>
public class Event_Ranking_Popup : UI_Popup
{
    public enum Buttons { ExitBtn, BackgroundBtn, RankRewardBtn }
    public enum Images { TouchGuard, EventIcon }

    const float SlotHeight = 190;

    readonly Dictionary<EventType, (DateTimeOffset Fetched, RankingInfo Ranking)> _lastFetch = [];
    RecyclingList _list = null!;
    SceneObject _loading = null!, _currentRewardContent = null!;
    UI_EventRankSlot _selfProfile = null!;
    EventType _eventType;

    protected override SceneObject Panel => Part("Panel");

    Event? Running => DataRepository.Event.GetEventInValid(_eventType);

    public override void FirstSetting()
    {
        base.FirstSetting();
        (_loading, _currentRewardContent) = (Part("LoadingImage"), Part("CurrentRewardContent"));
        _selfProfile = Part<UI_EventRankSlot>("SelfProfile");
        _list = Object.GetInChildren<RecyclingList>(inactive: true)!;
        _list.RowHeight = SlotHeight;
        _list.Fill += (index, row) => row.Get<UI_EventRankSlot>()!.Init(_lastFetch[_eventType].Ranking.Rankings[index], _eventType);
        GetButton(Buttons.ExitBtn).AddButtonEvent(Exit);
        GetButton(Buttons.BackgroundBtn).AddButtonEvent(Exit);
        GetButton(Buttons.RankRewardBtn).AddButtonEvent(() =>
        {
            if (Running is { } running) UI.ShowPopupUI<Tip_Ranking_Popup>().SetEvent(running.Id);
        });
    }

    public void Request(EventType type)
    {
        _eventType = type;
        if (Running is not { } running)
        {
            Exit();
            return;
        }
        GetImage(Images.EventIcon).Sprite = Pictures.GetEventSchedule(running)?.MainIcon;
        ShowRows(false);
        if (_lastFetch.TryGetValue(type, out var known) && Util.IsFresh(known.Fetched))
        {
            Refresh();
            return;
        }
        Api.GetRankings(running.Id).OnResult((ok, reply) =>
        {
            if (!ok || !IsAlive) return;
            var ranking = Json.Read<RankingInfo>(reply)!;
            ranking.Rankings.RemoveAll(row => row.Rank < 1);
            _lastFetch[type] = (Util.FetchTime(TimeManager.CurrentTime), ranking);
            if (type == _eventType) Refresh();
        });
    }

    void ShowRows(bool isThere)
    {
        _loading.Active = !isThere;
        _list.Object.Active = _selfProfile.Object.Active = isThere;
    }

    public void Refresh()
    {
        if (Running is not { } running || !_lastFetch.TryGetValue(_eventType, out var known)) return;
        ShowRows(true);
        var rank = known.Ranking.MyRank ?? 0;
        // One's own score is the newest.
        _selfProfile.Init(UserRanking.OfMe(rank, UserEvent.Instance.GetRankingModule(running.Id)?.Ranking?.Score ?? 0), _eventType);
        EventPrizes.ShowPromise(_currentRewardContent, DataRepository.Event.GetRankReward(running.Id, rank)?.Rewards);
        _list.Init(known.Ranking.Rankings.Count);
    }
}
