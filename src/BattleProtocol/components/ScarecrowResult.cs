using MessagePack;

namespace Zorvik.Tribe.Battle.Shared.Models.V2;

/// <summary>How the last run against a scarecrow went.</summary>
[MessagePackObject]
public class ScarecrowResult
{
    [Key(0)] public int ScarecrowEntityId { get; set; }
    [Key(1)] public float TotalDamageDone { get; set; }
    [Key(2)] public float MaxLevelReached { get; set; }
    [Key(4)] public List<ScarecrowUserResult>? UserResults { get; set; } = [];
}
