using MessagePack;
using Zorvik.Tribe.Battle.Shared.Models.Unions;

namespace Zorvik.Tribe.Battle.Shared.Models.V2.Messages;

/// <summary>A tile belongs to another tribe, or to none.</summary>
[MessagePackObject]
public class TileUpdateMessage : BroadcastedMessageUnion
{
    [Key(2)] public TilePosition Position { get; set; }
    [Key(3)] public string? OccupyingTribeID { get; set; }
}
