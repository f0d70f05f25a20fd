using MessagePack;

namespace Zorvik.Tribe.Battle.Shared.Models;

/// <summary>How far a tribe has come with one research.</summary>
[MessagePackObject]
public class TribeResearch
{
    [Key(0)] public string? TribeId { get; set; }
    [Key(1)] public int Id { get; set; }
    [Key(2)] public int Level { get; set; }
}
