using MessagePack;
using Zorvik.Tribe.Battle.Shared.Enums;

namespace Zorvik.Tribe.Battle.Shared.Models.V2;

/// <summary>A place where groups gather goods.</summary>
[MessagePackObject]
public class GatheringNodeComponentData : ComponentData
{
    [Key(1)] public GatheringType NodeType { get; set; }
    [Key(2)] public List<GatherData>? ActiveGatherings { get; set; } = new(3);
    [Key(3)] public int Level { get; set; }
    [Key(4)] public int Capacity { get; set; }
    [Key(5)] public int Remaining { get; set; }

    public override void Reset()
    {
        NodeType = GatheringType.Stone;
        ActiveGatherings?.Clear();
        Level = 0;
        Capacity = 0;
        Remaining = 0;
    }
}
