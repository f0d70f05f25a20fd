using static Game.Define;

namespace Server.Tests;

[Collection(nameof(TimeManager))]
public sealed class ShopTests : IDisposable
{
    readonly TestClock _clock = new();
    readonly Workshop _home = new();

    // Whoever comes to buy has been here for a moment.
    public ShopTests() => _clock.Advance(TimeSpan.FromSeconds(1));

    public void Dispose() => _clock.Dispose();

    User Player => _home.Player;

    int Tickets => (int)Player.GetItem(ItemType.GoldTicket);

    static DataRepository Sheets => DataRepository.Instance;

    void NextDay()
    {
        _clock.Advance(TimeSpan.FromDays(1));
        _home.Arrive();
    }

    [Fact]
    public void A_daily_pass_pays_once_for_each_day_even_if_some_were_missed()
    {
        Assert.True(DailyPasses.Start(Player, "zorvik_7day_goldticket_pass"));
        int Claim()
        {
            var mails = Player.RewardCounter;
            _home.Do("user/pass-claim", new { type = (int)PassType.GoldTicketPass });
            return Player.RewardCounter - mails;
        }
        Assert.Equal((1, 0), (Claim(), Claim()));
        for (var day = 0; day < 3; day++) NextDay();
        Assert.Equal((1, 1, 1, 0), (Claim(), Claim(), Claim(), Claim()));

        // Whoever buys again before the end loses nothing.
        DailyPasses.Start(Player, "zorvik_7day_goldticket_pass");
        var total = 4;
        for (var day = 0; day < 20; day++, NextDay()) total += Claim();
        Assert.Equal(14, total);
        DailyPasses.Start(Player, "zorvik_7day_goldticket_pass");
        Assert.Equal((1, 0), (Claim(), Claim()));
    }

    [Fact]
    public void Films_bring_a_few_gifts_a_day()
    {
        for (var film = 0; film < 5; film++) _home.Do("user/shop-buy-free", new { id = (int)ItemType.Pheromone });
        Assert.Equal((3, 3), (Player.DailyCount.Pheromone, Player.OtherRewardDatas.Count(mail => mail.RewardType == (int)ItemType.Pheromone)));
    }

    [Fact]
    public void Each_free_gift_comes_once_a_day()
    {
        JObject Claim(int gift) => _home.Do("user/free-reward-claim", new { type = gift });
        Assert.Equal((2, null), (Claim(2)["rewards"]!.Count(), Claim(2)["rewards"]));
        Claim(0);
        NextDay();
        Claim(2);
        Assert.Equal(5, Player.OtherRewardDatas.Count);
        Assert.Equal("10001", _home.Refuse("user/free-reward-claim", new { type = 4 }));
    }

    [Fact]
    public void Vip_days_add_up_and_experience_raises_the_level()
    {
        Player.Inventory[ItemType.GoldTicket] = 250;
        _home.Do("user/vip-active", new { index = 1 });
        _home.Do("user/vip-active", new { index = 0 });
        Assert.Equal((_clock.GetUtcNow().AddDays(8), 215), (Player.Vip.UntilTime, Tickets));
        _home.Do("user/vip-exp", new { index = 2 });
        Assert.Equal((250, 1, 15), (Player.Vip.Exp, Player.Vip.Level, Tickets));
        Assert.Equal(("10500", "10001", "10001"),
            (_home.Refuse("user/vip-exp", new { index = 1 }), _home.Refuse("user/vip-exp", new { index = 3 }),
                _home.Refuse("user/vip-active", new { index = -1 })));
        Player.Vip.Gain(1_000_000);
        _home.Do("user/vip-exp", new { index = 0 });
        Assert.Equal((12, 15), (Player.Vip.Level, Tickets));
    }

    [Fact]
    public void After_so_many_draws_the_rarest_prize_is_certain()
    {
        var sheet = Sheets.GachaData;
        Player.Inventory[ItemType.Bone] = sheet.BoneGachaCost * 11 - 1;
        Player.BoneCeilingCounter = sheet.BoneGachaCeiling - 4;
        var results = _home.Do("user/boneshop-gacha", new { multiple = true })["results"]!;
        Assert.Equal((10, 10, 6), (results.Count(), Player.OtherRewardDatas.Count, Player.BoneCeilingCounter));
        Assert.Equal("RANDOM_UNIQUE_SKIN", $"{Json.Read<Item[]>(results.ToString())![3] switch { EggItem egg => egg.EggType, _ => null }}");
        Assert.Equal("10500", _home.Refuse("user/boneshop-gacha", new { multiple = false }));
    }

    [Fact]
    public void Ammonites_buy_what_the_card_promises()
    {
        var shelf = Player.UserShop.AmmoniteWeeklyShop;
        var (place, goods) = (shelf.Items[2], Sheets.ShopData.AmmoniteItemData[shelf.Items[2].Id]);
        place.Discount = 10;
        var price = goods.GetPrice(10) * goods.PurchaseLimit;
        Player.Inventory[ItemType.Ammonite] = price;
        Assert.Equal("10500", _home.Refuse("user/contents-shop-buy", new { type = 1, index = 2, count = goods.PurchaseLimit + 1 }));
        _home.Do("user/contents-shop-buy", new { type = 1, index = 2, count = goods.PurchaseLimit });
        Assert.Equal((0, goods.PurchaseLimit), (Player.GetItem(ItemType.Ammonite), place.PurchaseCount));
        Assert.NotEmpty(Player.OtherRewardDatas);
    }

    [Fact]
    public void The_dearer_egg_is_the_stronger_one()
    {
        Player.Record.BestLevel = 300;
        Player.Inventory[ItemType.Ammonite] = 1000;
        var dearest = Sheets.ShopData.AmmoniteItemData.Where(goods => goods.Value.Item is EggItem { EggType: EggType.STAT }).MaxBy(goods => goods.Value.Price);
        Player.UserShop.AmmoniteDailyShop.Items = [new(dearest.Key, 0)];
        _home.Do("user/contents-shop-buy", new { type = 0, index = 0, count = 1 });
        var egg = Player.OtherRewardDatas.Single().RewardEgg!;
        Assert.Equal((1, 180), (egg.GlowLevel, egg.UnitInfo.Status.Level));
    }

    [Fact]
    public void A_shelf_is_drawn_anew_six_times_and_gets_dearer()
    {
        Player.Inventory[ItemType.GoldTicket] = 30;
        var left = new List<int>();
        for (var draw = 0; draw < 6; draw++)
        {
            _home.Do("user/contents-shop-refresh", new { type = 2 });
            left.Add(Tickets);
        }
        // Not for want of tickets: the next one would cost 16.
        Assert.Equal([30, 30, 30, 28, 24, 16], left);
        Assert.Equal("10500", _home.Refuse("user/contents-shop-refresh", new { type = 2 }));
    }

    /// <summary>The request that brings the new day still speaks of yesterday's shelf.</summary>
    [Fact]
    public void At_midnight_nobody_buys_something_else_by_mistake()
    {
        Player.Inventory[ItemType.Ammonite] = 10_000;
        NextDay();
        _home.Do("user/contents-shop-buy", new { type = 0, index = 0, count = 1 });
        Assert.Equal((10_000, 0), (Player.GetItem(ItemType.Ammonite), Player.UserShop.AmmoniteDailyShop.Items[0].PurchaseCount));
        _clock.Advance(TimeSpan.FromSeconds(1));
        _home.Do("user/contents-shop-buy", new { type = 0, index = 0, count = 1 });
        Assert.Equal(1, Player.UserShop.AmmoniteDailyShop.Items[0].PurchaseCount);
    }

    /// <summary>And whoever has beaten many before has the levels at once.</summary>
    [Fact]
    public void Each_mutant_boss_is_a_level_of_the_raid_pass()
    {
        Player.MutantBossData.Level = 49;
        _home.Arrive();
        var reply = _home.Do("user/mbr-claim", new { damage = int.MaxValue, hitInfo = new { } });
        Assert.Equal((50, 0), (Player.LevelPassData[LevelPassType.NORMALMBR1].Level, Player.LevelPassData[LevelPassType.NORMALMBR2].Level));
        Assert.Equal(50, (int)reply["LevelPassData"]!["100"]!["Level"]!);
        _home.Do("event/pass-claim-all", new { eventId = 0, passType = 100 });
        Assert.Equal(50, Player.LevelPassData[LevelPassType.NORMALMBR1].ClaimTier1);
    }
}
