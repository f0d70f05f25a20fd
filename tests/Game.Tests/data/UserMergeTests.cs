using Engine;
using Newtonsoft.Json;

namespace Game.Tests;

public class UserMergeTests : LoopTest
{
    readonly User _user = new();
    readonly BusDiary _bus;

    public UserMergeTests()
    {
        _bus = BusDiary.Begin();
        AuthManager.AuthInfo.UserId = "me";
    }

    public override void Dispose()
    {
        AuthManager.AuthInfo.UserId = null;
        base.Dispose();
    }

    [Fact]
    public void A_member_is_replaced_whole_and_the_rest_stays()
    {
        _user.UserName = "Ada";
        _user.Map.DailyCoin = 7;
        _user.Inventory[Define.ItemType.Bone] = 3;
        _user.Apply("""{ "Food": 5, "Map": { "Level": 2 }, "Inventory": { "Hide": 1 } }""");

        Assert.Equal((5, "Ada"), (_user.Food, _user.UserName));
        Assert.Equal((2, 0), (_user.Map.Level, _user.Map.DailyCoin));
        Assert.Equal([Define.ItemType.Hide], _user.Inventory.Keys);
        Assert.Equal("Food Map Inventory ON_UPDATE", _bus.Read());
    }

    [Theory]
    [InlineData("", "")]
    [InlineData("null", "")]
    [InlineData("""{ "id": "other", "Food": 5 }""", "")]
    [InlineData("""{ "id": "me", "Food": 5 }""", "Food ON_UPDATE")]
    [InlineData("""{ "Id": "other" }""", "Id ON_UPDATE")]
    [InlineData("""{ "userField": {}, "UserField": {} }""", "userField UserField ON_UPDATE")]
    [InlineData("""{ "food": 5, "tribe": {}, "tribeUser": {}, "13": 0, "Unheard": 1 }""", "tribeUser ON_UPDATE")]
    [InlineData("""{ "AddedCharacter": {}, "Medals": [] }""", "AddedCharacter UnitDatas DeadUnitDatas IceUnitDatas Medals ON_UPDATE")]
    [InlineData("""{ "attendance": { "Key": "attendance", "Version": 3, "RawData": "{}" } }""", "ON_UPDATE")]
    public void The_exact_names_of_a_reply_are_announced(string reply, string events)
    {
        _user.Apply(reply);
        Assert.Equal(events, _bus.Read());
    }

    [Fact]
    public void Changed_creatures_find_their_place_among_the_living_or_the_dead()
    {
        _user.UnitDatas = [new() { Id = 1 }, new() { Id = 2 }];
        _user.Apply("""
            { "ChangedCharacters": [
                { "Id": 2, "Name": "Bo" }, { "Id": 1, "Status": { "Hp": 20, "Hurt": 20 } }, { "Id": 9 } ] }
            """);

        Assert.Equal("Bo", Assert.Single(_user.UnitDatas).Name);
        Assert.Equal(1, Assert.Single(_user.DeadUnitDatas).Id);
        Assert.Equal("ChangedCharacters UnitDatas DeadUnitDatas IceUnitDatas ON_UPDATE", _bus.Read());
    }

    [Fact]
    public void Changed_nests_are_announced_when_the_frame_ends_also_before_there_is_a_home()
    {
        _user.NestDatas = [new() { Id = 1 }, new() { Id = 2 }];
        _user.Apply("""{ "UpdatedNests": [{ "Id": 2, "NestLevel": 4 }, { "Id": 3 }] }""");

        Assert.Equal([0, 4], _user.NestDatas.Select(nest => nest.NestLevel));
        Assert.Equal("ON_UPDATE", _bus.Read());
        Loop.Step(0.1);
        Assert.Equal("NestDatas", _bus.Read());
    }

    [Fact]
    public void Eggs_and_mails_are_filed_before_the_rest_is_announced()
    {
        _user.EggDatas = [new() { Id = 1 }];
        _user.Apply("""
            { "AddedEggs": [{ "Id": 2 }], "EggCounter": 2, "AddedInbox": [
                { "Type": 1, "Data": "{ \"Id\": 5, \"IsWin\": true }" }, { "Type": "Reward", "Data": "{ \"Id\": 6 }" } ] }
            """);

        Assert.Equal([1, 2], _user.EggDatas.Select(egg => egg.Id));
        Assert.True(Assert.Single(_user.RewardDatas).IsWin);
        Assert.Equal("EggDatas OtherRewardDatas RewardDatas EggCounter ON_UPDATE", _bus.Read());

        _user.Apply("""{ "ClaimedInbox": [{ "Type": 0, "Id": 6 }, { "Type": 2, "Id": 6 }] }""");
        Assert.Empty(_user.OtherRewardDatas);
        Assert.Single(_user.RewardDatas);
        Assert.Equal("OtherRewardDatas IapRewardDatas ON_UPDATE", _bus.Read());
    }

    [Fact]
    public void A_broken_reply_fails_without_an_event()
    {
        Assert.ThrowsAny<JsonException>(() => _user.Apply("[1]"));
        Assert.ThrowsAny<JsonException>(() => _user.Apply("""{ "Food": 5, "IceBoxCount": "many" }"""));
        Assert.Equal(5, _user.Food);
        Assert.Equal("", _bus.Read());
    }
}
