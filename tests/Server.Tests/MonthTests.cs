namespace Server.Tests;

/// <summary>Whoever pays for everything and collects nothing has it all in the end, once.</summary>
[Collection(nameof(TimeManager))]
public sealed class MonthTests : IDisposable
{
    /// <summary>Until the first event comes round again.</summary>
    const int Month = 27;
    const int Later = 14;

    static readonly Dictionary<EventType, string> _products = new()
    {
        [EventType.Adventure] = "mini", [EventType.MBR] = "mbr", [EventType.BoardReward] = "board", [EventType.BestHunter] = "besthunter",
        [EventType.PostApocalypse] = "postapocalypse",
    };

    readonly TestClock _clock = new();
    readonly Workshop _home = new();

    /// <summary>Whatever was paid for or won.</summary>
    readonly List<Item> _owed = [];
    readonly HashSet<int> _rounds = [];

    public void Dispose() => _clock.Dispose();

    User Player => _home.Player;

    static Dictionary<string, List<Item>> Goods => DataRepository.Instance.IAPData.IAP;

    [Theory]
    [InlineData(1)]
    [InlineData(5)]
    public void What_nobody_collects_in_a_month_arrives_once(int daysBetweenVisits)
    {
        BuyPasses();
        var tribe = new Tribe { Data = new() { Id = "friends" } };
        tribe.Add(Player, TribeRole.Master, _clock.GetUtcNow());
        _home.Desk.Add(tribe.Data.Id, tribe);
        for (var day = 0; day < Month; day += daysBetweenVisits)
        {
            _home.Do("user/refresh", new { });
            _home.Arrive();
            if (ContestWeek.StateAt(_clock.GetUtcNow()) == ContestState.Application) WinContest();
            foreach (var running in DataRepository.Event.GetEventsInOngoing().Where(running => _rounds.Add(running.Id))) TakePart(running);
            _clock.Advance(TimeSpan.FromDays(daysBetweenVisits));
        }
        _clock.Advance(TimeSpan.FromDays(Later));
        for (var visit = 0; visit < 2; visit++) _home.Arrive();
        OweDays(Player.Attendance.NewUser!);

        Assert.Superset(_products.Keys.ToHashSet(), _rounds.Select(id => DataRepository.EventSchedule.FindRound(id)!.Type).ToHashSet());
        Assert.Equal(Count(_owed.Select(item => (item.Type, item.Amount))), Count(Arrived));
    }

    void GoTo(DateTimeOffset time)
    {
        _clock.Advance(time - _clock.GetUtcNow());
        _home.Arrive();
    }

    /// <summary>The page of the quest pass is never shut: the next one begins with the day on which the last one ends.</summary>
    [Fact]
    public void A_row_that_is_bought_at_the_end_of_a_pass_counts_for_the_next()
    {
        GoTo(Player.Quests.LevelPass.ExpireAt!.Value);
        Buy("user/iap-buy", "zorvik_quest_pass_1", new { key = "zorvik_quest_pass_1", transactionId = "zorvik_quest_pass_1" });
        Assert.Equal((LevelPassTierType.Tier2, _clock.GetUtcNow().AddDays(28)), (Player.Quests.LevelPass.Tier, Player.Quests.LevelPass.ExpireAt));
    }

    /// <summary>A whole year ahead the same events run, and all passes of today seem to be over.</summary>
    [Fact]
    public void One_visit_with_a_clock_that_is_ahead_ends_no_pass()
    {
        var now = _clock.GetUtcNow();
        GoTo(now.AddDays(7));
        foreach (var product in new[] { "zorvik_quest_pass_1", "zorvik_event_board_pass1" })
            Buy(product.Contains("event") ? "event/iap-buy" : "user/iap-buy", product,
                new { key = product, eventId = DataRepository.Event.GetEventInValid(EventType.BoardReward)!.Id, transactionId = product });
        _home.Notes.Events.BoardReward!.GoldDice = 5;
        GoTo(now.AddDays(7 + 52 * 7));
        Assert.Equal((0, 0), ((int)Player.Quests.LevelPass.Tier, (int)_home.Notes.Events.BoardReward.Milestone.LevelPass!.Tier));
        GoTo(now.AddDays(8));
        var board = _home.Notes.Events.BoardReward;
        Assert.Equal((LevelPassTierType.Tier2, LevelPassTierType.Tier3, 5), (Player.Quests.LevelPass.Tier, board.Milestone.LevelPass!.Tier, board.GoldDice));
    }

    /// <summary>The pass before it may have run on that day.</summary>
    [Theory]
    [InlineData(5)]
    [InlineData(20)]
    [InlineData(60)]
    public void One_visit_with_a_clock_that_is_behind_ends_no_pass(int days)
    {
        GoTo(Player.Quests.LevelPass.ExpireAt!.Value.AddDays(3));
        GoTo(Player.Quests.LevelPass.ExpireAt!.Value.AddDays(3));
        Player.Quests.LevelPass.Level = 7;
        var (pass, now) = ((7, Player.Quests.LevelPass.ExpireAt), _clock.GetUtcNow());
        GoTo(now.AddDays(-days));
        Assert.InRange(Player.Quests.LevelPass.ExpireAt!.Value, _clock.GetUtcNow(), _clock.GetUtcNow().AddDays(28));
        GoTo(now.AddDays(1));
        Assert.Equal(pass, (Player.Quests.LevelPass.Level, Player.Quests.LevelPass.ExpireAt));
    }

    /// <summary>The update came while it ran.</summary>
    [Fact]
    public void An_event_in_other_clothes_goes_on()
    {
        GoTo(new(2027, 7, 20, 12, 0, 0, TimeSpan.Zero));
        var (round, mine) = (DataRepository.Event.GetEventInValid(EventType.MBR)!, _home.Notes.Events.MbrEvent!);
        (mine.EventId, mine.ShopPoint) = (Event.CreateId(round.StartDate, EventType.MBR, 8), 500);
        GoTo(round.EndDate.AddHours(1));
        Assert.Equal((round.Id, 500), (_home.Notes.Events.MbrEvent!.EventId, _home.Notes.Events.MbrEvent.ShopPoint));
    }

    /// <summary>Between two rounds nobody has use for dice. Those that are left over wait too.</summary>
    [Fact]
    public void Coins_that_come_when_their_event_is_over_count_in_its_next_round()
    {
        GoTo(new(2026, 12, 28, 12, 0, 0, TimeSpan.Zero));
        var round = DataRepository.Event.GetEventInValid(EventType.BoardReward)!;
        var (start, product) = (_home.Notes.Events.BoardReward!.Dice, "zorvik_event_board_rolling1");
        Buy("event/iap-buy", product, new { key = product, eventId = round.Id, transactionId = product });
        GoTo(round.ValidDate);
        _home.Do("user/mailbox-claim-all", new { });
        Assert.Empty(Player.OtherRewardDatas);
        GoTo(round.CreateNextEvent()!.StartDate);
        Assert.Equal(start + start + 44 + 11, _home.Notes.Events.BoardReward!.Dice);
    }

    /// <summary>Also for those who miss a round. Golden bones end, as their shop says.</summary>
    [Fact]
    public void What_an_event_leaves_is_good_for_its_next_round()
    {
        UserEvent mine = _home.Notes.Events;
        GoTo(new(2027, 1, 12, 12, 0, 0, TimeSpan.Zero));
        var bubbles = mine.MbrEvent!.BubbleTicket;
        (mine.MbrEvent.ShopPoint, mine.PostApocalypse!.ShopPoint, mine.PostApocalypse.FlowerAmber) = (500, 30, 7);
        GoTo(_clock.GetUtcNow().AddDays(8 * 7));
        Assert.Equal((0, 2 * bubbles, 30, 7),
            (mine.MbrEvent.ShopPoint, mine.MbrEvent.BubbleTicket, mine.PostApocalypse.ShopPoint, mine.PostApocalypse.FlowerAmber));
    }

    /// <summary>In the mailbox, or at once where it cannot wait there.</summary>
    IEnumerable<(Define.ItemType Type, int Amount)> Arrived =>
    [
        .. Player.OtherRewardDatas.Select(mail =>
            ((Define.ItemType)mail.RewardType, mail.FeverType == 0 ? mail.RewardValue : mail.RewardValue / FeverTime.BoostMinutes)),
        .. Player.Medals.Select(_ => (Define.ItemType.Medal, 1)),
        .. Player.Emojis.Select(_ => (Define.ItemType.Emoji, 1)),
        .. Player.HomeSkin.HomeSkins.Select(_ => (Define.ItemType.HomeSkin, 1)),
    ];

    static IEnumerable<string> Count(IEnumerable<(Define.ItemType Type, int Amount)> items) =>
        items.GroupBy(item => item.Type, item => Math.Max(1, item.Amount)).OrderBy(group => group.Key).Select(group => $"{group.Key} {group.Sum()}");

    void Buy(string path, string product, object body)
    {
        _home.Sales[product] = new Sale { Product = product };
        _home.Do(path, body);
        _home.Sales.Remove(product);
    }

    void BuyPasses()
    {
        foreach (var pass in DailyPasses.All)
        {
            Buy("user/iap-buy", pass.Product, new { key = pass.Product, transactionId = pass.Product });
            for (var day = 0; day < pass.Days; day++) _owed.AddRange(Goods[pass.Product]);
        }
        Buy("user/iap-buy", "zorvik_quest_passpack_1", new { key = "zorvik_quest_passpack_1", transactionId = "zorvik_quest_passpack_1" });
        Player.Quests.LevelPass.AddProgress(DataRepository.Instance.QuestData.LevelPassProgress, int.MaxValue / 2);
        Owe(LevelPasses.DataOf(LevelPassType.QUEST));
    }

    /// <summary>For coming back.</summary>
    void OweDays(AttendanceData days)
    {
        var gifts = DataRepository.Instance.AttendanceData;
        _owed.AddRange(gifts.DailyRewards[AttendanceType.NEW].Take(days.AccumulatedDays).SelectMany(day => day));
        if (days.MaxContinuousDays >= 7) _owed.AddRange(gifts.New7DaysRewards);
    }

    void Owe(List<LevelPassData> rows) => _owed.AddRange(rows.SelectMany(row => row.RewardTable).SelectMany(level => level));

    /// <summary>With the most votes in each round, and the own creature for a favourite.</summary>
    void WinContest()
    {
        var id = ContestWeek.IdOf(_clock.GetUtcNow());
        var week = ContestWeek.Of(_home.Desk, id, _clock.GetUtcNow());
        week.Enter(id, Player, new(), _clock.GetUtcNow());
        for (var round = 1; round <= ContestWeek.FinalRound; round++) week.Entries[^1].AddVotes(round, 10_000);
        _home.Notes.Contest = new() { Id = id, Pick = Player.Id };
        _owed.Add(new Item(Define.ItemType.Ammonite, 50_000 + 5000));
    }

    /// <summary>Wins the event, walks its whole pass and buys all rows and each step of its chain.</summary>
    void TakePart(Event running)
    {
        var (record, data) = (_home.Notes.Events.GetUserEvent(running.Type)!, running.MetaData);
        if (record is IRankingModule { Ranking: { } ranking })
        {
            ranking.Score = 1e12;
            foreach (var places in new[] { data.RankingData?.Rewards, data.RankingData?.BonusRewards })
                _owed.AddRange(EventData.FindRow(places, 1)?.Rewards ?? []);
        }
        if (!_products.TryGetValue(running.Type, out var name)) return;

        void BuyAll(Func<Item, bool> isWanted)
        {
            foreach (var product in Goods.Keys.Where(key => key.StartsWith($"zorvik_event_{name}_", StringComparison.Ordinal)
                && Goods[key].Exists(item => isWanted(item))))
                Buy("event/iap-buy", product, new { key = product, eventId = running.Id, transactionId = product });
        }
        BuyAll(item => item is LevelPassItem { LevelUp: false });
        EventMilestones.Walk(((IMilestoneModule)record).Milestone, data.MilestoneData, int.MaxValue / 2);
        Owe(data.MilestoneData.LevelPassData!);
        if (record is not IRollingIAPModule) return;
        BuyAll(item => item.Type == Define.ItemType.RollingProduct);
        _owed.AddRange(data.RollingIAPData.Products.SelectMany(step => step.Items));
    }
}
