using MessagePack;
using Zorvik.Tribe.Battle.Shared.Models.Unions;

namespace Zorvik.Tribe.Battle.Shared.Models.V2.Messages;

/// <summary>A rune has fired.</summary>
[MessagePackObject]
public class RuneActiveMessage : BroadcastedMessageUnion
{
    [Key(2)] public RuneEffectInfo? RuneEffectInfo { get; set; }
}
