using MessagePack;

namespace Zorvik.Tribe.Battle.Shared.Models;

/// <summary>Jobs that a workshop has finished.</summary>
[MessagePackObject]
public class CraftingCompleteInfo
{
    [Key(0)] public int StructureId { get; set; }
    [Key(1)] public List<CraftingInfo>? CraftingInfos { get; set; }
}
