namespace Zorvik.Tribe.Battle.Shared.Enums;

/// <summary>Whom a rune reads from or acts upon.</summary>
public enum RuneTargetType
{
    None = 0,
    Unit_Self = 1,
    Unit_Ally = 2,
    Unit_Enemy = 3,
    Structure_Ally = 4,
    Structure_Enemy = 5,
}
