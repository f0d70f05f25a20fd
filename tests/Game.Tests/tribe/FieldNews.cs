using Server;
using Server.Tests;
using Zorvik.Tribe.Battle.Shared.Enums;
using Zorvik.Tribe.Battle.Shared.Models;
using Zorvik.Tribe.Battle.Shared.Models.Unions;
using Zorvik.Tribe.Battle.Shared.Models.V2;
using Zorvik.Tribe.Battle.Shared.Models.V2.Messages;
using Zorvik.Tribe.Battle.Shared.Utils;

namespace Game.Tests;

/// <summary>Two tribes live through everything that the server reports, by its own rules.</summary>
sealed class FieldNews : IDisposable
{
    readonly Battlefield _battle = new(isPlayed: false);
    readonly PlayerDocument _ada, _ben;

    Field Field => _battle.Field;

    /// <summary>What each of them reads afterwards, as it comes over the line.</summary>
    public List<FieldInboxMessage> Ada { get; }

    public List<FieldInboxMessage> Ben { get; }

    public FieldNews()
    {
        (_ada, _ben) = (_battle.AddPlayer("ada"), _battle.AddPlayer("ben"));
        _battle.AddTribe("ferns", _ada);
        _battle.AddTribe("stones", _ben);
        Fight();
        Build();
        Practise();
        HuntAndGather();
        HoldTheRelic();
        Guard();
        (Ada, Ben) = (Read(_ada), Read(_ben));
    }

    public void Dispose() => _battle.Dispose();

    List<FieldInboxMessage> Read(PlayerDocument reader) => _battle.Ask(reader, "user/field-inbox")["FieldInboxMessages"]!.ToObject<List<FieldInboxMessage>>()!;

    Thing Put(PlayerDocument player, TilePosition at) => _battle.Put(player, at);

    TilePosition Free() => PlayerBases.FindPlace(Field)!.Value;

    void Do(PlayerDocument player, CommandUnion command) => Assert.Null(_battle.Do(player, command));

    void Fight()
    {
        var place = Free();
        var (mine, theirs) = (Put(_ada, place), Put(_ben, place));
        Deaths.Fall(Field, theirs, mine);
        var home = _battle.BaseOf(_ben);
        Field.Move(mine, home.Place);
        Do(_ben, new AddUnitBaseCommandWrapper { Command = new() { TargetBaseEntityId = home.Id, UnitIds = [1] } });
        Deaths.Fall(Field, Assert.Single(PlayerBases.GuardsOf(Field, home)), mine);
        Ruins.Fall(Field, home, mine);
        _battle.Settle();
    }

    void Guard()
    {
        var home = _battle.BaseOf(_ada);
        Do(_ada, new AddUnitBaseCommandWrapper { Command = new() { TargetBaseEntityId = home.Id, UnitIds = [2] } });
        Deaths.Fall(Field, Put(_ben, home.Place), Assert.Single(PlayerBases.GuardsOf(Field, home)));
        _battle.Settle();
    }

    void Build()
    {
        var place = Free();
        var raider = Put(_ada, Free());
        Put(_ben, place);
        Do(_ben, new BuildCommandWrapper { Command = new() { BuildType = TribeStructureType.StructureWarehouse, Position = place } });
        var (catapult, wall) = (Raise(_ben, TribeStructureType.StructureCatapult), Raise(_ben, TribeStructureType.StructureWall));
        wall.Hp--;
        Do(_ben, new RepairCommandWrapper { Command = new() { TargetEntityId = wall.Id } });
        Do(_ben, new DemolitionCommandWrapper { Command = new() { TargetEntityId = wall.Id } });
        Deaths.Fall(Field, Put(_ada, Free()), catapult);
        Ruins.Fall(Field, Field.Warehouses["stones"], raider);
        _battle.Settle();
    }

    Thing Raise(PlayerDocument player, TribeStructureType type)
    {
        var tribe = player.Player.TribeId!;
        var place = Land.Of(Field, tribe).SelectMany(near => near.Neighbours())
            .First(near => Field[near] is { IsOccupied: false } tile && tile.IsBuildable() && Field.At(near).Count == 0);
        Land.SetHolder(Field, place, tribe);
        Do(player, new BuildCommandWrapper { Command = new() { BuildType = type, Position = place } });
        return Field.BuildingAt(place)!;
    }

    void Practise()
    {
        var place = Free();
        Put(_ada, place);
        Do(_ada, new BuildCommandWrapper { Command = new() { BuildType = TribeStructureType.StructureWarehouse, Position = place } });
        var straw = Raise(_ada, TribeStructureType.StructureScarecrow);
        Do(_ada, new ScheduleScarecrowCommandWrapper { Command = new() { TargetEntityId = straw.Id, StartTime = Battlefield.Now.AddMinutes(5) } });
        _battle.Put(_ada, straw.Place, level: 90_000);
        _battle.Pass(TimeSpan.FromMinutes(16));
    }

    void HuntAndGather()
    {
        var prey = Field.Things.First(thing => thing.Kind is NPCUnitGroupComponentData);
        Deaths.Fall(Field, prey, Put(_ada, Free()));
        var node = Field.Things.First(thing => thing.Kind is GatheringNodeComponentData);
        var group = Put(_ada, node.Place);
        _battle.Pass(TimeSpan.FromHours(1));
        Do(_ada, new ClaimGatheredCommandWrapper { Command = new() { TargetNodeEntityId = node.Id, UnitGroupEntityId = group.Id } });

        while (Field.Ground.Notes.Boss == 0) _battle.Pass(600);
        var boss = Field.Find(Field.Ground.Notes.Boss)!;
        _battle.Put(_ada, boss.Place, level: 90_000);
        Deaths.Fall(Field, Put(_ben, Free()), boss);
        while (Field.Find(boss.Id) is not null) _battle.Pass(5);
    }

    void HoldTheRelic()
    {
        _battle.Pass(Relics.GetNextRelicSpawnUtc(Battlefield.Now) - Battlefield.Now);
        var tower = Field.Things.Single(thing => thing.Kind is PointTowerComponentData);
        ClaimPointTowerCommandWrapper claim = new() { Command = new() { TargetEntityId = tower.Id } };
        var first = Put(_ada, tower.Place);
        Do(_ada, claim);
        _battle.Pass(300);
        Deaths.Fall(Field, first, Put(_ben, tower.Place));
        Do(_ben, claim);
    }
}
