using MessagePack;

namespace Zorvik.Tribe.Battle.Shared.Models.Commands;

/// <summary>Books a run against the scarecrow.</summary>
[MessagePackObject]
public class ScheduleScarecrowCommand
{
    [Key(0)] public int TargetEntityId { get; set; }

    /// <summary>None calls the booked run off.</summary>
    [Key(1)] public DateTimeOffset? StartTime { get; set; }
}
