/*
 * Numbers the stats from 0 to 11, matching the message keys of the properties of the same name in
 * StatusData.
 */
namespace Zorvik.Tribe.Battle.Shared.Enums;

/// <summary>The stat that a buff changes.</summary>
public enum RuneBuffType
{
    Hp = 0,
    Damage = 1,
    Speed = 2,
    CriticalRate = 3,
    CriticalDamage = 4,
    Reduction = 5,
    BossReduction = 6,
    BossDamage = 7,
    StructureReduction = 8,
    StructureDamage = 9,
    UnitReduction = 10,
    UnitDamage = 11,
}
