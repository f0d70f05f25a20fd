/*
 * Pairs a research with its start and derives the end from both, so with no research the end
 * equals the start.
 */
using MessagePack;

namespace Zorvik.Tribe.Battle.Shared.Models.V2;

/// <summary>A research under way.</summary>
[MessagePackObject]
public class ResearchProgress
{
    [Key(0)] public ResearchData? ResearchData { get; set; } = new();
    [Key(1)] public DateTimeOffset StartTime { get; set; }
    [Key(2)] public DateTimeOffset EndTime => StartTime + (ResearchData?.Duration ?? default);
}
