using Engine;
using Newtonsoft.Json.Linq;

namespace Game.Tests;

public class NestTests : HomeTest
{
    const int WithEgg = 1, WithPair = 3;

    static Nest Nest(int id) => Game.Breed.GetNestById(id)!;

    static Egg? EggOn(int nest) => Nest(nest).Object.GetInChildren<Egg>();

    [Fact]
    public void A_nest_that_the_server_no_longer_knows_is_gone_without_a_new_start()
    {
        Game.Breed.CurrentNest = Game.Breed.GetNestById(User.Me.NestDatas[^1].Id);
        var gone = User.Me.NestDatas[^1].Id;
        User.Me.NestDatas.RemoveAt(User.Me.NestDatas.Count - 1);
        Game.Breed.ShowAnew();
        Assert.Equal((null, null), (Game.Breed.GetNestById(gone), Game.Breed.CurrentNest));
    }

    [Fact]
    public void A_pair_lays_its_egg_when_it_is_due_and_both_have_rested()
    {
        var nest = Nest(WithPair);
        var (one, two) = (User.Me.GetUnit(nest.GetNestData().Slot1UnitId)!, User.Me.GetUnit(nest.GetNestData().Slot2UnitId)!);
        nest.GetNestData().EggStatus!.CreatedTime = TimeManager.CurrentTime.AddSeconds(3);
        (one.CanActionTime, two.CanActionTime) = (TimeManager.CurrentTime, TimeManager.CurrentTime.AddSeconds(6));
        nest.CheckSpawnEgg();

        Advance(5);
        Assert.False(nest.IsLove, "one of them still rests");
        Advance(2);
        Assert.True(nest.IsLove);
        Assert.Null(EggOn(WithPair));

        Advance(2);
        Assert.False(nest.IsLove);
        Assert.True(EggOn(WithPair)!.IsValidTouch);
    }

    [Fact]
    public void An_egg_is_there_as_soon_as_the_calendar_says_so()
    {
        var nest = Nest(WithPair);
        nest.GetNestData().EggStatus!.CreatedTime = TimeManager.CurrentTime.AddSeconds(600);
        nest.CheckSpawnEgg();
        Loop.Advance(1);

        Clock.Advance(TimeSpan.FromSeconds(600));
        Loop.Advance(3);

        Assert.NotNull(EggOn(WithPair));
    }

    [Fact]
    public void An_egg_leaves_its_nest_once_the_server_has_it()
    {
        var egg = EggOn(WithEgg)!;
        Game.Breed.SetEggStatusToIncubator(egg);
        Game.Breed.SetEggStatusToIncubator(egg);
        Assert.True(Game.Input.IsEggSelected);

        Loop.Advance(1.5);

        var (path, body) = Assert.Single(Server.Asked, asked => asked.Path == "user/egg-save");
        Assert.Equal([WithEgg], body["ids"]!.Select(id => (int)id));
        Assert.False(Game.Input.IsEggSelected);
        Assert.Null(EggOn(WithEgg));
        Assert.False(Nest(WithEgg).PickupEgg);
    }

    [Fact]
    public void A_full_incubator_takes_no_egg()
    {
        while (User.Me.EggDatas.Count < Define.IncubatorEggMaxCount) User.Me.EggDatas.Add(new EggStatus { Id = 500 + User.Me.EggDatas.Count });
        Game.Breed.SetEggStatusToIncubator(EggOn(WithEgg)!);
        Assert.Equal(Words("noti_text_1"), Toast);
        Assert.False(Game.Input.IsEggSelected);
    }

    [Fact]
    public void Two_that_leave_one_right_after_the_other_are_both_gone()
    {
        var nest = Nest(WithPair);
        var pair = new[] { nest.GetNestData().Slot1UnitId, nest.GetNestData().Slot2UnitId };
        nest.UnsetSlotUnit(1);
        nest.UnsetSlotUnit(2);
        Loop.Advance(1);

        Assert.True(nest.IsEmptyBothUnits());
        Assert.All(pair, id => Assert.Equal(Game.Unit.Object, Creature(id).Object.Parent));
        var last = (JObject)Server.Asked.Last(asked => asked.Path == "user/nest-set").Body["nestInfo"]![0]!;
        Assert.Equal([WithPair, 0, 0], last.Values().Select(value => (int)value!));
    }
}
