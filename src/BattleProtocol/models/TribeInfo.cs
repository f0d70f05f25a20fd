using MessagePack;

namespace Zorvik.Tribe.Battle.Shared.Models;

/// <summary>A tribe as it is shown on the map.</summary>
[MessagePackObject]
public class TribeInfo
{
    [Key(0)] public string? TribeName { get; set; }
    [Key(1)] public string? TribeTag { get; set; }
    [Key(2)] public TribeSymbol? TribeSymbol { get; set; }

    /// <summary>Never sent: whoever asks knows it.</summary>
    [IgnoreMember] public string? TribeId { get; set; }
}
