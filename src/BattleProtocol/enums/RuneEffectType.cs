namespace Zorvik.Tribe.Battle.Shared.Enums;

/// <summary>What a rune does when it fires.</summary>
public enum RuneEffectType
{
    None = 0,
    Attack = 1,
    Heal = 2,
    Aggro = 3,
    Buff = 4,
    Reduction = 5,
    ReductionPercentage = 6,
    LowHpDeath = 7,
}
