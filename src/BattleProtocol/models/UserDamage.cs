using MessagePack;

namespace Zorvik.Tribe.Battle.Shared.Models;

/// <summary>What one player has done to a field boss.</summary>
[MessagePackObject]
public class UserDamage
{
    [Key(0)] public string? Name { get; set; } = "";
    [Key(1)] public int Level { get; set; }
    [Key(2)] public float Damage { get; set; }
    [Key(3)] public SkinInfo? SkinInfo { get; set; }
    [Key(4)] public TribeSymbol? TribeSymbol { get; set; }
}
