using MessagePack;

namespace Zorvik.Tribe.Battle.Shared.Models.Commands;

/// <summary>Sets how long a buff tower still works.</summary>
[MessagePackObject]
public class BuffTowerCommand
{
    [Key(0)] public int StructureId { get; set; }
    [Key(1)] public TimeSpan TimeLeft { get; set; }
}
