using Game;

namespace Data.Tests;

public class UserTests : PlayerTest
{
    [Fact]
    public void A_player_is_read_from_what_the_server_writes()
    {
        var player = Json.Read<User>("""
            {
              "food": 5000000000, "Inventory": { "Bone": 3, "9": 4 }, "TribeDisbandDate": null,
              "IceUnitDatas": [null, { "Id": 7, "Status": { "Hp": 95 } }], "MyZorvik": 7,
              "CreatedDate": "2026-12-22T12:00:00+09:00", "LimitedHomeSkins": { "12": "2026-12-22T00:00:00+00:00" },
              "Map": { "LootPoints": [{ "Position": { "x": 3, "Y": 4, "z": 0 } }], "RaidData": null },
              "RewardDatas": [{ "RewardItemList": [{ "Key": 1, "Value": 20 }], "IsWin": true }],
              "EggDatas": [{ "Mutation": { "StatType": 1, "StatValue": 2 } }], "HomeSkin": { "HomeSkins": [{ "SkinId": 3 }] },
              "LevelPassData": { "100": { "Level": 2 }, "GROWTH": {} }, "Unheard": { "of": [1] }
            }
            """)!;

        Assert.Equal((5000000000, 3, 4), (player.Food, player.GetItem(Define.ItemType.Bone), player.GetItem(Define.ItemType.GoldTicket)));
        Assert.Equal(9, player.GetMyZorvik()!.Status.Hp / 10);
        Assert.Equal((0, 1), (player.GetEmptyIceBoxIndex(), player.GetIceBoxIndex(7)));
        Assert.Equal(TimeSpan.FromHours(9), player.CreatedDate.Offset);
        Assert.Equal(new(3, 4, 0), Assert.Single(player.Map.LootPoints).Position);
        Assert.Equal(new(1, 20), player.RewardDatas[0].RewardItemList[0]);
        Assert.Equal((1, 2, -1), (player.EggDatas[0].Mutation.StatType, player.EggDatas[0].Mutation.StatValue, player.EggDatas[0].GlowLevel));
        Assert.True(player.HomeSkin.IsHasHomeSkin(3));
        Assert.Equal([LevelPassType.NORMALMBR1, LevelPassType.GROWTH], player.LevelPassData.Keys);
        Assert.Equal("", player.UserName);
    }

    [Theory]
    [InlineData(16, 0, 0, UserPlayPhase.EARLY_TUTORIAL)]
    [InlineData(17, 19, 19, UserPlayPhase.AFTER_TUTORIAL)]
    [InlineData(3, 20, 3, UserPlayPhase.AFTER_HATCH20_MAP)]
    [InlineData(30, 75, 3, UserPlayPhase.AFTER_HATCH70_EVENT)]
    [InlineData(30, 0, 20, UserPlayPhase.AFTER_LEVEL20_PTERA)]
    [InlineData(0, 0, 50, UserPlayPhase.AFTER_LEVEL50_TRIBE)]
    public void Levels_open_more_than_hatching_and_hatching_more_than_lessons(int lessons, int hatched, int level, UserPlayPhase phase)
    {
        Player.TutorialCount = lessons;
        Player.UnitCounter = hatched;
        Player.Record.BestLevel = level;
        Assert.Equal(phase, Player.PlayPhase);
    }

    [Fact]
    public void Groups_are_found_wherever_they_go()
    {
        Player.Map.HuntingData = [new() { GroupId = 1, UnitIds = [1, 2] }];
        Player.Map.LootingData = [new() { GroupId = 2, UnitIds = [3] }];
        Player.Map.RaidData = new() { GroupId = 3, UnitIds = [4] };
        Player.Map.ReturnData = [new() { GroupId = 4, UnitIds = [5] }, new() { GroupId = 5, ReturnType = ReturnType.RAID }];

        Assert.Equal([1, 3, 4, 5], new[] { 1, 2, 3, 4 }.Select(group => Player.GetGroupUnits(group)![0]));
        Assert.Null(Player.GetGroupUnits(9));
        Assert.Equal(2, Player.GetHuntingUnitGroupCount());
        Assert.True(Player.IsContainFieldUnits([9, 4]));
        Assert.False(Player.IsContainFieldUnits([5]));
    }

    [Fact]
    public void Eggs_that_hatch_together_keep_their_order()
    {
        Player.EggDatas =
        [
            new() { Id = 1, StartIncubateTime = Now }, new() { Id = 2 },
            new() { Id = 3, StartIncubateTime = Now, BoostValue = 5 }, new() { Id = 4 },
        ];
        Player.SortingEggDatas();
        Assert.Equal([2, 4, 3, 1], Player.EggDatas.Select(egg => egg.Id));
    }

    [Fact]
    public void A_stepped_offer_moves_on_with_each_purchase_of_the_week()
    {
        var product = new ProductInfo { Key = "rune_box", MaxCount = 3 };
        var keys = new List<string>();
        for (var i = 0; i < 4; i++)
        {
            keys.Add(product.GetProductKey(Player));
            Player.DailyCount.WeeklyIapPurchase[$"shop_rune_box_{i}"] = new();
        }
        Assert.Equal(["rune_box_1", "rune_box_2", "rune_box_3", "rune_box_3"], keys);
    }
}
