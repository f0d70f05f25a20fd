using Newtonsoft.Json;
using Zorvik.Tribe.Battle.Shared.Enums;
using Zorvik.Tribe.Battle.Shared.Models;
using Zorvik.Tribe.Battle.Shared.Models.Commands;
using Zorvik.Tribe.Battle.Shared.Models.Unions;
using Zorvik.Tribe.Battle.Shared.Models.V2;
using Zorvik.Tribe.Battle.Shared.Utils;

namespace Server.Tests;

/// <summary>What somebody on the tribe map orders who knows what is there, but not always what is allowed.</summary>
sealed class Ideas(Whims whims)
{
    /// <summary>What it is, and all that it says.</summary>
    public static string Describe(object message) =>
        $"{message.GetType().Name} {JsonConvert.SerializeObject(message, new JsonSerializerSettings { NullValueHandling = NullValueHandling.Ignore })}";

    public CommandUnion? Think(User me, TribeMap map, Field field)
    {
        var home = field.Bases.GetValueOrDefault(me.Id);
        var group = whims.PickOrNone(field.Things.Where(thing => thing.Kind is UnitGroupComponentData && thing.Owner == me.Id));
        var bases = field.Bases.Values.Where(other => PlayedLife.IsPlayer(other.Owner)).ToList();
        var mates = bases.FindAll(other => other.Owner == me.Id || other.Tribe != "" && other.Tribe == me.TribeId);
        var land = Land.Of(field, me.TribeId is { Length: > 0 } tribe ? tribe : "-");
        var built = whims.PickOrNone(field.Things.Where(thing => thing.Structure is not null && thing.Kind is not PlayerBaseComponentData
            && thing.Tribe != "" && thing.Tribe == me.TribeId));
        return whims.Next(20) switch
        {
            0 or 1 when home is not null => new SpawnCommandWrapper { Command = new() { UnitIds = [whims.Creature(me)], Position = home.Place } },
            2 when group is not null => new RecallCommandWrapper { Command = new() { EntityId = group.Id } },
            3 or 4 or 5 when group is not null =>
                new MovementCommandWrapper { Command = new() { EntityId = group.Id, TargetPos = Goal(field, group, home, bases) } },
            6 when group is not null => new StopMovementCommandWrapper { EntityId = group.Id },
            7 or 8 when mates.Count > 0 || whims.OneIn(10) && bases.Count > 0 =>
                new AddUnitBaseCommandWrapper
                {
                    Command = new() { UnitIds = [whims.Creature(me)], TargetBaseEntityId = whims.Pick(mates.Count > 0 && !whims.OneIn(10) ? mates : bases).Id },
                },
            9 when home is not null => new RemoveUnitBaseCommandWrapper
            {
                Command = new() { TargetBaseEntityId = home.Id, TargetEntityId = whims.PickOrNone(((PlayerBaseComponentData)home.Kind).DefenceUnitEntityIds!) },
            },
            10 when me.UserField.UnitGroupIds.Count == 0 || whims.OneIn(10) =>
                new MovePlayerBaseCommandWrapper { Command = new() { Position = Near(field, bases) } },
            11 when home is not null =>
                new UsePlayerBaseCommandWrapper
                {
                    Command = new()
                    {
                        ItemType = (int)whims.Pick(Game.Define.ItemType.BaseBubble8, Game.Define.ItemType.BaseRepairKit, Game.Define.ItemType.Food),
                    },
                },
            12 or 13 when group is not null && map.FindWarehouse(me.TribeId ?? "") is null =>
                new BuildCommandWrapper { Command = new() { BuildType = TribeStructureType.StructureWarehouse, Position = group.Place } },
            14 when land.Count > 0 =>
                new BuildCommandWrapper
                {
                    Command = new() { BuildType = whims.Pick([TribeStructureType.StructureTunnel, .. Structures.Kinds.Keys]), Position = whims.Pick(land) },
                },
            15 when land.Count > 0 && group is not null => new OccupyCommandWrapper { Command = new() { Position = group.Place } },
            16 when built is not null => new DemolitionCommandWrapper { Command = new() { TargetEntityId = built.Id } },
            17 when built is not null => new RepairCommandWrapper { Command = new() { TargetEntityId = built.Id } },
            18 when built is not null =>
                new TribePortalCommandWrapper
                {
                    Command = new()
                    {
                        FromPortals = [.. field.Things.Where(thing => thing.Kind is TribePortalComponentData).Select(thing => thing.Id)],
                        ToPortal = built.Id,
                    },
                },
            19 when group is not null =>
                new ClaimGatheredCommandWrapper { Command = new() { UnitGroupEntityId = group.Id, TargetNodeEntityId = group.Notes.WorkOn } },
            _ => null,
        };
    }

    /// <summary>Where one meets the others.</summary>
    TilePosition Near(Field field, List<Thing> bases) =>
        PlayerBases.FindPlace(field, place => bases.Count == 0 || bases.Exists(near => near.Place.DistanceTo(place) < 6)) ?? default;

    /// <summary>Home, to a neighbour, to a foe, to something near, or one step aside.</summary>
    TilePosition Goal(Field field, Thing group, Thing? home, List<Thing> bases) => whims.Next(6) switch
    {
        0 when home is not null => home.Place,
        1 when bases.Count > 0 => whims.Pick(bases).Place,
        2 when whims.PickOrNone(Foes(field, group)) is { } foe => foe.Place,
        3 when whims.PickOrNone(field.Things.Where(thing => thing.Tribe != "" && thing.Tribe == group.Tribe)) is { } own =>
            own.Place.GetDirectionPos(whims.Next(6)),
        4 => group.Place.GetDirectionPos(whims.Next(6)),
        _ => whims.Pick([.. field.Things.OrderBy(thing => thing.Place.DistanceTo(group.Place)).Take(20)]).Place,
    };

    /// <summary>The nearest few.</summary>
    static IEnumerable<Thing> Foes(Field field, Thing group) =>
        field.Things.Where(thing => (thing.IsGroup || thing.Structure is not null) && thing.Side != group.Side)
            .OrderBy(thing => thing.Place.DistanceTo(group.Place)).Take(5);
}
