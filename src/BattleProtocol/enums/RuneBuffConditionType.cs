namespace Zorvik.Tribe.Battle.Shared.Enums;

/// <summary>What ends a buff.</summary>
public enum RuneBuffConditionType
{
    Duration = 0,
    AttackCount = 1,
    HitCount = 2,
    NotCondition = 3,
}
