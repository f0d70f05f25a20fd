using MessagePack;

namespace Zorvik.Tribe.Battle.Shared.Models.Unions;

/// <summary>Something that all who watch a field are told.</summary>
public abstract class BroadcastedMessageUnion
{
    [Key(0)] public DateTimeOffset Timestamp { get; set; } = DateTimeOffset.Now;

    /// <summary>Rises by one with each broadcast of a field.</summary>
    [Key(1)] public ulong Id { get; set; }

    /// <summary>The only tribe that it concerns; none when it concerns everybody.</summary>
    [Key(1024)] public string? TribeId { get; set; }
}
