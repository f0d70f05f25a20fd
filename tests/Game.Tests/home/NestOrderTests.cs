namespace Game.Tests;

public class NestOrderTests : LoopTest
{
    public override void Dispose()
    {
        User.Me.NestDatas = [];
        User.Me.UnitDatas = [];
        base.Dispose();
    }

    [Theory]
    [InlineData(Define.NestSortType.NestLevel, 0, "1 4 3 2")]
    [InlineData(Define.NestSortType.NestLevel, 1, "2 3 1 4")]
    [InlineData(Define.NestSortType.HP, 0, "4 1 2 3")]       // nests without creatures stay last
    [InlineData(Define.NestSortType.HP, 1, "1 4 2 3")]
    public void Nests_are_listed_as_the_player_likes(Define.NestSortType by, int descending, string ids)
    {
        Managers.LoadInit();
        var settings = Managers.Global.LocalData;
        (settings.NestSortType, settings.NestAscendingSort, settings.NestTagFilter) = ((int)by, descending, 5);
        User.Me.UnitDatas = [new() { Id = 1, Status = { Hp = 90 } }, new() { Id = 2, Status = { Hp = 50 } }];
        User.Me.NestDatas =
        [
            new() { Id = 1, Slot1UnitId = 2, Slot2UnitId = 1 }, new() { Id = 2, NestLevel = 3, Tag = 5 },
            new() { Id = 3, NestLevel = 2 }, new() { Id = 4, Slot2UnitId = 2 },
        ];

        Assert.Equal(ids, string.Join(' ', Enumerable.Range(0, 4).Select(i => User.Me.GetNestByIndex(i, filter: false).Id)));
        Assert.Equal(2, User.Me.GetNestByIndex(0, filter: true).Id);
    }
}
