namespace Game;

/// <summary>What stands where, and whose it is.</summary>
public partial class TribeBuildManager
{
    public IEnumerable<T> All<T>() where T : TribeEntity => _registers.SelectMany(register => register.Things).OfType<T>();

    public T? FindStructureById<T>(int entityId) where T : TribeEntity
    {
        foreach (var register in _registers)
            if (register.Find(entityId) is { } found) return found as T;
        return null;
    }

    /// <summary>Everything on a tile; first what counts most.</summary>
    IEnumerable<TribeEntity> On(TilePosition tilePos) => _byTile.TryGetValue(tilePos, out var here) ? here.Select(known => known.Thing) : [];

    public T? GetOnTile<T>(TilePosition tilePos) where T : TribeEntity => On(tilePos).OfType<T>().FirstOrDefault();

    public TribeEntity? GetStructureOnTile(TilePosition tilePos) => GetOnTile<TribeEntity>(tilePos);

    public TribeBase? GetBase(int entityId) => TribeBaseDictionary.GetValueOrDefault(entityId);

    public Warehouse? GetWareHouseInField(int entityId) => WarehouseDictionary.GetValueOrDefault(entityId);

    public TribeBase? GetMyBase() => TribeBaseDictionary.Values.FirstOrDefault(known => known.IsMine);

    public Warehouse? GetMyWareHouseInField() => WarehouseDictionary.Values.FirstOrDefault(known => known.IsMyTribe);

    public bool IsMyBaseInField() => GetMyBase() != null;

    public bool IsMyWareHouseInField() => GetMyWareHouseInField() != null;

    public bool IsMyBase(TilePosition tilePos) => On(tilePos).Any(known => known is TribeBase { IsMine: true });

    public GatheringNode? GetGatheringNodeOnTile(TilePosition tilePos) => GetOnTile<GatheringNode>(tilePos);

    public bool IsResourceNodeOnTile(TilePosition tilePos) => GetGatheringNodeOnTile(tilePos) != null;

    public bool IsBossOnTile(TilePosition tilePos) => GetOnTile<TribeFieldBoss>(tilePos) != null;

    public bool IsPointTowerOnTile(TilePosition tilePos) => GetStructureOnTile(tilePos) is PointTower;

    /// <summary>Something that burns when nobody holds the land.</summary>
    public bool IsStructureOnTileExcludingBase(TilePosition tilePos) =>
        On(tilePos).Any(known => known is not (TribeBase or Tribe_FieldBuffTower or PointTower or GatheringNode or TribeFieldBoss or TribeBossSummonStone));

    public bool IsEnemyStructureOnTile(TilePosition tilePos) =>
        GetStructureOnTile(tilePos) is { } found && TribeRules.IsHostile(found.EntityData, found.Kind, Me.Id, Me.TribeId);

    public bool HasNoticeBoardForTribe(string? tribeId) => Has(NoticeBoardDictionary, tribeId);

    public bool HasScarecrowForTribe(string? tribeId) => Has(ScarecrowDictionary, tribeId);

    static bool Has(IRegister kind, string? tribeId) => !string.IsNullOrEmpty(tribeId) && kind.Things.Any(known => known.EntityData.TribeId == tribeId);

    /// <summary>The player belongs to another tribe now, or to none.</summary>
    public void RefreshAllBase()
    {
        foreach (var known in TribeBaseDictionary.Values) known.SetTribeSymbol();
        foreach (var known in CatapultDictionary.Values) known.SettingProjectileCount();
    }
}
