namespace Zorvik.Tribe.Battle.Shared.Enums;

/// <summary>The steps of a walk.</summary>
public enum MovementEventType
{
    StartMoving,
    ChangingTile,
    OnTileCenter,
    FinishedMoving,
    HeldOnBattle,
}
