using static Game.Define;

namespace Server.Tests;

[Collection(nameof(TimeManager))]
public sealed class EventTests : IDisposable
{
    static readonly DateTimeOffset _hunterWeek = new(2026, 12, 28, 12, 0, 0, TimeSpan.Zero);
    static readonly DateTimeOffset _resourceWeek = new(2026, 12, 22, 12, 0, 0, TimeSpan.Zero);
    static readonly DateTimeOffset _raidWeek = new(2027, 1, 5, 12, 0, 0, TimeSpan.Zero);

    readonly TestClock _clock = new();
    readonly Workshop _home = new();

    public void Dispose() => _clock.Dispose();

    User Player => _home.Player;

    UserEvent Events => _home.Notes.Events;

    void GoTo(DateTimeOffset time)
    {
        _clock.Advance(time - _clock.GetUtcNow());
        _home.Arrive();
    }

    int IdOf(EventType type) => DataRepository.Event.GetEventInValid(type)!.Id;

    /// <summary>Whoever opens the calendar finds something on, whatever the day.</summary>
    [Fact]
    public void The_calendar_never_ends()
    {
        for (var day = 0; day < 400; day++)
        {
            GoTo(_resourceWeek.AddDays(day));
            var main = DataRepository.Event.GetEventsInOngoing()
                .Where(running => running.Type is EventType.MBR or EventType.Adventure or EventType.BoardReward or EventType.PostApocalypse);
            Assert.Single(main);
            Assert.All(DataRepository.Event.GetEventsInValid(), running => Assert.Equal(running.Id, Events.GetUserEvent(running.Type)!.EventId));
        }
    }

    [Fact]
    public void Goods_of_an_event_are_bought_by_their_place_as_long_as_coins_and_stock_last()
    {
        GoTo(_hunterWeek);
        var (id, hunter) = (IdOf(EventType.BestHunter), Events.BestHunter!);
        var (place, goods) = DataRepository.Event.GetEvent(id)!.MetaData.ShopData.ShopItems.Values.Index()
            .First(row => row.Item.PurchaseLimit is > 1 and < 100 && row.Item.Item.Type == ItemType.GoldTicket);
        void Buy(int count) => _home.Do("event/shop", new { eventId = id, shopItemId = place, count });

        hunter.ShopPoint = goods.Price * 2 - 1;
        Assert.Equal("10500", _home.Refuse("event/shop", new { eventId = id, shopItemId = place, count = 2 }));
        hunter.ShopPoint = 10_000;
        Buy(2);
        Buy(goods.PurchaseLimit - 1);
        Assert.Equal((2, 10_000 - 2 * goods.Price), (hunter.Shop.Items[place].PurchaseCount, hunter.ShopPoint));
        Assert.Equal([2 * goods.Item.Amount], Player.OtherRewardDatas.Select(mail => mail.RewardValue));
    }

    [Fact]
    public void After_so_many_draws_the_prize_on_show_is_certain()
    {
        GoTo(_raidWeek);
        var (running, mine) = (DataRepository.Event.GetEventInValid(EventType.MBR)!, Events.MbrEvent!);
        (mine.ShopPoint, mine.Shop.CeilingCount) = (10, running.MetaData.ShopData.GachaCeiling - 1);
        _home.Do("event/gacha", new { eventId = running.Id, multiple = false });
        Assert.Equal(0, mine.Shop.CeilingCount);
    }

    /// <summary>A new version may bring goods while the event runs.</summary>
    [Fact]
    public void Goods_that_are_new_on_the_shelf_can_be_bought_by_those_who_have_been_there_before()
    {
        GoTo(_hunterWeek);
        var (id, hunter) = (IdOf(EventType.BestHunter), Events.BestHunter!);
        hunter.Shop.Items[^1].PurchaseCount = 1;
        hunter.Shop.Items.RemoveAt(0);
        hunter.ShopPoint = 1_000_000;
        _home.Arrive();
        _home.Do("event/shop", new { eventId = id, shopItemId = 0, count = 1 });
        Assert.Equal((1, 1), (hunter.Shop.Items[0].PurchaseCount, hunter.Shop.Items[^1].PurchaseCount));
    }

    /// <summary>After the end nothing moves any more, and the prize comes by itself, once.</summary>
    [Fact]
    public void A_place_in_the_ranking_is_paid_and_shown_once()
    {
        GoTo(_hunterWeek);
        var id = IdOf(EventType.BestHunter);
        Assert.Null((int?)_home.Do("event/rankings", new { eventId = id })["MyRank"]);
        Events.BestHunter!.Ranking.Score = 1_000_000;
        var ranking = _home.Do("event/rankings", new { eventId = id });
        Assert.Equal((1, 100, "ada"), ((int)ranking["MyRank"]!, ranking["Rankings"]!.Count(), (string)ranking["Rankings"]![0]!["UserId"]!));

        GoTo(DataRepository.Event.GetEvent(id)!.EndDate.AddMinutes(1));
        _home.Arrive();
        Assert.Equal([60, 20], Player.OtherRewardDatas.Select(mail => mail.RewardValue));
        Assert.Equal(MedalTier.Master, Player.Medals.Single().Tier);

        // Whoever has left before the game could show it is told the next time.
        _home.Do("event/userevent-get", new { });
        EventResult.Forget(_home.Notes);
        Assert.Equal(3, Events.BestHunter!.Ranking.Rewards!.Length);
        _home.Do("event/rankings", new { eventId = id });
        EventResult.Forget(_home.Notes);
        Assert.Null(Events.BestHunter!.Ranking.Rewards);
        Assert.Equal(2, Player.OtherRewardDatas.Count);
    }

    /// <summary>The next round has begun meanwhile.</summary>
    [Fact]
    public void Who_comes_back_late_finds_the_prize_in_the_mailbox()
    {
        GoTo(_hunterWeek);
        Events.BestHunter!.Ranking.Score = 1_000_000;
        GoTo(_hunterWeek.AddDays(70));
        Assert.Equal(2, Player.OtherRewardDatas.Count);
        Assert.Equal(0, Events.BestHunter!.Ranking.Score);
    }

    [Theory]
    [InlineData(30, 0, 2, 0, ItemType.Metal, 6)]     // 30 thatch and 2 claws for metal of 5 each
    [InlineData(4, 0, 0, 0, ItemType.Metal, 0)]      // too little for one: nothing is taken
    [InlineData(0, 0, 0, 1, ItemType.Thatch, 5)]
    [InlineData(0, 0, 3, 1, ItemType.Claw, 2)]       // claws for claws count nothing
    public void Resources_are_exchanged_by_their_worth(int thatch, int hide, int claw, int metal, ItemType output, int gained)
    {
        GoTo(_resourceWeek);
        ItemType[] types = [ItemType.Thatch, ItemType.Hide, ItemType.Claw, ItemType.Metal];
        int[] given = [thatch, hide, claw, metal];
        foreach (var type in types) Player.Inventory[type] = 50;
        _home.Do("event/resource-exchange", new { input = types.Zip(given).ToDictionary(pair => $"{pair.First}", pair => pair.Second), output = (int)output });
        Assert.Equal(types.Zip(given, (type, amount) => type == output ? 50 + gained : gained == 0 ? 50 : 50 - amount), types.Select(Player.GetItem));
    }

    [Fact]
    public void What_an_event_sells_is_granted_once()
    {
        GoTo(_hunterWeek);
        var (id, hunter) = (IdOf(EventType.BestHunter), Events.BestHunter!);
        void Buy(string product)
        {
            _home.Sales[product] = new Sale { Product = product };
            foreach (var _ in new[] { 1, 2 }) _home.Do("event/iap-buy", new { key = product, eventId = id, transactionId = product });
        }

        Buy("zorvik_event_besthunter_food_fever");
        Assert.Equal(TimeSpan.FromDays(7).TotalSeconds, Player.Fever.GetRemainingTime(EventType.BestHunter, FeverType.EventFood), 5d);
        Buy("zorvik_event_besthunter_pass_2");
        hunter.Milestone.LevelPass!.Level = 2;
        foreach (var _ in new[] { 1, 2 }) _home.Do("event/pass-claim-all", new { eventId = id, passType = 0 });
        Assert.Equal((2, 2, 0), hunter.Milestone.LevelPass.ClaimMarks);
        // Two levels in both rows; coins of the event are at hand at once.
        Assert.Equal((3, 10), (Player.OtherRewardDatas.Count, hunter.ShopPoint));
    }

    /// <summary>Forty as strong as the player's best go against it.</summary>
    [Theory]
    [InlineData(30)]
    [InlineData(100)]
    [InlineData(400)]
    public void The_first_boss_of_a_raid_holds_out_for_some_blows(int best)
    {
        Player.Record.BestLevel = best;
        GoTo(_raidWeek);
        Assert.InRange(DataRepository.Event.MBRData.CalculateHp(Events.MbrEvent!.BossData.Level) / (40f * best / 3), 1.5f, 5);
    }

    [Fact]
    public void The_first_pack_of_golden_bones_is_doubled_until_enough_was_bought_to_begin_again()
    {
        GoTo(_raidWeek);
        var (id, raid, sale) = (IdOf(EventType.MBR), Events.MbrEvent!, 0);
        int Buy()
        {
            var (before, product, transactionId) = (raid.ShopPoint, "zorvik_event_mbr_goldbone_6", $"{++sale}");
            _home.Sales[transactionId] = new Sale { Product = product };
            _home.Do("event/iap-buy", new { key = product, eventId = id, transactionId });
            return raid.ShopPoint - before;
        }
        Assert.Equal((7000, 3500), (Buy(), Buy()));
        _home.Do("event/clear-bonus-iap", new { eventId = id });
        Assert.Equal((7000, 3500), (Buy(), Buy()));
    }

    [Fact]
    public void The_same_pack_brings_another_look_each_month()
    {
        for (var months = 0; months < 4; months++)
        {
            GoTo(_raidWeek.AddDays(7 + 28 * months));
            _home.Sales[$"{months}"] = new Sale { Product = "zorvik_event_postapocalypse_promo_1" };
            _home.Do("event/iap-buy", new
            {
                key = "zorvik_event_postapocalypse_promo_1", eventId = IdOf(EventType.PostApocalypse), transactionId = $"{months}",
            });
            Assert.Equal(months + 1, Player.ProfileSkin.ProfileSkins.Count);
        }
    }

    [Fact]
    public void All_amber_can_be_exchanged_at_once()
    {
        GoTo(_raidWeek.AddDays(7));
        var (id, record) = (IdOf(EventType.PostApocalypse), Events.PostApocalypse!);
        record.FlowerAmber = 5 * 250;
        _home.Do("event/amber-shop", new { eventId = id, shopItemId = 1, count = 250 });
        Assert.Equal((0, 2500), (record.FlowerAmber, record.ShopPoint));
        Assert.Equal("10500", _home.Refuse("event/amber-shop", new { eventId = id, shopItemId = 1, count = int.MaxValue }));
    }

    [Fact]
    public void A_bubble_bursts_when_its_wearer_falls_and_saves_nobody_twice()
    {
        GoTo(_raidWeek.AddDays(7));
        var (id, unit) = (IdOf(EventType.PostApocalypse), _home.AddGrown(hp: 50));
        void Report(int hurt) =>
            _home.Do("event/postapocalypse-claim", new { eventId = id, info = new PostApocalypseInfo { Hurts = { [unit.Id] = hurt } } });

        _home.Do("event/postapocalypse-use-bubble", new { eventId = id, ids = new[] { unit.Id } });
        Report(49);
        Report(50);
        Assert.Equal(0, unit.Status.Hurt);
        Report(50);
        Assert.Null(Player.GetUnit(unit.Id));
    }

    [Fact]
    public void A_stage_that_outlasts_its_event_pays_but_moves_no_ranking()
    {
        GoTo(_raidWeek.AddDays(7));
        var (wasteland, record) = (DataRepository.Event.GetEventInValid(EventType.PostApocalypse)!, Events.PostApocalypse!);
        (long Score, int Claws) Win()
        {
            var before = (record.Ranking.Score, record.ShopPoint);
            _home.Do("event/postapocalypse-start", new { eventId = wasteland.Id });
            var info = new PostApocalypseInfo { Stage = record.Progress.Stage, BossDamage = int.MaxValue };
            Assert.True((bool)_home.Do("event/postapocalypse-claim", new { eventId = wasteland.Id, info })["isClear"]!);
            return ((long)(record.Ranking.Score - before.Score), record.ShopPoint - before.ShopPoint);
        }

        Assert.Equal((500, 20), Win());
        GoTo(wasteland.EndDate.AddMinutes(1));
        Assert.Equal((0, 24), Win());
    }

    /// <summary>This is the one refusal after which the game goes on.</summary>
    [Fact]
    public void Whoever_comes_too_late_hears_that_the_event_is_over()
    {
        GoTo(_raidWeek);
        var raid = DataRepository.Event.GetEventInValid(EventType.MBR)!;
        GoTo(raid.EndDate);
        Assert.Equal("10301", _home.Refuse("event/mbr-battle", new { result = new MutantBossResult { EventId = raid.Id } }));
        _home.Do("event/clear-bonus-iap", new { eventId = raid.Id });
        GoTo(raid.ValidDate);
        foreach (var path in new[] { "event/clear-bonus-iap", "event/gacha", "event/postapocalypse-start", "event/rankings" })
            Assert.Equal("10301", _home.Refuse(path, new { eventId = raid.Id }));
    }

    [Fact]
    public void Six_gifts_a_day_come_one_after_the_other()
    {
        GoTo(new(2026, 12, 24, 0, 0, 1, TimeSpan.Zero));
        var steps = DataRepository.Instance.SupplyData.SupplyRewards;
        for (var i = 0; i < steps.Count; i++)
        {
            _clock.Advance(TimeSpan.FromSeconds(steps[i].GetSec() - 1));
            _home.Do("user/supply-claim", new { });
            Assert.Equal(i, Player.DailyCount.SupplyProgress);
            _clock.Advance(TimeSpan.FromSeconds(2));
            foreach (var _ in new[] { 1, 2 }) _home.Do("user/supply-claim", new { });
            Assert.Equal(i + 1, Player.DailyCount.SupplyProgress);
        }
        Assert.Equal(steps.Count, Player.OtherRewardDatas.Count);
    }

    /// <summary>A coin buys a game, a game pays once, and only what is better than before.</summary>
    [Fact]
    public void Games_of_tiles_are_paid_for_and_count_once()
    {
        GoTo(_resourceWeek);
        var (id, record) = (IdOf(EventType.Adventure), Events.Adventure!);
        void Play(int score)
        {
            _home.Do("event/minigame-start", new { eventId = id, stage = record.Stage });
            for (var i = 0; i < 2; i++) _home.Do("event/minigame-claim", new { eventId = id, score, seed = 1, record = new[] { 1 } });
        }

        Assert.Equal("10500", _home.Refuse("event/minigame-start", new { eventId = id, stage = 0 }));
        Player.Inventory[ItemType.MiniGameCoin] = 12;
        Assert.Equal("10001", _home.Refuse("event/minigame-start", new { eventId = id, stage = 1 }));
        Play(300);
        Play(120);
        Assert.Equal((300.0, 300, 0), (record.Ranking.Score, record.MaxScore, record.Stage));
        Play(450);
        Assert.Equal((450.0, 0, 1, 9), (record.Ranking.Score, record.MaxScore, record.Stage, Player.GetItem(ItemType.MiniGameCoin)));

        // The sixth try at the last stage costs five.
        record.Stage = DataRepository.Event.MiniGameData.TripleTileMaxStage;
        for (var i = 0; i < 5; i++) Play(30 * i);
        Assert.Equal("10500", _home.Refuse("event/minigame-start", new { eventId = id, stage = record.Stage }));
        Assert.Equal((5, 4), (record.FinalTry, Player.GetItem(ItemType.MiniGameCoin)));

        // Then there is nothing left to play, but still the gift of each day.
        Player.Inventory[ItemType.MiniGameCoin] = 5;
        Play(DataRepository.Event.MiniGameData.FullScore(record.Stage));
        GoTo(_resourceWeek.AddDays(1));
        _home.Do("event/quest-claim", new { eventId = id, id = AdventureData.ITEM_QUEST_ID });
        Assert.True(Assert.Single(record.Milestone.DailyQuest!).IsClaim);
    }

    [Fact]
    public void New_golden_prey_costs_twice_as_much_each_time()
    {
        GoTo(_resourceWeek);
        Player.Inventory[ItemType.GoldTicket] = 7;
        Assert.True((bool)_home.Do("user/event-coin-refresh", new { type = 2 })["GaveNothing"]!);
        for (var i = 0; i < 2; i++)
        {
            Player.Map.DailyCoin = 5;
            _home.Do("user/event-coin-refresh", new { type = 2 });
        }
        Assert.Equal((0, 2, 1), (Player.Map.DailyCoin, Player.Map.DailyCoinRefresh, Player.GetItem(ItemType.GoldTicket)));
    }

    /// <summary>Golden dice make every roll certain.</summary>
    [Theory]
    [InlineData(0, 5, 0, 0)]      // the stone that doubles
    [InlineData(5, 1, 20, 0)]     // twice the ten of a first visit
    [InlineData(7, 5, 200, 0)]    // twice the bank
    [InlineData(23, 1, 140, 0)]   // a fourth round pays the bank, and never twice
    [InlineData(23, 2, 160, 0)]   // and on to the first stone
    public void A_roll_brings_what_its_stone_promises(int from, int face, int coins, int bank)
    {
        GoTo(_hunterWeek);
        var (id, board) = (IdOf(EventType.BoardReward), Events.BoardReward!);
        (board.CurrentPosition, board.GoldDice, board.Dice, board.Lap, board.Bank, board.Multiplier) = (from, 1, 0, 3, coins == 0 ? 0 : 100, 2);
        var reply = _home.Do("event/board-reward", new { eventId = id, fixedMove = face });
        Assert.Equal((face, coins), ((int)reply["diceNum"]!, (int?)reply["gainCoin"] ?? 0));
        Assert.Equal((coins, coins, (from + face) % 24), (board.ShopPoint, (int)board.Ranking.Score, board.CurrentPosition));
        Assert.Equal(from == 23 ? (4, 1) : (3, 0), (board.Lap, board.Dice));
        Assert.Equal(from + face == 5 ? 2 : 1, board.Multiplier);
        if (from != 5) Assert.Equal(bank, board.Bank);
        Assert.Equal("10500", _home.Refuse("event/board-reward", new { eventId = id, fixedMove = face }));
    }
}
