using static Game.Define;

namespace Server.Tests;

[Collection(nameof(TimeManager))]
public class PurchaseTests
{
    readonly Workshop _home = new();

    User Player => _home.Player;

    void Buy(string product, string transaction, object? custom = null) =>
        _home.Do("user/iap-buy", new { key = product, custom, transactionId = transaction });

    void Pay(string product, string transaction) => _home.Sales[transaction] = new Sale { Product = product };

    [Fact]
    public void A_transaction_pays_once_and_only_for_its_own_product()
    {
        const string pack = "zorvik_bone_pack_2";
        Pay(pack, "one");
        foreach (var (product, transaction) in new[] { (pack, ""), (pack, "made up"), ("zorvik_bone_pack_5", "one") })
            Assert.Equal("10001", _home.Refuse("user/iap-buy", new { key = product, transactionId = transaction }));
        Assert.Equal("10001", _home.Refuse("user/iap-buy-vip", new { level = 1, index = 0, transactionId = "one" }));

        Buy(pack, "one");
        Buy(pack, "one");
        Assert.Equal((1, 1, 1, 1), (Player.IapRewardDatas.Count, Player.IapHistory[pack], Player.IapCounter, Player.DailyCount.WeeklyIapPurchase[pack].Amount));
        var exp = DataRepository.Instance.IAPAdditionalRepository.IAPAdditionalDatas[pack].VIPExp;
        Assert.Equal((true, exp), (exp > 0, Player.Vip.Exp));

        _home.Do("user/iap-claim", new { id = Player.IapRewardDatas[0].Id });
        Assert.Equal(2 * 18000, Player.GetItem(ItemType.Bone));
    }

    /// <summary>The first of its kind counts twice, whenever it is opened.</summary>
    [Theory]
    [InlineData(0, 1)]
    [InlineData(1, 0)]
    public void Packs_hold_what_was_promised_in_whatever_order_they_are_opened(int opened, int then)
    {
        const string pack = "zorvik_bone_pack_2";
        foreach (var transaction in new[] { "one", "two" })
        {
            Pay(pack, transaction);
            Buy(pack, transaction);
        }
        _home.Arrive();
        int[] mails = [.. Player.IapRewardDatas.Select(mail => mail.Id)];
        foreach (var place in new[] { opened, then }) _home.Do("user/iap-claim", new { id = mails[place] });
        Assert.Equal(Purchases.FirstBones(pack) + Purchases.LaterBones(pack), Player.GetItem(ItemType.Bone));
    }

    /// <summary>Three days in half hours of a hundred bones, and a month for what never ends.</summary>
    [Theory]
    [InlineData("zorvik_fever_package_1", 14_400)]
    [InlineData("zorvik_everlastfever_combination_ct_ph250", 144_000)]
    public void Boosts_that_the_player_has_for_good_come_as_bones(string product, int bones)
    {
        Player.Fever.IsCoolTimeFever_Ever = true;
        Pay(product, "boosts");
        Buy(product, "boosts");
        _home.Do("user/iap-claim", new { id = Player.IapRewardDatas[0].Id });
        Assert.Equal(bones, Player.GetItem(ItemType.Bone));
    }

    /// <summary>What was chosen arrives; who has not chosen gets the first things in the box, for nothing that was paid may be lost.</summary>
    [Theory]
    [InlineData(new[] { 9, 1, 8 }, new[] { 9, 8, 1 })]
    [InlineData(new[] { 9, 9, 8 }, new[] { 9, 8, 10 })]
    [InlineData(null, new[] { 9, 8, 10 })]
    public void A_composed_pack_brings_what_was_chosen(int[]? chosen, int[] arrives)
    {
        Pay("zorvik_custom_seasonal_package_1", "box");
        Buy("zorvik_custom_seasonal_package_1", "box", chosen);
        Assert.Equal(arrives, Player.OtherRewardDatas.Select(mail => mail.RewardType));
    }

    [Fact]
    public void A_package_for_vips_is_noted_for_its_level()
    {
        Pay("zorvik_vip_package_1", "low");
        Pay("zorvik_vip_package_3", "high");
        _home.Do("user/iap-buy-vip", new { level = 2, index = 3, transactionId = "low" });
        // Delivered by a game that has forgotten what was chosen.
        _home.Do("user/iap-buy-vip", new { level = 0, index = 0, transactionId = "high" });
        Assert.Equal([(2, 3), (10, 0)], Player.Vip.Purchase.Select(bought => (bought.VipLevel, bought.SelectIndex[0])));
        Assert.Equal([(int)ItemType.GreenPheromone, (int)ItemType.GoldTicket], Player.OtherRewardDatas.Select(mail => mail.RewardType));
    }

    [Fact]
    public void Passes_run_at_once_and_personal_offers_end()
    {
        Player.UserPromotion.Add(new UserPromotionData { MaxPurchaseCount = 1 });
        string[] products =
            ["zorvik_7day_pheromone_pass", "zorvik_quest_passpack_1", "zorvik_growth_achievement_package_1", "zorvik_skinegg_choice_2"];
        foreach (var product in products)
        {
            Pay(product, product);
            Buy(product, product);
        }
        Assert.Equal((PassType.PheromonePass, 7), (Player.PassData[0].PassType, Player.PassData[0].PeriodValue));
        Assert.Equal((LevelPassTierType)3, Player.Quests.LevelPass.Tier);
        Assert.Equal(LevelPassTierType.Tier2, Player.LevelPassData[LevelPassType.GROWTH].Tier);
        Assert.False(Player.UserPromotion[0].CanPurchase());
        Assert.Equal("zorvik_skinegg_choice_2", Assert.Single(Player.IapRewardDatas).Key);
    }
}
