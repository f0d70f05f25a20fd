using MessagePack;

namespace Zorvik.Tribe.Battle.Shared.Models.Unions;

/// <summary>A group stands on another tile at once.</summary>
[MessagePackObject]
public sealed class TeleportMessage : BroadcastedMessageUnion
{
    [Key(2)] public int TargetEntityId { get; set; }
    [Key(3)] public TilePosition Position { get; set; }
}
