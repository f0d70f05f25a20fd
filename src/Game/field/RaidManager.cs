namespace Game;

/// <summary>The boss that bars the way to the next map.</summary>
public partial class RaidManager : Component
{
    static readonly Vector3 _raidPosition = RaidBossData.Position + Define.FieldPosOffSet;

    /// <summary>The map that is shown, or will be as soon as the player can see it.</summary>
    int _map;

    /// <summary>None after the last one.</summary>
    public RaidBoss? CurrentRaidBoss
    {
        get => field is { IsAlive: true } ? field : null;
        set;
    }

    static bool HasBoss => Me.Map.Level < Define.MapMaxLevel;

    /// <summary>The player has another window, in which the boss has fallen.</summary>
    bool IsBeatenElsewhere => Me.Map.Level > _map;

    public void Init()
    {
        if (HasBoss) SpawnBoss(Me.Map.Level);
        Services.Game.AddTimerListener(() => CurrentRaidBoss?.Timer());
        this.SetListener(GameObserverType.Data.Map, OnMapData);
    }

    void SpawnBoss(int index)
    {
        _map = index;
        CurrentRaidBoss = Pictures.Instantiate($"RaidBoss_{index}", Services.Field.FieldSet)!.Get<RaidBoss>()!;
        CurrentRaidBoss.Init(Me.Map.Boss);
        CurrentRaidBoss.Object.Position = _raidPosition;
        CurrentRaidBoss.SortingOrder();
    }

    /// <summary>While a battle is shown, the boss is as hurt as the player has seen.</summary>
    void OnMapData()
    {
        if (IsBattleSimulation) return;
        if (IsBeatenElsewhere && CurrentRaidBoss is { } fallen) OpenNextMap(fallen);
        else if (HasBoss) CurrentRaidBoss?.Init(Me.Map.Boss);
        // The group may have gone home without being called.
        if (Me.Map.RaidData is not { GroupId: > 0 }) RemoveBattleBtn();
    }
}
