using Game;
using Newtonsoft.Json.Linq;

namespace Data.Tests;

public class DesignRuleTests
{
    [Theory]
    [InlineData(9, 7000, 7000)]
    [InlineData(10, 7800, 8000)]
    [InlineData(19, 17000, 19500)]
    public void Bosses_grow_on_beyond_their_table(int level, int raid, int inEvent)
    {
        int[] hp = [1, 2, 3, 4, 5, 6, 7, 8, 9, 7000];
        Assert.Equal(raid, new MutantBossRepository { BaseHp = hp }.CalculateHp(level));
        Assert.Equal(inEvent, new EventMBRData { BaseHp = hp }.CalculateHp(level));
        Assert.Equal(raid / 100 + 2, new MutantBossRepository { BaseHp = hp }.CalculateDamage(level));
    }

    [Theory]
    [InlineData(0, 10)]
    [InlineData(5, 15)]
    [InlineData(99, 109)]
    [InlineData(100, 0)]
    public void Event_bosses_pay_in_gold_bones_up_to_the_hundredth(int level, int bones) =>
        Assert.Equal(bones, new EventMBRData { BaseBone = [10] }.CalculateBone(level));

    [Theory]
    [InlineData(300, 99, 0, 99)]
    [InlineData(300, 100, 1, 0)]
    [InlineData(300, 950, 4, 50)]   // the last threshold repeats
    [InlineData(0, 950, 2, 650)]    // a threshold of nothing ends the way
    public void The_tribe_chest_climbs_by_its_thresholds(int last, long exp, int level, long rest)
    {
        var data = new TribeRepository
        {
            TribeSpecialGiftRewardTable = { [1] = [], [2] = [], [3] = [] },
            TribeSpecialGiftExpTable = { [1] = 100, [2] = 200, [3] = last },
        };
        Assert.Equal((level, rest), (data.GetChestLevel(exp), data.GetChestExp(exp)));
    }

    /// <summary>The wardrobe and the album send their readers there.</summary>
    [Fact]
    public void Machines_of_events_hold_the_looks_and_eggs_that_nobody_sells()
    {
        var events = DesignData.Load().EventData.EventMetaData;
        var prizes = events.Values.SelectMany(themes => themes.Values).SelectMany(theme => theme.ShopData?.GachaItems ?? []).ToList();
        var looks = JArray.Parse(File.ReadAllText(Path.Combine(DesignData.Folder, "..", "looks", "chat-profiles.json")));
        foreach (var look in looks.Where(look => (int)look["Tier"]! == (int)Define.CollectionTierType.Limited))
            foreach (var type in Enum.GetValues<ProfileSkinType>().Where(type => type != ProfileSkinType.SpeechBubbleArrow))
                Assert.Contains(prizes, prize => prize is ProfileSkinItem skin && skin.ProfileSkinId == (int)look["Id"]! && skin.ProfileSkinType == type);
        Assert.All(events[EventType.MBR].Values, theme =>
            Assert.Contains(theme.ShopData!.GachaItems, prize => prize is EggItem { EggType: >= Define.EggType.CHRISTMAS and < Define.EggType.AMMONITE }));
    }

    [Theory]
    [InlineData("EmojiId", "emojis")]
    [InlineData("ProfileSkinId", "chat-profiles")]
    public void Whatever_look_is_given_can_be_worn(string member, string looks)
    {
        var known = JArray.Parse(File.ReadAllText(Path.Combine(DesignData.Folder, "..", "looks", $"{looks}.json"))).Select(look => (int)look["Id"]!)
            .ToHashSet();
        var given = Directory.GetFiles(DesignData.Folder, "*.json")
            .SelectMany(sheet => JObject.Parse(File.ReadAllText(sheet)).SelectTokens($"$..{member}")).Select(id => (int)id).ToList();
        Assert.NotEmpty(given);
        Assert.All(given, id => Assert.Contains(id, known));
    }

    [Theory]
    [InlineData(0, 100, 100)]
    [InlineData(15, 100, 85)]
    [InlineData(40, 100, 60)]
    [InlineData(100, 100, 0)]
    public void Discounts_are_cut_to_whole_prices(int discount, int price, int paid) =>
        Assert.Equal(paid, new ShopItem(new(), price, 1).GetPrice(discount));

    [Theory]
    [InlineData(ShopContainerType.AmmoniteDaily, 2, 0)]
    [InlineData(ShopContainerType.AmmoniteDaily, 3, 2)]
    [InlineData(ShopContainerType.AmmoniteMonthly, 5, 8)]
    [InlineData((ShopContainerType)9, 5, 0)]
    public void The_fourth_refresh_costs_and_each_further_one_doubles(ShopContainerType shop, int made, int cost) =>
        Assert.Equal(cost, ShopRepository.GetRefreshCost(shop, made));

    [Theory]
    [InlineData(0, 10, 20, 0, false)]      // before the first chest nothing is shown as waited
    [InlineData(1, 10, 20, 1 / 3f, false)]
    [InlineData(1, 29, 1, 29 / 30f, true)] // the lid begins to move ahead of time
    [InlineData(1, 40, 0, 4 / 3f, true)]
    [InlineData(2, 40, 0, 1, false)]       // all taken
    public void Supply_chests_open_one_after_another(int taken, int minutes, int left, float percent, bool available)
    {
        using var clock = new TestClock();
        var player = new User { DailyCount = { SupplyProgress = taken, SupplyClaimedTime = TimeManager.CurrentTime } };
        var data = new SupplyData { SupplyRewards = { [0] = new() { NeedMinuet = 30 }, [1] = new() { NeedMinuet = 30 } } };
        clock.Advance(TimeSpan.FromMinutes(minutes));

        Assert.Equal(TimeSpan.FromMinutes(left), data.GetRemainTime(player));
        Assert.Equal(percent, data.GetAchievePercent(player), 5);
        Assert.Equal(available, data.IsAchieveAvailable(player, ahead: TimeSpan.FromMinutes(2)));
    }

    [Theory]
    [InlineData("zorvik_gold_ticket_package_3", 50, 4.99f, true)]
    [InlineData("zorvik_everlastfever_food", 200, 19.99f, false)]
    [InlineData("zorvik_beginner_package_1", 10, 0.99f, false)]
    public void The_store_catalogue_follows_from_the_sheet(string id, int experience, float price, bool consumable)
    {
        var data = new IAPAdditionalRepository { IAPAdditionalDatas = { [id] = new() { VIPExp = experience } } };
        Assert.Equal(new(id, price, consumable), data.GetStoreProducts()[0]);
    }
}
