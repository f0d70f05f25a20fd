namespace Zorvik.Tribe.Battle.Shared.Enums;

/// <summary>The value from which an effect is worked out.</summary>
public enum RuneEffectSourceType
{
    None = 0,
    Constant = 1,
    BaseDamage = 2,
    FinalDamage = 3,
    BaseHp = 4,
    FinalHp = 5,
    CurrentHp = 6,
    RatioHp = 7,
    BaseSpeed = 8,
    FinalSpeed = 9,
    HitDamage = 10,
}
