using MessagePack;
using Zorvik.Tribe.Battle.Shared.Models.Unions;

namespace Zorvik.Tribe.Battle.Shared.Models.V2.Messages;

/// <summary>A base wears another skin.</summary>
[MessagePackObject]
public class PlayerBaseSkinUpdateMessage : BroadcastedMessageUnion
{
    [Key(2)] public int TargetEntityId { get; set; }
    [Key(3)] public int EggSkinId { get; set; }
    [Key(4)] public int NestSkinId { get; set; }
    [Key(5)] public DateTimeOffset? EggSkinValidDate { get; set; }
    [Key(6)] public DateTimeOffset? NestSkinValidDate { get; set; }
}
