using Engine;
using Zorvik.Tribe.Battle;
using Zorvik.Tribe.Battle.Shared.Enums;
using Zorvik.Tribe.Battle.Shared.Models;
using Zorvik.Tribe.Battle.Shared.Models.Unions;
using Zorvik.Tribe.Battle.Shared.Models.V2;
using Zorvik.Tribe.Battle.Shared.Models.V2.Messages;

namespace Game.Tests;

/// <summary>What each of the server's messages changes on the map, and what becomes of one about something that is not there.</summary>
public class TribeMessageTests : TribeTest
{
    const int Nobody = 99999;

    static readonly TilePosition Free = new(48, 47), Elsewhere = new(49, 48);

    /// <param name="Make">The message about the thing with this id.</param>
    /// <param name="About">Finds that thing in the field.</param>
    /// <param name="Shows">What is true afterwards, and was not before; none for what nobody sees.</param>
    /// <param name="Fails">The map cannot go on when the thing is not there.</param>
    sealed record Row(Func<int, BroadcastedMessageUnion> Make, Func<int> About, Func<int, bool>? Shows, bool Fails = false);

    static int Id<T>() where T : TribeEntity => Game.TribeBuild.All<T>().First().Id;

    /// <summary>The player's group that stands still and does nothing.</summary>
    static int Mine() => Game.TribeGroup.GetMyGroups().First(group => group is { IsBattle: false, IsMoving: false }).Id;

    static TribeUnitGroup Group(int id) => Game.TribeGroup.GetTribeUnitGroup(id)!;

    static T Thing<T>(int id) where T : TribeEntity => Game.TribeBuild.FindStructureById<T>(id)!;

    static EntityData New(string? user = "me", int id = 5000) =>
        new() { EntityId = id, UserId = user == "me" ? User.Me.Id : user, TribeId = SampleField.MyTribe, Position = Free };

    static StatusComponentData Points(float hp = 100) => new() { Hp = hp, Origin = new() { Hp = new(100, 0), Speed = new(1, 0) } };

    static bool IsBuilt<T>() where T : TribeEntity => Game.TribeBuild.GetOnTile<T>(Free) != null;

    static readonly Dictionary<string, Row> Rows = new()
    {
        ["movement"] = new(id => new MovementMessage { Message = new() { EntityId = id, CurrentTilePos = Free, Path = [Free, Elsewhere] } }, Mine,
            id => Group(id) is { IsMoving: true, TargetTile.Pos: var to } && to == Elsewhere),
        ["changing tile"] =
            new(id => new MovementMessage
            {
                Message = new() { EntityId = id, MovementEventType = MovementEventType.ChangingTile, CurrentTilePos = Free, NextTilePos = Elsewhere },
            }, Mine, id => Group(id).EntityData.Position == Elsewhere),
        ["stop"] = new(id => new StopMovementMessage { Message = new() { EntityId = id, Path = [Free] } }, Mine,
            id => Group(id).TargetTile?.Pos == Free, Fails: true),
        ["teleport"] = new(id => new TeleportMessage { TargetEntityId = id, Position = Free }, Mine, id => Group(id).CurTile!.Pos == Free),
        ["spawn"] = new(_ => new SpawnMessage
        {
            EntityData = New(), UnitGroupData = new() { UnitIds = [3], Level = 7 }, StatusComponentData = Points(), RuneComponentData = new(),
        }, () => 0, _ => Group(5000) is { Level: 7 } && User.Me.UserField.UnitGroupIds.Contains(3)),
        ["wild spawn"] =
            new(_ => new SpawnNPCMessage { EntityData = New(null), NPCUnitGroupData = new() { Level = 9 }, StatusComponentData = Points() }, () => 0,
                _ => Group(5000) is { IsWild: true }),
        ["defence"] = new(_ => new SpawnDefenceMessage { EntityData = New(), DefenceUnitGroupData = new(), StatusComponentData = Points() }, () => 0,
            _ => Group(5000) is { IsDefender: true, IsActiveGroup: false }),
        ["buffs"] = new(id => new BuffUpdateMessage { TargetEntityId = id, HpAdjust = 5 }, Mine, id => Group(id).Hp == 105),
        ["end of a duel"] =
            new(id => new BattleUpdateMessage { CombatComponentData = [new CombatTurnBasedComponentData { EntityId = id, Turns = 4 }] }, Mine,
                id => Group(id).CombatTurnBasedComponentData?.Turns == 4),
        ["siege"] = new(id => new BattleUpdateMessage
        {
            CombatComponentData = [new CombatIntervalBasedComponentData { EntityId = id, IsTasking = true }],
        }, Mine, id => Group(id).CombatIntervalBasedComponentData?.IsTasking == true),
        ["blow"] = new(id => new BattleDamageMessage { TargetEntityId = id, BattleParameter = new() { Damage = 30 } }, Mine, id => Group(id).Hp == 70),
        ["blow on a wall"] = new(id => new BattleDamageMessage { TargetEntityId = id, BattleParameter = new() { Damage = 30 } }, Id<AlarmTower>,
            id => Thing<AlarmTower>(id).Hp == 970),
        ["removal of a group"] = new(id => new RemoveEntityMessage { EntityId = id }, Mine, id => Group(id) == null),
        ["removal of a building"] = new(id => new RemoveEntityMessage { EntityId = id }, Id<NoticeBoard>, id => Thing<NoticeBoard>(id) == null),
        ["build"] = new(_ => new BuildMessage
        {
            EntityData = New(), StatusData = Points(), StructureData = new(), StructureComponentData = new WallComponentData(),
        }, () => 0, _ => IsBuilt<Wall>()),
        ["repair"] = new(id => new StructureUpdateMessage
        {
            TargetEntityId = id, StatusData = Points(55), StructureData = new() { StructureLevel = 3 },
        }, Id<Wall>, id => Thing<Wall>(id) is { Hp: 55, StructureComponentData.StructureLevel: 3 }, Fails: true),
        ["shot"] = new(id => new CatapultFireMessage { EntityId = id, TargetPosition = Elsewhere }, Id<TribeCatapult>,
            _ => Engine.SceneObject.Find(nameof(ClawProjectile)) != null, Fails: true),
        ["ammunition"] = new(id => new AmmoUpdateMessage { TargetEntityId = id, Ammo = new() { [TribeAmmoType.AmmoClaw] = 6 } }, Id<AmmoDistributor>,
            id => Thing<AmmoDistributor>(id).Data.Ammo!.ContainsValue(6), Fails: true),
        ["land of a warehouse"] = new(id => new WarehouseTileUpdateMessage { TargetEntityId = id, OccupyTiles = [Free] }, Id<Warehouse>,
            id => Thing<Warehouse>(id).Data.OccupyTiles is [var one] && one == Free),
        ["demolition"] = new(id => new WarehouseKillSwitchUpdateMessage { TargetEntityId = id, KillSwitchStartTime = DateTimeOffset.UnixEpoch },
            Id<Warehouse>, id => Thing<Warehouse>(id).Data.KillSwitchStartTime != null, Fails: true),
        ["crafting"] = new(id => new WarehouseCraftUpdateMessage { TargetEntityId = id, Craft = new() { [2] = [new()] } }, Id<Warehouse>,
            id => Thing<Warehouse>(id).Data.Craft?.ContainsKey(2) == true),
        ["notice"] = new(id => new NoticeBoardUpdateMessage { NoticeBoardData = new() { EntityId = id, Content = "Hello" } }, Id<NoticeBoard>,
            id => Thing<NoticeBoard>(id).Data.Content == "Hello"),
        ["relic"] = new(id => new PointTowerClaimedMessage { TowerEntityId = id, PointTowerData = new() { BuffCount = 3 } }, Id<PointTower>,
            id => Thing<PointTower>(id).Data.BuffCount == 3, Fails: true),
        ["defenders"] = new(id => new PlayerBaseUnitUpdateMessage { TargetEntityId = id, DefenceUnitEntityIds = [Mine()] }, Id<TribeBase>,
            id => Thing<TribeBase>(id) is { Data.DefenceUnitEntityIds: [var one] } nest && Group(one).CurTile == nest.CurTile, Fails: true),
        ["trophies"] = new(id => new PlayerBaseBattleUpdateMessage { TargetEntityId = id, Trophy = 77 }, () => Game.TribeBuild.GetMyBase()!.Id,
            _ => User.Me.UserField.Trophy == 77),
        ["skin"] = new(id => new PlayerBaseSkinUpdateMessage { TargetEntityId = id, NestSkinId = 80 }, Id<TribeBase>,
            id => Thing<TribeBase>(id).Data.NestSkin == 80),
        ["node"] = new(_ => new GatherNodeSpawnMessage { EntityData = New(null), GatheringNodeData = new() { Level = 1, Capacity = 5 } }, () => 0,
            _ => IsBuilt<GatheringNode>()),
        ["gathering"] = new(id => new GatherTickMessage { NodeEntityId = id }, Id<GatheringNode>, _ => _heard == "node", Fails: true),
        ["gatherers"] = new(id => new GatherNodeUpdateMessage { NodeEntityId = id }, Id<GatheringNode>, _ => _heard == "node", Fails: true),
        ["summon stone"] = new(_ => new BossRunestoneSpawnMessage { EntityData = New(null), BossRunestoneData = new() }, () => 0,
            _ => IsBuilt<TribeBossSummonStone>()),
        ["boss"] = new(_ => new SpawnBossMessage { EntityData = New(null), StatusComponentData = Points(), BossComponentData = new() { Level = 4 } },
            () => 0, _ => IsBuilt<TribeFieldBoss>() && Game.TribeField.GetTile(Free)!.IsBoss),
        ["level of a scarecrow"] = new(id => new ScarecrowLevelUpMessage { ScarecrowEntityId = id, NewLevel = 20, NewHp = 5 }, Id<Scarecrow>,
            id => Thing<Scarecrow>(id).Data is { Level: 20, DamageTaken: 0 }),
        ["scarecrow"] = new(id => new ScarecrowChangeStatusMessage { ScarecrowEntityId = id, ScarecrowComponentData = new() { Level = 3 } },
            Id<Scarecrow>, id => Thing<Scarecrow>(id).Data is { Level: 3, IsActive: false }),
        ["booked scarecrow"] = new(id => new ScarecrowScheduledMessage { ScarecrowEntityId = id }, Id<Scarecrow>,
            id => Thing<Scarecrow>(id).Data.StartTime == null),
        ["new owner"] = new(id => new IdentityUpdateMessage { TargetEntityId = id, NewTribeId = "moons" },
            () => Game.TribeBuild.GetMyWareHouseInField()!.Id, id => Thing<Warehouse>(id).EntityData.TribeId == "moons"),
        ["tile"] = new(_ => new TileUpdateMessage { Position = Free, OccupyingTribeID = SampleField.MyTribe }, () => 0,
            _ => Game.TribeField.GetTile(Free)!.IsMyTile),
        ["stock"] = new(_ => new InventoryUpdateMessage(), () => 0, _ => _heard == "stock"),
        ["rune"] = new(id => new RuneActiveMessage { RuneEffectInfo = new() { RuneInfo = new(), TriggerEntityId = id } }, Mine, null),
        ["mark"] = new(_ => new MarkMessage(), () => 0, null),
        ["chat"] = new(_ => new ChatMessage(), () => 0, null),
        ["ping"] = new(_ => new PingMessage { TribeId = SampleField.MyTribe, Position = Free }, () => 0,
            _ => Engine.SceneObject.Find("TribePingArrow") != null),
    };

    static string _heard = "";

    public static TheoryData<string> All => [.. Rows.Keys];

    public TribeMessageTests()
    {
        _heard = "";
        TribeBattleReceiver.OnInventoryUpdated.Listen(Game.Tribe, () => _heard = "stock");
        TribeBattleReceiver.OnGatheringNodeUpdated.Listen(Game.Tribe, _ => _heard = "node");
        User.Me.TribeId = SampleField.MyTribe;
        Game.Tribe.Data = new() { Id = SampleField.MyTribe };
        Field = SampleField.Make();
    }

    /// <summary>In a frame: what it sets going outside one would keep the test waiting after its end.</summary>
    static void Send(BroadcastedMessageUnion message)
    {
        var sent = MainThread.PostAsync(() => Handler.Receiver.ProcessMessage(HubBody.Read<BroadcastedMessageUnion>(HubBody.Write(message))));
        Loop.Step(1 / 60d);
        sent.GetAwaiter().GetResult();
    }

    [Theory]
    [MemberData(nameof(All))]
    public void Each_message_changes_the_map(string name)
    {
        Join();
        Assert.True(Comes(() => !Game.Game.IsSceneLoading));
        var row = Rows[name];
        var id = row.About();
        var message = row.Make(id);

        message.TribeId = "somebody else's";
        Send(message);
        Assert.NotEqual(true, row.Shows?.Invoke(id));
        message.TribeId = row.Make(id).TribeId;
        Send(message);
        Assert.NotEqual(false, row.Shows?.Invoke(id));

        // Whoever has come already does not come again.
        var things = Game.TribeField.Things!.Children.Count();
        if (row.Make(id) is SpawnMessage or SpawnNPCMessage or SpawnDefenceMessage or BuildMessage or GatherNodeSpawnMessage
            or BossRunestoneSpawnMessage or SpawnBossMessage)
            Send(row.Make(id));
        Assert.Equal(things, Game.TribeField.Things!.Children.Count());

        if (id == 0) return;
        if (row.Fails) Assert.Throws<InvalidOperationException>(() => Send(row.Make(Nobody)));
        else Send(row.Make(Nobody));
    }

    [Fact]
    public void A_catapult_throws_what_is_loaded_and_only_its_tribe_reads_how_much_that_is()
    {
        Join();
        var own = Game.TribeBuild.All<TribeCatapult>().First(known => known.IsMyTribe);
        var foreign = Game.TribeBuild.All<TribeCatapult>().First(known => !known.IsMyTribe);
        Send(new AmmoUpdateMessage { TargetEntityId = own.Id, Ammo = new() { [TribeAmmoType.AmmoMetal] = 4, [TribeAmmoType.AmmoClaw] = 0 } });
        Assert.Equal("4", own.Object.Part<Label>("ProjectileCountText").Text);
        Assert.Equal((true, false), (own.Object.Part("Ammo").Active, foreign.Object.Part("Ammo").Active));

        Send(new CatapultFireMessage { EntityId = own.Id, TargetPosition = Elsewhere, AmmoType = TribeAmmoType.AmmoMetal });
        Assert.NotNull(Engine.SceneObject.Find("MetalProjectile"));
        Assert.Null(Engine.SceneObject.Find(nameof(ClawProjectile)));
    }

    [Fact]
    public void The_faces_at_the_edge_are_those_of_the_groups_that_are_left()
    {
        Join();
        Assert.True(Comes(() => !Game.Game.IsSceneLoading));
        List<TribeUnitGroup> Faces() => [.. UI.GetSceneUI<UI_GameScene_Tribe>().Object.GetAllInChildren<MoveCam_UnitGroup>().Select(face => face.GetGroup())];
        Assert.Equal(Game.TribeGroup.GetMyGroups(), Faces());
        Send(new RemoveEntityMessage { EntityId = Mine() });
        Send(Rows["spawn"].Make(0));
        Assert.Equal(Game.TribeGroup.GetMyGroups(), Faces());
    }

    [Fact]
    public void A_bubble_that_comes_later_bursts_in_time_too()
    {
        Join();
        var nest = Game.TribeBuild.GetMyBase()!;
        var bubble = nest.Object.Part("Bubble");
        for (var time = 0; time < 2; time++)
        {
            Send(new PlayerBaseBattleUpdateMessage { TargetEntityId = nest.Id, UntilBubbleTime = TimeManager.CurrentTime.AddSeconds(5) });
            Assert.True(bubble.Active);
            Advance(7);
            Assert.False(bubble.Active);
        }
    }

    /// <summary>Whatever else lies over the popup from which it was sent.</summary>
    [Fact]
    public void A_creature_that_guards_a_base_lives_at_home_again_when_it_comes_back()
    {
        Join();
        Assert.True(Comes(() => !Game.Game.IsSceneLoading));
        var (guard, record) = (User.Me.UnitDatas[0].Id, User.Me.UnitDatas[0]);
        Open<TribeSetUnit_Popup>(popup => popup.IsSupportMode(true));
        UI.ShowToast("Hello");
        Server.Answer("tribe/sync-userfield", new { User.Me.UserField, LivingCharacters = User.Me.UnitDatas.Select(unit => unit.Id).Where(id => id != guard) });
        Send(Rows["defence"].Make(0));
        Assert.True(Comes(() => User.Me.GetUnit(guard) == null && Game.Unit.GetUnit(guard) == null));
        Assert.False(UI.IsShowPopup<TribeSetUnit_Popup>());

        Server.Answer("tribe/sync-userfield", new { User.Me.UserField, ReturnedCharacters = new[] { record } });
        Send(new RemoveEntityMessage { EntityId = 5000 });
        Assert.True(Comes(() => User.Me.GetUnit(guard) != null && Game.Unit.GetUnit(guard) != null));
        Assert.False(Game.Unit.GetUnit(guard)!.Body.Active);
    }

    [Fact]
    public void Groups_that_set_out_together_can_be_told_apart()
    {
        Join();
        Assert.True(Comes(() => !Game.Game.IsSceneLoading));
        var walkers = Enumerable.Range(5000, 3).Select(id =>
        {
            Send(new SpawnMessage { EntityData = New(id: id), UnitGroupData = new() { UnitIds = [id] }, StatusComponentData = Points() });
            Send(new MovementMessage { Message = new() { EntityId = id, CurrentTilePos = Free, Path = [Free, Elsewhere] } });
            return Group(id);
        }).ToList();
        Advance(3);
        foreach (var (i, one) in walkers.Index())
            Assert.DoesNotContain(walkers[(i + 1)..], other => Vector3.Distance(one.Object.Position, other.Object.Position) < 0.9f);
        Assert.Single(walkers, walker => walker.IsNamed);
    }

    [Fact]
    public void A_relic_says_that_it_has_come_and_where_it_is()
    {
        Join();
        Assert.True(Comes(() => !Game.Game.IsSceneLoading));
        Game.TribeBuild.DestroyStructureByEntityId(Id<PointTower>());
        Send(new BuildMessage
        {
            EntityData = New(user: null), StatusData = Points(), StructureData = new(),
            StructureComponentData = new PointTowerComponentData { EntityId = 5000 },
        });
        Assert.True(Comes(() => Toast == Words("relic_here")));
        Tap(Open<Relic_Popup>(), "GoBtn");
        Advance(1);
        Assert.Equal(Thing<PointTower>(5000).Object.Position.X, Game.TribeInput.MainCamTr.Position.X, 0.1f);
    }

    [Fact]
    public void There_is_a_row_for_every_kind()
    {
        Join();
        Assert.Equal(37, Rows.Values.Select(row => row.Make(1).GetType()).Distinct().Count());
    }
}
