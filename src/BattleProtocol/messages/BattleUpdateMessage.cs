using MessagePack;
using Zorvik.Tribe.Battle.Shared.Models.Unions;

namespace Zorvik.Tribe.Battle.Shared.Models.V2.Messages;

/// <summary>How a fight stands: two records while it goes on, one when it is over.</summary>
[MessagePackObject]
public class BattleUpdateMessage : BroadcastedMessageUnion
{
    [Key(2)] public List<ComponentData>? CombatComponentData { get; set; }
}
