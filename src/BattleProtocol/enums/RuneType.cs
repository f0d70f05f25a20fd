namespace Zorvik.Tribe.Battle.Shared.Enums;

/// <summary>Whether a rune acts at certain moments or all the time.</summary>
public enum RuneType
{
    Active = 0,
    Passive = 1,
}
