using MessagePack;
using Zorvik.Tribe.Battle.Shared.Enums;

namespace Zorvik.Tribe.Battle.Shared.Models;

/// <summary>One blow in detail.</summary>
[MessagePackObject]
public class BattleParameter
{
    [Key(0)] public DamageSourceType SourceType { get; set; }
    [Key(1)] public DamageSourceType TargetType { get; set; }
    [Key(2)] public DamageVisualType DamageVisual { get; set; }
    [Key(3)] public float Damage { get; set; }
}
