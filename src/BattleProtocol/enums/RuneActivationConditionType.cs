namespace Zorvik.Tribe.Battle.Shared.Enums;

/// <summary>What must hold besides, for a rune to fire.</summary>
public enum RuneActivationConditionType
{
    None = 0,
    Tile_Ally = 1,
    Tile_Nature = 2,
    Tile_Enemy = 3,
    AttackCount = 4,
    Group = 5,
    Target_Unit = 6,
    Source_Unit = 7,
    Target_Structure = 8,
    Source_Structure = 9,
    Target_Skill = 10,
    Source_Skill = 11,
    ActivationEffect = 12,
}
