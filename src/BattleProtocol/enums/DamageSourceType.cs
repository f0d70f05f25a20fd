namespace Zorvik.Tribe.Battle.Shared.Enums;

/// <summary>Who strikes, or who is struck.</summary>
public enum DamageSourceType
{
    None,
    Unit,
    Skill,
    Structure,
    Boss,
    NPC,
}
