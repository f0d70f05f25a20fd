using MessagePack;

namespace Zorvik.Tribe.Battle.Shared.Models.Commands;

/// <summary>Sends groups to gather.</summary>
[MessagePackObject]
public class GatheringCommand
{
    [Key(0)] public int StructureId { get; set; }
    [Key(1)] public string? SpotName { get; set; }
    [Key(2)] public int SpotLv { get; set; }
    [Key(3)] public int ServerBuff { get; set; }
    [Key(4)] public int ResourceAmount { get; set; }
    [Key(5)] public GatheringUnitInfo[]? GatheringUnitInfos { get; set; }
}
