using MessagePack;

namespace Zorvik.Tribe.Battle.Shared.Models.Commands;

/// <summary>Sends a creature to defend a base.</summary>
[MessagePackObject]
public class AddUnitBaseCommand
{
    [Key(0)] public List<int>? UnitIds { get; set; }
    [Key(1)] public int RunePresetId { get; set; }
    [Key(2)] public int TargetBaseEntityId { get; set; }
}
