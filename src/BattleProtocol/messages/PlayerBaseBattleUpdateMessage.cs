using MessagePack;
using Zorvik.Tribe.Battle.Shared.Models.Unions;

namespace Zorvik.Tribe.Battle.Shared.Models.V2.Messages;

/// <summary>Trophies and shield of a base.</summary>
[MessagePackObject]
public class PlayerBaseBattleUpdateMessage : BroadcastedMessageUnion
{
    [Key(2)] public int TargetEntityId { get; set; }
    [Key(3)] public int Trophy { get; set; }
    [Key(4)] public DateTimeOffset? UntilBubbleTime { get; set; }
    [Key(5)] public DateTimeOffset? StartEmptyTime { get; set; }
}
