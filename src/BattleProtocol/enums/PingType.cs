namespace Zorvik.Tribe.Battle.Shared.Enums;

/// <summary>What somebody points at.</summary>
public enum PingType
{
    Attack,
    YellowNoti,
    Move,
    Cancel,
    Notice,
    Arrived,
}
