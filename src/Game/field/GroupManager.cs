namespace Game;

/// <summary>
/// Keeps the groups on the field in step with the player's record. It has no clock of its own: where a group stands follows
/// from when it left and how long its way takes.
/// </summary>
public class GroupManager : Component
{
    readonly List<FieldUnitGroup> _fieldUnitList = [];

    static Vector3 Home => Define.FieldPosOffSet;

    public void Init()
    {
        InitGroup();
        this.SetListener(GameObserverType.Data.Map, InitGroup);
        Services.Game.PauseTimerEvent += InitGroup;
    }

    /// <summary>Brings every group to where it must be now. The end of a way home calls it again from within, so it walks through copies.</summary>
    public void InitGroup()
    {
        var map = Me.Map;
        HashSet<int> known =
        [
            .. map.HuntingData.Select(trip => trip.GroupId),
            .. map.LootingData.Select(trip => trip.GroupId),
            .. map.ReturnData.Select(trip => trip.GroupId),
        ];
        var raid = map.RaidData is { GroupId: > 0 } data ? data : null;
        if (raid != null) known.Add(raid.GroupId);
        foreach (var group in _fieldUnitList.Where(group => !known.Contains(group.GroupId)).ToArray()) RemoveUnitGroup(group.GroupId, group.UnitIds);

        foreach (var trip in map.HuntingData.ToArray()) GoHunting(trip);
        foreach (var trip in map.LootingData.ToArray()) GoLooting(trip);
        if (raid != null) GoRaiding(raid);
        foreach (var trip in map.ReturnData.ToArray()) ReturnGroup(trip);
        HideBeatenPrey();
    }

    void HideBeatenPrey()
    {
        foreach (var group in _fieldUnitList.OfType<HuntUnitGroup>())
        {
            if (group.TargetIndex is not { } prey || !Me.Map.ReturnData.Exists(trip => trip.GroupId == group.GroupId)) continue;
            if (Services.Hunt.IsSuccess(prey, [.. group.UnitIds.Select(id => Me.GetUnit(id)?.Status)])) Services.Hunt.GetHuntTarget(prey)?.Kill();
        }
    }

    /// <summary>A group stands before its goal, and the player has not begun its battle.</summary>
    public bool IsAnyoneWaiting => Services.Raid.IsWaitingForBattle || Me.Map.LootingData.Exists(trip => Services.Loot.IsWaitingForBattle(trip.LootPointIndex));

    /// <summary>None when the first group with the id is of another kind.</summary>
    public T? GetUnitGroup<T>(int groupId) where T : FieldUnitGroup => _fieldUnitList.Find(group => group.GroupId == groupId) as T;

    T Create<T>(ReturnType type) where T : FieldUnitGroup
    {
        var group = Pictures.Instantiate($"{type switch { ReturnType.HUNT => "Hunt", ReturnType.LOOT => "Loot", _ => "Raid" }}UnitGroup", Object)!.Get<T>()!;
        group.Object.Position = Home;
        _fieldUnitList.Add(group);
        return group;
    }

    // --- On the way out

    public void GoHunting(HuntInfo info)
    {
        // Its event may be over, or the map another one. The server brings that group home.
        if (Services.Hunt.GetHuntTarget(info.TargetIndex) is not { } prey) return;
        var (total, left) = (info.GetTotalTime(), info.GetRemainTime());
        var group = GetUnitGroup<HuntUnitGroup>(info.GroupId);
        if (group == null)
        {
            group = Create<HuntUnitGroup>(ReturnType.HUNT);
            var figure = Services.Unit.GetZorvikBase(Me.GetUnit(info.UnitIds.FirstOrDefault())?.Status.Skin ?? new(), Define.ZorvikBaseType.HuntingUnit);
            figure.SetParnetAndTransform(group.Object);
            group.SetZorvikBase(figure);
            group.SetHuntData([.. info.UnitIds], info.GroupId);
            group.StartRoar();
            group.StartSortingSprites();
            group.SetArrow(Home, prey.Object.Position, ReturnType.HUNT);
        }
        if (left <= 0)
        {
            group.RunTween(null);
            group.Object.Position = prey.Object.Position;
            group.Hunt();
            return;
        }

        // Prey moves on, and the group follows it.
        void Walk(float time)
        {
            if (!prey.IsAlive) return;
            var goal = prey.Object.Position;
            group.SetArrow(Home, goal, ReturnType.HUNT);
            group.SetUnitsRotation(goal.X > Home.X);
            group.Object.Position = Home + (goal - Home) * (1 - time / total);
            group.Approach(1 - time / total);
        }

        Walk(left);
        group.RunTween(Tweens.Value(group, left, share => Walk(left * (1 - share))).Ease(Ease.Linear).OnComplete(group.Hunt));
    }

    public void GoLooting(LootInfo info)
    {
        var goal = info.GetLootPointData().GetFieldPosition;
        Go(info.GroupId, goal, info.GetTotalTime(), info.GetRemainTime(), ReturnType.LOOT, (LootUnitGroup group, Vector3 way) =>
        {
            group.SpawnBattleUnit(info.GroupId, way, isReturn: false);
            group.TargetLootPointIndex = info.LootPointIndex;
        });
    }

    public void GoRaiding(RaidData info)
    {
        if (Services.Raid.CurrentRaidBoss is not { IsAlive: true } boss) return;
        Go(info.GroupId, boss.Object.Position, info.GetTotalTime(), info.GetRemainTime(), ReturnType.RAID,
            (RaidUnitGroup group, Vector3 way) => group.SpawnBattleUnit([.. info.UnitIds], way, info.GroupId));
    }

    void Go<T>(int groupId, Vector3 goal, float total, float left, ReturnType type, Action<T, Vector3> spawn) where T : BattleUnitGroup
    {
        var stop = Home + Trips.StopBefore(goal - Home);
        var group = GetUnitGroup<T>(groupId);
        if (group == null)
        {
            group = Create<T>(type);
            spawn(group, FieldGround.Direction(Home, goal));
            group.SetArrow(Home, goal, type);
            group.StartRoar();
            group.StartSortingSprites();
        }
        group.SetUnitsRotation(goal.X > 0);
        // It was hidden for a flight of the camera that another one has ended.
        if (group.Object.LocalScale == Vector3.Zero && !Services.Input.IsPlayingCamTween()) group.Object.LocalScale = Vector3.One;
        if (left <= 0)
        {
            group.RunTween(null);
            group.Object.Position = stop;
            if (!group.IsArrived) group.Arrived();
            return;
        }
        group.DoAnimGroup("Run");
        group.Object.Position = Vector3.Lerp(Home, stop, 1 - left / total);
        group.RunTween(group.Object.MoveTo(stop, left).Ease(Ease.Linear).OnComplete(group.Arrived));
    }

    // --- On the way home

    void ReturnGroup(ReturnInfo info)
    {
        if (!Me.Map.ReturnData.Exists(trip => trip.GroupId == info.GroupId) || info.UnitIds.Exists(id => Me.GetUnit(id) == null)) return;
        var start = info.GetFieldPosition;
        FieldUnitGroup group = info.ReturnType switch
        {
            ReturnType.HUNT => FindHunters(info),
            ReturnType.LOOT => FindLooters(info, FieldGround.Direction(Home, start)),
            _ => FindRaiders(info, FieldGround.Direction(Home, start)),
        };
        group.StopRoar();
        group.StartSortingSprites();
        group.SetArrow(start, Home, info.ReturnType);

        var left = info.TotalTime - TimeManager.SecondsSince(info.StartedTime);
        if (left <= 0)
        {
            RemoveReturn(info);
            return;
        }
        group.DoAnimGroup("Run");
        group.Object.Position = Vector3.Lerp(start, Home, 1 - left / info.TotalTime);
        group.SetUnitsRotation(Home.X > start.X);
        group.RunTween(group.Object.MoveTo(Home, left).Ease(Ease.Linear).OnComplete(() => RemoveReturn(info)));
    }

    /// <summary>Hunters that are first met on their way home are seen as a line only.</summary>
    HuntUnitGroup FindHunters(ReturnInfo info)
    {
        if (GetUnitGroup<HuntUnitGroup>(info.GroupId) is { } known)
        {
            known.ClearData();
            known.HuntCancel();
            return known;
        }
        var group = Create<HuntUnitGroup>(ReturnType.HUNT);
        group.SetHuntData([.. info.UnitIds], info.GroupId);
        return group;
    }

    LootUnitGroup FindLooters(ReturnInfo info, Vector3 way)
    {
        var group = GetUnitGroup<LootUnitGroup>(info.GroupId);
        if (group == null) (group = Create<LootUnitGroup>(ReturnType.LOOT)).SpawnBattleUnit(info.GroupId, way, isReturn: true);
        group.CloseTicketBox();
        return group;
    }

    RaidUnitGroup FindRaiders(ReturnInfo info, Vector3 way)
    {
        var group = GetUnitGroup<RaidUnitGroup>(info.GroupId);
        if (group == null) (group = Create<RaidUnitGroup>(ReturnType.RAID)).SpawnBattleUnit([.. info.UnitIds], way, info.GroupId);
        return group;
    }

    void RemoveReturn(ReturnInfo info)
    {
        Me.Map.RemoveReturnData(info.GroupId);
        RemoveUnitGroup(info.GroupId, info.UnitIds);
        if (info.ReturnType == ReturnType.HUNT && Me.GetHuntingUnitGroupCount() == 0) GameObserver.Call(GameObserverType.Game.ON_HUNT_CLEAR);
    }

    void RemoveUnitGroup(int groupId, IEnumerable<int> unitIds)
    {
        if (GetUnitGroup<FieldUnitGroup>(groupId) is not { } group) return;
        group.StopSortingSprites();
        group.KillTween();
        Pictures.Destroy(group.Object);
        _fieldUnitList.Remove(group);
        foreach (var id in unitIds) Services.Unit.GetUnit(id)?.RefreshState(spriteCheck: true);
    }

    /// <summary>The old map keeps its groups until nobody sees them go.</summary>
    public void Reset_NewMap()
    {
        foreach (var group in _fieldUnitList)
        {
            group.KillTween();
            Services.Field.AddBattleTrace(group.Object);
        }
        _fieldUnitList.Clear();
    }
}
