using MessagePack;

namespace Zorvik.Tribe.Battle.Shared.Models.V2;

/// <summary>Something that stands on the field; its components say what it is.</summary>
[MessagePackObject]
public class EntityData
{
    [Key(0)] public int EntityId { get; set; }
    [Key(1)] public string? UserId { get; set; }

    /// <summary>None or empty without a tribe.</summary>
    [Key(2)] public string? TribeId { get; set; }

    [Key(3)] public TilePosition Position { get; set; }
}
