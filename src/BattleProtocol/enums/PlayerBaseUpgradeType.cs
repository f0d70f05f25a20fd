namespace Zorvik.Tribe.Battle.Shared.Enums;

/// <summary>What can be upgraded about a base on the tribe map.</summary>
public enum PlayerBaseUpgradeType
{
    None = 0,
    HP = 1,
    HPRecovery = 2,
    DefenceGroup = 3,
    DefenceGroupBuff = 4,
}
