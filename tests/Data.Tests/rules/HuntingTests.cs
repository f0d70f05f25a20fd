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
}
