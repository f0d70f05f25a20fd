using MessagePack;

namespace Zorvik.Tribe.Battle.Shared.Models;

/// <summary>Where the player belongs, told when a field is joined.</summary>
[MessagePackObject]
public class FieldJoinResult
{
    [Key(0)] public bool HasBaseOnThieField { get; set; }
    [Key(1)] public int PlayerBaseStructureId { get; set; }
    [Key(2)] public string? BaseServerName { get; set; }
    [Key(3)] public int BaseFieldIndex { get; set; }
}
