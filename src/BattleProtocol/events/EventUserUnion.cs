using MessagePack;

namespace Zorvik.Tribe.Battle.Shared.Models.Unions;

/// <summary>How a player stands in an event of the map.</summary>
public abstract class EventUserUnion
{
    [Key(0)] public string? UserId { get; set; }
    [Key(1)] public int EventId { get; set; }
}
