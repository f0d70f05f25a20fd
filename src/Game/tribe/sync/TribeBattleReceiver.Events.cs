namespace Game;

/// <summary>What open screens want to hear of.</summary>
public partial class TribeBattleReceiver
{
    public static News<Action<int>> OnChargeProjectileReceived { get; } = new();
    public static News<Action<int>> OnCatapultFired { get; } = new();
    public static News<Action<int, Dictionary<TribeAmmoType, int>>> OnAmmoDistributorUpdated { get; } = new();
    public static News<Action<TilePosition>> OnFinishedMoving { get; } = new();
    public static News<Action<int>> OnChangeTile { get; } = new();
    public static News<Action> OnFinishedBattle { get; } = new();
    public static News<Action<TribeFieldBoss>> OnBossAttack { get; } = new();
    public static News<Action> OnRemoveUnit { get; } = new();
    public static News<Action<PointTower>> OnPointTower { get; } = new();
    public static News<Action<int, List<CraftingInfo>>> OnCraftingUpdated { get; } = new();
    public static News<Action> OnInventoryUpdated { get; } = new();
    public static News<Action<int>> OnGatheringNodeUpdated { get; } = new();
    public static News<Action> OnAllGatheringNodeUpdated { get; } = new();
    public static News<Action<TribeBase>> OnTribeBaseUpdated { get; } = new();
    public static News<Action<Warehouse>> OnKillSwitchWareHouse { get; } = new();
    public static News<Action<Scarecrow>> OnScarecrowScheduled { get; } = new();

    /// <summary>The server has not carried out what this player wanted. It says so before it answers.</summary>
    public static News<Action> OnRefused { get; } = new();
}
