namespace Server;

/// <summary>The game of tiles. The boards are played by the client; here a coin buys a game, and a game pays once.</summary>
public static class AdventureOperations
{
    const int PointsForExperience = 10;

    static AdventureData Rules => DataRepository.Event.MiniGameData;

    public static void AddTo(IDictionary<string, Operation> api)
    {
        api["event/minigame-start"] = Start;
        api["event/minigame-use-item"] = UseHelper;
        api["event/minigame-claim"] = Claim;
        api["user/event-coin-refresh"] = BringPrey;
    }

    /// <summary>Tries at the last stage count, and cost more after the first ones.</summary>
    static void Start(Call call)
    {
        var (running, record) = call.OpenEvent<AdventureUser>();
        var stage = call.Body.Int("stage");
        if (!running.IsOngoing()) throw Refusal.Over("the adventure is over");
        if (stage != record.Stage) throw Refusal.Wrong($"stage {record.Stage} comes next, not {stage}");
        if (record.IsAllClear(Rules)) throw Refusal.Wrong("every board is cleared");
        Purse.Take(call, Define.ItemType.MiniGameCoin, record.GetPrice(Rules));
        if (stage == Rules.TripleTileMaxStage) record.FinalTry++;
        call.Notes.TileGame = new() { EventId = running.Id };
        call.Include(nameof(User.Inventory));
    }

    static void UseHelper(Call call)
    {
        var type = call.Body.Enum<Define.ItemType>("type");
        if (type is < Define.ItemType.MiniGameTripleTileShuffle or > Define.ItemType.MiniGameTripleTileUndo) throw Refusal.Wrong($"{type} does not help here");
        if (call.Notes.TileGame is not { } game) throw Refusal.Wrong("no game is being played");
        if (game.Helpers.GetValueOrDefault(type) >= AdventureData.MostHelpers) throw Refusal.Short($"{type} was used {AdventureData.MostHelpers} times");
        Purse.Take(call, type, 1);
        game.Helpers[type] = game.Helpers.GetValueOrDefault(type) + 1;
        call.Include(nameof(User.Inventory));
    }

    /// <summary>Only what is better than before counts. A result that comes twice changes nothing.</summary>
    static void Claim(Call call)
    {
        var (running, record) = call.OpenEvent<AdventureUser>();
        var (score, whole) = (call.Body.Int("score"), Rules.FullScore(record.Stage));
        if (call.Notes.TileGame?.EventId != running.Id) return;
        if (score < 0 || score > whole || score % (AdventureData.TilesOfGroup * AdventureData.ScoreOfTile) != 0)
            throw Refusal.Wrong($"nobody makes {score} of {whole}");
        call.Notes.TileGame = null;

        if (score > record.MaxScore)
        {
            var gain = score - record.MaxScore;
            if (running.IsOngoing()) record.Ranking.Score += gain;
            EventMilestones.Walk(record.Milestone, running.MetaData.MilestoneData, gain / PointsForExperience);
            record.MaxScore = score;
        }
        if (score == whole && record.Stage < Rules.TripleTileMaxStage) (record.Stage, record.MaxScore) = (record.Stage + 1, 0);
        Counters.Add(call.Player, QuestConditionType.EVENT_ADVENTURE_DAILY);
        SpareGames(call.Player, running, record);
        call.Include(nameof(User.DailyCount));
    }

    /// <summary>The gift of the day is for playing. Whoever has cleared every board can't play any more, and gets it all the same.</summary>
    public static void SpareGames(User player, Event running, AdventureUser record)
    {
        if (!running.IsOngoing() || !record.IsAllClear(Rules)) return;
        var games = running.MetaData.MilestoneData.DailyQuestClearData![AdventureData.ITEM_QUEST_ID].ClearValues[0];
        Counters.Add(player, QuestConditionType.EVENT_ADVENTURE_DAILY, games);
    }

    /// <summary>Golden prey for another five coins, each time for twice as many tickets.</summary>
    static void BringPrey(Call call)
    {
        var map = call.Player.Map;
        call.Include(nameof(User.Map), nameof(User.Inventory));
        // The question may have stood there past midnight.
        if (call.IsTooLate(map.DailyCoin < Rules.DailyGetCoinCount || map.DailyCoinRefresh >= Rules.MaxRefreshCount)) return;
        Purse.Take(call, Define.ItemType.GoldTicket, Rules.GetRefreshCost(map));
        (map.DailyCoin, map.DailyCoinRefresh) = (0, map.DailyCoinRefresh + 1);
    }
}
