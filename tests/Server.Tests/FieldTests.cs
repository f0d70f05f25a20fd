namespace Server.Tests;

/// <summary>Trips from the first hunt to the last map, by a clock that the test moves.</summary>
[Collection(nameof(TimeManager))]
public sealed class FieldTests : IDisposable
{
    static readonly object Far = new { x = 10, y = 7.66, z = 6.43 };

    readonly TestClock _clock = new();
    readonly Workshop _home = new();

    User Me => _home.Player;

    public void Dispose() => _clock.Dispose();

    void Wait(double seconds)
    {
        _clock.Advance(TimeSpan.FromSeconds(seconds));
        _home.Arrive();
    }

    int[] Raise(int count, int hp, int damage, int speed = 1) => [.. Enumerable.Range(0, count).Select(_ => _home.AddGrown(hp, damage, speed).Id)];

    int Hunt(int[] units, int prey = 0) => (int)_home.Do("user/hunt-start", new { units, targetIndex = prey, pos = Far })["huntGroupId"]!;

    [Fact]
    public void A_hunt_feeds_the_home_and_brings_everybody_back()
    {
        var units = Raise(3, hp: 100, damage: 10, speed: 20);
        var group = Hunt(units);
        Assert.Equal("10001", _home.Refuse("user/hunt-start", new { units, targetIndex = 1, pos = Far }));
        Assert.Equal("10001", _home.Refuse("user/hunt-battle", new { id = group, pos = Far }));

        Wait(Me.Map.HuntingData[0].GetTotalTime());
        var reply = _home.Do("user/hunt-battle", new { id = group, pos = Far });
        Assert.True((bool)reply["win"]!);
        Assert.NotNull(reply["Map"]!["Record"]);
        Assert.Empty(Me.Map.HuntingData);
        Assert.True(Me.IsAway(units[0]));

        // Fourteen units of way at six seconds each, less what their speed saves.
        Wait(6 * 14 - 4);
        Assert.False(Me.IsAway(units[0]));
        var food = Me.Food;
        _home.Do("user/mailbox-field-claim-all", new { });
        Assert.True(Me.Food > food && Me.GetItem(Define.ItemType.Hide) > 0);
    }

    /// <summary>The game sends whoever has healed on screen, and has had no time to report it.</summary>
    [Fact]
    public void Whoever_has_just_healed_may_leave_at_once()
    {
        var units = Raise(3, hp: 100, damage: 10);
        (Me.GetUnit(units[0])!.Status.Hurt, Me.GetUnit(units[0])!.Status.HealTime) = (60, TimeManager.CurrentTime);
        Wait(30);
        Assert.Equal("10001", _home.Refuse("user/hunt-start", new { units, targetIndex = 0, pos = Far }));
        Wait(29);
        Hunt(units);
    }

    /// <summary>On screen the boost has counted as long as it lasted.</summary>
    [Fact]
    public void Half_an_hour_of_quick_healing_counts_also_when_it_is_over()
    {
        var units = Raise(3, hp: 9000, damage: 10);
        (Me.GetUnit(units[0])!.Status.Hurt, Me.GetUnit(units[0])!.Status.HealTime) = (600 + 2 * 1800 + 600, TimeManager.CurrentTime);
        Wait(600);
        _home.Do("user/fever", new { type = Define.FeverType.Recovery, useTicket = false });
        Wait(1800 + 500);
        Assert.Equal("10001", _home.Refuse("user/hunt-start", new { units, targetIndex = 0, pos = Far }));
        Wait(100);
        Hunt(units);
    }

    /// <summary>The game was closed or the request got lost.</summary>
    [Fact]
    public void Whoever_was_forgotten_at_the_prey_is_at_home_in_the_end()
    {
        var units = Raise(3, hp: 100, damage: 10);
        Hunt(units);
        Wait(600);
        Assert.Single(Me.Map.HuntingData);
        _home.Do("user/field-refresh", new { });
        Assert.Equal((0, 1), (Me.Map.HuntingData.Count, Me.RewardDatas.Count));

        Wait(600);
        Hunt(units);
        Wait(24 * 3600);
        Assert.Equal((0, 0, 2), (Me.Map.HuntingData.Count, Me.Map.ReturnData.Count, Me.RewardDatas.Count));
        Assert.False(Me.IsAway(units[0]));
    }

    /// <summary>The year of the machine was wrong for one visit.</summary>
    [Fact]
    public void Whoever_left_by_a_clock_that_was_ahead_comes_home_by_the_right_one()
    {
        var year = TimeSpan.FromDays(365);
        Me.Vip.UntilTime = TimeManager.CurrentTime.AddDays(20);
        Wait(0);
        _clock.Advance(year);
        Wait(0);
        var units = Raise(4, hp: 100, damage: 10, speed: 20);
        Hunt(units[..3]);
        (Me.GetUnit(units[3])!.CanActionTime, _home.Notes.LeftTribe) = (TimeManager.CurrentTime.AddHours(2), TimeManager.CurrentTime);

        _clock.Advance(-year);
        Wait(0);
        Assert.True(Me.IsAway(units[0]));
        Assert.InRange(Me.GetUnit(units[3])!.CanActionTime, TimeManager.CurrentTime.AddHours(1), TimeManager.CurrentTime.AddHours(2));
        Wait(24 * 3600);
        Assert.False(Me.IsAway(units[0]));
        Assert.Null(Belonging.BarredUntil(_home.Notes, TimeManager.CurrentTime));
        Assert.Equal(TimeManager.CurrentTime.Date, Me.Quests.DailyLastUpdateTime.Date);
        // What was bought for twenty days has lasted one of them.
        Assert.Equal(19, (Me.Vip.UntilTime - TimeManager.CurrentTime).TotalDays, 1);
    }

    [Fact]
    public void The_weakest_group_wins_the_first_egg()
    {
        var units = Raise(4, hp: 10, damage: 1);
        Assert.Equal("10500", _home.Refuse("user/loot-start", new { units = units[..3], target = 0 }));
        Raise(1, hp: 10, damage: 1);
        var group = (int)_home.Do("user/loot-start", new { units = units[..3], target = 0 })["huntGroupId"]!;
        Me.Inventory[Define.ItemType.LootFastMoveTicket] = 1;
        _home.Do("user/loot-fastmove", new { id = group });
        var reply = _home.Do("user/loot-finish", new { id = group, log = "" });
        Assert.True((bool)reply["Win"]!);

        var (report, point) = (Me.RewardDatas[0], Me.Map.LootPoints[0]);
        Assert.True(report.RewardEgg is { GlowLevel: 4 } egg && egg.UnitInfo.GetLevel() >= 10);
        Assert.True(point is { IsRespawn: true, Status.Hp: > 1 });
        Assert.Equal("10001", _home.Refuse("user/loot-start", new { units = units[3..4], target = 0 }));
        // A second report of the same battle changes nothing.
        Assert.Null(_home.Do("user/loot-finish", new { id = group, log = "" })["Win"]);
        Assert.Single(Me.RewardDatas);

        Wait(Define.LootPointRespawnTime);
        Assert.False(Me.Map.LootPoints[0].IsRespawn);
    }

    [Fact]
    public void A_lost_battle_leaves_graves_and_wounded_guards()
    {
        var units = Raise(5, hp: 60, damage: 12);
        var group = (int)_home.Do("user/loot-start", new { units = units[..3], target = 2 })["huntGroupId"]!;
        Wait(1000);
        Assert.False((bool)_home.Do("user/loot-finish", new { id = group, log = "" })["Win"]!);

        Assert.Equal(units[..3], Me.DeadUnitDatas.Select(unit => unit.Id).Order());
        Assert.Empty(Me.Map.ReturnData);
        Assert.True(Me.Map.LootPoints[2].IsHurt());
        Assert.Equal((int)Define.ItemType.Bone, Assert.Single(Me.RewardDatas[0].RewardItemList).Key);

        // Whoever comes next meets them as they are.
        group = (int)_home.Do("user/loot-start", new { units = Raise(1, hp: 10, damage: 1), target = 2 })["huntGroupId"]!;
        Assert.Equal(Me.Map.LootPoints[2].Status.Hurts.Sum(), Me.Map.LootingData[0].Battle!.BattleHurt);
        Wait(Define.LootPointRecoveryTime[0]);
        Assert.False(Me.Map.LootPoints[2].IsHurt());
        Assert.True(Me.Map.LootingData[0].IsRequireBattleData(Me));
        _home.Do("user/loot-battle", new { id = group, log = "" });
        Assert.False(Me.Map.LootingData[0].IsRequireBattleData(Me));
    }

    /// <summary>On screen the groups have arrived, by a clock that was put right since.</summary>
    [Fact]
    public void A_battle_that_begins_too_early_can_begin_again()
    {
        var units = Raise(7, hp: 200_000, damage: 100_000);
        var loot = new { id = (int)_home.Do("user/loot-start", new { units = units[..3], target = 0 })["huntGroupId"]!, log = "" };
        _home.Do("user/raid-start", new { units = units[3..6] });
        foreach (var result in new[] { "GaveNothing", "Win" })
        {
            Assert.True((bool)_home.Do("user/loot-finish", loot)[result]!);
            Assert.True((bool)_home.Do("user/raid-finish", new { Log = "" })[result]!);
            Wait(480);
        }
    }

    [Fact]
    public void All_five_maps_open_and_the_last_one_keeps_no_boss()
    {
        var units = Raise(6, hp: 200_000, damage: 100_000);
        var others = Raise(3, hp: 100, damage: 100);
        for (var map = 0; map < Define.MapMaxLevel; map++)
        {
            Assert.Equal(map, Me.Map.Level);
            _home.Do("user/raid-start", new { units });
            Wait(480 - 60);
            Hunt(others);
            Wait(60);
            Assert.True((bool)_home.Do("user/raid-finish", new { Log = "" })["Win"]!);
            // All others are at home at once; the heroes walk.
            Assert.False(Me.IsAway(others[0]));
            Assert.True(Me.IsAway(units[0]));
            Assert.Equal(0, Me.Map.Boss.Hurt);
            Wait(480);
        }
        Assert.Equal(Define.MapMaxLevel, Me.Map.Level);
        Assert.Equal("10001", _home.Refuse("user/raid-start", new { units }));
        Hunt(others);
        _home.Do("user/loot-start", new { units = units[..3], target = 2 });
        _home.Do("user/mailbox-field-claim-all", new { });
        Assert.Equal(5, Me.GetItem(Define.ItemType.RaidItem));
    }

    /// <summary>Raids with fresh groups of fighters, who have a fifth of their level in speed, until the boss falls.</summary>
    [Theory]
    [InlineData(0, 6, 20, 4), InlineData(0, 6, 30, 3), InlineData(0, 6, 40, 2), InlineData(0, 6, 50, 1)]
    [InlineData(1, 8, 50, 6), InlineData(1, 8, 75, 4), InlineData(1, 8, 100, 2), InlineData(1, 8, 125, 1)]
    [InlineData(2, 10, 80, 5), InlineData(2, 10, 120, 4), InlineData(2, 10, 160, 2)]
    [InlineData(3, 14, 110, 5), InlineData(3, 14, 165, 4), InlineData(3, 14, 220, 2)]
    [InlineData(4, 18, 150, 7), InlineData(4, 18, 225, 5), InlineData(4, 18, 300, 3)]
    public void Each_boss_falls_in_the_raids_that_were_planned(int map, int raiders, int level, int raids)
    {
        (Me.Map.Level, Me.IncubatorLevel) = (map, map);
        Assert.Equal(raiders, Trips.RaidSize(Me));
        var group = Enumerable.Range(1, raiders).Select(id => new UnitInfo { Id = id, Status = new() { Hp = 4 * level, Damage = 2 * level / 5 } }).ToList();
        var (count, boss) = (0, Battles.GetBoss(Me.Map));
        while (!boss.IsDead())
        {
            boss.Hurt = Battles.Raid(group, boss).BattleResult.SecondUnitHurts[0];
            count++;
        }
        Assert.InRange(count, raids - 1, raids + 1);
    }

    /// <summary>There is no way back to the last map, so whoever has worn its boss down must find food on the next one.</summary>
    [Theory]
    [InlineData(1, 20), InlineData(2, 50), InlineData(3, 80), InlineData(4, 110)]
    public void Every_map_has_prey_for_those_who_have_just_come(int map, int level)
    {
        (Me.Map.Level, Me.IncubatorLevel) = (map, map - 1);
        var group = Enumerable.Repeat(new Status { Hp = 4 * level, Damage = 2 * level / 5 }, Trips.GroupSize(Me)).ToList();
        Assert.InRange(FieldRepository.Instance.GetFieldEnemies(Me).Count(prey => Hunting.IsSuccess(prey, group)), 10, 60);
    }

    /// <summary>Requests in any order, sensible or not, early or late, and some of them twice.</summary>
    [Fact]
    public void However_one_plays_the_field_nobody_is_lost_or_doubled()
    {
        var chance = new Random(1);
        foreach (var item in Enum.GetValues<Define.ItemType>()) Me.Inventory[item] = 10_000;
        Raise(30, hp: 400, damage: 60, speed: 30);
        string[] paths = [.. Operations.All.Keys.Where(path => path.Contains("hunt-") || path.Contains("loot") || path.Contains("raid-")
            || path is "user/field-refresh" or "user/mailbox-field-claim-all")];
        for (var turn = 0; turn < 1500; turn++)
        {
            Wait(chance.Next(60));
            var ids = Me.UnitDatas.Select(unit => unit.Id).ToArray();
            var groups = Me.Map.HuntingData.Select(trip => trip.GroupId).Concat(Me.Map.LootingData.Select(trip => trip.GroupId)).Append(7).ToArray();
            _home.Try(chance.GetItems(paths, 1)[0], new
            {
                units = chance.GetItems(ids, chance.Next(1, 4)), targetIndex = chance.Next(-1, 112), target = chance.Next(4), index = chance.Next(3),
                id = chance.GetItems(groups, 1)[0], pos = Far, log = "", Log = "",
            });
            var map = Me.Map;
            var away = map.HuntingData.SelectMany(trip => trip.UnitIds).Concat(map.LootingData.SelectMany(trip => trip.UnitIds))
                .Concat(map.ReturnData.SelectMany(trip => trip.UnitIds)).Concat(map.RaidData?.UnitIds ?? []).ToList();
            Assert.Equal(away.Distinct().Count(), away.Count);
            Assert.All(away, id => Assert.NotNull(Me.GetUnit(id)));
            Assert.Equal(30, Me.UnitDatas.Count + Me.DeadUnitDatas.Count);
        }
        Assert.True(Me.Map.Record is { HuntingWinCount: > 5, LootingWinCount: > 0, RaidStartCount: > 1 }, "hardly anybody went out");
    }

    /// <summary>The egg holds somebody as strong as its point shows. Who gets it much earlier cannot feed what is bred from it.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    public void Five_groups_of_the_level_shown_bring_down_the_guards_and_weaker_ones_do_not(int map)
    {
        var rules = DataRepository.Instance.ConstantsData;
        (Me.Map.Level, Me.Map.Record.LootingWinCount) = (map, 1);
        bool Wins(int index, float strength)
        {
            var guards = LootPoints.Make(Me, index).Status;
            var stat = (int)(strength * rules.LootPointLevel[index + LootPoints.Count * map] / 3);
            for (var groups = 0; groups < 5; groups++)
            {
                UnitInfo[] group = [.. Enumerable.Range(1, rules.GroupUnitCount[map])
                    .Select(id => new UnitInfo { Id = id, Growth = null, Status = new() { Hp = 10 * stat, Damage = stat, Speed = stat } })];
                guards.Hurts = [.. Battles.Loot(group, guards).BattleResult.SecondUnitHurts];
            }
            return guards.Hurts.Sum() >= guards.Hp * guards.Hurts.Length;
        }
        for (var index = 0; index < LootPoints.Count; index++) Assert.Equal((true, false), (Wins(index, 1.25f), Wins(index, 0.75f)));
    }
}
