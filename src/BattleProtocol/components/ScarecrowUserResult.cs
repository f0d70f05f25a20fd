/*
 * Holds one player's line in the UserResults list of a ScarecrowResult: who it was, the skin, and
 * what the run brought, as plain values.
 */
using MessagePack;

namespace Zorvik.Tribe.Battle.Shared.Models.V2;

/// <summary>One player's share of a scarecrow run.</summary>
[MessagePackObject]
public class ScarecrowUserResult
{
    [Key(0)] public string? UserId { get; set; }
    [Key(1)] public string? UserName { get; set; }
    [Key(2)] public SkinInfo? SkinInfo { get; set; }
    [Key(3)] public int BestLevel { get; set; }
    [Key(4)] public float TotalDamageDone { get; set; }
    [Key(5)] public int RewardTier { get; set; }
}
