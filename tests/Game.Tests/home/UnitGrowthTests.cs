namespace Game.Tests;

public class UnitGrowthTests : HomeTest
{
    const int Adult = 20, Baby = 26;

    static UnitInfo Info(int id) => User.Me.GetUnit(id)!;

    /// <summary>Leaves a young creature with so much food inside and so much still to eat.</summary>
    static void Feed(int level, int fed, int needed)
    {
        var info = Info(Baby);
        (info.Status.Hp, info.Status.Damage, info.Status.Speed) = (0, level, 0);
        info.Growth = new Growth { LastFeeding = fed, FeedingTime = TimeManager.CurrentTime, Consumption = info.GetNeedGrowthTime() - needed };
    }

    [Theory]
    [InlineData(3, 21, 100, 50, false)]
    [InlineData(3, 20, 100, 50, true)]
    [InlineData(3, 20, 100, 0, false)]   // there is nothing to eat
    [InlineData(3, 20, 15, 50, true)]    // the lowest levels eat more than they need
    [InlineData(4, 15, 15, 50, false)]
    [InlineData(4, 15, 16, 50, true)]
    public void The_young_eat_when_they_are_hungry_and_need_it(int level, int fed, int needed, int stock, bool eats)
    {
        User.Me.Food = stock;
        Feed(level, fed, needed);
        Creature(Baby).Timer();
        Assert.Equal(eats ? Define.StateType.Eat : Define.StateType.Idle, Creature(Baby).UnitState);
    }

    [Fact]
    public void A_meal_is_eaten_at_the_food_and_paid_from_the_stock()
    {
        var before = Game.Breed.ClientFood;
        Feed(level: 10, fed: 20, needed: 500);
        Advance(1);
        Assert.Equal(Define.StateType.Eat, Creature(Baby).UnitState);

        while (Creature(Baby).UnitState == Define.StateType.Eat) Advance(1);

        Assert.InRange(Vector3.Distance(Creature(Baby).Object.Position, Define.FoodSpotPos), 0, 2.5f);
        Assert.Equal(before - 30, Game.Breed.ClientFood);
        Assert.InRange(Info(Baby).Growth!.GetHunger(), 31, 45);
    }

    [Theory]
    [InlineData(30, 20)]
    [InlineData(80, 0)]    // the server charged more than was eaten here
    public void What_the_server_has_charged_is_not_counted_again(int charged, int stillOwed)
    {
        Game.Breed.UsedFoodValue = 50;
        User.Me.Apply($$"""{"ConsumedFood":{{charged}}}""");
        Assert.Equal(User.Me.Food - stillOwed, Game.Breed.ClientFood);
    }

    [Fact]
    public void Who_has_eaten_enough_grows_up_and_leaves_the_nursery()
    {
        Feed(level: 10, fed: 40, needed: 3);
        Advance(4);
        Assert.True(Info(Baby).IsGrowthCompleted);
        Assert.Equal([Baby], NetworkManager.Instance.UpdateUnitIdList);

        Advance(30);
        Assert.Equal(Vector3.One, Creature(Baby).Body.LocalScale);
        // The yard of the grown begins at 2, but its fence holds nobody back.
        Assert.True(Creature(Baby).Object.Position.X > 0.5f, "went to the grown ones");
    }

    [Theory]
    [InlineData(false, 6, false)]
    [InlineData(true, 4, false)]    // the recovery fever heals two points a second
    [InlineData(false, 6, true)]    // a list that opens looks at it before its own tick does
    public void Wounds_heal_by_the_second(bool hasFever, int seconds, bool isSeenFirst)
    {
        if (hasFever) User.Me.Fever.UntilRecovery = TimeManager.CurrentTime.AddHours(1);
        Info(Adult).Status.Hurt = 5;
        Creature(Adult).RefreshState();

        for (var i = 1; i < seconds; i++) Creature(Adult).Timer();
        Assert.Equal(Define.StateType.Hurt, Creature(Adult).UnitState);
        if (isSeenFirst) Game.Unit.RefreshUnitState();
        else Creature(Adult).Timer();

        Assert.Equal((Define.StateType.Idle, false), (Creature(Adult).UnitState, Creature(Adult).Body.Child(1)!.Active));
        Assert.Equal([Adult], NetworkManager.Instance.UpdateUnitIdList);
    }

    [Fact]
    public void A_creature_that_the_record_no_longer_knows_leaves_home()
    {
        var count = Game.Unit.GetUnitCount();
        User.Me.UnitDatas.Remove(Info(Adult));
        Advance(1);

        Assert.Equal(count - 1, Game.Unit.GetUnitCount());
        Assert.Contains(Errors, error => error.Contains("Unit Info Null"));
        Errors.Clear();
    }
}
