namespace Server;

/// <summary>Which tribe holds which ground.</summary>
public static class Land
{
    public static void SetHolder(Field field, TilePosition place, string tribe) => SetHolder(field, [place], tribe);

    public static void SetHolder(Field field, IReadOnlyList<TilePosition> places, string tribe)
    {
        var touched = new HashSet<string> { tribe };
        foreach (var place in places)
        {
            touched.Add(field[place].OccupyingTribeID!);
            field[place].OccupyingTribeID = tribe;
            field.Say(new TileUpdateMessage { Position = place, OccupyingTribeID = tribe });
        }
        field.Changes.IsLandNew = true;
        foreach (var warehouse in touched.Select(id => field.Warehouses.GetValueOrDefault(id)).OfType<Thing>())
            Show(field, warehouse);
        foreach (var place in places)
        {
            if (field.BuildingAt(place) is { } building) Burning.Check(field, building);
            Places.Review(field, place);
        }
    }

    public static void Show(Field field, Thing warehouse)
    {
        var land = ((WarehouseComponentData)warehouse.Kind).OccupyTiles = Of(field, warehouse.Tribe);
        field.Say(new WarehouseTileUpdateMessage { TargetEntityId = warehouse.Id, OccupyTiles = land });
        field.Changes.Keep(warehouse);
    }

    /// <summary>Bases, relics and bosses need it, and whoever comes next.</summary>
    public static int CountFree(Field field) => field.Tiles.Count(tile => tile.IsBuildable() && !tile.IsOccupied);

    public static List<TilePosition> Of(Field field, string tribe) => [.. field.Tiles.Where(tile => tile.OccupyingTribeID == tribe).Select(tile => tile.Pos)];
}

/// <summary>What stands on ground that nobody holds burns down.</summary>
public static class Burning
{
    public static readonly Alarm Flame = new("flame", Burn);

    static TribeProperty Rules => DataRepository.Instance.TribeData;

    static bool IsOnFire(Field field, Thing building) => !field[building.Place].IsOccupied && building.Structure is not null
        && building.Kind is not (PlayerBaseComponentData or FieldBuffTowerComponentData or PointTowerComponentData);

    public static void Check(Field field, Thing building)
    {
        if (!IsOnFire(field, building)) field.Stop(building, Flame);
        else if (!Field.IsSet(building, Flame)) field.Set(building, Flame, Rules.StructureBurnInterval);
    }

    static void Burn(Field field, Thing building)
    {
        if (!IsOnFire(field, building)) return;
        field.Set(building, Flame, Rules.StructureBurnInterval);
        Blows.Hit(field, building, building, DamageSourceType.Structure, DamageSourceType.Structure, DamageVisualType.Normal,
            building.MostHp * Rules.StructureBurnDamage);
    }
}
