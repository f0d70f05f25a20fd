using Game;

namespace Data.Tests;

public class ItemTests
{
    [Theory]
    [InlineData("""{ "Type": 1, "Amount": 5 }""", typeof(Item))]
    [InlineData("""{ "eggType": 2, "feverType": 1 }""", typeof(EggItem))]
    [InlineData("""{ "FeverType": "Food", "Hour": 2 }""", typeof(FeverItem))]
    [InlineData("""{ "medalType": 1, "Tier": 3 }""", typeof(MedalItem))]
    [InlineData("""{ "EmojiId": 1 }""", typeof(EmojiItem))]
    [InlineData("""{ "EventType": 1, "ProfileSkinId": 3 }""", typeof(ProfileSkinItem))]
    [InlineData("""{ "EventType": 1 }""", typeof(EventItem))]
    [InlineData("""{ "homeSkinId": 4 }""", typeof(HomeSkinItem))]
    [InlineData("""{ "LevelPassType": 100 }""", typeof(LevelPassItem))]
    [InlineData("""{ "EGGTYPE": 1 }""", typeof(Item))]
    public void The_members_tell_the_kind(string json, Type kind) => Assert.IsType(kind, Json.Read<Item>(json));

    [Fact]
    public void A_box_holds_items_of_every_kind()
    {
        var box = Assert.IsType<CustomItem>(Json.Read<Item>(
            """{ "type": "CustomItem", "SelectCount": 1, "Items": [{ "EggType": 11, "Type": 6 }, { "Type": 9, "Amount": 3 }] }"""));
        Assert.Equal(Define.EggType.BEST_ALL, Assert.IsType<EggItem>(box.Items[0]).EggType);
        Assert.Equal((Define.ItemType.GoldTicket, 3), (box.Items[1].Type, box.Items[1].Amount));
    }

    [Fact]
    public void Purchases_tell_their_kind_too()
    {
        var bought = Json.Read<Dictionary<string, ItemPurchase>>(
            """{ "a": { "Amount": 2 }, "b": { "selectIndex": [1] }, "c": { "VipLevel": 4, "SelectIndex": [2, 3] }, "d": null }""")!;
        Assert.IsType<ItemPurchase>(bought["a"]);
        Assert.Equal([1], Assert.IsType<CustomItemPurchase>(bought["b"]).SelectIndex);
        var vip = Assert.IsType<VipItemPurchase>(bought["c"]);
        Assert.Equal(4, vip.VipLevel);
        Assert.Equal([2, 3], vip.SelectIndex);
        Assert.Null(bought["d"]);
    }

    [Fact]
    public void A_copy_leaves_chance_and_strength_behind()
    {
        var copy = Assert.IsType<EggItem>(new EggItem(50, 5, 5, 3) { Prop = 10, ExpiredAt = DateTimeOffset.MaxValue }.DeepCopy());
        Assert.Equal((Define.ItemType.Egg, 1, Define.EggType.STAT, 0, 0f), (copy.Type, copy.Amount, copy.EggType, copy.Hp, copy.Prop));
        Assert.Equal(DateTimeOffset.MaxValue, copy.ExpiredAt);

        var box = new CustomItem([new Item()]) { SelectCount = 2 };
        var other = Assert.IsType<CustomItem>(box.DeepCopy());
        Assert.NotSame(box.Items, other.Items);
        Assert.Same(box.Items[0], other.Items[0]);
    }
}
