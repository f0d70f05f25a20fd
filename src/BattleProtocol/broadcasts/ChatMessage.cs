using MessagePack;
using Zorvik.Tribe.Battle.Shared.Models.Commands;

namespace Zorvik.Tribe.Battle.Shared.Models.Unions;

/// <summary>A line said on the field.</summary>
[MessagePackObject]
public sealed class ChatMessage : BroadcastedMessageUnion
{
    [Key(2)] public ChatCommand? Message { get; set; }
}
