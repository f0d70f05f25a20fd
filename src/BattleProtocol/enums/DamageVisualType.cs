namespace Zorvik.Tribe.Battle.Shared.Enums;

/// <summary>How a blow is shown.</summary>
[Flags]
public enum DamageVisualType
{
    Normal = 0,
    Critical = 1,
    Skill = 2,
    Reduction = 4,
    Heal = 8,
    Death = 16,
}
