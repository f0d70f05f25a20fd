using MessagePack;
using Zorvik.Tribe.Battle.Shared.Enums;

namespace Zorvik.Tribe.Battle.Shared.Models.V2;

/// <summary>The heart of a tribe on the map: workshop, stock and land.</summary>
[MessagePackObject]
public class WarehouseComponentData : ComponentData
{
    /// <summary>The queue of each crafting line.</summary>
    [Key(1)] public Dictionary<int, List<CraftingInfo>>? Craft { get; set; }

    [Key(2)] public List<TilePosition>? OccupyTiles { get; set; }

    /// <summary>Since when it is being torn down.</summary>
    [Key(3)] public DateTimeOffset? KillSwitchStartTime { get; set; }

    [IgnoreMember] public TribeStructureType StructureType => TribeStructureType.StructureWarehouse;

    public override void Reset()
    {
        Craft?.Clear();
        OccupyTiles?.Clear();
        KillSwitchStartTime = null;
    }
}
