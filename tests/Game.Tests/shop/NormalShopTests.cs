using Engine;
using static Game.Define;

namespace Game.Tests;

public class NormalShopTests : HomeTest
{
    /// <summary>The shop on a tab, with its page above it.</summary>
    static T OpenPage<T>(int tab) where T : UI_Popup
    {
        Open<IAP_NormalShop_Popup>(shop => shop.FirstShowPopup(tab));
        return UI.Slot<T>()!;
    }

    static void Own(PassType type, int days, int begun, int taken) =>
        User.Me.PassData = [new() { PassType = type, PeriodValue = days, StartTime = TimeManager.Instance.GetToday().AddDays(-begun), RewardCount = taken }];

    static bool HasDot(string tab) => Part(UI.Slot<IAP_NormalShop_Popup>()!, tab).Child(0)!.Active;

    [Fact]
    public void A_pass_gives_its_share_once_a_day()
    {
        Own(PassType.RedPheromone, days: 7, begun: 3, taken: 3);
        Server.KeepPlayer();
        var page = OpenPage<IAP_RedPheromone_Popup>(3);
        Assert.Equal(("Collect", "Days left: 4", "30 days", true),
            (TextOf(page, "Pass7_Text"), TextOf(page, "Pass7_ValidDayText"), TextOf(page, "Pass30_ValidDayText"), HasDot("RedPheromoneBtn")));
        Tap(page, "Pass7Btn");
        Assert.True(Comes(() => !HasDot("RedPheromoneBtn")));
        Assert.Equal("Days left: 3", TextOf(page, "Pass7_ValidDayText"));
        Tap(page, "Pass7Btn");
        Assert.Equal((Words("noti_text_16"), 1), (Toast, Server.Asked.Count(request => request.Path == "user/pass-claim")));
        Assert.Equal((int)ItemType.RedPheromone, User.Me.OtherRewardDatas[^1].RewardType);
    }

    [Fact]
    public void A_share_of_one_pass_leaves_the_film_on_another_tab_its_dot()
    {
        Own(PassType.GoldTicketPass, days: 7, begun: 3, taken: 3);
        Server.KeepPlayer();
        Tap(OpenPage<IAP_GoldTicket_Popup>(0), "Pass7Btn");
        Assert.True(Comes(() => !HasDot("RVTicketBtn")));
        Assert.True(HasDot("PheromoneBtn"));
    }

    [Fact]
    public void A_surprise_egg_shows_what_it_is()
    {
        Own(PassType.RandomEggPass_14, days: 14, begun: 0, taken: 0);
        Server.KeepPlayer();
        var page = OpenPage<IAP_EggPass_Popup>(2);
        Tap(page, "Random14DayBtn");
        Assert.True(Comes(() => !HasDot("EggPassBtn")));
        Assert.NotEqual(EggType.NORMAL, User.Me.OtherRewardDatas[^1].RewardEgg!.SpecialEgg);
    }

    /// <summary>The game does not wait for a gift that the server refuses.</summary>
    [Theory]
    [InlineData(true, "FREE\n0/3")]
    [InlineData(false, "FREE\n1/3")]
    public void A_film_brings_a_ticket(bool isRefused, string count)
    {
        AdsManager.Initialize(AdType.Rewarded);
        AdService.Load(VelkardSettings.AdSettings.AOS_RV_AdUnitID);
        Loop.Advance(1);
        if (isRefused) Server.Refuse("user/shop-buy-free");
        else Server.KeepPlayer();
        var page = OpenPage<IAP_GoldTicket_Popup>(0);
        Tap(page, "RVBtn");
        Loop.Advance(6);
        Assert.True(Finger.Tap("CloseBtn"));
        Assert.True(Comes(() => !Game.Game.IsWaitingReward));
        Assert.Equal(count, TextOf(page, "RVCountText"));
    }

    [Fact]
    public void Only_a_pass_for_sale_promises_extras()
    {
        DailyPasses.Start(User.Me, DailyPasses.Of(Define.PassType.GoldTicketPass)!.Product);
        var badges = OpenPage<IAP_GoldTicket_Popup>(0).Object.GetAllInChildren<UI_IAPAdditionalItem>(inactive: true);
        Assert.Equal([false, true], badges.Select(badge => badge.Object.Active));
    }

    /// <summary>What is owned for good, or waits in the mailbox, is not sold again.</summary>
    [Theory]
    [InlineData("", false, "111")]
    [InlineData("", true, "001")]
    [InlineData("zorvik_map_boost_pack", false, "000")]
    [InlineData("zorvik_2xmapspeed_new", false, "010")]
    public void Map_boosts_are_sold_once(string waiting, bool hasFood, string forSale)
    {
        User.Me.Fever.IsFoodFever_Ever = hasFood;
        if (waiting != "") User.Me.IapRewardDatas.Add(new() { Key = waiting });
        var page = OpenPage<IAP_MapFever_Popup>(7);
        var yellow = Managers.Global.Resource.GetIAP_ClaimButton(true);
        Assert.Equal(forSale, string.Concat(Enumerable.Range(1, 3).Select(item => Part(page, $"Item{item}Btn").Get<Image>()!.Sprite == yellow ? 1 : 0)));
        Tap(page, "Item1Btn");
        Assert.Equal(forSale[0] == '0', Toast == Words("noti_text_13"));
    }

    [Fact]
    public void The_free_hour_is_a_gift_of_one_time()
    {
        Server.KeepPlayer();
        var page = OpenPage<IAP_MutationFever_Popup>(5);
        Tap(page, "FreeBtn");
        Assert.True(Comes(() => !Part(page, "FreeBtn").IsActive));
        Assert.True(Game.Fever.IsMutationRateFever);
    }

    [Theory]
    [InlineData(0, true, -1, "03:00:00")]    // bought an hour ago and still in the mailbox
    [InlineData(0, false, 23, "03:00:00")]   // collected, and running for an hour
    [InlineData(1, false, 167, "23:00:00")]
    [InlineData(2, false, -25, "00:00:00")]  // it is over, and counts no further
    public void The_second_boost_is_offered_for_a_while(int length, bool isWaiting, int hours, string left)
    {
        Game.Fever.CombiData = new(CombiOffers.CoolTimeBought, length);
        var time = TimeManager.CurrentTime.AddHours(hours);
        if (isWaiting) User.Me.IapRewardDatas.Add(new() { Key = CombiOffers.OpenerOf(Game.Fever.CombiData), PurchasedAt = time });
        else User.Me.Fever.UntilCoolTime = time;
        var page = OpenPage<IAP_MutationFever_Popup>(5);
        Tap(page, $"Item{length + 1}Btn");
        var offer = UI.Slot<IAP_Combi_MutationRate_Popup>()!;
        Assert.Equal(left, TextOf(offer, "TimerText"));
        if (!isWaiting) return;
        Tap(offer, "Item1Btn");
        Assert.Equal($"Collect what you bought first: {Words("cooltimefever")}", Toast);
    }
}
