using System.Collections;

namespace Game;

/// <summary>The loot points of the map, and the groups that wait there for their battle.</summary>
public partial class LootManager : Component
{
    /// <summary>From where a new point is looked at.</summary>
    static readonly Vector3 _view = new(0, 5, -15);

    readonly LootPoint?[] _lootPoints = new LootPoint?[3];
    readonly List<LootBattleBtn> _battleBtnList = [];
    Routine? _enemyRoarCo;

    IEnumerable<LootPoint> Points => _lootPoints.OfType<LootPoint>();

    public void Init()
    {
        DestroyAndSpawnLootPoint();
        Services.Game.AddTimerListener(Timer);
        this.SetListener(GameObserverType.Data.Map, OnMapData);
    }

    public void DestroyAndSpawnLootPoint()
    {
        for (var i = 0; i < Math.Min(Me.Map.LootPoints.Length, _lootPoints.Length); i++) Renew(i);
    }

    /// <summary>All there is as the record says.</summary>
    void Renew(int index)
    {
        Pictures.Destroy(_lootPoints[index]?.Object);
        _lootPoints[index] = null;
        SpawnLootPoint(index, zoom: false);
    }

    public void SpawnLootPoint(int index, bool zoom)
    {
        if (_lootPoints[index] != null || Me.Map.LootPoints[index] == null) return;
        var point = Pictures.Instantiate(nameof(LootPoint), Services.Field.FieldSet)!.Get<LootPoint>()!;
        point.SetData(index);
        _lootPoints[index] = point;
        if (zoom) TaskUtil.TaskDelay(this, 1, () => ShowNewPoint(point));
    }

    /// <summary>Unless the player has gone on to something else meanwhile.</summary>
    static void ShowNewPoint(LootPoint point)
    {
        if (point.IsAlive && Services.Game.Mode is FieldMode && !UI.IsCovered && !Services.Input.IsPlayingCamTween())
            Services.Input.CamFollowTarget(point.Object.Position + _view, null, isRaid: false);
    }

    public LootPoint? GetLootPoint(int index) => _lootPoints[index];

    /// <summary>The field is seen again.</summary>
    public void RefreshLootPoint()
    {
        foreach (var point in Points)
        {
            point.Object.Active = true;
            point.EnemiesCheck();
        }
    }

    void Timer()
    {
        foreach (var point in Points) point.Timer();
    }

    /// <summary>A point where a battle is being shown follows the record later.</summary>
    void OnMapData()
    {
        foreach (var point in Points)
        {
            if (IsBattleSimulation(point.LootPointData.LootIndex)) continue;
            if (point.PrevState == point.LootPointData.GetState())
            {
                point.RefreshEnemies();
                continue;
            }
            // Its egg was won in another window.
            if (point.LootPointData.IsRespawn) Renew(point.LootIndex);
            else if (point.PrevState == LootPointState.RESPAWN) point.Respawn();
            else if (point.PrevState == LootPointState.RECOVERY) point.Recovery();
            point.PrevState = point.LootPointData.GetState();
        }
        // A group may have gone home without being called.
        foreach (var button in _battleBtnList.Where(button => DataManager.GetLootData(button.LootPointIndex) == null).ToArray()) RemoveBattleBtn(button);
    }

    // --- Roars, one point after the other

    public void StartEnemyRoar()
    {
        if (_enemyRoarCo != null) return;
        _enemyRoarCo = StartRoutine(EnemyRoarCo());
        foreach (var point in Points)
        {
            point.OnGlowTween();
            point.InActiveDeadEnemy();
        }
    }

    public void StopEnemyRoar()
    {
        if (_enemyRoarCo == null) return;
        StopRoutine(_enemyRoarCo);
        _enemyRoarCo = null;
        foreach (var point in Points) point.OffGlowTween();
    }

    IEnumerator EnemyRoarCo()
    {
        for (var i = 0; ; i = (i + 1) % _lootPoints.Length)
        {
            _lootPoints[i]?.RoarToHuntTarget();
            yield return Util.GetWait(1);
        }
    }

    // --- Groups that have arrived

    /// <summary>A group stands there, and the player has not begun its battle.</summary>
    public bool IsWaitingForBattle(int index) => _battleBtnList.Exists(button => button.LootPointIndex == index);

    public void ShowBattleBtn(int index)
    {
        if (IsWaitingForBattle(index)) return;
        var button = Pictures.Instantiate(nameof(LootBattleBtn), Services.Field.FieldSet)!.Get<LootBattleBtn>()!;
        button.Object.Position = Me.Map.LootPoints[index].GetFieldPosition;
        _battleBtnList.Add(button);
        button.SetLootPointIndex(index);
    }

    public void RemoveBattleBtn(LootBattleBtn btn)
    {
        _battleBtnList.Remove(btn);
        Pictures.Destroy(btn.Object);
    }

    public void RemoveBattleBtn(LootInfo info)
    {
        if (_battleBtnList.Find(button => button.LootPointIndex == info.LootPointIndex) is { } btn) RemoveBattleBtn(btn);
    }
}
