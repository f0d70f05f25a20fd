namespace Game;

/// <summary>What the things are called that a tribe builds and makes. Their explanation has the same key, with "info" behind it.</summary>
static class StructureWords
{
    static readonly Dictionary<TribeItemType, string> _keys = new()
    {
        [TribeItemType.StructureWall] = "wall",
        [TribeItemType.StructureCatapult] = "catapult",
        [TribeItemType.StructureTunnel] = "tribeportal",
        [TribeItemType.StructureBuffTowerDamage] = "damagebufftower",
        [TribeItemType.StructureBuffTowerHp] = "hpbufftower",
        [TribeItemType.StructureAmmoDistributor] = "ammodistributor",
        [TribeItemType.StructureNoticeBoard] = "tribenoticeboard",
        [TribeItemType.StructureResearch] = "researchlab",
        [TribeItemType.StructureScarecrow] = "scarecrow",
        [TribeItemType.AmmoClaw] = "clawammo",
    };

    internal static string? Find(TribeItemType type) => _keys.GetValueOrDefault(type);
}
