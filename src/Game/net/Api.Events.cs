namespace Game;

/// <summary>Requests about events and the contest.</summary>
public static partial class Api
{
    public static NetworkRequest GetContestData() => Send("contest/enter");
    public static NetworkRequest GetContestLastWinner() => Send("contest/prev-result");
    public static NetworkRequest ContestEntry(int unitId) => Send("contest/submit", ("contestId", Contest.ContestId), ("unitId", unitId));
    public static NetworkRequest GetContestSeedData(ContestInfo contest) =>
        Send("contest/get-candidates", ("contestId", contest.ContestId), ("round", contest.GetRound()));
    public static NetworkRequest ContestVote(string voteUserId) =>
        Send("contest/vote", ("contestId", Contest.ContestId), ("userId", voteUserId), ("round", Contest.GetRound()));
    public static NetworkRequest ClaimAllLevelPass(LevelPassType passType, int eventId) =>
        Claim("event/pass-claim-all", ("eventId", eventId), ("passType", passType));

    /// <summary>The stones count as taken at once; a refusal gives them back.</summary>
    public static NetworkRequest ClaimEventStone(int eventId, bool isDaily)
    {
        var milestone = UserEvent.Instance.GetMilestoneModule(eventId)!.Milestone;
        var data = DataRepository.Event.GetEvent(eventId)!.MetaData.MilestoneData;
        var stone = (isDaily ? milestone.DailyStone : milestone.PeriodStone)!;
        var marks = stone.ClaimMarks;
        stone.ClaimAll(isDaily ? data.DailyStoneData! : data.PeriodStoneData!);
        return Send("event/stone-claim").OnError((_, _) => stone.ClaimMarks = marks);
    }

    public static NetworkRequest ClaimEventQuest(int eventId, int questId) => Claim("event/quest-claim", ("eventId", eventId), ("id", questId));
    public static NetworkRequest ClaimAllEventQuest(int eventId, bool isDaily) =>
        Claim("event/quest-claim-all", ("eventId", eventId), ("isDaily", isDaily));
    public static NetworkRequest PurchaseEventShop(int eventId, int index, int count) =>
        Send("event/shop", ("eventId", eventId), ("shopItemId", index), ("count", count));
    public static NetworkRequest EventShopAmber(int eventId, int shopItemId, int count) =>
        Send("event/amber-shop", ("eventId", eventId), ("shopItemId", shopItemId), ("count", count));
    public static NetworkRequest PurchaseEventGacha(int eventId, bool isMultiple) =>
        Send("event/gacha", ("eventId", eventId), ("multiple", isMultiple));
    public static NetworkRequest ClaimEventRollingIAP(int eventId, int index) => Send("event/rolling-iap-claim", ("eventId", eventId), ("id", index));
    public static NetworkRequest Event_IAP_Single(string iapKey, EventType eventType) =>
        Grant("event/iap-buy", iapKey, ("key", iapKey), ("eventId", RunningEvent(eventType)));
    public static NetworkRequest EventIAPBonusClear(EventType eventType) => Send("event/clear-bonus-iap", ("eventId", RunningEvent(eventType)));
    public static NetworkRequest MBREventBattle(MutantBossResult result) => Send("event/mbr-battle", ("result", result));
    public static NetworkRequest MBR_ClaimReward(int hurtValue, Dictionary<int, int> rewardDic, Dictionary<int, int> unitHurtDic) =>
        Send("user/mbr-claim", ("damage", hurtValue), ("rewards", rewardDic), ("hitInfo", unitHurtDic));
    public static NetworkRequest MiniGameTargetRefresh() => Send("user/event-coin-refresh", ("type", EventType.Adventure));
    public static NetworkRequest MiniGameStart(int stage) =>
        Send("event/minigame-start", ("eventId", RunningEvent(EventType.Adventure)), ("stage", stage));
    public static NetworkRequest MiniGameScoreSubmit(int score, List<int> record) =>
        Send("event/minigame-claim", ("eventId", RunningEvent(EventType.Adventure)), ("score", score),
            ("seed", Services.Adventure.RandomSeed), ("record", record));
    public static NetworkRequest MiniGameUseItem(Define.ItemType itemType) => SendBehindOpenScreen("event/minigame-use-item", ("type", itemType));
    public static NetworkRequest BoardRewardRoll(int eventId, int fixedMove) =>
        Send("event/board-reward", ("eventId", eventId), ("fixedMove", fixedMove));
    public static NetworkRequest GetRankings(int eventId) => Send("event/rankings", ("eventId", eventId));
    public static NetworkRequest GetRankings(PostApocalypseInfo info) => Send("event/rankings", ("info", info));
    public static NetworkRequest GetEventTribeRankings(int eventId, string tribeId) =>
        Send("event/tribe-rankings", ("eventId", eventId), ("tribeId", tribeId));
    public static NetworkRequest PostApocalypseStart(int eventId) => Send("event/postapocalypse-start", ("eventId", eventId));
    public static NetworkRequest PostApocalypseUseBubble(int eventId, int[] ids) =>
        Send("event/postapocalypse-use-bubble", ("eventId", eventId), ("ids", ids));
    public static NetworkRequest PostApocalypseClaim(int eventId, PostApocalypseInfo info, string message) =>
        SendBehindOpenScreen("event/postapocalypse-claim", ("eventId", eventId), ("info", info), ("msg", message));
    public static NetworkRequest ResourceExchange(Dictionary<Define.ItemType, int> inputItems, Define.ItemType outputType) =>
        Send("event/resource-exchange", ("input", inputItems), ("output", outputType));

    static ContestInfo Contest => Session.ReadData<ContestInfo>("ContestInfo")!;

    /// <summary>No event has the number 0, and the server says so.</summary>
    static int RunningEvent(EventType type) => DataRepository.Event.GetEventInValid(type)?.Id ?? 0;
}
