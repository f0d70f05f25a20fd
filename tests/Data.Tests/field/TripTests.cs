using Game;

namespace Data.Tests;

public class TripTests : PlayerTest
{
    [Fact]
    public void A_hunt_lasts_by_distance_and_speed()
    {
        DataRepository.Instance.FieldData = new()
        {
            HuntTargets = { [2] = [.. Enumerable.Repeat(new FieldEnemy(), 999), new() { Distance = 10 }] },
            MiniGameTargets = { [2] = [new() { Distance = 3 }] },
        };
        var hunt = new HuntInfo { MapLevel = 2, TargetIndex = 999, SpeedValue = 15, StartedTime = In(-50.5) };
        Assert.Equal((45, -5), (hunt.GetTotalTime(), hunt.GetRemainTime()));
        hunt.TargetIndex = 1000;
        Assert.Equal(3, hunt.GetTotalTime());
    }

    [Theory]
    [InlineData(3, 4, 30)]
    [InlineData(1.5, 2, 12)]
    public void Distance_counts_whole_steps(float x, float y, int seconds) =>
        Assert.Equal(seconds, new LootPointData { Position = new(x, y, 0) }.GetDistance());

    [Fact]
    public void Guards_that_are_down_strike_no_more()
    {
        var point = new LootPointData { Status = new() { Hp = 100, Damage = 10, Hurts = [100, 30, 0, 0, 0, 0] } };
        Assert.Equal((600, 470, 50), (point.GetTotalHp(), point.GetTotalCurrentHp(), point.GetTotalCurrentDamage()));
        Assert.True(point.IsHurt() && point.IsDead());

        Player.Map.LootPoints = [point];
        var loot = new LootInfo { LootPointIndex = 0 };
        Assert.True(loot.IsRequireBattleData(Player));
        loot.Battle = new() { BattleHurt = 130 };
        Assert.False(loot.IsRequireBattleData(Player));
        point.Status.Hurts[2] = 10;
        Assert.True(loot.IsRequireBattleData(Player));
    }

    [Fact]
    public void A_raid_needs_its_battle_for_the_boss_as_it_is()
    {
        var raid = new RaidData { SpeedValue = 30, StartedTime = In(-10) };
        Assert.Equal(440, raid.GetRemainTime());
        Assert.True(raid.IsRequireBattleData(Player));
        raid.Battle = new();
        Assert.False(raid.IsRequireBattleData(Player));
    }

    [Theory]
    [InlineData(480, 25, 10, false, 474)]   // 6.0 s saved
    [InlineData(200, 25, 10, false, 198)]   // 2.5 rounds to 2
    [InlineData(280, 25, 10, false, 276)]   // 3.5 rounds to 4
    [InlineData(480, 25, 10, true, 237)]
    [InlineData(72.6, 0, 0, false, 72)]
    public void Speed_shortens_the_way(float distance, int speed, int count, bool isFever, int seconds) =>
        Assert.Equal(seconds, Trips.GetTime(distance, speed, count, isFever));

    [Fact]
    public void The_time_shown_before_the_start_is_the_time_walked()
    {
        DesignData.Load();
        var lot = new Random(1);
        for (var i = 0; i < 1000; i++)
        {
            var (map, index, isGold) = (lot.Next(5), lot.Next(110), lot.Next(10) == 0);
            var hunt = new HuntInfo { MapLevel = map, TargetIndex = isGold ? Hunting.FirstGold + lot.Next(5) : index, StartedTime = Now };
            var (distance, count, isFever) = (hunt.GetTarget().GetDistance(), lot.Next(1, 11), lot.Next(2) == 0);
            var speed = Enumerable.Range(0, count).Sum(_ => lot.Next(1, 150));
            hunt.SpeedValue = Trips.GetSpeedValue(distance, speed, count, isFever);
            Assert.Equal(Trips.GetTime(distance, speed, count, isFever), (int)hunt.GetRemainTime());
        }
    }
}
