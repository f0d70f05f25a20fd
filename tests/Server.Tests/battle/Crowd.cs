using Game;
using Zorvik.Tribe.Battle.Shared.Enums;
using Zorvik.Tribe.Battle.Shared.Models;
using Zorvik.Tribe.Battle.Shared.Models.Commands;
using Zorvik.Tribe.Battle.Shared.Models.Unions;
using Zorvik.Tribe.Battle.Shared.Models.V2;
using Zorvik.Tribe.Battle.Shared.Utils;

namespace Server.Tests;

/// <summary>Players who do whatever comes to their mind, mostly things that make sense.</summary>
sealed class Crowd
{
    readonly Battlefield _battle;
    readonly Tribe[] _tribes;
    readonly Random _chance;
    readonly List<Func<PlayerDocument, CommandUnion?>> _ideas;

    /// <summary>How often each command was carried out, and how often it was refused.</summary>
    public Dictionary<string, (int Done, int Refused)> Counts { get; } = [];

    public Crowd(Battlefield battle, Tribe[] tribes, int seed)
    {
        (_battle, _tribes, _chance) = (battle, tribes, new(seed));
        _ideas =
        [
            player => new SpawnCommandWrapper
            {
                Command = new() { UnitIds = [Pick(player.Player.UnitDatas)?.Id ?? 0], Position = Home(player), RunePresetId = _chance.Next(2) },
            },
            March, March, March, March,
            player => Group(player) is { } group ? new RecallCommandWrapper { Command = new() { EntityId = group.Id } } : null,
            player => Group(player) is { } group ? new StopMovementCommandWrapper { EntityId = group.Id } : null,
            player => Group(player) is { } group ? new OccupyCommandWrapper { Command = new() { Position = group.Place } } : null,
            player => Group(player) is { } group ? new OccupyCommandWrapper { Command = new() { Position = group.Place } } : null,
            player => new BuildCommandWrapper
            {
                Command = new() { BuildType = TribeStructureType.StructureWarehouse, Position = Group(player)?.Place ?? Home(player) },
            },
            player => new BuildCommandWrapper { Command = new() { BuildType = Pick([.. Structures.Kinds.Keys]), Position = Land(player) } },
            player => new BuildCommandWrapper { Command = new() { BuildType = Pick([.. Structures.Kinds.Keys]), Position = Land(player) } },
            player => _chance.Next(10) > 0 ? null : new MovePlayerBaseCommandWrapper { Command = new() { Position = Pick(_battle.Field.Tiles)!.Pos } },
            player => new AddUnitBaseCommandWrapper
            {
                Command = new()
                {
                    UnitIds = [Pick(player.Player.UnitDatas)?.Id ?? 0],
                    TargetBaseEntityId = Pick([.. _battle.Field.Bases.Values.Where(home => home.Side == _battle.BaseOf(player).Side)])!.Id,
                },
            },
            player => new RemoveUnitBaseCommandWrapper
            {
                Command = new()
                {
                    TargetBaseEntityId = _battle.BaseOf(player).Id,
                    TargetEntityId = Pick(((PlayerBaseComponentData)_battle.BaseOf(player).Kind).DefenceUnitEntityIds!),
                },
            },
            player => _chance.Next(20) > 0 ? null : new DemolitionCommandWrapper { Command = new() { TargetEntityId = Structure(player) } },
            player => new CraftingCommandWrapper
            {
                Command = new() { QueueId = _chance.Next(6), ItemType = Pick([.. DataRepository.Instance.TribeData.CraftTable.Keys]) },
            },
            player => new CancelCraftingCommandWrapper { Command = new() { QueueId = _chance.Next(3), QueueIndex = _chance.Next(3) } },
            player => new TribePortalCommandWrapper
            {
                Command = new()
                {
                    FromPortals = [.. _battle.GroupsOf(player).Select(group => _battle.Field.BuildingAt(group.Place)?.Id ?? 0)],
                    ToPortal = Structure(player, TribeStructureType.StructureTunnel),
                },
            },
            player => new NoticeBoardCommandWrapper
            {
                Command = new() { TargetEntityId = Structure(player, TribeStructureType.StructureNoticeBoard), Content = $"{_chance.Next()}" },
            },
            player => new ChargeAmmoCommandWrapper
            {
                Command = new()
                {
                    TargetEntityId = Structure(player, TribeStructureType.StructureCatapult, TribeStructureType.StructureAmmoDistributor),
                    ChargeAmmo = new() { [Pick(Enum.GetValues<TribeAmmoType>())] = _chance.Next(30) },
                },
            },
            player => new RepairCommandWrapper { Command = new() { TargetEntityId = Structure(player) } },
            player => _chance.Next(20) > 0 ? null : new NeutralizationCommandWrapper { Command = new() { Position = Land(player) } },
            player => new PingCommandWrapper { Command = new() { TilePos = Home(player), PingType = PingType.Attack } },
            player => new UsePlayerBaseCommandWrapper { Command = new() { ItemType = _chance.Next(3000, 3005) } },
            player => Group(player) is { } group
                ? new ClaimGatheredCommandWrapper { Command = new() { UnitGroupEntityId = group.Id, TargetNodeEntityId = group.Notes.WorkOn } }
                : null,
            player => new ScheduleScarecrowCommandWrapper
            {
                Command = new()
                {
                    TargetEntityId = Structure(player, TribeStructureType.StructureScarecrow),
                    StartTime = _chance.Next(4) == 0 ? null : Battlefield.Now.AddMinutes(_chance.Next(1, 9)),
                },
            },
            player => new ClaimPointTowerCommandWrapper
            {
                Command = new() { TargetEntityId = _battle.Field.Things.FirstOrDefault(thing => thing.Kind is PointTowerComponentData)?.Id ?? 0 },
            },
        ];
    }

    T? Pick<T>(IReadOnlyList<T> of) => of.Count == 0 ? default : of[_chance.Next(of.Count)];

    TilePosition Home(PlayerDocument player) => _battle.BaseOf(player).Place;

    Thing? Group(PlayerDocument player) => Pick([.. _battle.GroupsOf(player)]);

    TilePosition Land(PlayerDocument player) => Pick(Server.Land.Of(_battle.Field, player.Player.TribeId ?? "-"));

    int Structure(PlayerDocument player, params TribeStructureType[] types)
    {
        var own = _battle.Field.Things.Where(thing => thing.Structure is not null && thing.Tribe == player.Player.TribeId);
        var wanted = own.Where(thing => types.Length == 0 ? thing.Kind is not PlayerBaseComponentData : types.Contains(thing.StructureType));
        return Pick([.. wanted])?.Id ?? 0;
    }

    /// <summary>To something worth a visit, or a step aside.</summary>
    CommandUnion? March(PlayerDocument player)
    {
        if (Group(player) is not { } group) return null;
        var goal = _chance.Next(5) switch
        {
            0 => group.Place.GetDirectionPos(_chance.Next(6)),
            1 => Land(player).GetDirectionPos(_chance.Next(6)),
            2 => (Scarecrow() ?? _battle.Field.Find(Structure(player)) ?? group).Place,
            _ => Pick([.. _battle.Field.Things.OrderBy(thing => thing.Place.DistanceTo(group.Place)).Take(20)])!.Place,
        };
        return new MovementCommandWrapper { Command = new() { EntityId = group.Id, TargetPos = goal } };

        Thing? Scarecrow() =>
            _battle.Field.Things.FirstOrDefault(thing => thing.Kind is ScarecrowComponentData { IsActive: true } && thing.Side == group.Side);
    }

    /// <summary>What changes at home and shows on the map.</summary>
    void Turn(PlayerDocument player)
    {
        switch (_chance.Next(4))
        {
            case 0 when _tribes.All(tribe => tribe.Data.Master != player.Player.Id) && player.Player.TribeId is { Length: > 0 }: _battle.Leave(player); break;
            case 1 when player.Player.TribeId is "" or null: _battle.Join(player, Pick(_tribes)!); break;
            case 2:
                player.Player.HomeSkin.HomeSkins = [new(_chance.Next(1, 9), null)];
                player.Player.HomeSkin.Slots = new() { [HomeSkinType.egg] = _chance.Next(1, 9) };
                break;
            default: (player.Player.Vip.Level, player.Player.Vip.UntilTime) = (_chance.Next(1, 12), Battlefield.Now.AddMinutes(_chance.Next(200))); break;
        }
    }

    public void Act()
    {
        var player = Pick(_battle.Players)!;
        // New ones grow up where old ones fall.
        while (player.Player.UnitDatas.Count < 8) Battlefield.AddCreature(player, _chance.Next(60, 400));
        foreach (var unit in player.Player.UnitDatas) unit.Status.Hurt = 0;
        if (_chance.Next(300) == 0) Turn(player);
        if (Pick(_ideas)!(player) is not { } command) return;
        var (done, refused) = Counts.GetValueOrDefault(command.GetType().Name);
        Counts[command.GetType().Name] = _battle.Do(player, command) is null ? (done + 1, refused) : (done, refused + 1);
    }
}
