using MessagePack;

namespace Zorvik.Tribe.Battle.Shared.Models.V2;

/// <summary>A research lab. It is no member of the union, so it never travels as a plain component.</summary>
[MessagePackObject]
public class ResearchLabComponentData : ComponentData
{
    [Key(1)] public int StructureLevel { get; set; }
    [Key(2)] public List<ResearchData>? AvailableResearches { get; set; } = [];
    [Key(3)] public List<ResearchData>? CompletedResearches { get; set; } = [];
    [Key(4)] public List<ResearchProgress>? CurrentProgresses { get; set; } = [];

    public override void Reset()
    {
        StructureLevel = 0;
        AvailableResearches?.Clear();
        CompletedResearches?.Clear();
        CurrentProgresses?.Clear();
    }
}
