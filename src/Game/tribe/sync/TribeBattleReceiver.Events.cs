namespace Game;

/// <summary>What open screens want to hear of.</summary>
public partial class TribeBattleReceiver
{
    public static Action<int>? OnChargeProjectileReceived { get; set; }
    public static Action<int>? OnCatapultFired { get; set; }
    public static Action<int, Dictionary<TribeAmmoType, int>>? OnAmmoDistributorUpdated { get; set; }
    public static Action<TilePosition>? OnFinishedMoving { get; set; }
    public static Action<int>? OnChangeTile { get; set; }
    public static Action? OnFinishedBattle { get; set; }
    public static Action<TribeFieldBoss>? OnBossAttack { get; set; }
    public static Action? OnRemoveUnit { get; set; }
    public static Action<PointTower>? OnPointTower { get; set; }
    public static Action<int, List<CraftingInfo>>? OnCraftingUpdated { get; set; }
    public static Action? OnInventoryUpdated { get; set; }
    public static Action<int>? OnGatheringNodeUpdated { get; set; }
    public static Action? OnAllGatheringNodeUpdated { get; set; }
    public static Action<TribeBase>? OnTribeBaseUpdated { get; set; }
    public static Action<Warehouse>? OnKillSwitchWareHouse { get; set; }
    public static Action<Scarecrow>? OnScarecrowScheduled { get; set; }

    /// <summary>The server has not carried out what this player wanted. It says so before it answers.</summary>
    public static Action? OnRefused { get; set; }
}
