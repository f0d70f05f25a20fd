namespace Game;

/// <summary>Everything that stands on the map: bases, buildings, places to gather, bosses. Found by id and by tile.</summary>
public partial class TribeBuildManager : Component
{
    const float DeathSeconds = 1.25f;

    readonly IRegister[] _registers;

    /// <summary>By tile: what stands there, with the place of its kind among the others.</summary>
    readonly Dictionary<TilePosition, List<(int Rank, TribeEntity Thing)>> _byTile = [];

    public void Init() { }

    // --- Building

    /// <summary>The bases of a field that has just been joined.</summary>
    public void BuildFromFieldDetails(FieldDetails field)
    {
        var parts = new SnapshotParts(field);
        foreach (var entity in field.Entities ?? [])
            if (parts.Of<PlayerBaseComponentData>(entity.EntityId) is { } data) BuildBase(parts.SiteOf(entity), data);
    }

    /// <summary>Null where nothing can stand, or for a record that is about no such thing.</summary>
    public TribeEntity? Build(Site site, ComponentData? data) =>
        data != null && _builders.TryGetValue(data.GetType(), out var build) ? build(site, data) : null;

    /// <summary>Whoever is built a second time keeps the first object.</summary>
    T? BuildStructure<T>(string template, Register<T> register, Site site, ComponentData data) where T : TribeEntity
    {
        var (id, at) = (site.EntityData.EntityId, site.EntityData.Position);
        if (register.TryGetValue(id, out var known)) return known;
        if (Services.TribeField.GetTile(at) is not { } tile || Pictures.Instantiate(template, Services.TribeField.Things)?.Get<T>() is not { } built)
            return null;
        TribeSorting.Layer(built.Object);
        built.Object.Position = tile.Position;
        register.Add(id, built);
        if (!_byTile.TryGetValue(at, out var here)) _byTile[at] = here = [];
        here.Add((Array.IndexOf(_registers, register), built));
        here.Sort((a, b) => a.Rank.CompareTo(b.Rank));
        built.Init(site, data);
        tile.ActiveFireParticleTile();
        return built;
    }

    static void RememberOwnBase(PlayerBaseComponentData own)
    {
        (Me.UserField.BaseLocation ??= new()).FieldIndex = Services.TribeField.FieldIndex;
        Me.UserField.Trophy = own.Trophy;
        UI.GetSceneUI<UI_GameScene_Tribe>().SetMyTrophy();
        Session.WriteData("mybase", own);
    }

    // --- Falling

    public void DestroyStructureByEntityId(int entityId)
    {
        if (FindStructureById<TribeEntity>(entityId) is not { } found)
        {
            Log.Warning($"Structure with ID {entityId} not found in any dictionary.");
            return;
        }
        if (found is TribeFieldBoss boss)
        {
            Services.TribeField.SetBossTileColor(boss.CurTile, false);
            boss.DoAnim("Dead");
            TaskUtil.TaskDelay(boss, DeathSeconds, () => Remove(boss));
            return;
        }
        Remove(found);
        Services.Particle.SpawnEffect(Define.EffectType.DestroyStructureWoodParticle, found.Object.Position.AddY(0.5f));
        if (found is TribeStructure { Hp: <= 0 } && Util.InCameraTransform(found.Object)) Managers.Global.Sound.Play("DestoryStructure", 0.5f);
        (found as Wall)?.Fall();
        RemoveFireParticle(found.EntityData.Position);
    }

    void Remove(TribeEntity thing)
    {
        RemoveDictionary(thing.Id);
        if (_byTile.TryGetValue(thing.EntityData.Position, out var here)) here.RemoveAll(known => known.Thing == thing);
        Pictures.Destroy(thing.Object);
    }

    void RemoveDictionary(int entityId)
    {
        foreach (var register in _registers) register.Remove(entityId);
    }

    public void DestroyAll()
    {
        foreach (var register in _registers) DestroyStructures(register);
        _byTile.Clear();
        DestoryFireParticle();
    }

    static void DestroyStructures(IRegister register)
    {
        foreach (var thing in register.Things) Pictures.Destroy(thing.Object);
        register.Clear();
    }

    // --- Fire

    public Dictionary<TilePosition, FireParticle> FireParticleDictionary { get; } = [];

    public void InstantiateFireParticle(TribeTile tile)
    {
        if (FireParticleDictionary.ContainsKey(tile.Pos)
            || Pictures.Instantiate(nameof(FireParticle), Services.TribeField.Things)?.Get<FireParticle>() is not { } fire) return;
        fire.Object.Position = tile.Position;
        fire.SetLayer();
        FireParticleDictionary[tile.Pos] = fire;
    }

    public void RemoveFireParticle(TilePosition tilePos)
    {
        if (FireParticleDictionary.Remove(tilePos, out var fire)) Pictures.Destroy(fire.Object);
    }

    void DestoryFireParticle()
    {
        foreach (var fire in FireParticleDictionary.Values) Pictures.Destroy(fire.Object);
        FireParticleDictionary.Clear();
    }
}
