using MessagePack;
using Zorvik.Tribe.Battle.Shared.Models.V2;

namespace Zorvik.Tribe.Battle.Shared.Models.Unions;

/// <summary>A new notice on the board.</summary>
[MessagePackObject]
public sealed class NoticeBoardUpdateMessage : BroadcastedMessageUnion
{
    [Key(2)] public NoticeBoardComponentData? NoticeBoardData { get; set; }
}
