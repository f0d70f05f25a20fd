using MessagePack;
using Zorvik.Tribe.Battle.Shared.Enums;
using Zorvik.Tribe.Battle.Shared.Models.Unions;

namespace Zorvik.Tribe.Battle.Shared.Models.V2.Messages;

/// <summary>Somebody points the tribe to a tile.</summary>
[MessagePackObject]
public class PingMessage : BroadcastedMessageUnion
{
    [Key(2)] public TilePosition Position { get; set; }
    [Key(3)] public PingType PingType { get; set; }
}
