using MessagePack;
using Zorvik.Tribe.Battle.Shared.Models.V2;

namespace Zorvik.Tribe.Battle.Shared.Models;

/// <summary>One group of an order to gather.</summary>
[MessagePackObject]
public class GatheringUnitInfo
{
    [Key(0)] public UnitGroupComponentData? TribeGroupInfoData { get; set; }
    [Key(1)] public TimeSpan GatheringTime { get; set; }
    [Key(2)] public int Yield { get; set; }
}
