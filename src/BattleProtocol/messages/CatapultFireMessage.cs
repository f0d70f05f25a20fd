using MessagePack;
using Zorvik.Tribe.Battle.Shared.Enums;
using Zorvik.Tribe.Battle.Shared.Models.Unions;

namespace Zorvik.Tribe.Battle.Shared.Models.V2.Messages;

/// <summary>A catapult has fired.</summary>
[MessagePackObject]
public class CatapultFireMessage : BroadcastedMessageUnion
{
    [Key(2)] public int EntityId { get; set; }
    [Key(3)] public TilePosition TargetPosition { get; set; }
    [Key(4)] public TribeAmmoType AmmoType { get; set; }
}
