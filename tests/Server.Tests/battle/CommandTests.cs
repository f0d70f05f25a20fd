namespace Server.Tests;

/// <summary>Each command is carried out when all is well, and refused for each of its reasons.</summary>
[Collection(nameof(TimeManager))]
public sealed class CommandTests : IDisposable
{
    readonly Battlefield _battle = new(isPlayed: false);
    readonly PlayerDocument _ada, _ben, _cyr;
    readonly Tribe _ferns;

    public CommandTests()
    {
        (_ada, _ben, _cyr) = (_battle.AddPlayer("ada"), _battle.AddPlayer("ben"), _battle.AddPlayer("cyr"));
        _ferns = _battle.AddTribe("ferns", _ada, _ben);
        _battle.AddTribe("stones", _cyr);
    }

    public void Dispose() => _battle.Dispose();

    Field Field => _battle.Field;

    static User Me(PlayerDocument player) => player.Player;

    TilePosition Home(PlayerDocument player) => _battle.BaseOf(player).Place;

    void Ok(PlayerDocument player, CommandUnion command) => Assert.Null(_battle.Do(player, command));

    /// <summary>Of a refused command nothing stays.</summary>
    void No(UserErrorType why, PlayerDocument player, CommandUnion command)
    {
        var before = State();
        Assert.Equal(why, _battle.Do(player, command));
        Assert.Equal(before, State());

        string State() => string.Join('\n', [.. new Onlooker(_battle.Look()).Describe(), Records.Write(player.Player), Records.Write(_ferns)]);
    }

    // --- The commands, short

    static SpawnCommandWrapper Spawn(TilePosition at, params List<int> units) => new() { Command = new() { Position = at, UnitIds = units } };
    static MovementCommandWrapper Go(Thing group, TilePosition to) => new() { Command = new() { EntityId = group.Id, TargetPos = to } };
    static RecallCommandWrapper Recall(Thing group) => new() { Command = new() { EntityId = group.Id } };
    static OccupyCommandWrapper Occupy(TilePosition at) => new() { Command = new() { Position = at } };
    static BuildCommandWrapper Build(TribeStructureType type, TilePosition at) => new() { Command = new() { BuildType = type, Position = at } };
    static MovePlayerBaseCommandWrapper MoveBase(TilePosition to) => new() { Command = new() { Position = to } };
    static AddUnitBaseCommandWrapper Guard(Thing home, params List<int> units) => new() { Command = new() { TargetBaseEntityId = home.Id, UnitIds = units } };
    static RemoveUnitBaseCommandWrapper Dismiss(Thing home, int guard) => new() { Command = new() { TargetBaseEntityId = home.Id, TargetEntityId = guard } };
    static DemolitionCommandWrapper Demolish(int id) => new() { Command = new() { TargetEntityId = id } };
    static CraftingCommandWrapper Craft(int line, TribeItemType item) => new() { Command = new() { QueueId = line, ItemType = item } };
    static CancelCraftingCommandWrapper Cancel(int line, int index) => new() { Command = new() { QueueId = line, QueueIndex = index } };
    static RepairCommandWrapper Repair(int id) => new() { Command = new() { TargetEntityId = id } };
    static UsePlayerBaseCommandWrapper Use(TribeItemType item) => new() { Command = new() { ItemType = (int)item } };
    static ScheduleScarecrowCommandWrapper Schedule(int id, DateTimeOffset? at) => new() { Command = new() { TargetEntityId = id, StartTime = at } };
    static ClaimPointTowerCommandWrapper Claim(int id) => new() { Command = new() { TargetEntityId = id } };

    Thing Put(PlayerDocument player, TilePosition at) => _battle.Put(player, at);

    TilePosition Free() => PlayerBases.FindPlace(Field)!.Value;

    /// <summary>Free ground beside that of the tribe.</summary>
    TilePosition Beside(string tribe) => Land.Of(Field, tribe).SelectMany(place => place.Neighbours())
        .First(place => Field[place] is { IsOccupied: false } tile && tile.IsBuildable() && Field.At(place).Count == 0);

    /// <summary>Ground of the tribe with nothing on it.</summary>
    TilePosition Settle(string tribe)
    {
        var place = Beside(tribe);
        Land.SetHolder(Field, place, tribe);
        return place;
    }

    Thing Warehouse(PlayerDocument player)
    {
        var place = Free();
        Put(player, place);
        Ok(player, Build(TribeStructureType.StructureWarehouse, place));
        return Field.Warehouses[Me(player).TribeId!];
    }

    Thing Raise(PlayerDocument player, TribeStructureType type)
    {
        var place = Settle(Me(player).TribeId!);
        Ok(player, Build(type, place));
        return Field.BuildingAt(place)!;
    }

    // --- Groups

    [Fact]
    public void Spawning()
    {
        var home = Home(_ada);
        var (weak, hurt, young) = (Battlefield.AddCreature(_ada, 20), Battlefield.AddCreature(_ada, 200), Battlefield.AddCreature(_ada, 200));
        (hurt.Status.Hurt, hurt.Status.HealTime, young.Growth) = (60, Battlefield.Now, new());
        No(UserErrorType.NotFoundData, _ada, Spawn(Home(_ben), 1));
        No(UserErrorType.SummonError, _ada, Spawn(home, 1, 2));
        No(UserErrorType.SummonError, _ada, Spawn(home, 99));
        No(UserErrorType.SummonError, _ada, Spawn(home, young.Id));
        No(UserErrorType.LevelTooLow, _ada, Spawn(home, weak.Id));
        No(UserErrorType.HurtUnitExists, _ada, Spawn(home, hurt.Id));
        _battle.Pass(59);
        Ok(_ada, Spawn(home, hurt.Id));
        Ok(_ada, Recall(_battle.GroupsOf(_ada).Single()));
        for (var unit = 1; unit <= 5; unit++) Ok(_ada, Spawn(home, unit));
        Assert.Equal([1, 2, 3, 4, 5], Me(_ada).UserField.UnitGroupIds);
        No(UserErrorType.MaxSummonUnitsReached, _ada, Spawn(home, 6));

        Put(_cyr, Home(_ben));
        No(UserErrorType.EnemyBehindNest, _ben, Spawn(Home(_ben), 1));
        PlayerBases.SetBubble(Field, _battle.BaseOf(_ben), Field.Now.AddDays(1));
        Ok(_ben, Spawn(Home(_ben), 1));
        Assert.True(_battle.GroupsOf(_ben).Single().IsFighting);
    }

    [Fact]
    public void Walking_stopping_and_coming_home()
    {
        var group = Put(_ada, Home(_ada));
        var closed = Field.Tiles.First(tile => !tile.IsWalkable()).Pos;
        No(UserErrorType.NotFoundData, _ben, Go(group, Free()));
        No(UserErrorType.CannotFindPath, _ada, Go(group, closed));
        No(UserErrorType.MoveError, _ada, new StopMovementCommandWrapper { EntityId = group.Id });
        Ok(_ada, Go(group, Home(_ben)));
        Assert.True(group.IsWalking);
        No(UserErrorType.MoveError, _ada, Recall(group));
        Ok(_ada, new StopMovementCommandWrapper { EntityId = group.Id });
        _battle.Pass(30);
        Assert.True(group.IsStanding && group.Place.DistanceTo(Home(_ada)) == 1);
        No(UserErrorType.MoveError, _ada, Recall(group));
        No(UserErrorType.NotFoundData, _ben, Recall(group));

        group.Hp -= 7.5f;
        Ok(_ada, Go(group, Home(_ada)));
        _battle.Pass(30);
        Ok(_ada, Recall(group));
        Assert.Null(Field.Find(group.Id));
        Assert.Empty(Me(_ada).UserField.UnitGroupIds);
        Assert.Equal(8, Me(_ada).UnitDatas[^1].Status.Hurt);
        // Whoever goes home before the map has told of it hears it there.
        Assert.Equal(8, Assert.Single(_battle.Ask(_ada, "user/resume-game")["ReturnedCharacters"]!)["Status"]!["Hurt"]);

        var (fighter, _) = (Put(_ada, Home(_cyr)), Put(_cyr, Home(_cyr)));
        No(UserErrorType.MoveError, _ada, Go(fighter, Home(_ada)));
    }

    [Fact]
    public void Portals_carry_those_who_stand_on_them()
    {
        Warehouse(_ada);
        var (from, to) = (Raise(_ada, TribeStructureType.StructureTunnel), Raise(_ada, TribeStructureType.StructureTunnel));
        var (mine, left, other) = (Put(_ada, from.Place), Put(_ada, from.Place), Put(_ben, from.Place));
        TribePortalCommandWrapper Jump(int target) => new() { Command = new() { FromPortals = [from.Id], ToPortal = target, Entities = [mine.Id, other.Id] } };
        No(UserErrorType.NotFoundData, _ada, Jump(from.Id + 1000));
        No(UserErrorType.NotFoundData, _cyr, Jump(to.Id));
        Ok(_ada, Jump(to.Id));
        Assert.Equal((to.Place, from.Place, from.Place), (mine.Place, left.Place, other.Place));
    }

    // --- Land

    [Fact]
    public void Taking_ground_and_giving_it_up()
    {
        Warehouse(_ada);
        var place = Beside("ferns");
        No(UserErrorType.MoveError, _ada, Occupy(place));
        Put(_ada, place);
        _ferns.Members["ada"].Role = TribeRole.Crafter;
        No(UserErrorType.PermissionDenied, _ada, Occupy(place));
        _ferns.Members["ada"].Role = TribeRole.Master;
        Ok(_ada, Occupy(place));
        Assert.Equal("ferns", Field[place].OccupyingTribeID);
        No(UserErrorType.MoveError, _ada, Occupy(place));

        var far = Free();
        Put(_ada, far);
        No(UserErrorType.NotOccupiedTile, _ada, Occupy(far));
        var next = Beside("ferns");
        Put(_ada, next);
        var rules = DataRepository.Instance.TribeData;
        var (most, least) = (rules.MaxTile, rules.FieldMinEmptyTile);
        foreach (var limits in new[] { (2, least), (most, Land.CountFree(Field)) })
        {
            (rules.MaxTile, rules.FieldMinEmptyTile) = limits;
            No(UserErrorType.OccupyTileLimitExceeded, _ada, Occupy(next));
        }
        (rules.MaxTile, rules.FieldMinEmptyTile) = (most, least);
        Field.Add(Field.Make(new BossComponentData(), "", "", next.Neighbours().First(near => Field.At(near).Count == 0)));
        No(UserErrorType.MoveError, _ada, Occupy(next));

        NeutralizationCommandWrapper GiveUp(TilePosition at) => new() { Command = new() { Position = at } };
        No(UserErrorType.PermissionDenied, Me(_cyr).TribeId is null ? _ben : Loner(), GiveUp(place));
        No(UserErrorType.MoveError, _ada, GiveUp(far));
        No(UserErrorType.MoveError, _ada, GiveUp(Field.Warehouses["ferns"].Place));
        Ok(_ada, GiveUp(place));
        Assert.False(Field[place].IsOccupied);
    }

    PlayerDocument Loner() => _battle.AddPlayer($"loner{_battle.Players.Count}");

    [Fact]
    public void Pings_are_for_the_tribe_and_not_too_many()
    {
        var ping = new PingCommandWrapper { Command = new() { TilePos = Home(_ada), PingType = PingType.Attack } };
        No(UserErrorType.PermissionDenied, Loner(), ping);
        _battle.Hear();
        for (var i = 0; i < 7; i++) Ok(_ada, ping);
        Assert.Equal(5, _battle.Hear().SelectMany(bundle => bundle).OfType<PingMessage>().Count(message => message.TribeId == "ferns"));
    }

    // --- Structures

    [Fact]
    public void A_warehouse_is_founded_once_and_ends_by_its_countdown()
    {
        var place = Free();
        No(UserErrorType.MoveError, _ada, Build(TribeStructureType.StructureWarehouse, place));
        Put(_ben, place);
        No(UserErrorType.PermissionDenied, _ben, Build(TribeStructureType.StructureWarehouse, place));
        var house = Warehouse(_ada);
        Assert.Equal(_battle.Field.Index, _ferns.WarehouseField);
        Assert.Contains(_ferns.Reports, report => report.InboxType == FieldInboxType.Tribe_Structure_Build);
        Put(_ada, place);
        No(UserErrorType.WarehouseExists, _ada, Build(TribeStructureType.StructureWarehouse, place));

        No(UserErrorType.PermissionDenied, _ben, Demolish(house.Id));
        No(UserErrorType.PermissionDenied, _cyr, Demolish(house.Id));
        Ok(_ada, Demolish(house.Id));
        // Whoever attacks it may not decide that it goes.
        house.Structure!.LastHitTime = Battlefield.Now;
        Ok(_ada, Demolish(house.Id));
        No(UserErrorType.BurstCallCooldown, _ada, Demolish(house.Id));
        _battle.Pass(DataRepository.Instance.TribeData.WarehouseKillSwitchTime);
        Assert.NotNull(Field.Find(house.Id));
        Ok(_ada, Demolish(house.Id));
        _battle.Pass(DataRepository.Instance.TribeData.WarehouseKillSwitchTime);
        Assert.Null(Field.Find(house.Id));
        Assert.Equal((0, 0), (Land.Of(Field, "ferns").Count, _ferns.WarehouseField));
    }

    [Fact]
    public void Structures_are_built_mended_and_torn_down()
    {
        Warehouse(_ada);
        var place = Settle("ferns");
        var wall = Build(TribeStructureType.StructureWall, place);
        _ferns.Members["ben"].Role = TribeRole.Crafter;
        No(UserErrorType.PermissionDenied, _ben, wall);
        No(UserErrorType.MoveError, _ada, Build(TribeStructureType.StructureWall, Free()));
        No(UserErrorType.MoveError, _ada, Build(TribeStructureType.StructureResearch, place));
        _ferns.Data.Inventory[TribeItemType.StructureWall] = 0;
        No(UserErrorType.ResourceNotEnough, _ada, wall);
        _ferns.Data.Inventory[TribeItemType.StructureWall] = 1;
        Ok(_ada, wall);
        No(UserErrorType.MoveError, _ada, wall);
        Assert.Equal(0, _ferns.Data.Inventory[TribeItemType.StructureWall]);

        Raise(_ada, TribeStructureType.StructureNoticeBoard);
        No(UserErrorType.MoveError, _ada, Build(TribeStructureType.StructureNoticeBoard, Settle("ferns")));

        var built = Field.BuildingAt(place)!;
        No(UserErrorType.MoveError, _ada, Repair(built.Id));
        No(UserErrorType.NotFoundData, _ada, Repair(_battle.BaseOf(_ada).Id));
        (built.Hp, built.Structure!.LastHitTime) = (0.55f * built.Hp, Battlefield.Now);
        No(UserErrorType.BurstCallCooldown, _ada, Repair(built.Id));
        No(UserErrorType.BurstCallCooldown, _ada, Demolish(built.Id));
        _battle.Pass(DataRepository.Instance.TribeData.StructureRepairTime);
        var (goods, wood) = (_ferns.Data.Inventory.ToDictionary(), _ferns.Data.Inventory[TribeItemType.Wood]);
        _ferns.Data.Inventory.Clear();
        No(UserErrorType.ResourceNotEnough, _ada, Repair(built.Id));
        _ferns.Data.Inventory = goods;
        Ok(_ada, Repair(built.Id));
        Assert.Contains(_ferns.Reports, report => report.InboxType == FieldInboxType.Tribe_Structure_Repaired);
        // Of its 60 pieces 13.5 were lost.
        Assert.Equal((built.MostHp, wood - 14), (built.Hp, _ferns.Data.Inventory[TribeItemType.Wood]));

        No(UserErrorType.NotFoundData, _ada, Demolish(-5));
        No(UserErrorType.PermissionDenied, _cyr, Demolish(built.Id));
        No(UserErrorType.PermissionDenied, _ben, Demolish(built.Id));
        _battle.Pass(DataRepository.Instance.TribeData.StructureDemolitionTime);
        Ok(_ada, Demolish(built.Id));
        Assert.Null(Field.Find(built.Id));
    }

    [Fact]
    public void Lines_make_one_thing_after_the_other()
    {
        No(UserErrorType.NotFoundData, _ada, Craft(0, TribeItemType.StructureWall));
        Warehouse(_ada);
        var recipe = DataRepository.Instance.TribeData.CraftTable[TribeItemType.StructureWall];
        _ferns.Members["ben"].Role = TribeRole.Recruiter;
        No(UserErrorType.PermissionDenied, _ben, Craft(0, TribeItemType.StructureWall));
        No(UserErrorType.NotFoundData, _ada, Craft(99, TribeItemType.StructureWall));
        No(UserErrorType.NotFoundData, _ada, Craft(0, TribeItemType.Bone));
        var stock = _ferns.Data.Inventory.ToDictionary();
        _ferns.Data.Inventory.Clear();
        No(UserErrorType.ResourceNotEnough, _ada, Craft(0, TribeItemType.StructureWall));
        _ferns.Data.Inventory = stock.ToDictionary();
        for (var i = 0; i < DataRepository.Instance.TribeData.CraftMaxQueue + 1; i++) Ok(_ada, Craft(0, TribeItemType.StructureWall));

        No(UserErrorType.PermissionDenied, _ben, Cancel(0, 0));
        No(UserErrorType.NotFoundData, _ada, Cancel(0, 99));
        _battle.Pass(2.5 * recipe.Time);
        // What still waits may go without harm to what is being made.
        Ok(_ada, Cancel(0, 1));
        _battle.Pass(0.5 * recipe.Time);
        Assert.Equal(stock[TribeItemType.StructureWall] + 3 * recipe.Amount, _ferns.Data.Inventory[TribeItemType.StructureWall]);
        while (_battle.Do(_ada, Cancel(0, 0)) is null)
        {
        }
        var (material, count) = recipe.Materials.First();
        Assert.Equal(stock[material] - 3 * count, _ferns.Data.Inventory[material]);

        // What is not ready when the warehouse goes was made for nothing, but not lost.
        for (var line = 0; line < 2; line++) Ok(_ada, Craft(line, TribeItemType.StructureWall));
        Structures.Remove(Field, Field.Warehouses["ferns"]);
        _battle.Settle();
        Assert.Equal(stock[material] - 3 * count, _ferns.Data.Inventory[material]);
    }

    /// <summary>The field of the warehouse has stood still since yesterday.</summary>
    [Fact]
    public void What_is_ordered_from_another_field_takes_its_time()
    {
        var house = Warehouse(_ada);
        var home = Field;
        Ok(_ada, Craft(0, TribeItemType.StructureWall));
        _battle.GoTo(2);
        _battle.Pass(TimeSpan.FromDays(1));
        Ok(_ada, Craft(0, TribeItemType.StructureWall));
        home.Advance(Battlefield.Now);
        Assert.Single(((WarehouseComponentData)house.Kind).Craft![0]);
        home.Advance(Battlefield.Now + DataRepository.Instance.TribeData.CraftTable[TribeItemType.StructureWall].Time);
        Assert.Empty(((WarehouseComponentData)house.Kind).Craft![0]);
    }

    [Fact]
    public void Boards_catapults_and_scarecrows_serve_their_tribe()
    {
        Warehouse(_ada);
        var board = Raise(_ada, TribeStructureType.StructureNoticeBoard);
        var catapult = Raise(_ada, TribeStructureType.StructureCatapult);
        var straw = Raise(_ada, TribeStructureType.StructureScarecrow);
        NoticeBoardCommandWrapper Write(int id) => new() { Command = new() { TargetEntityId = id, Content = new('x', 2000) } };
        No(UserErrorType.PermissionDenied, _ben, Write(board.Id));
        No(UserErrorType.NotFoundData, _ada, Write(catapult.Id));
        Ok(_ada, Write(board.Id));
        Assert.Equal(1170, ((NoticeBoardComponentData)board.Kind).Content!.Length);

        ChargeAmmoCommandWrapper Charge(int id) =>
            new() { Command = new() { TargetEntityId = id, ChargeAmmo = new() { [TribeAmmoType.AmmoStone] = 100, [(TribeAmmoType)77] = 5 } } };
        No(UserErrorType.NotFoundData, _ada, Charge(board.Id));
        No(UserErrorType.NotFoundData, _cyr, Charge(catapult.Id));
        Ok(_ben, Charge(catapult.Id));
        Assert.Equal(20, ((CatapultComponentData)catapult.Kind).Ammo![TribeAmmoType.AmmoStone]);
        Assert.Equal(100_000 - 20, _ferns.Data.Inventory[TribeItemType.AmmoStone]);
        var edge = catapult.Place.Within(3).First(at => at.DistanceTo(catapult.Place) == 3 && Field[at].IsBuildable() && Field.At(at).Count == 0);
        Assert.Contains(Put(_cyr, edge), Lookouts.Strangers(Field, catapult));
        Ok(_ben, Demolish(catapult.Id));
        Assert.Equal(100_000, _ferns.Data.Inventory[TribeItemType.AmmoStone]);

        var soon = Battlefield.Now.AddMinutes(5);
        No(UserErrorType.PermissionDenied, _ben, Schedule(straw.Id, soon));
        No(UserErrorType.NotFoundData, _ada, Schedule(board.Id, soon));
        No(UserErrorType.InvalidTime, _ada, Schedule(straw.Id, Battlefield.Now.AddMinutes(-1)));
        Ok(_ada, Schedule(straw.Id, soon));
        No(UserErrorType.ScarecrowAlreadyScheduled, _ada, Schedule(straw.Id, soon));
        Ok(_ada, Schedule(straw.Id, null));
        Ok(_ada, Schedule(straw.Id, soon));
        Put(_ada, straw.Place);
        _battle.Pass(TimeSpan.FromMinutes(6));
        No(UserErrorType.ScarecrowAlreadyActive, _ada, Schedule(straw.Id, soon));
        _battle.Pass(TimeSpan.FromMinutes(10));
        Assert.Contains(Me(_ada).FieldInboxMessages, report => report.InboxType == FieldInboxType.Personal_Scarecrow_Reward);
        Assert.True((int?)_battle.Ask(_ada, "user/leaderBoard", new { type = (int)Define.RankingType.ScarecrowUser })["myRank"] > 0);
        No(UserErrorType.InvalidTime, _ada, Schedule(straw.Id, Battlefield.Now.AddHours(1)));
    }

    // --- Bases

    [Fact]
    public void Bases_move_for_nothing_three_times_a_day()
    {
        var (goal, ticket) = (Free(), (Define.ItemType)TribeItemType.BaseMoveTicket);
        No(UserErrorType.MoveError, _ada, MoveBase(Home(_ben)));
        No(UserErrorType.MoveError, _ada, MoveBase(Terrain.Centre));
        var group = Put(_ada, Home(_ada));
        No(UserErrorType.HasSummonedUnits, _ada, MoveBase(goal));
        Ok(_ada, Recall(group));
        Ok(_ada, Guard(_battle.BaseOf(_ada), 1));
        Ok(_ada, MoveBase(goal));
        Assert.Equal(goal, Home(_ada));
        Assert.Equal(goal, Assert.Single(PlayerBases.GuardsOf(Field, _battle.BaseOf(_ada))).Place);
        No(UserErrorType.MovementOnCooldown, _ada, MoveBase(Free()));
        for (var i = 0; i < 2; i++)
        {
            _battle.Pass(DataRepository.Instance.TribeData.PlayerBaseMoveCoolTime);
            Ok(_ada, MoveBase(Free()));
        }
        _battle.Pass(DataRepository.Instance.TribeData.PlayerBaseMoveCoolTime);
        Me(_ada).Inventory[ticket] = 0;
        No(UserErrorType.ResourceNotEnough, _ada, MoveBase(Free()));
        Me(_ada).Inventory[ticket] = 1;
        Ok(_ada, MoveBase(Free()));
        Assert.Equal(0, Me(_ada).GetItem(ticket));
    }

    [Fact]
    public void A_base_moves_to_another_field_with_its_guards()
    {
        var old = Field;
        Ok(_ada, Guard(_battle.BaseOf(_ada), 1));
        Ok(_ben, Guard(_battle.BaseOf(_ada), 2));
        _battle.GoTo(2);
        _battle.Hear();
        var onlooker = new Onlooker(_battle.Look());
        Ok(_ada, MoveBase(Free()));
        _battle.Hear().ForEach(bundle => onlooker.Hear(bundle));
        Assert.Null(onlooker.Compare(_battle.Look()));
        Assert.Equal(["ada", "ben"], PlayerBases.GuardsOf(Field, _battle.BaseOf(_ada)).Select(guard => guard.Owner));
        Assert.DoesNotContain(old.Things, thing => thing.IsDefender || thing.Owner == "ada");
        Assert.Equal(2, Me(_ada).UserField.BaseLocation!.FieldIndex);

        // One that falls there leaves room for the next.
        Assert.Equal(1, Me(_ben).UserField.SupportBaseCount);
        var guard = PlayerBases.GuardsOf(Field, _battle.BaseOf(_ada))[1];
        Deaths.Fall(Field, guard, guard);
        _battle.Settle();
        Assert.Equal(0, Me(_ben).UserField.SupportBaseCount);
    }

    [Fact]
    public void Guards_belong_to_the_base_until_they_are_sent_home()
    {
        var (home, mates) = (_battle.BaseOf(_ada), _battle.BaseOf(_ben));
        No(UserErrorType.NotFoundData, _ada, Guard(Put(_ada, Free()), 1));
        No(UserErrorType.PermissionDenied, _cyr, Guard(home, 1));
        No(UserErrorType.SummonError, _ada, Guard(home, 99));
        Me(_ada).FavoriteUnitList.Add(1);
        Ok(_ada, Guard(home, 1));
        Assert.Null(Me(_ada).GetUnit(1));
        Ok(_ada, Guard(home, 2));
        No(UserErrorType.MaxSupportUnitsReached, _ada, Guard(home, 3));
        Ok(_ada, Guard(mates, 3));
        No(UserErrorType.MaxSupportUnitsReached, _ada, Guard(mates, 4));
        Assert.Equal(1, Me(_ada).UserField.SupportBaseCount);

        var guards = PlayerBases.GuardsOf(Field, home).Select(guard => guard.Id).ToList();
        No(UserErrorType.PermissionDenied, _ben, Dismiss(home, guards[0]));
        Ok(_ada, Dismiss(home, guards[0]));
        Assert.Equal((true, true), (Me(_ada).GetUnit(1) is not null, Me(_ada).IsFavoriteUnit(1)));
        Ok(_ben, Dismiss(mates, PlayerBases.GuardsOf(Field, mates)[0].Id));
        Assert.Equal((true, 0), (Me(_ada).GetUnit(3) is not null, Me(_ada).UserField.SupportBaseCount));
        // Whatever the game asks next, it hears who is back, once.
        Assert.Equal([1, 3], _battle.Ask(_ada, "tribe/sync-userfield")["ReturnedCharacters"]!.Select(unit => (int)unit["Id"]!));
        Assert.Null(_battle.Ask(_ada, "tribe/sync-userfield")["ReturnedCharacters"]);

        Put(_cyr, home.Place);
        No(UserErrorType.EnemyBehindNest, _ada, Dismiss(home, guards[1]));
        No(UserErrorType.SummonError, _ada, Guard(home, 4));
        Me(_ada).Inventory[(Define.ItemType)TribeItemType.BaseRepairKit] = 1;
        No(UserErrorType.EnemyBehindNest, _ada, Use(TribeItemType.BaseRepairKit));
    }

    [Fact]
    public void Bubbles_and_kits_help_a_base()
    {
        var home = _battle.BaseOf(_ada);
        Me(_ada).Inventory.Clear();
        No(UserErrorType.ResourceNotEnough, _ada, Use(TribeItemType.BaseBubble8));
        foreach (var item in new[] { TribeItemType.BaseBubble8, TribeItemType.BaseBubble24, TribeItemType.BaseRepairKit })
            Me(_ada).Inventory[(Define.ItemType)item] = 2;
        No(UserErrorType.MoveError, _ada, Use(TribeItemType.BaseRepairKit));
        home.Hp = 1;
        Ok(_ada, Use(TribeItemType.BaseRepairKit));
        Assert.Equal(home.MostHp, home.Hp);
        var group = Put(_ada, home.Place);
        No(UserErrorType.HasSummonedUnits, _ada, Use(TribeItemType.BaseBubble8));
        Ok(_ada, Recall(group));
        Ok(_ada, Use(TribeItemType.BaseBubble24));
        _battle.Pass(TimeSpan.FromHours(4));
        Ok(_ada, Use(TribeItemType.BaseBubble8));
        Assert.Equal(Battlefield.Now.AddHours(28), ((PlayerBaseComponentData)home.Kind).UntilBubbleTime);
        Ok(_ada, Spawn(home.Place, 1));
        Assert.False(PlayerBases.IsShielded(Field, (PlayerBaseComponentData)home.Kind));

        Ok(_ada, Recall(_battle.GroupsOf(_ada).Single()));
        ((PlayerBaseComponentData)home.Kind).LastMoveTime = Battlefield.Now;
        No(UserErrorType.MovementOnCooldown, _ada, Use(TribeItemType.BaseBubble24));
    }

    // --- Relics

    [Fact]
    public void A_relic_is_held_by_who_stands_there_and_counts_for_the_tribe()
    {
        _battle.Pass(Relics.GetNextRelicSpawnUtc(Battlefield.Now) - Battlefield.Now);
        var tower = Field.Things.Single(thing => thing.Kind is PointTowerComponentData);
        No(UserErrorType.PermissionDenied, Loner(), Claim(tower.Id));
        No(UserErrorType.NotFoundData, _ada, Claim(-1));
        No(UserErrorType.MoveError, _ada, Claim(tower.Id));
        Put(_ada, tower.Place);
        Ok(_ada, Claim(tower.Id));
        No(UserErrorType.MoveError, _ada, Claim(tower.Id));
        _battle.Pass(3 * 300);
        Assert.Equal(300, _ferns.GetScore(Define.TribeLeaderBoardType.TowerPointTribe));
        _battle.Pass(300);
        Assert.Null(Field.Find(tower.Id));
        Assert.Equal(400, _ferns.GetScore(Define.TribeLeaderBoardType.TowerPointTribe));
    }
}
