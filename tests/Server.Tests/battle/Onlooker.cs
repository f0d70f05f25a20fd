namespace Server.Tests;

/// <summary>
/// Somebody who saw the field once and has only heard since. Applies each message as the game does, and trusts that none
/// is about something that he or she has never seen.
/// </summary>
sealed class Onlooker
{
    sealed class Seen(EntityData entity)
    {
        public EntityData Entity => entity;
        public Dictionary<Type, ComponentData> Parts { get; } = [];
        public List<TilePosition> Way { get; set; } = [];

        public T? Part<T>() where T : ComponentData => (T?)Parts.GetValueOrDefault(typeof(T));

        public void Put(params ReadOnlySpan<ComponentData?> parts)
        {
            foreach (var part in parts)
                if (part is not null) Parts[part.GetType()] = part;
        }

        public bool IsGroup => Parts.Keys.Any(kind => kind == typeof(UnitGroupComponentData) || kind == typeof(DefenceUnitGroupComponentData)
            || kind == typeof(NPCUnitGroupComponentData));

        public StatusComponentData Status => Part<StatusComponentData>()!;
    }

    readonly Dictionary<int, Seen> _things = [];
    readonly string[] _land;
    readonly HashSet<int> _fallen = [], _hit = [];

    bool _isLate;

    /// <summary>The number of the newest message.</summary>
    public ulong Last { get; private set; }

    public Onlooker(FieldDetails field)
    {
        Last = field.LastBroadcastedId;
        _land = [.. field.Tiles!.Select(tile => tile.OccupyingTribeID!)];
        foreach (var entity in field.Entities!) _things.Add(entity.EntityId, new(entity));
        foreach (var part in field.Components!)
        {
            var thing = _things[part.EntityId];
            Assert.True(thing.Parts.TryAdd(part.GetType(), part), $"two of {part.GetType().Name}");
            if (part is MovementComponentData { Path: { } path }) thing.Way = path;
        }
    }

    /// <param name="isLate">What was missed comes all at once.</param>
    public void Hear(IEnumerable<BroadcastedMessageUnion?> messages, bool isLate = false)
    {
        _isLate = isLate;
        foreach (var message in messages)
        {
            Assert.Equal(++Last, message!.Id);
            Assert.NotEqual("", message.TribeId);
            Apply(message);
        }
        // Whoever has no hit points left goes when the bundle has been heard.
        foreach (var id in _hit.Where(id => _things.GetValueOrDefault(id) is { Status.Hp: <= 0 }))
        {
            _things.Remove(id);
            _fallen.Add(id);
        }
        _hit.Clear();
    }

    Seen Find(int id) => _things.GetValueOrDefault(id)
        ?? throw new InvalidOperationException($"message {Last} names {id}, which {(_fallen.Contains(id) ? "has fallen" : "nobody has seen")}");

    T Find<T>(int id) where T : ComponentData => Find(id).Part<T>() ?? throw new InvalidOperationException($"message {Last}: {id} is no {typeof(T).Name}");

    void Add(EntityData? entity, params ReadOnlySpan<ComponentData?> parts)
    {
        Assert.True(entity is { TribeId: not null, UserId: not null, Position.IsOnField: true });
        var thing = new Seen(entity);
        thing.Put(parts);
        _things.Add(entity.EntityId, thing);
    }

    void Apply(BroadcastedMessageUnion message)
    {
        switch (message)
        {
            case MovementMessage { Message: { } step }: Move(Find(step.EntityId), step); break;
            case SpawnMessage spawn: Add(spawn.EntityData, spawn.UnitGroupData, spawn.StatusComponentData, spawn.RuneComponentData); break;
            case SpawnDefenceMessage spawn: Add(spawn.EntityData, spawn.DefenceUnitGroupData, spawn.StatusComponentData, spawn.RuneComponentData); break;
            case SpawnNPCMessage spawn: Add(spawn.EntityData, spawn.NPCUnitGroupData, spawn.StatusComponentData, spawn.RuneComponentData); break;
            case SpawnBossMessage spawn: Add(spawn.EntityData, spawn.BossComponentData, spawn.StatusComponentData); break;
            case GatherNodeSpawnMessage spawn: Add(spawn.EntityData, spawn.GatheringNodeData); break;
            case BossRunestoneSpawnMessage spawn: Add(spawn.EntityData, spawn.BossRunestoneData); break;
            case BuildMessage build: Add(build.EntityData, build.StructureComponentData, build.StatusData, build.StructureData); break;
            case WarehouseTileUpdateMessage update: Find<WarehouseComponentData>(update.TargetEntityId).OccupyTiles = update.OccupyTiles; break;
            case CatapultFireMessage fire: Find<CatapultComponentData>(fire.EntityId); break;
            case AmmoUpdateMessage update:
                if (Find(update.TargetEntityId).Part<CatapultComponentData>() is { } catapult) catapult.Ammo = update.Ammo;
                else Find<AmmoDistributorComponentData>(update.TargetEntityId).Ammo = update.Ammo;
                break;
            case RemoveEntityMessage remove:
                // Whoever fell just before the first look goes unseen.
                if (_fallen.Remove(remove.EntityId) || !_things.ContainsKey(remove.EntityId)) break;
                Assert.False(!_isLate && Find(remove.EntityId) is { IsGroup: true, Status.Hp: <= 0 }, "nobody sees it fall");
                _things.Remove(remove.EntityId);
                break;
            case StopMovementMessage { Message: { } stop }: Find(stop.EntityId).Way = stop.Path!; break;
            case IdentityUpdateMessage update: Find(update.TargetEntityId).Entity.TribeId = update.NewTribeId; break;
            case WarehouseKillSwitchUpdateMessage update:
                Find<WarehouseComponentData>(update.TargetEntityId).KillSwitchStartTime = update.KillSwitchStartTime;
                break;
            case StructureUpdateMessage update: Find(update.TargetEntityId).Put(update.StatusData, update.StructureData); break;
            case BattleUpdateMessage { CombatComponentData: { } fighters }:
                foreach (var fighter in fighters) Find(fighter.EntityId).Put(fighter);
                break;
            case TileUpdateMessage update: _land[update.Position.Index] = update.OccupyingTribeID!; break;
            case RuneActiveMessage: break;
            case BattleDamageMessage { BattleParameter: { } blow } damage: Hit(Find(damage.TargetEntityId), damage.SourceEntityId, blow); break;
            case BuffUpdateMessage update:
                var status = Find(update.TargetEntityId).Status;
                (status.RuneBuffs, status.TowerBuffs, status.VipBuffs) = (update.RuneBuffInfos, update.TowerBuffInfos, update.VipBuffs);
                status.Hp += update.HpAdjust;
                break;
            case PlayerBaseUnitUpdateMessage update:
                Find<PlayerBaseComponentData>(update.TargetEntityId).DefenceUnitEntityIds = update.DefenceUnitEntityIds;
                foreach (var guard in update.DefenceUnitEntityIds!) Find(guard).Entity.Position = Find(update.TargetEntityId).Entity.Position;
                break;
            case WarehouseCraftUpdateMessage update: Find<WarehouseComponentData>(update.TargetEntityId).Craft = update.Craft; break;
            case NoticeBoardUpdateMessage { NoticeBoardData: { } board }: Find(board.EntityId).Put(board); break;
            case TeleportMessage jump: Find(jump.TargetEntityId).Entity.Position = jump.Position; break;
            case GatherTickMessage tick: Find<GatheringNodeComponentData>(tick.NodeEntityId); break;
            case GatherNodeUpdateMessage update: Find<GatheringNodeComponentData>(update.NodeEntityId); break;
            case PlayerBaseBattleUpdateMessage update:
                var home = Find<PlayerBaseComponentData>(update.TargetEntityId);
                (home.Trophy, home.UntilBubbleTime, home.StartEmptyTime) = (update.Trophy, update.UntilBubbleTime, update.StartEmptyTime);
                break;
            case PlayerBaseSkinUpdateMessage update:
                (Find<PlayerBaseComponentData>(update.TargetEntityId).EggSkin, Find<PlayerBaseComponentData>(update.TargetEntityId).NestSkin) =
                    (update.EggSkinId, update.NestSkinId);
                break;
            case ScarecrowLevelUpMessage update:
                var straw = Find<ScarecrowComponentData>(update.ScarecrowEntityId);
                (straw.Level, straw.Hp, straw.DamageTaken) = (update.NewLevel, update.NewHp, 0);
                break;
            case ScarecrowChangeStatusMessage update: Find(update.ScarecrowEntityId).Put(update.ScarecrowComponentData); break;
            case ScarecrowScheduledMessage update: Find<ScarecrowComponentData>(update.ScarecrowEntityId).StartTime = update.ScheduledTime; break;
            case PointTowerClaimedMessage update:
                Find<PointTowerComponentData>(update.TowerEntityId);
                Find(update.TowerEntityId).Put(update.PointTowerData);
                break;
            case InventoryUpdateMessage or PingMessage: break;
            default: throw new InvalidOperationException($"{message} is never sent");
        }
    }

    static void Move(Seen group, MovementInfo step)
    {
        group.Entity.Position = step.CurrentTilePos;
        switch (step.MovementEventType)
        {
            case MovementEventType.StartMoving: group.Way = step.Path!; break;
            case MovementEventType.ChangingTile: group.Entity.Position = step.NextTilePos; break;
            case MovementEventType.OnTileCenter: group.Way = group.Way[group.Way.IndexOf(step.CurrentTilePos)..]; break;
            default: group.Way = []; break;
        }
    }

    void Hit(Seen target, int source, BattleParameter blow)
    {
        if (target.Part<ScarecrowComponentData>() is { } straw && _things.GetValueOrDefault(source) is { IsGroup: true } mate
            && mate.Entity.TribeId == target.Entity.TribeId)
        {
            straw.DamageTaken += blow.Damage;
            return;
        }
        var heals = blow.DamageVisual is DamageVisualType.Heal or DamageVisualType.Reduction;
        if (heals) Assert.True(target.IsGroup, "only groups heal");
        target.Status.Hp += heals ? blow.Damage : -blow.Damage;
        if (target.IsGroup) _hit.Add(target.Entity.EntityId);
    }

    // --- What there is

    /// <summary>Everything that players act on, one line for each thing.</summary>
    public SortedDictionary<int, string> Describe()
    {
        var all = new SortedDictionary<int, string>(_things.ToDictionary(thing => thing.Key, thing => Describe(thing.Value)));
        foreach (var (index, tribe) in _land.Index().Where(tile => tile.Item != "")) all[-1 - index] = tribe;
        return all;
    }

    static string Describe(Seen thing)
    {
        var parts = thing.Parts.Values.Select(part => part switch
        {
            StatusComponentData status => $"hp {status.Hp:0.0} buffs {status.RuneBuffs!.Count} {status.TowerBuffs!.Count} {status.VipBuffs!.Count}",
            CatapultComponentData catapult => $"ammo {string.Join(',', catapult.Ammo!)}",
            AmmoDistributorComponentData distributor => $"ammo {string.Join(',', distributor.Ammo!)}",
            WarehouseComponentData house =>
                $"land {house.OccupyTiles!.Count} end {house.KillSwitchStartTime} makes {string.Join(',', house.Craft!.SelectMany(line => line.Value.Select(piece => $"{line.Key}:{piece.ItemType}@{piece.StartTime}")))}",
            PlayerBaseComponentData home =>
                $"trophies {home.Trophy} bubble {home.UntilBubbleTime} empty {home.StartEmptyTime} guards {string.Join(',', home.DefenceUnitEntityIds!)} skins {home.EggSkin} {home.NestSkin}",
            ScarecrowComponentData straw =>
                $"straw {straw.Level} {straw.Hp:0} {straw.DamageTaken:0} {straw.IsActive} {straw.StartTime} {straw.CooldownEndTime}",
            PointTowerComponentData tower => $"relic {tower.OccupyingTribeId} {tower.BuffCount} {tower.OccupyTime}",
            NoticeBoardComponentData board => board.Content,
            CombatTurnBasedComponentData { IsTasking: true } fight => $"fights {fight.TargetEntityId} turn {fight.Turns}",
            StructureComponentData structure => $"{structure.StructureType}",
            _ => "",
        });
        return $"{thing.Entity.UserId}/{thing.Entity.TribeId} at {thing.Entity.Position} {string.Join(' ', parts.Where(part => part != "").Order())} way {string.Join(' ', thing.Way)}";
    }

    /// <summary>Fights begin anew when a server does.</summary>
    public string? CompareAfterRestart(Field field)
    {
        var other = new Onlooker(field.Show());
        foreach (var thing in _things.Values.Concat(other._things.Values)) thing.Parts.Remove(typeof(CombatTurnBasedComponentData));
        return Compare(other);
    }

    /// <summary>The first difference to how the field really is; null when there is none.</summary>
    public string? Compare(FieldDetails field)
    {
        if (field.LastBroadcastedId != Last) return $"heard {Last} of {field.LastBroadcastedId}";
        return Compare(new Onlooker(field));
    }

    string? Compare(Onlooker other)
    {
        var (mine, real) = (Describe(), other.Describe());
        foreach (var (id, text) in real)
            if (mine.GetValueOrDefault(id) != text) return $"{id}\n  is    {text}\n  heard {mine.GetValueOrDefault(id, "nothing")}";
        return mine.Keys.Except(real.Keys).Select(id => $"{id} has gone, but it was heard of as {mine[id]}").FirstOrDefault();
    }
}
