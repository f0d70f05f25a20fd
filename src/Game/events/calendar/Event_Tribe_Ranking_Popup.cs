namespace Game;

/// <summary>The tribes of an event, the place of one's own, and what it would bring now.</summary>
public class Event_Tribe_Ranking_Popup : UI_Popup
{
    public enum Buttons { ExitBtn, BackgroundBtn, RankRewardBtn }
    public enum Texts { NoTribeText }
    public enum Images { TouchGuard, EventIcon }

    const float SlotHeight = 200;

    RecyclingList _list = null!;
    SceneObject _loading = null!, _selfTribeProfile = null!, _myTribeRanking = null!, _currentRewardContent = null!;
    DateTimeOffset _lastFetchTime;
    int _myTribeRank, _myTribePoint;
    List<TribeRanking> _tribeRankings = [];
    Event? currentEvent;

    protected override SceneObject Panel => Part("Panel");

    public override void FirstSetting()
    {
        base.FirstSetting();
        (_loading, _selfTribeProfile) = (Part("LoadingImage"), Part("SelfTribeProfile"));
        (_myTribeRanking, _currentRewardContent) = (Part("MyTribeRanking"), Part("CurrentRewardContent"));
        _list = Object.GetInChildren<RecyclingList>(inactive: true)!;
        _list.RowHeight = SlotHeight;
        _list.Fill += (index, row) => row.Get<UI_EventTribeRankSlot>()!.InitTribeData(_tribeRankings[index], currentEvent);
        GetButton(Buttons.ExitBtn).AddButtonEvent(Exit);
        GetButton(Buttons.BackgroundBtn).AddButtonEvent(Exit);
        GetButton(Buttons.RankRewardBtn).AddButtonEvent(() =>
        {
            if (currentEvent != null) UI.ShowPopupUI<Event_Tribe_Reward_Popup>().SetEvent(currentEvent.Id);
        });
    }

    public void Request(Event named)
    {
        if (Util.IsFresh(_lastFetchTime)) return;
        currentEvent = named;
        GetImage(Images.EventIcon).Sprite = Pictures.GetEventSchedule(named)?.MainIcon;
        _loading.Active = true;
        Api.GetEventTribeRankings(named.Id, Me.TribeId ?? "").OnResult((ok, text) =>
        {
            if (!ok || !IsAlive) return;
            var reply = Json.ReadObject(text);
            if (int.TryParse($"{reply["myRank"]}", out var rank)) _myTribeRank = rank;
            if (int.TryParse($"{reply["myScore"]}", out var score)) _myTribePoint = score;
            if (reply["rankings"] is { } rows) _tribeRankings = rows.ToObject<List<TribeRanking>>()!.FindAll(row => row.Rank > 0);
            _lastFetchTime = Util.FetchTime(TimeManager.CurrentTime);
            _loading.Active = false;
            _selfTribeProfile.Active = true;
            SettingSelfProrile();
            Refresh();
        });
    }

    public void SettingSelfProrile()
    {
        var hasTribe = Services.Tribe.HasTribe;
        GetTextMesh(Texts.NoTribeText).Object.Active = !hasTribe;
        _myTribeRanking.Active = hasTribe;
        if (!hasTribe) return;
        var tribe = Services.Tribe.Data;
        _selfTribeProfile.Get<UI_EventTribeRankSlot>()!.InitTribeData(
            new()
            {
                TribeId = Me.TribeId!, Rank = _myTribeRank, Name = tribe?.Name ?? "", Tag = tribe?.Tag ?? "", Symbol = tribe?.Symbol!,
                Score = _myTribePoint,
            }, currentEvent);
        var place = _myTribeRank > 0 ? DataRepository.Event.GetTribeRankReward(currentEvent!.Id, _myTribeRank) : null;
        EventPrizes.ShowPromise(_currentRewardContent, place?.Rewards);
    }

    public void Refresh()
    {
        _list.StopMotion();
        _list.Init(_tribeRankings.Count);
    }
}
