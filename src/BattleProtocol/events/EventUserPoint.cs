using MessagePack;
using Zorvik.Tribe.Battle.Shared.Models.Unions;

namespace Zorvik.Tribe.Battle.Shared.Models.Event;

/// <summary>A player's points in an event.</summary>
[MessagePackObject]
public class EventUserPoint : EventUserUnion
{
    [Key(2)] public int Point { get; set; }
}
