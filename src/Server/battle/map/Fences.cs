using System.Diagnostics;

namespace Server;

/// <summary>
/// Messages that would throw every player off the field never leave it: a mistake shows while developing and in tests. Nothing
/// is checked when people play.
/// </summary>
public sealed class Fences(Field field)
{
    /// <summary>The game can build nothing else.</summary>
    static readonly HashSet<Type> _buildings =
        [typeof(PlayerBaseComponentData), typeof(PointTowerComponentData), .. Structures.Kinds.Values.Select(make => make().GetType())];

    static readonly TimeSpan _pause = TimeSpan.FromSeconds(10);

    /// <summary>When something was last told that costs every player a request.</summary>
    readonly Dictionary<int, DateTimeOffset> _told = [];

    [Conditional("DEBUG")]
    public void Check(BroadcastedMessageUnion message, string? tribe)
    {
        Need(tribe != "", "a message for no tribe is hidden from everybody");
        switch (message)
        {
            case CatapultFireMessage fire: NeedThing<CatapultComponentData>(fire.EntityId); NeedPause(fire.EntityId); break;
            case AmmoUpdateMessage update: NeedThing(update.TargetEntityId); Need(update.Ammo is not null, "no ammunition"); break;
            case StopMovementMessage stop: NeedThing(stop.Message!.EntityId); Need(stop.Message.Path is { Count: > 0 }, "no way"); break;
            case WarehouseKillSwitchUpdateMessage update: NeedThing<WarehouseComponentData>(update.TargetEntityId); break;
            case StructureUpdateMessage update:
                NeedThing(update.TargetEntityId);
                Need(update is { StructureData: not null, StatusData: not null, StructureComponentData: not null }, "half a structure");
                break;
            case TileUpdateMessage update: Need(update is { Position.IsOnField: true, OccupyingTribeID: not null }, "no tile"); break;
            case PlayerBaseUnitUpdateMessage update: NeedThing<PlayerBaseComponentData>(update.TargetEntityId); update.DefenceUnitEntityIds!.ForEach(NeedThing); break;
            case GatherTickMessage tick: NeedThing<GatheringNodeComponentData>(tick.NodeEntityId); NeedPause(tick.NodeEntityId); break;
            case GatherNodeUpdateMessage update: NeedThing<GatheringNodeComponentData>(update.NodeEntityId); break;
            case PointTowerClaimedMessage claim: NeedThing<PointTowerComponentData>(claim.TowerEntityId); break;
            case BuildMessage build:
                NeedEntity(build.EntityData);
                Need(build is { StatusData: not null, StructureData: not null, StructureComponentData: { } kind }
                    && _buildings.Contains(kind.GetType()), "nothing that can be built");
                Need(build.StructureComponentData is not PlayerBaseComponentData { LastMoveTime.Year: 1 }
                    and not ScarecrowComponentData { CooldownEndTime.Year: 1 }, "no date");
                break;
            case SpawnMessage spawn: NeedEntity(spawn.EntityData); Need(spawn.UnitGroupData is { UnitIds.Count: > 0 }, "an empty group"); break;
            case SpawnDefenceMessage spawn: NeedEntity(spawn.EntityData); break;
            case SpawnNPCMessage spawn: NeedEntity(spawn.EntityData); break;
            case SpawnBossMessage spawn: NeedEntity(spawn.EntityData); break;
            case GatherNodeSpawnMessage spawn: NeedEntity(spawn.EntityData); break;
            case BossRunestoneSpawnMessage spawn: NeedEntity(spawn.EntityData); break;
            case BattleUpdateMessage { CombatComponentData: [CombatTurnBasedComponentData { IsTasking: true, Turns: 0 } one, CombatTurnBasedComponentData] }:
                NeedPeace(one);
                break;
            case BattleDamageMessage { BattleParameter.DamageVisual: DamageVisualType.Heal or DamageVisualType.Reduction } heal:
                Need(field.Find(heal.TargetEntityId) is { IsGroup: true }, "it would wound");
                break;
            case MarkMessage or Zorvik.Tribe.Battle.Shared.Models.Unions.ChatMessage: Need(false, "nobody reads it"); break;
        }
    }

    static void Need(bool isSo, string why)
    {
        if (!isSo) throw new InvalidOperationException($"Never send this: {why}.");
    }

    void NeedThing(int id) => Need(field.Find(id) is not null, $"nobody has {id}");

    void NeedThing<T>(int id) => Need(field.Find(id) is { Kind: T }, $"{id} is no {typeof(T).Name}");

    static void NeedEntity(EntityData? entity) => Need(entity is { TribeId: not null, UserId: not null, Position.IsOnField: true }, "half a thing");

    void NeedPause(int id)
    {
        Need(!_told.TryGetValue(id, out var last) || field.Now - last >= _pause, $"{id} again so soon");
        _told[id] = field.Now;
    }

    /// <summary>Of two fights on one tile neither is shown.</summary>
    void NeedPeace(CombatTurnBasedComponentData one) =>
        Need(field.GroupsAt(field.Find(one.EntityId)!.Place).Count(group => group.IsFighting) == 2, "a second fight on the tile");
}
