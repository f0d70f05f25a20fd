using System.Collections;

namespace Game;

/// <summary>The prey on the map: where it stands, who of it strolls about, and what becomes of it when it is hunted.</summary>
public partial class HuntManager : Component
{
    /// <summary>To the left and right, up and down: each remainder of an index by four has a quarter of the map.</summary>
    static readonly (int X, int Y)[] _quarters = [(-1, 1), (1, 1), (-1, -1), (1, -1)];

    /// <summary>So often a place is drawn anew, before a worse one is good enough.</summary>
    const int MostDraws = 40;

    readonly Dictionary<int, HuntTarget> _targets = [];
    readonly List<HuntTarget> _moveTargetList = [];
    Routine? _moveCo;

    /// <summary>The depth from which the levels of the prey were last fitted.</summary>
    float _eye;

    static FieldEnemy[] Enemies => FieldRepository.Instance.GetFieldEnemies(Me);

    public void Init()
    {
        SpawnHuntTargets();
        this.SetListener(GameObserverType.Data.Map, OnMapData);
    }

    void OnMapData()
    {
        CheckAndDestroyMiniGameUnit();
        HuntTargetLevelTextFilter();
    }

    /// <summary>None when there is no such prey on this map.</summary>
    public HuntTarget? GetHuntTarget(int index) => _targets.GetValueOrDefault(index);

    // --- Coming to the map

    public void SpawnNewHuntTargets() => SpawnHuntTargets();

    /// <summary>The prey of the last map goes with its scenery.</summary>
    void SpawnHuntTargets()
    {
        _targets.Clear();
        foreach (var enemy in Enemies) Spawn(enemy, $"HuntTarget_{enemy.TargetType}");
        CreateMiniGameUnit();
    }

    void Spawn(FieldEnemy enemy, string template)
    {
        if (Pictures.Instantiate(template)?.Get<HuntTarget>() is not { } prey) return;
        prey.SetInfo(enemy);
        Place(prey);
        _targets[enemy.TargetIndex] = prey;
        prey.Object.SetParent(Services.Field.FieldSet);
    }

    /// <summary>As far from home as it lives, on open ground, and apart from other prey.</summary>
    void Place(HuntTarget prey)
    {
        var (land, best, fewest) = (Services.Field.Land, Define.FieldPosOffSet, int.MaxValue);
        for (var draw = 0; draw < MostDraws && fewest > 0; draw++)
        {
            var place = GetSpawnPos(prey.TargetIndex, prey.TargetData.Distance);
            var faults = (land.IsOpen(place, prey.Room) ? 0 : 2) + (IsTaken(place, prey) ? 1 : 0);
            if (faults < fewest) (best, fewest) = (place, faults);
        }
        prey.SetPosition(land.NearestOpen(best, prey.Room));
        // Its level is written for the new place, even if the camera stays where it is.
        _eye = float.NaN;
    }

    /// <summary>Other prey stands there, or is on its way there.</summary>
    bool IsTaken(Vector3 place, HuntTarget prey)
    {
        var at = FieldGround.Flat(place);
        foreach (var other in _targets.Values)
            if (other != prey && other.Object.Active && Vector2.Distance(FieldGround.Flat(other.Goal), at) < other.Room + prey.Room) return true;
        return false;
    }

    public bool HasRoom(HuntTarget prey, Vector3 place) => Services.Field.Land.IsOpen(place, prey.Room) && !IsTaken(place, prey);

    static Vector3 GetSpawnPos(int index, float distance)
    {
        if (index < 0) return Define.FieldPosOffSet;
        var (x, y) = _quarters[index % _quarters.Length];
        var way = new Vector2(x * Device.Random.NextSingle(), y * Device.Random.NextSingle());
        if (way.Length() is > 0.00001f and var length) way /= length;
        else way = default;
        return Define.FieldPosOffSet + FieldGround.Project(way.X * distance, way.Y * distance);
    }

    /// <summary>Beaten prey comes back with the next visit, somewhere else.</summary>
    public void Respawn()
    {
        foreach (var prey in _targets.Values.Where(prey => prey.TargetIndex < Hunting.FirstGold && !prey.Object.Active))
        {
            Place(prey);
            prey.Respawn();
        }
        EventRespawn();
        HuntTargetLevelTextFilter();
    }

    public void Reset_NewMap()
    {
        StopHuntTargetMove();
        _moveTargetList.Clear();
    }

    void FitLevelTexts()
    {
        if (Camera.Main is not { } camera || Math.Abs(camera.Object.Position.Z - _eye) < 1) return;
        _eye = camera.Object.Position.Z;
        foreach (var prey in _targets.Values) prey.FitLevelText(_eye);
    }

    // --- Strolling

    public void StartHuntTargetMove() => _moveCo = StartRoutine(HuntTargetMoveCo());

    public void StopHuntTargetMove()
    {
        StopRoutine(_moveCo);
        _moveCo = null;
        for (var i = _moveTargetList.Count - 1; i >= 0; i--) _moveTargetList[i].StopMove();
        _moveTargetList.Clear();
    }

    IEnumerator HuntTargetMoveCo()
    {
        while (true)
        {
            var count = Enemies.Length;
            for (var n = Device.Random.Next(20, 30); n > 0; n--) Stroll(Device.Random.Next(count));
            CreateMiniGameUnit();
            foreach (var index in GoldIndexes) Stroll(index);
            yield return Util.GetWait(Device.Random.Next(1, 4));
        }
    }

    void Stroll(int index)
    {
        if (GetHuntTarget(index) is not { IsMove: false, Object.Active: true } prey || _moveTargetList.Contains(prey)) return;
        prey.StartMove();
        _moveTargetList.Add(prey);
    }

    public void AddMoveList(HuntTarget prey)
    {
        if (!_moveTargetList.Contains(prey)) _moveTargetList.Add(prey);
    }

    public void RemoveMoveList(HuntTarget prey) => _moveTargetList.Remove(prey);

    protected override void OnUpdate()
    {
        if (Services.Game.Mode is not FieldMode) return;
        FitLevelTexts();
        // Whoever has arrived leaves the list.
        for (var i = _moveTargetList.Count - 1; i >= 0; i--) _moveTargetList[i].Move();
    }
}
