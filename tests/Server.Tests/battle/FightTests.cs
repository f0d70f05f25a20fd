namespace Server.Tests;

/// <summary>Who meets whom, who falls, and what follows.</summary>
[Collection(nameof(TimeManager))]
public sealed class FightTests : IDisposable
{
    readonly Battlefield _battle = new(isPlayed: false);
    readonly PlayerDocument _ada, _ben;
    readonly Tribe _ferns, _stones;

    public FightTests()
    {
        (_ada, _ben) = (_battle.AddPlayer("ada"), _battle.AddPlayer("ben"));
        (_ferns, _stones) = (_battle.AddTribe("ferns", _ada), _battle.AddTribe("stones", _ben));
    }

    public void Dispose() => _battle.Dispose();

    Field Field => _battle.Field;

    TilePosition Free() => PlayerBases.FindPlace(Field)!.Value;

    /// <summary>With nothing on it or near by.</summary>
    TilePosition Meadow() => Field.Tiles.First(tile => tile.Pos.Within(3).Count(near => Field[near].IsBuildable() && Field.At(near).Count == 0) == 37).Pos;

    static FieldInboxMessage Report(List<FieldInboxMessage> reports, FieldInboxType kind) => Assert.Single(reports, report => report.InboxType == kind);

    [Fact]
    public void Two_groups_fight_blow_by_blow_until_one_falls()
    {
        var place = Free();
        var strong = _battle.Put(_ada, place, level: 600);
        _battle.Hear();
        var weak = _battle.Put(_ben, place, level: 100);
        var unit = ((UnitGroupComponentData)weak.Kind).UnitIds![0];
        var start = Assert.Single(_battle.Hear().SelectMany(bundle => bundle).OfType<BattleUpdateMessage>());
        Assert.Equal([strong.Id, weak.Id], start.CombatComponentData!.Select(fighter => fighter.EntityId).Order());

        // The quicker one strikes first, and the last blow, its end and the removal come in their order.
        while (Field.Find(weak.Id) is not null) _battle.Pass(0.25);
        var last = _battle.Hear().SelectMany(bundle => bundle).ToList();
        Assert.Equal(strong.Id, last.OfType<BattleDamageMessage>().First().SourceEntityId);
        Assert.Single(Assert.IsType<BattleUpdateMessage>(last[^1]).CombatComponentData!,
            fighter => fighter is CombatTurnBasedComponentData { IsTasking: false });
        _battle.Pass(1.4);
        Assert.Empty(_battle.Hear());
        _battle.Pass(0.5);
        Assert.Contains(_battle.Hear().SelectMany(bundle => bundle), message => message is RemoveEntityMessage gone && gone.EntityId == weak.Id);

        var ben = _ben.Player;
        Assert.Equal((null, 1, 0), (ben.GetUnit(unit), ben.DeadUnitDatas.Count(dead => dead.Id == unit), ben.UserField.UnitGroupIds.Count));
        Assert.Equal("ada", Report(ben.FieldInboxMessages, FieldInboxType.Personal_Group_Death).Data!["Attacker.User.Name"]);
        Assert.Equal("100", Report(_ada.Player.FieldInboxMessages, FieldInboxType.Personal_Group_Kill).Data!["Death.UnitGroup.Level"]);
    }

    /// <summary>Else a base would be closed to its owner, or a relic to everybody else.</summary>
    [Fact]
    public void Whoever_waits_beside_two_who_cannot_hurt_each_other_comes_to_strike()
    {
        var (home, friend) = (_battle.BaseOf(_ben), _battle.AddPlayer("cora"));
        List<RuneInfo> shield = [.. new[] { 6, 10, 26, 27, 28 }.Select(rune => new RuneInfo { RuneId = rune, RuneLevel = Runes.MaxLevel })];
        foreach (var player in new[] { _ada, friend })
        {
            var tough = Battlefield.AddCreature(player, 60);
            Groups.Spawn(Field, new UnitGroupComponentData { UnitIds = [tough.Id], Level = 60, Skin = new() }, player.Player.Id, player.Player.TribeId ?? "",
                home.Place, tough.Status, shield);
        }
        var own = _battle.Put(_ben, home.Place, level: 3000);
        _battle.Pass(TimeSpan.FromMinutes(3));
        Assert.Equal([own], Field.GroupsAt(home.Place));
    }

    /// <summary>The weaker one wins only because others came first; the stronger one would have won anyway.</summary>
    [Theory]
    [InlineData(100, "10")]
    [InlineData(1500, null)]
    public void The_report_of_a_defeat_tells_of_earlier_wounds_if_they_decided_it(int level, string? told)
    {
        var place = Free();
        var hurt = _battle.Put(_ben, place, level: 110);
        hurt.Hp = hurt.MostHp / 10;
        _battle.Put(_ada, place, level);
        while (Field.Find(hurt.Id) is not null) _battle.Pass(0.25);
        Assert.Equal(told, Report(_ben.Player.FieldInboxMessages, FieldInboxType.Personal_Group_Death).Data!.GetValueOrDefault("Death.HealthBefore"));
    }

    [Fact]
    public void A_base_falls_after_its_guards_and_rises_elsewhere_under_a_bubble()
    {
        var (home, place) = (_battle.BaseOf(_ben), _battle.BaseOf(_ben).Place);
        Assert.Null(_battle.Do(_ben, new AddUnitBaseCommandWrapper { Command = new() { TargetBaseEntityId = home.Id, UnitIds = [1] } }));
        var raider = _battle.Put(_ada, place, level: 1500);
        _battle.Pass(2);
        Assert.Equal(home.MostHp, home.Hp);
        for (var i = 0; i < 2000 && Field.Find(home.Id) is not null; i++) _battle.Pass(5);
        Assert.Equal(1, _ada.Player.UserFieldQuest.QuestCounter.DailyQuestProgress.GetProgress(QuestConditionType.TRIBE_KILL_UNIT));

        var moved = _battle.BaseOf(_ben);
        Assert.NotEqual(place, moved.Place);
        Assert.True(PlayerBases.IsShielded(Field, (PlayerBaseComponentData)moved.Kind));
        Assert.Equal((90, 110), (_ben.Player.UserField.Trophy, _ada.Player.UserField.Trophy));
        Assert.Empty(PlayerBases.GuardsOf(Field, moved));
        Assert.Equal(1, Assert.Single(_battle.Ask(_ben, "tribe/sync-userfield")["FallenCharacters"]!)["Id"]);
        Assert.True(_ben.Player.GetDeadUnit(1)!.IsRevivable());
        Report(_ben.Player.FieldInboxMessages, FieldInboxType.Personal_DefenseGroup_Death);
        Assert.Equal("-10", Report(_ben.Player.FieldInboxMessages, FieldInboxType.Personal_Base_Destroyed).Data!["Destroy.Trophy"]);
        Report(_ada.Player.FieldInboxMessages, FieldInboxType.Personal_Base_Destroy);
        Assert.Equal(90, _stones.GetScore(Define.TribeLeaderBoardType.Trophy));

        // Under the bubble nobody is attacked.
        Field.Move(raider, moved.Place);
        Places.Review(Field, moved.Place);
        _battle.Pass(60);
        Assert.Equal(moved.MostHp, moved.Hp);
    }

    [Fact]
    public void Whoever_fought_somebody_who_is_gone_for_good_goes_on()
    {
        var place = Free();
        var left = _battle.Put(_ada, place);
        _battle.Put(_ben, place);
        Assert.True(left.IsFighting);
        _battle.Map.ForgetPlayer("ben");
        Assert.Null(_battle.Do(_ada, new MovementCommandWrapper { Command = new() { EntityId = left.Id, TargetPos = _battle.BaseOf(_ada).Place } }));
        Assert.True(left.IsWalking);
    }

    /// <summary>A mate who leaves the tribe takes the guard along.</summary>
    [Fact]
    public void Whoever_fought_a_guard_that_is_called_home_turns_to_the_base()
    {
        var mate = _battle.AddPlayer("cora");
        _battle.Join(mate, _stones);
        var home = _battle.BaseOf(_ben);
        Assert.Null(_battle.Do(mate, new AddUnitBaseCommandWrapper { Command = new() { TargetBaseEntityId = home.Id, UnitIds = [1] } }));
        var raider = _battle.Put(_ada, home.Place);
        Assert.True(raider.IsFighting);
        _battle.Leave(mate);
        _battle.Pass(10);
        Assert.True(home.Hp < home.MostHp);
    }

    /// <summary>And those of a base that stood there before there was a tribe.</summary>
    [Fact]
    public void A_tribe_has_the_trophies_of_its_members()
    {
        var mate = _battle.AddPlayer("cora");
        _battle.Join(mate, _stones);
        var own = DataRepository.Instance.TribeData.PlayerBaseFirstTrophies;
        Assert.Equal((own, 2 * own), (mate.Player.UserField.Trophy, _stones.GetScore(Define.TribeLeaderBoardType.Trophy)));
    }

    /// <summary>Nobody has given an order to attack.</summary>
    [Fact]
    public void Whoever_leaves_a_tribe_does_not_tear_down_what_the_own_groups_stood_on()
    {
        var mate = _battle.AddPlayer("cora");
        _battle.Join(mate, _stones);
        var place = Free();
        Land.SetHolder(Field, place, "stones");
        var catapult = Structures.Build(Field, TribeStructureType.StructureCatapult, "ben", "stones", place);
        var group = _battle.Put(mate, place);
        _battle.Leave(mate);
        _battle.Pass(60);
        Assert.Equal((catapult.MostHp, _battle.BaseOf(mate).Place), (catapult.Hp, group.Place));
    }

    [Fact]
    public void Whoever_leaves_a_tribe_with_two_groups_fights_no_former_mate()
    {
        var (mate, other) = (_battle.AddPlayer("cora"), _battle.AddPlayer("dan"));
        _battle.Join(mate, _stones);
        _battle.Join(other, _stones);
        var place = Free();
        Land.SetHolder(Field, place, "stones");
        Thing[] groups = [_battle.Put(other, place), _battle.Put(mate, place), _battle.Put(mate, place)];
        _battle.Leave(mate);
        Assert.DoesNotContain(groups, group => group.IsFighting);
    }

    [Fact]
    public void Groups_go_round_strangers_and_past_one_where_there_is_no_other_way()
    {
        var place = Meadow();
        TilePosition from = place.GetDirectionPos(0).GetDirectionPos(0), to = place.GetDirectionPos(3).GetDirectionPos(3);
        var group = _battle.Put(_ada, from);
        int Strangers(TilePosition target) => Walking.FindWay(Field, group, from, target)!.SkipLast(1).Count(at => Places.HasStranger(Field, at, group.Side));
        _battle.Put(_ben, place);
        Assert.Equal(0, Strangers(to));
        Assert.Equal(6, Walking.FindWay(Field, group, from, to)!.Count);
        foreach (var around in place.Neighbours()) _battle.Put(_ben, around);
        Assert.Equal(1, Strangers(place));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]  // as far as it gets, if somebody stands where it wants to go in the safe zone
    public void A_group_goes_round_those_who_come_in_its_way_after_it_has_left(bool isGoalTaken)
    {
        var place = Meadow();
        TilePosition from = place.GetDirectionPos(0).GetDirectionPos(0), to = place.GetDirectionPos(3).GetDirectionPos(3);
        var group = _battle.Put(_ada, from);
        Assert.Null(_battle.Do(_ada, new MovementCommandWrapper { Command = new() { EntityId = group.Id, TargetPos = to } }));
        Assert.Contains(place, group.Notes.Way);
        var stranger = _battle.Put(_ben, place);
        if (isGoalTaken)
        {
            Field[to].Flag |= TileFlag.SafeZone;
            _battle.Put(_ben, to);
        }
        while (group.IsWalking) _battle.Pass(1);
        Assert.Equal((isGoalTaken ? 1 : 0, stranger.MostHp), (group.Place.DistanceTo(to), stranger.Hp));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_group_goes_round_who_steps_in_front_of_it_too(bool isSafe)
    {
        var place = Meadow();
        var (from, to) = (place.GetDirectionPos(0), place.GetDirectionPos(3));
        var group = _battle.Put(_ada, from);
        Assert.Null(_battle.Do(_ada, new MovementCommandWrapper { Command = new() { EntityId = group.Id, TargetPos = to } }));
        Assert.Equal([from, place, to], group.Notes.Way);
        if (isSafe) Field[place].Flag |= TileFlag.SafeZone;
        var stranger = _battle.Put(_ben, place);
        while (group.IsWalking) _battle.Pass(1);
        Assert.Equal((to, stranger.MostHp), (group.Place, stranger.Hp));
    }

    /// <summary>On a ring each could take the other way, and meet the other one there again.</summary>
    [Fact]
    public void Two_who_give_way_to_each_other_arrive()
    {
        var centre = Meadow();
        foreach (var tile in Field.Tiles) tile.Flag = tile.Pos.DistanceTo(centre) == 3 ? TileFlag.Walkable : TileFlag.None;
        TilePosition Side(int direction) => centre.GetDirectionPos(direction).GetDirectionPos(direction).GetDirectionPos(direction);
        var (one, other) = (_battle.Put(_ada, Side(0)), _battle.Put(_ben, Side(3)));
        Assert.Null(_battle.Do(_ada, new MovementCommandWrapper { Command = new() { EntityId = one.Id, TargetPos = Side(3) } }));
        Assert.Null(_battle.Do(_ben, new MovementCommandWrapper { Command = new() { EntityId = other.Id, TargetPos = Side(0) } }));
        _battle.Pass(TimeSpan.FromMinutes(5));
        Assert.Equal((Side(3), Side(0)), (one.Place, other.Place));
    }

    /// <summary>What is broken may be passed.</summary>
    [Fact]
    public void From_a_wall_that_stands_the_only_way_is_back()
    {
        var place = Meadow();
        _battle.Put(_ben, place);
        Assert.Null(_battle.Do(_ben, new BuildCommandWrapper { Command = new() { BuildType = TribeStructureType.StructureWarehouse, Position = place } }));
        Groups.Leave(Field, Assert.Single(_battle.GroupsOf(_ben)));
        foreach (var around in place.Neighbours())
        {
            Land.SetHolder(Field, around, "stones");
            Structures.Build(Field, TribeStructureType.StructureWall, "ben", "stones", around);
        }
        var (before, wall) = (place.GetDirectionPos(0).GetDirectionPos(0), place.GetDirectionPos(0));
        var raider = _battle.Put(_ada, before);
        UserErrorType? Go(TilePosition to) => _battle.Do(_ada, new MovementCommandWrapper { Command = new() { EntityId = raider.Id, TargetPos = to } });

        Assert.Equal(UserErrorType.CannotFindPath, Go(place));
        Assert.Null(Go(wall));
        Assert.Equal(UserErrorType.CannotFindPath, Go(place));
        _battle.Pass(30);
        Assert.Equal(wall, raider.Place);
        Assert.Equal(UserErrorType.CannotFindPath, Go(place));
        Assert.Null(Go(before));
        _battle.Pass(30);
        Assert.Equal(before, raider.Place);

        Assert.Null(Go(wall));
        _battle.Pass(30);
        Field[before].Flag |= TileFlag.SafeZone;
        _battle.Put(_ben, before);
        Assert.Equal(UserErrorType.CannotFindPath, Go(before.GetDirectionPos(0)));

        Ruins.Fall(Field, Field.BuildingAt(wall)!, raider);
        Assert.Null(Go(place));
    }

    /// <summary>Or it could heal by stepping on and off its land.</summary>
    [Fact]
    public void A_gift_of_health_leaves_a_wound_as_bad_as_it_was()
    {
        var group = _battle.Put(_ada, Free());
        var (most, pack) = (group.MostHp, new RuneInfo { RuneId = 18 });
        group.Hp = most / 4;
        for (var step = 0; step < 3; step++)
        {
            Buffs.Refresh(Field, group, new() { RuneInfo = pack });
            Assert.True(group.MostHp > most);
            Assert.Equal(group.MostHp / 4, group.Hp, 0.01);
            group.Status!.RuneBuffs![0].ConditionValue = Buffs.Over;
            Buffs.Refresh(Field, group);
        }
        Assert.Equal((most, most / 4), (group.MostHp, MathF.Round(group.Hp, 2)));
    }

    /// <summary>Guards never walk, and whoever meets somebody on the way does not end a walk either.</summary>
    [Fact]
    public void Gifts_of_the_ground_come_and_go_with_it()
    {
        var group = _battle.Put(_ada, Free());
        var most = group.MostHp;
        group.Runes!.Runes = [new() { RuneId = 18 }];
        Land.SetHolder(Field, group.Place, "ferns");
        Assert.True(group.MostHp > most);
        Land.SetHolder(Field, group.Place, "stones");
        Assert.Equal(most, group.MostHp);
    }

    [Fact]
    public void Second_breath_comes_after_a_victory()
    {
        var place = Free();
        var strong = _battle.Put(_ada, place, level: 1500);
        strong.Runes!.Runes = [new() { RuneId = 29 }];
        var most = strong.MostHp;
        var weak = _battle.Put(_ben, place, level: 60);
        while (Field.Find(weak.Id) is not null) _battle.Pass(0.25);
        Assert.True(strong.MostHp > most);
    }

    [Fact]
    public void Nobody_is_healed_beyond_full_health()
    {
        var group = _battle.Put(_ada, Free());
        group.Hp = group.MostHp - 5;
        _battle.Hear();
        Blows.Heal(Field, group, group, DamageVisualType.Heal, 100);
        Blows.Heal(Field, group, group, DamageVisualType.Heal, 100);
        Assert.Equal(group.MostHp, group.Hp);
        Assert.Equal(5, Assert.Single(_battle.Hear().SelectMany(bundle => bundle).OfType<BattleDamageMessage>()).BattleParameter!.Damage);
    }

    /// <summary>There is no picture of a higher one.</summary>
    [Fact]
    public void A_scarecrow_of_the_highest_level_only_takes_blows()
    {
        var group = _battle.Put(_ada, Free());
        var straw = Structures.Put(Field, Scarecrows.Make(), TribeStructureType.StructureScarecrow, 1, 1, "", "ferns", Free());
        var data = (ScarecrowComponentData)straw.Kind;
        data.Level = 46;
        for (var strikes = 0; strikes < 3; strikes++)
        {
            data.Hp = 1;
            Scarecrows.Strike(Field, group, straw);
        }
        Assert.Equal((47, 3 * MathF.Truncate(group.Final.Damage!.Get())), (data.Level, data.TotalDamageTaken));
    }

    [Fact]
    public void Scales_soften_every_hit()
    {
        var (plain, scaly) = (_battle.Put(_ada, Free()), _battle.Put(_ada, Free()));
        GroupStatus.Add(scaly.Status!.Origin!, RuneBuffType.Reduction, RuneValueType.Constant, 3);
        scaly.Reckon();
        foreach (Action<Field, Thing, Thing, float> blow in new[] { Blows.Shoot, Blows.StrikeAsBoss, Blows.Strike })
        {
            foreach (var group in new[] { plain, scaly }) blow(Field, _battle.BaseOf(_ben), group, 10);
            Assert.Equal(plain.Hp + 3, scaly.Hp);
            scaly.Hp = plain.Hp;
        }
    }

    /// <summary>Whoever attacked reads of a group that won, whoever was at home of guards.</summary>
    [Theory]
    [InlineData(1500, 60, FieldInboxType.Personal_Group_Kill)]
    [InlineData(60, 1500, FieldInboxType.Personal_DefenseGroup_Kill)]
    public void The_winner_reads_who_has_won(int raider, int guard, FieldInboxType kind)
    {
        var home = _battle.BaseOf(_ben);
        Assert.Null(_battle.Do(_ben, new AddUnitBaseCommandWrapper
        {
            Command = new() { TargetBaseEntityId = home.Id, UnitIds = [Battlefield.AddCreature(_ben, guard).Id] },
        }));
        _battle.Put(_ada, home.Place, raider);
        _battle.Pass(60);
        var winner = kind == FieldInboxType.Personal_Group_Kill ? _ada : _ben;
        Assert.Equal(kind, winner.Player.FieldInboxMessages[0].InboxType);
    }

    [Fact]
    public void Whoever_tears_down_a_warehouse_takes_a_part_of_the_stock()
    {
        var place = Free();
        _battle.Put(_ben, place);
        Assert.Null(_battle.Do(_ben, new BuildCommandWrapper { Command = new() { BuildType = TribeStructureType.StructureWarehouse, Position = place } }));
        var house = Field.Warehouses["stones"];
        _battle.Put(_ada, place, level: 3000);
        for (var i = 0; i < 2000 && Field.Find(house.Id) is not null; i++) _battle.Pass(5);

        var rate = DataRepository.Instance.TribeData.WarehouseLootingRate;
        Assert.Equal(100_000 - (int)(100_000 * rate), _stones.Data.Inventory[TribeItemType.Wood]);
        Assert.False(Field[place].IsOccupied);
        Report(_stones.Reports, FieldInboxType.Tribe_Structure_Destroyed);
        Assert.Equal(Enum.GetValues<TribeItemType>().Length, Report(_ferns.Reports, FieldInboxType.Tribe_Looting_Reward).Rewards!.Count);
    }

    [Fact]
    public void A_boss_rewards_everybody_who_struck_it()
    {
        while (Field.Ground.Notes.Boss == 0) _battle.Pass(600);
        var boss = Field.Find(Field.Ground.Notes.Boss)!;
        foreach (var player in _battle.Players) _battle.Put(player, boss.Place.GetDirectionPos(player == _ada ? 0 : 3), level: player == _ada ? 9000 : 6000);
        for (var i = 0; i < 500 && Field.Find(boss.Id) is not null; i++) _battle.Pass(5);
        Assert.Null(Field.Find(boss.Id));
        Assert.Equal(2, Field.Ground.Notes.BossLevel);
        Assert.Equal(("1", "2"), (Rank(_ada), Rank(_ben)));

        static string Rank(PlayerDocument player) => Report(player.Player.FieldInboxMessages, FieldInboxType.Personal_FieldBoss_Reward).Data!["Boss.Rank"];
    }

    /// <summary>The field stands still until somebody comes, and then lives through the days between.</summary>
    [Fact]
    public void Deeds_from_before_the_clash_do_not_count()
    {
        var (place, clash) = (Free(), DataRepository.Event.GetEvent(EventType.TribalClash)!);
        _battle.Put(_ada, place, level: 2000);
        var weak = _battle.Put(_ben, place, level: 120);
        _battle.Pass(clash.StartDate - Battlefield.Now + TimeSpan.FromHours(1));
        Assert.Null(Field.Find(weak.Id));
        Assert.True(clash.IsOngoing());
        Assert.Equal(0, _ada.Notes.Events.TribalClash?.Ranking.Score ?? 0);
    }

    [Fact]
    public void While_tribes_clash_deeds_count()
    {
        while (!DataRepository.Event.IsOngoing(EventType.TribalClash)) _battle.Pass(TimeSpan.FromHours(12));
        var place = Free();
        _battle.Letters.Clear();
        _battle.Put(_ada, place, level: 2000);
        _battle.Put(_ben, place, level: 120);
        _battle.Pass(60);
        double Points() => _ada.Notes.Events.TribalClash!.Ranking.Score;
        Assert.Equal(12, Points());
        // For whoever is on the field.
        var told = _battle.Letters.Where(letter => letter is { User: null, Tribe: null })
            .Select(letter => HubFrame.Read(letter.Write())).Single(frame => frame.Method == HubMethod.OnEventUserUpdateMessage);
        Assert.Equal(12,
            Assert.IsType<Zorvik.Tribe.Battle.Shared.Models.Event.EventUserPoint>(HubBody.Read<Zorvik.Tribe.Battle.Shared.Models.Event.EventUserUpdateMessage>(told.Body).UserEvent).Point);
        Assert.Equal(1, _ada.Player.UserFieldQuest.QuestCounter.DailyQuestProgress.GetProgress(QuestConditionType.TRIBE_KILL_UNIT));

        _battle.Put(_ben, place, level: 5);
        _battle.Pass(60);
        Assert.Equal(13, Points());
        var relic = Structures.Put(Field, new PointTowerComponentData { OccupyingTribeId = "" }, TribeStructureType.PointTower, 1, 1, "", "", Free());
        PointTowers.Claim(Field, relic, _ada.Player.Id, _ada.Player.TribeId!);
        _battle.Pass(300);
        Assert.Equal(113, Points());
    }
}
