using MessagePack;

namespace Zorvik.Tribe.Battle.Shared.Models.V2.Unions;

/// <summary>Something on the field that belongs to an event.</summary>
public abstract class EventUnion
{
    [Key(0)] public int EntityId { get; set; }
    [Key(1)] public ulong EventId { get; set; }
}
