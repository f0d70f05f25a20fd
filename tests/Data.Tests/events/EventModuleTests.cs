using Game;

namespace Data.Tests;

public class EventModuleTests
{
    [Theory]
    [InlineData("$b$b", "", "", false)]
    [InlineData("$b$b", "0", "", true)]          // bought, goods waiting
    [InlineData("$b$b", "0", "0", true)]         // the gift behind it has opened
    [InlineData("$b$b", "0", "01", false)]       // the next step must be bought
    [InlineData("$b$b", "02", "012", true)]
    [InlineData("$b$b", "02", "0123", false)]
    [InlineData("$b$b", "2", "", false)]         // nothing opens behind a step not bought
    [InlineData("b$", "", "", false)]            // a gift at the start has no purchase before it
    public void Rolling_offers_open_one_after_another(string steps, string bought, string taken, bool claimable)
    {
        var data = new RollingIAPModuleData { Products = [.. steps.Select((step, i) => step == '$' ? new RollingIAP($"p{i}", []) : new RollingIAP([]))] };
        var player = new BoardRewardUser { IapHistory = bought.ToDictionary(i => $"p{i}", _ => 1) };
        var module = new RollingIAPModule { RollingRewarded = taken.ToDictionary(i => i - '0', _ => true) };

        Assert.Equal(claimable, module.IsClaimable(data, player));
    }

    [Theory]
    [InlineData(85, 0, true)]    // 15 % off 100
    [InlineData(84, 0, false)]
    [InlineData(1000, 2, false)] // sold out
    public void A_shop_has_something_to_buy_while_coins_and_stock_last(int coins, int bought, bool purchasable)
    {
        var data = new ShopModuleData { ShopItems = { [4] = new(new(), 100, 2) } };
        var shop = new ShopModule { Items = [new() { Id = 4, PurchaseCount = bought, Discount = 15 }] };
        Assert.Equal(purchasable, shop.IsPurchasable(coins, data));
    }

    [Fact]
    public void A_pass_pays_each_row_owned_once()
    {
        Item[][] Rewards(int tier) => [.. Enumerable.Range(1, 3).Select(level => new[] { new Item { Amount = 10 * tier + level } })];
        List<LevelPassData> data =
        [
            new() { Tier = LevelPassTierType.Tier1, RewardTable = Rewards(1) },
            new() { Tier = LevelPassTierType.Tier2, RewardTable = Rewards(2) },
            new() { Tier = LevelPassTierType.Tier3, RewardTable = Rewards(3) },
        ];
        var pass = new LevelPass { Tier = LevelPassTierType.Tier3, Level = 3, ClaimTier1 = 2, ClaimTier3 = 1 };

        Assert.False(pass.IsClaimable(LevelPassTierType.Tier2));
        var marks = pass.ClaimMarks;
        Assert.Equal([13, 32, 33], pass.ClaimAll(data).Select(level => level[0].Amount));

        Assert.Equal((3, 0, 3), pass.ClaimMarks);
        Assert.False(pass.IsClaimable());
        Assert.Equal("Already claimed pass reward 3", Assert.Throws<InvalidOperationException>(() => pass.Claim(data[0], LevelPassTierType.Tier1, 3)).Message);

        pass.ClaimMarks = marks;
        Assert.True(pass.IsClaimable());
        Assert.False(new LevelPass().IsClaimable());
    }

    [Theory]
    [InlineData(9, 0, 9)]
    [InlineData(35, 2, 5)]
    [InlineData(85, 2, 55)]
    public void Experience_climbs_a_pass_and_stays_as_surplus(int gained, int level, int rest)
    {
        var pass = new LevelPass();
        pass.AddProgress([10, 20], gained);
        Assert.Equal((level, rest), (pass.Level, pass.Exp));
    }
}
