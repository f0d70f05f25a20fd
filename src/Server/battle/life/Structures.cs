namespace Server;

/// <summary>Puts structures on the map and takes them away.</summary>
public static class Structures
{
    static TribeProperty Rules => DataRepository.Instance.TribeData;

    /// <summary>What tribes can build.</summary>
    public static IReadOnlyDictionary<TribeStructureType, Func<ComponentData>> Kinds { get; } = new Dictionary<TribeStructureType, Func<ComponentData>>
    {
        [TribeStructureType.StructureWarehouse] = Warehouses.Make,
        [TribeStructureType.StructureWall] = () => new WallComponentData(),
        [TribeStructureType.StructureCatapult] = () => new CatapultComponentData(),
        [TribeStructureType.StructureAmmoDistributor] = () => new AmmoDistributorComponentData(),
        [TribeStructureType.StructureAlarmTower] = () => new AlarmTowerComponentData(),
        [TribeStructureType.StructureNoticeBoard] = () => new NoticeBoardComponentData(),
        [TribeStructureType.StructureTunnel] = () => new TribePortalComponentData(),
        [TribeStructureType.StructureScarecrow] = Scarecrows.Make,
        [TribeStructureType.StructureBuffTowerDamage] = () => new BuffTowerComponentData { StructureType = TribeStructureType.StructureBuffTowerDamage },
        [TribeStructureType.StructureBuffTowerHp] = () => new BuffTowerComponentData { StructureType = TribeStructureType.StructureBuffTowerHp },
    };

    public static Thing Build(Field field, TribeStructureType type, string owner, string tribe, TilePosition place) =>
        Put(field, Kinds[type](), type, 1, Rules.StructureHPTable[type][1], owner, tribe, place);

    /// <summary>Everybody sees it from now on.</summary>
    public static Thing Put(Field field, ComponentData kind, TribeStructureType type, int level, float hp, string owner, string tribe,
        TilePosition place, float? left = null)
    {
        var structure = field.Make(kind, owner, tribe, place);
        structure.Status = new() { EntityId = structure.Id, Origin = new() { Hp = new(hp, 0) }, Hp = left ?? hp };
        structure.Structure = new() { EntityId = structure.Id, StructureType = type, StructureLevel = level };
        field.Add(structure);
        Show(field, structure);
        if (kind is BuffTowerComponentData) Buffs.Refresh(field, tribe);
        if (kind is WarehouseComponentData) Warehouses.Note(field, tribe, field.Index);
        Burning.Check(field, structure);
        Lookouts.Watch(field, structure);
        Places.Review(field, place);
        return structure;
    }

    public static void Show(Field field, Thing structure) => field.Say(new BuildMessage
    {
        EntityData = structure.Data, StatusData = structure.Status, StructureData = structure.Structure, StructureComponentData = structure.Kind,
    });

    public static void Remove(Field field, Thing structure)
    {
        field.Remove(structure);
        field.Say(new RemoveEntityMessage { EntityId = structure.Id });
        if (structure.Kind is BuffTowerComponentData) Buffs.Refresh(field, structure.Tribe);
        if (structure.Kind is WarehouseComponentData)
        {
            Warehouses.Note(field, structure.Tribe, 0);
            CraftLines.GiveBack(field, structure);
            if (Land.Of(field, structure.Tribe) is { Count: > 0 } land) Land.SetHolder(field, land, "");
        }
        Places.Review(field, structure.Place);
    }

    public static void ShowState(Field field, Thing structure) => field.Say(new StructureUpdateMessage
    {
        TargetEntityId = structure.Id, UpdateType = StructureUpdateType.Repair, StructureData = structure.Structure, StatusData = structure.Status,
        StructureComponentData = structure.Kind,
    });

    public static void Mend(Field field, Thing structure)
    {
        structure.Hp = structure.MostHp;
        field.Changes.Keep(structure);
        ShowState(field, structure);
    }
}
