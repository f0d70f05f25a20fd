using System.Text;

namespace BattleProtocol.Tests;

/// <summary>What the records can do besides travelling.</summary>
public class RecordTests
{
    [Theory]
    [InlineData(100, 0.29f, 129)]
    [InlineData(100, 0.5f, 150)]
    [InlineData(10, -1.5f, -5)]
    [InlineData(1e10f, 0, int.MaxValue)]
    [InlineData(1e30f, 1e10f, int.MinValue)]
    [InlineData(float.NegativeInfinity, 0, int.MinValue)]
    [InlineData(float.NaN, 0, 0)]
    public void Players_see_whole_numbers(float value, float percentage, int seen) => Assert.Equal(seen, new PercentageValue(value, percentage).GetInt());

    [Fact]
    public void A_status_is_reset_in_place_and_copied_without_its_owner()
    {
        var status = new StatusComponentData { EntityId = 17, Hp = 99.9f, VipBuffs = null };
        var hp = status.Origin![RuneBuffType.Hp];
        (hp.Value, status.Origin.Speed) = (250, null);
        status.RuneBuffs!.Add(new());

        var copy = status.Clone();
        status.Reset();

        Assert.Equal((17, 0f, 0, 0f), (status.EntityId, status.Hp, status.RuneBuffs.Count, hp.Value));
        Assert.Same(hp, status.Origin.Hp);
        Assert.Equal((int.MinValue, 99, 250f, 0f, 1),
            (copy.EntityId, copy.GetIntHp(), copy.Origin!.Hp!.Value, copy.Origin.Speed!.Value, copy.RuneBuffs!.Count));
        Assert.Throws<ArgumentOutOfRangeException>("type", () => status.Origin[(RuneBuffType)12]);
    }

    [Fact]
    public void A_base_is_copied_whole_but_for_its_owner()
    {
        var home = new PlayerBaseComponentData
        {
            EntityId = 7, Trophy = 3, EggSkin = 5, EggSkinValidDate = DateTimeOffset.UnixEpoch, DefenceUnitEntityIds = [1],
        };
        var copy = home.Clone();
        home.DefenceUnitEntityIds.Add(2);
        home.Reset();
        Assert.Equal((int.MinValue, 3, 5, 1), (copy.EntityId, copy.Trophy, copy.EggSkin, copy.DefenceUnitEntityIds!.Count));
        Assert.Equal((7, 4, 0, (DateTimeOffset?)DateTimeOffset.UnixEpoch), (home.EntityId, home.BaseLevels!.Count, home.EggSkin, home.EggSkinValidDate));
    }

    [Fact]
    public void Some_members_outlast_a_reset()
    {
        var fight = new CombatIntervalBasedComponentData { IsTasking = true, TargetEntityId = 42 };
        var scarecrow = new ScarecrowComponentData { Level = 9, Hp = 500, TotalDamageTaken = 4000 };
        var group = new UnitGroupComponentData { UnitIds = null, Level = 5, Skin = new() { PatternNum = 3 } };
        foreach (var component in new ComponentData[] { fight, scarecrow, group, new WarehouseComponentData() }) component.Reset();
        Assert.Equal((false, 42), (fight.IsTasking, fight.TargetEntityId));
        Assert.Equal((1, 0f, 4000f), (scarecrow.Level, scarecrow.Hp, scarecrow.TotalDamageTaken));
        Assert.Equal((0, 3), (group.Level, group.Skin.PatternNum));
    }

    [Fact]
    public void Looks_and_emblems_travel_as_text()
    {
        var skin = new SkinInfo { PatternNum = 1, Skin_0 = int.MinValue, PatternColorNum = int.MaxValue };
        Assert.Equal(skin.ToBase64(), SkinInfo.FromBase64(skin.ToBase64()).ToBase64());
        foreach (var wrong in new[] { skin.ToBase64(), "" })
            Assert.Equal("Base64 string is invalid.", Assert.Throws<ArgumentException>(() => TribeSymbol.FromBase64(wrong)).Message);
        Assert.Equal(2, TribeSymbol.FromBase64(Convert.ToBase64String("1, +2 ,3,4,5,6"u8)).FlagColor);
        Assert.Throws<FormatException>(() => TribeSymbol.FromBase64(Convert.ToBase64String("1,2,3,4,5,x"u8)));
    }

    [Fact]
    public void Calls_are_numbered_by_their_names()
    {
        foreach (var method in Enum.GetValues<HubMethod>())
        {
            var hash = Encoding.UTF8.GetBytes(method.ToString()).Aggregate(2166136261, (sum, letter) => (sum ^ letter) * 16777619);
            Assert.Equal(unchecked((int)hash), (int)method);
        }
    }

    [Fact]
    public void Questions_answers_errors_and_pushes_are_told_apart()
    {
        var question = HubFrame.Read(HubFrame.Write(7, HubMethod.GetPlayerAsync, "u1"));
        Assert.Equal((7, HubMethod.GetPlayerAsync, "u1"), (question.MessageId!.Value, question.Method, HubBody.Read<string>(question.Body)));
        var push = HubFrame.Read(HubFrame.Write(null, HubMethod.OnInitialize, 300ul));
        Assert.Equal((null, 300ul), (push.MessageId, HubBody.Read<ulong>(push.Body)));
        var error = HubFrame.Read(HubFrame.Write(9, new HubError(5, "a", "b")));
        Assert.Equal((9, new HubError(5, "a", "b")), (error.MessageId, error.Error));
    }
}
