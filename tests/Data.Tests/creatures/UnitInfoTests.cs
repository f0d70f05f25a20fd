using Game;

namespace Data.Tests;

public class UnitInfoTests : PlayerTest
{
    static UnitInfo OfLevel(int level) => new() { Status = new() { Hp = 10, Speed = 1, Damage = level - 2 } };

    [Fact]
    public void A_new_creature_is_young_weak_and_nameless()
    {
        var unit = new UnitInfo();
        Assert.Equal((3, "", false), (unit.GetLevel(), unit.Name, unit.IsGrowthCompleted));
        Assert.Equal(36, new Status { Hp = 95, Damage = 20, Speed = 7 }.Level);
    }

    [Theory]
    [InlineData(3, 10)]
    [InlineData(4, 10)]
    [InlineData(10, 12)]
    [InlineData(100, 356)]
    public void Higher_levels_need_longer(int level, int seconds)
    {
        var unit = OfLevel(level);
        Assert.Equal((seconds, seconds), (unit.GetNeedCoolDown(), unit.GetNeedGrowthTime()));
    }

    [Theory]
    [InlineData(false, false, 0, 4, 352)]
    [InlineData(false, false, 10, 4, 281)]  // 356 * 0.8 - 4 = 280.8
    [InlineData(true, false, 0, 4, 174)]
    [InlineData(true, true, 0, 4, 130)]     // 129.5 goes to its even neighbour
    [InlineData(false, false, 0, 1000, 0)]
    public void Rest_after_breeding_is_shortened_by_nest_boost_and_patronage(bool fever, bool vip, int nest, int ago, int rest)
    {
        DataRepository.Instance.ConstantsData.VipEffects = [new(), new() { MatingBoost = 0.25f }];
        Player.Vip = new() { Level = 1, UntilTime = vip ? In(1) : Now };
        Player.Fever = new() { UntilCoolTime = fever ? Now : In(-1) };
        Assert.Equal(rest, OfLevel(100).GetRemainingCoolDownPreview(Player, In(-ago), nest));
    }

    [Fact]
    public void Food_turns_into_growth_second_by_second()
    {
        var unit = OfLevel(100);
        var growth = unit.Growth!;
        growth.Feed(100);
        growth.Feed(100);
        Assert.Equal((200, 0, 200), (growth.LastFeeding, growth.Consumption, growth.GetHunger()));

        Clock.Advance(TimeSpan.FromSeconds(50.9));
        Assert.Equal(150, growth.GetHunger());
        Assert.Equal((306, 156), (unit.GetRemainingGrowthTime(), unit.GetRemainingTime_Simple()));

        growth.Feed(30);
        Assert.Equal((180, 50), (growth.LastFeeding, growth.Consumption));

        Clock.Advance(TimeSpan.FromHours(1));
        Assert.Equal((0, 126), (growth.GetHunger(), unit.GetRemainingGrowthTime()));
    }

    [Theory]
    [InlineData(60, Define.CharacterRevive.None, true)]
    [InlineData(60, Define.CharacterRevive.GoldTicket, true)]
    [InlineData(60, Define.CharacterRevive.AllUsed, false)]
    [InlineData(0, Define.CharacterRevive.None, false)]
    public void The_dead_come_back_in_time_and_not_for_ever(int seconds, Define.CharacterRevive used, bool revivable)
    {
        var unit = new UnitInfo { RevivableTime = In(seconds), ReviveCount = used };
        Assert.Equal((revivable, seconds), (unit.IsRevivable(), unit.GetRevivableTime()));
    }

    [Fact]
    public void Blows_and_healing_stay_within_the_hit_points()
    {
        var status = new Status { Hp = 50, Hurt = 20 };
        Assert.False(status.SafeHit(50));
        Assert.Equal(1, status.GetCurrentHp());

        status.Hit(50);
        Assert.True(status.IsDead());
        Assert.Equal(50, status.Hurt);

        status.Heal(80);
        Assert.Equal((0, Now), (status.Hurt, status.HealTime));

        Clock.Advance(TimeSpan.FromSeconds(1));
        status.Heal(5);
        Assert.Equal(In(-1), status.HealTime);
        Assert.True(status.SafeHit(49));
    }

    [Fact]
    public void Equally_strong_creatures_are_still_two()
    {
        Status one = new() { Hurt = 3 }, other = new();
        Assert.True(one == other && one != null && !one.Equals(other));
    }

    [Fact]
    public void Recovery_halves_the_time_to_heal()
    {
        var unit = new UnitInfo { Status = { Hurt = 7 } };
        Assert.Equal(7, unit.GetHealTime(Player));
        Player.Fever.UntilRecovery = Now;
        Assert.Equal(3, unit.GetHealTime(Player));
    }
}
