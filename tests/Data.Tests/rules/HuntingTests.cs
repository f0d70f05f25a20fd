using Game;

namespace Data.Tests;

public class HuntingTests : PlayerTest
{
    [Theory]
    [InlineData(100, 30, 90, 40, false)]
    [InlineData(120, 30, 90, 40, true)]
    [InlineData(100, 50, 90, 0, false)]    // harmless prey must fall at one blow
    [InlineData(100, 91, 90, 0, true)]
    [InlineData(10, 0, 90, 40, true)]      // nobody strikes: no blow is needed
    public void A_hunt_is_won_by_outlasting_the_prey(int hp, int damage, int preyHp, int preyDamage, bool isWon) =>
        Assert.Equal(isWon, Hunting.IsSuccess(new() { HP = preyHp, Damage = preyDamage }, [new() { Hp = hp, Damage = damage }, null]));

    [Theory]
    [InlineData(2305, 2305)]
    [InlineData(2306, 3 * 2306)]
    [InlineData(2503, 5 * 2503)]
    public void The_greatest_prey_pays_more(int level, int food)
    {
        DataRepository.Instance.ConstantsData.FoodValue = [9, 9, 9, 9, 1];
        Assert.Equal(food, Hunting.GetFood(new() { Damage = level }, map: 5));
    }

    [Theory]
    [InlineData(Define.ItemType.Thatch, 4, 90, 24)]
    [InlineData(Define.ItemType.Claw, 0, 29, 1)]
    [InlineData(Define.ItemType.Hide, 0, 30, 2)]
    [InlineData(Define.ItemType.Metal, 2, 90, 0)]
    [InlineData(Define.ItemType.Metal, 3, 30, 5)]
    public void Resources_follow_map_and_size(Define.ItemType type, int map, int index, int most) =>
        Assert.Equal(most, Hunting.GetMost(type, map, index));

    /// <summary>From the first day to the fourth month: what the herd eats on a day, and the trips that a player makes on it.</summary>
    [Theory]
    [InlineData(0, 17, 3, 26, 2_600)]
    [InlineData(0, 32, 3, 27, 6_400)]
    [InlineData(1, 62, 4, 32, 19_000)]
    [InlineData(2, 99, 4, 31, 31_000)]
    [InlineData(2, 148, 5, 28, 51_000)]
    [InlineData(3, 208, 7, 40, 87_000)]
    [InlineData(4, 284, 9, 40, 119_000)]
    public void Hunts_feed_the_herd(int map, int bestLevel, int hunters, int trips, int eaten)
    {
        DesignData.Load();
        // Those who go along are a little weaker than the best, and evenly grown.
        var part = bestLevel * 85 / 100 / 3;
        var beaten = FieldRepository.Instance.HuntTargets[map].Where(prey => Hunting.IsSuccess(prey, 10 * part * hunters, part * hunters)).ToList();
        var best = beaten.OrderByDescending(prey => prey.GetLevel()).Take(10).ToList();
        Assert.InRange(best.Average(prey => Hunting.GetFood(prey, map)) * trips, eaten, 2.5 * eaten);
        // There and back in less than a quarter of an hour.
        Assert.All(best, prey => Assert.True(2 * prey.GetDistance() < 900));
    }
}
