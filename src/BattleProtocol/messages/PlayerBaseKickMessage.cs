using MessagePack;

namespace Zorvik.Tribe.Battle.Shared.Models.V2.Messages;

/// <summary>Tells a player that their base lies elsewhere now.</summary>
[MessagePackObject]
public class PlayerBaseKickMessage
{
    [Key(0)] public string? TargetId { get; set; }
    [Key(1)] public string? ServerName { get; set; }
    [Key(2)] public int FieldIndex { get; set; }
    [Key(3)] public TilePosition FieldPosition { get; set; }
}
