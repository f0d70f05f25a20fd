using MessagePack;
using Zorvik.Tribe.Battle.Shared.Models.V2;

namespace Zorvik.Tribe.Battle.Shared.Models;

/// <summary>One whole field, as it stands when somebody joins it.</summary>
[MessagePackObject]
public class FieldDetails
{
    [Key(0)] public int FieldIndex { get; set; }

    /// <summary>100 rows of 100 tiles; a tile's place is y · 100 + x.</summary>
    [Key(1)] public TileInfo[]? Tiles { get; set; }

    [Key(2)] public List<EntityData>? Entities { get; set; }
    [Key(3)] public List<ComponentData>? Components { get; set; }

    /// <summary>By user id.</summary>
    [Key(4)] public Dictionary<string, Player>? Players { get; set; }

    /// <summary>By tribe id.</summary>
    [Key(5)] public Dictionary<string, TribeInfo>? Tribes { get; set; }

    /// <summary>The last broadcast that this picture already holds.</summary>
    [Key(6)] public ulong LastBroadcastedId { get; set; }
}
