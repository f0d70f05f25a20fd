using MessagePack;

namespace Zorvik.Tribe.Battle.Shared.Models;

/// <summary>A rune at one of its levels.</summary>
[MessagePackObject]
public class RuneInfo
{
    [Key(0)] public int RuneId { get; set; }

    /// <summary>From 0.</summary>
    [Key(1)] public int RuneLevel { get; set; }
}
