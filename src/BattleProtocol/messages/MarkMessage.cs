using MessagePack;
using Zorvik.Tribe.Battle.Shared.Enums;
using Zorvik.Tribe.Battle.Shared.Models.Unions;

namespace Zorvik.Tribe.Battle.Shared.Models.V2.Messages;

/// <summary>Somebody has marked a tile.</summary>
[MessagePackObject]
public class MarkMessage : BroadcastedMessageUnion
{
    [Key(2)] public string? ServerName { get; set; }
    [Key(3)] public int FieldIndex { get; set; }
    [Key(4)] public TilePosition Position { get; set; }
    [Key(5)] public MarkType MarkType { get; set; }
}
