using MessagePack;

namespace Zorvik.Tribe.Battle.Shared.Models.Unions;

/// <summary>The envelope of a command.</summary>
public abstract class CommandUnion
{
    /// <summary>By the clock of the device that made it.</summary>
    [Key(0)] public DateTimeOffset Timestamp { get; set; } = DateTimeOffset.Now;

    [Key(1)] public ulong Id { get; set; }
    [Key(2)] public string? UserId { get; set; }
    [Key(3)] public string? TribeId { get; set; }
}
