using Game;

namespace Data.Tests;

public class PurchasesTests : PlayerTest
{
    const string Small = "zorvik_bone_pack_1", Large = "zorvik_bone_pack_2";

    public PurchasesTests() => DataRepository.Use(new()
    {
        IAPData = new() { IAPFirstBonus = new() { [Small] = 100, [Large] = 1000 }, IAPBonus = new() { [Small] = 10, [Large] = 200 } },
    });

    /// <summary>Of several unopened packs the first in the mailbox is the first one bought.</summary>
    [Theory]
    [InlineData(Large, 1, 1, 0, 2000)]
    [InlineData(Large, 2, 2, 0, 2000)]
    [InlineData(Large, 2, 2, 1, 1200)]
    [InlineData(Large, 2, 1, 0, 1200)]
    [InlineData(Small, 2, 2, 1, 100)]
    [InlineData(Small, 0, 0, 0, 0)]
    public void The_first_pack_of_a_kind_counts_twice(string key, int bought, int unopened, int place, int bones)
    {
        if (bought > 0) Player.IapHistory[key] = bought;
        for (var i = 0; i < unopened; i++) Player.IapRewardDatas.Add(new() { Key = key });
        Assert.Equal(bones, Purchases.BonesOf(Player, key, place));
    }
}
