namespace Zorvik.Tribe.Battle.Shared.Enums;

/// <summary>How rare a rune is.</summary>
public enum RuneGrade
{
    Normal = 0,
    Rare = 1,
    Epic = 2,
    Unique = 3,
    Legendary = 4,
}
