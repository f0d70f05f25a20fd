using MessagePack;

namespace Zorvik.Tribe.Battle.Shared.Models.V2;

/// <summary>A group at work at a gathering node.</summary>
[MessagePackObject]
public class GatherData
{
    [Key(0)] public int EntityId { get; set; }
    [Key(1)] public string? UserId { get; set; } = "";
    [Key(2)] public DateTime StartTime { get; set; }

    /// <summary>Gathered so far.</summary>
    [Key(3)] public int MainGatherCount { get; set; }
}
