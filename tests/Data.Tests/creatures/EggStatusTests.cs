using Game;

namespace Data.Tests;

public class EggStatusTests : PlayerTest
{
    [Theory]
    [InlineData(0, 12)]
    [InlineData(3, 11)]    // levels won by mutation cost no time
    public void An_egg_hatches_by_the_level_it_inherited(int mutated, int seconds)
    {
        var egg = new EggStatus { UnitInfo = { Status = { Damage = 8 } }, Mutation = { StatValue = mutated } };
        Assert.Equal(0, egg.GetRemainingTime());

        egg.StartIncubateTime = Now;
        Assert.Equal(seconds, egg.GetRemainingTime());

        egg.BoostValue = 4;
        Clock.Advance(TimeSpan.FromSeconds(2));
        Assert.Equal(seconds - 6, egg.GetRemainingTime());

        egg.BoostValue = 100;
        Assert.Equal(0, egg.GetRemainingTime());
    }

    [Fact]
    public void Mutation_follows_its_rate()
    {
        var none = new Mutation(0);
        Assert.Equal((-1, 0, -1), (none.StatType, none.StatValue, none.AppearanceType));

        var all = Enumerable.Range(0, 500).Select(_ => new Mutation(100)).ToList();
        Assert.All(all, mutation => Assert.InRange(mutation.StatType, 0, 2));
        Assert.Equal([1, 2, 3], all.Select(mutation => mutation.StatValue).Distinct().Order());
        Assert.InRange(all.Count(mutation => mutation.AppearanceType >= 0), 15, 100);
    }
}
