namespace Zorvik.Tribe.Battle.Shared.Models;

/// <summary>Why the battle server refuses a command. The text that the player reads is named after the member.</summary>
public enum UserErrorType
{
    NotFoundData,
    IsObserver,
    CannotFindPath,
    BurstCallCooldown,
    PermissionDenied,
    ResourceNotEnough,
    WarehouseExists,
    OccupyTileLimitExceeded,
    HasSummonedUnits,
    EnemyBehindNest,
    MovementOnCooldown,
    MaxSupportUnitsReached,
    MaxSummonUnitsReached,
    SummonError,
    HurtUnitExists,
    LevelTooLow,
    MoveError,
    NotOccupiedTile,
    ScarecrowAlreadyScheduled,
    ScarecrowAlreadyActive,
    InvalidTime,
}
