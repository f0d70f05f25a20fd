using System.Collections;

namespace Game;

/// <summary>What all events have in common for the screens.</summary>
public static class EventUtils
{
    /// <summary>So long before its end the ranking of an event is being counted.</summary>
    static readonly TimeSpan _counting = TimeSpan.FromMinutes(10);

    static EventData Data => DataRepository.Event;

    // --- Level passes

    public static void ShowClaimAllPass(EventType eventType)
    {
        if (Me.CheckAndShowNewsletterLimit() || Data.GetEventInValid(eventType) is not { } running) return;
        var pass = UserEvent.Instance.GetMilestoneModule(running.Id)?.Milestone.LevelPass;
        var items = pass != null && running.MetaData.MilestoneData?.LevelPassData is { } data ? LevelPasses.Waiting(pass, data) : [];
        if (items.Count == 0) UI.ShowTextNotify("event_minigame_pass_noclaim");
        else ClaimAll_Popup.Ask(items, () => Api.ClaimAllLevelPass(LevelPassType.EVENT, running.Id), (claimed, _) => claimed.ForEach(UI.StartClaimEffect));
    }

    /// <summary>Whoever buys a pass after the end should know that it fills no more.</summary>
    public static void CheckPassWarn(EventType eventType, Action? onOk)
    {
        if (Data.IsOngoing(eventType)) onOk?.Invoke();
        else UI.ShowPopupUI<Event_PassWarn_Popup>().SetAction(() => onOk?.Invoke());
    }

    // --- Packs

    /// <summary>How long the packs of an event are still for sale. They go with the event.</summary>
    public static TimeSpan GetPromotionLeft(EventType eventType)
    {
        if (Data.GetEventInOngoing(eventType) is not { } running || Pictures.GetEventPromotion(running) is not { } offer) return TimeSpan.Zero;
        var end = Settings.EventPromotionStart[eventType].AddDays(offer.DayLength);
        return (end < running.EndDate ? end : running.EndDate) - TimeManager.CurrentTime;
    }

    // --- Rankings

    public static void ShowRanking(EventType type)
    {
        if (!CheckRankingCalculate(type)) UI.ShowPopupUI<Event_Ranking_Popup>().Request(type);
    }

    /// <summary>True while the ranking is being counted; the player has been told.</summary>
    public static bool CheckRankingCalculate(EventType type)
    {
        if (Data.GetEventInValid(type) is not { } running) return false;
        var left = running.EndDate - TimeManager.CurrentTime;
        if (left <= TimeSpan.Zero || left >= _counting) return false;
        UI.ShowTextNotify("event_rank_calculated");
        return true;
    }

    /// <summary>Of all rankings that have ended.</summary>
    public static IEnumerator CheckRankingRewards()
    {
        foreach (var running in Data.GetEventsInValid()) yield return CheckRankingReward(running.Type);
    }

    /// <summary>Shows what the player and the tribe have won in the ranking of an event, once a run.</summary>
    public static IEnumerator CheckRankingReward(EventType type)
    {
        if (Data.GetEventInValid(type) is not { } over || UserEvent.Instance.GetRankingModule(over.Id)?.Ranking is not { } ranking) yield break;
        var (own, tribe) = ($"{type}_Claim", $"{type}_Tribe_Claim");
        if (ranking.Rewards is { Length: > 0 } rewards && !Session.ReadData<bool>(own))
        {
            Session.WriteData(own, true);
            Api.GetRankings(over.Id).OnResult((ok, reply) =>
            {
                if (ok) UI.ShowStackablePopup<Event_Ranking_Claim_Popup>(popup => popup.SetReward(type, rewards, Json.Read<RankingInfo>(reply)?.MyRank ?? 0));
            });
            yield return null;
        }
        if (ranking.BonusRewards is not { Length: > 0 } || Session.ReadData<bool>(tribe)) yield break;
        Api.GetEventTribeRankings(over.Id, Me.TribeId ?? "").OnResult((ok, reply) =>
        {
            if (ok && int.TryParse($"{Json.ReadObject(reply)["myRank"]}", out var rank))
                Services.Tribe.SyncTribeData(true, () => ShowTribeReward(type, over.Id, rank, tribe));
        });
        yield return null;
    }

    static void ShowTribeReward(EventType type, int eventId, int rank, string flag)
    {
        Session.WriteData(flag, true);
        if (Services.Tribe.HasTribe && Data.GetTribeRankReward(eventId, rank) is { } place)
            UI.ShowStackablePopup<Event_Tribe_Ranking_Claim_Popup>(popup => popup.SetReward(type, place.Rewards));
    }

    /// <summary>Puts a screen into the clothes in which its event comes this time.</summary>
    public static void Dress(SceneObject screen, Event running)
    {
        foreach (var look in screen.GetAllInChildren<EventResourceSwapper>(inactive: true)) look.ApplyResource(running.Theme);
        if (Pictures.GetEventSchedule(running)?.MainSprite is { } picture) screen.FindChild("Banner")?.FindChild<Image>("Picture")?.Sprite = picture;
    }

    // --- Red dots

    /// <summary>Whether an event has something to collect.</summary>
    public static bool CheckRedDot(int eventId) => Data.GetEvent(eventId) is { } named && CheckRedDot(named);

    public static bool CheckRedDot(Event named) => UserEvent.Instance.GetUserEvent(named.Type) switch
    {
        BoardRewardUser board => HasNews(board, named),
        IMilestoneModule { Milestone.LevelPass: { } pass } => pass.IsClaimable(),
        _ => false,
    };

    static bool HasNews(BoardRewardUser board, Event named) =>
        board.Dice > 0
        || named.MetaData.RollingIAPData is { } offers && board.RollingIAP?.IsClaimable(offers, board) == true
        || named.Phase == EventPhase.OnGoing
            && new[] { true, false }.Any(isDaily =>
                board.Milestone?.GetClaimableQuest(Me, board.EventId, named.MetaData.MilestoneData, isDaily) is { Count: > 0 })
        || board.Milestone?.LevelPass?.IsClaimable() == true;
}
