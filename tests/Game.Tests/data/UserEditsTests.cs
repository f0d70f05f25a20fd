namespace Game.Tests;

public class UserEditsTests : LoopTest
{
    /// <summary>How long a creature rests stands in the design data.</summary>
    public UserEditsTests() => SampleHome.Boot();

    [Fact]
    public void Creatures_move_between_home_ice_and_cemetery()
    {
        var user = new User { IceUnitDatas = [null, null] };
        var bus = BusDiary.Begin();
        UnitInfo one = new() { Id = 1 }, two = new() { Id = 2 };

        user.AddUnit(one);
        user.DeadUnitDatas.Add(two);
        user.ReviveUnit(two);
        Assert.Equal([one, two], user.UnitDatas);
        Assert.Empty(user.DeadUnitDatas);
        Assert.Equal("UnitDatas ON_UPDATE UnitDatas DeadUnitDatas ON_UPDATE", bus.Read());

        user.FreezeUnit([one, two], [1, 0]);
        Assert.Equal([two, one], user.IceUnitDatas);
        Assert.Empty(user.UnitDatas);
        user.MeltUnit([one], [1]);
        Assert.Equal([two, null], user.IceUnitDatas);
        Assert.Equal("UnitDatas IceUnitDatas ON_UPDATE UnitDatas IceUnitDatas ON_UPDATE", bus.Read());

        user.RemoveUnits([1, 7]);
        Assert.Empty(user.UnitDatas);
    }
}
