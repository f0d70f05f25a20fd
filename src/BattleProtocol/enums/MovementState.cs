namespace Zorvik.Tribe.Battle.Shared.Enums;

/// <summary>Where between two tiles a group is.</summary>
public enum MovementState
{
    OnTileCenter,
    HeldOnBattle,
    BeforeTileCenter,
    AfterTileCenter,
}
