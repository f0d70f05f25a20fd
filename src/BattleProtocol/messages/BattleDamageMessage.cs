using MessagePack;
using Zorvik.Tribe.Battle.Shared.Models.Unions;

namespace Zorvik.Tribe.Battle.Shared.Models.V2.Messages;

/// <summary>A blow, or a healing.</summary>
[MessagePackObject]
public class BattleDamageMessage : BroadcastedMessageUnion
{
    [Key(2)] public int SourceEntityId { get; set; }
    [Key(3)] public int TargetEntityId { get; set; }
    [Key(4)] public BattleParameter? BattleParameter { get; set; }
}
