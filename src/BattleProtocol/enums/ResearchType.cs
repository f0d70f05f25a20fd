/*
 * Numbers the lab researches by position from 0, so inserting one shifts those after it.
 */
namespace Zorvik.Tribe.Battle.Shared.Enums;

/// <summary>Researches of a lab.</summary>
public enum ResearchType
{
    TileCount,
    WallUpgrade,
    CatapultUpgrade,
    CatapultAttackSpeed,
    AmmoUpgrade,
    OffenseTowerMaxLevel,
    DefenseTowerMaxLevel,
}
