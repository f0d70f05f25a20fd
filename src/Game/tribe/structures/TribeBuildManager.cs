namespace Game;

/// <summary>Everything that stands on the map: bases, buildings, places to gather, bosses. Found by id and by tile.</summary>
public partial class TribeBuildManager : Component
{
    const float DeathSeconds = 1.25f;

    /// <summary>The template of each kind. Where several stand on one tile, the first kind of this list is the one that counts.</summary>
    static readonly (Type Data, Func<ComponentData, string> Template)[] Kinds =
    [
        Kind<WarehouseComponentData>("Tribe_WareHouse"),
        Kind<PlayerBaseComponentData>("TribeBasePrefab"),
        Kind<WallComponentData>("Tribe_Wall"),
        Kind<TribePortalComponentData>("Tribe_Portal"),
        Kind<CatapultComponentData>("Tribe_Catapult"),
        Kind<NoticeBoardComponentData>("Tribe_NoticeBoard"),
        Kind<AmmoDistributorComponentData>("Tribe_AmmoDistributor"),
        (typeof(BuffTowerComponentData), data => ((BuffTowerComponentData)data).StructureType == TribeStructureType.StructureBuffTowerHp ? "Tribe_HpBuffTower" : "Tribe_DamageBuffTower"),
        Kind<FieldBuffTowerComponentData>("Tribe_FieldBuffTower"),
        Kind<AlarmTowerComponentData>("Tribe_AlarmTower"),
        Kind<BossComponentData>("TribeFieldBoss"),
        Kind<GatheringNodeComponentData>("Tribe_GatheringNode"),
        Kind<ScarecrowComponentData>("Tribe_Scarecrow"),
        Kind<BossRunestoneComponentData>("Tribe_BossSummonStone"),
        Kind<PointTowerComponentData>("Tribe_PointTower"),
        Kind<ResearchLabComponentData>("Tribe_ResearchLab"),
    ];

    readonly Dictionary<int, (TribeEntity Entity, int Rank)> _entities = [];
    readonly Dictionary<TilePosition, List<int>> _byTile = [];
    readonly Dictionary<TilePosition, SceneObject> _fires = [];

    static (Type, Func<ComponentData, string>) Kind<T>(string template) => (typeof(T), _ => template);

    public void Init() { }

    // --- Building

    /// <summary>The bases of a field that has just been joined.</summary>
    public void BuildFromFieldDetails(FieldDetails field)
    {
        var parts = new SnapshotParts(field);
        foreach (var entity in field.Entities ?? [])
            if (parts.Of<PlayerBaseComponentData>(entity.EntityId) is { } data)
                Build(entity, parts.Of<StatusComponentData>(entity.EntityId), parts.Of<StructureComponentData>(entity.EntityId), data);
    }

    public static bool CanBuild(ComponentData? data) => data != null && Array.Exists(Kinds, kind => kind.Data == data.GetType());

    /// <summary>Null where nothing can stand. Whoever is built a second time keeps the first object.</summary>
    public TribeEntity? Build(EntityData entity, StatusComponentData? status, StructureComponentData? structure, ComponentData data)
    {
        if (data is PlayerBaseComponentData own && entity.UserId == Me.Id) RememberOwnBase(own);
        if (_entities.TryGetValue(entity.EntityId, out var known)) return known.Entity;
        var rank = Array.FindIndex(Kinds, kind => kind.Data == data.GetType());
        if (Services.TribeField.GetTile(entity.Position) is not { } tile
            || Pictures.Instantiate(Kinds[rank].Template(data), Services.TribeField.Things)?.Get<TribeEntity>() is not { } built) return null;
        TribeSorting.Layer(built.Object);
        built.Object.Position = tile.Position;
        _entities.Add(entity.EntityId, (built, rank));
        if (!_byTile.TryGetValue(entity.Position, out var here)) _byTile[entity.Position] = here = [];
        here.Add(entity.EntityId);
        here.Sort((a, b) => _entities[a].Rank.CompareTo(_entities[b].Rank));
        built.Init(entity, status, structure, data);
        tile.ActiveFireParticleTile();
        if (built is Wall) Wall.JoinAround(entity.Position);
        return built;
    }

    static void RememberOwnBase(PlayerBaseComponentData own)
    {
        (Me.UserField.BaseLocation ??= new()).FieldIndex = Services.TribeField.FieldIndex;
        Me.UserField.Trophy = own.Trophy;
        UI.GetSceneUI<UI_GameScene_Tribe>()?.SetMyTrophy();
        Session.WriteData("mybase", own);
    }

    // --- Falling

    public void DestroyStructureByEntityId(int entityId)
    {
        if (!_entities.TryGetValue(entityId, out var found))
        {
            Log.Warning($"Structure with ID {entityId} not found in any dictionary.");
            return;
        }
        if (found.Entity is TribeFieldBoss boss)
        {
            Services.TribeField.SetBossTileColor(boss.CurTile, false);
            boss.DoAnim("Dead");
            TaskUtil.TaskDelay(boss, DeathSeconds, () => Remove(boss));
            return;
        }
        Remove(found.Entity);
        Services.Particle.SpawnEffect(Define.EffectType.DestroyStructureWoodParticle, found.Entity.Object.Position.AddY(0.5f));
        if (found.Entity is Wall wall) wall.Fall();
        RemoveFireParticle(found.Entity.EntityData.Position);
    }

    void Remove(TribeEntity entity)
    {
        _entities.Remove(entity.Id);
        if (_byTile.TryGetValue(entity.EntityData.Position, out var here)) here.Remove(entity.Id);
        Pictures.Destroy(entity.Object);
    }

    public void DestroyAll()
    {
        foreach (var (entity, _) in _entities.Values) Pictures.Destroy(entity.Object);
        foreach (var fire in _fires.Values) Pictures.Destroy(fire);
        _entities.Clear();
        _byTile.Clear();
        _fires.Clear();
    }

    // --- Fire

    public void InstantiateFireParticle(TribeTile tile)
    {
        if (_fires.ContainsKey(tile.Pos) || Pictures.Instantiate(nameof(FireParticle), Services.TribeField.Things) is not { } fire) return;
        fire.Position = tile.Position;
        fire.Get<FireParticle>()!.SetLayer();
        _fires[tile.Pos] = fire;
    }

    public void RemoveFireParticle(TilePosition tilePos)
    {
        if (_fires.Remove(tilePos, out var fire)) Pictures.Destroy(fire);
    }
}
