using System.Collections;

namespace Game;

/// <summary>Plays back, blow by blow, what the server has decided for a loot point. Each point can have a battle of its own.</summary>
public partial class LootManager
{
    const float WidestFan = 40, GuardTurn = 20, BlowSeconds = 0.25f;

    readonly Routine?[] _battleCo = new Routine?[3];

    public bool IsBattleSimulation(int index) => _battleCo[index] is { IsRunning: true };

    public void StartBattleSimulation(int index) => _battleCo[index] = StartRoutine(BattleCo(index));

    /// <summary>The old map takes its battles and buttons with it.</summary>
    public void Reset_NewMap()
    {
        foreach (var battle in _battleCo) StopRoutine(battle);
        Array.Clear(_battleCo);
        foreach (var button in _battleBtnList.ToArray()) RemoveBattleBtn(button);
    }

    IEnumerator BattleCo(int index)
    {
        if (DataManager.GetLootData(index) is not { } info || GetLootPoint(index) is not { } point
            || Services.Group.GetUnitGroup<LootUnitGroup>(info.GroupId) is not { } group) yield break;
        if (info.IsRequireBattleData()) yield return Api.GetLootingBattleData(info.GroupId, $"Target : {index}");
        info = DataManager.GetLootData(index);
        if (info?.Battle is not { } battle || info.IsRequireBattleData())
        {
            // Without a battle there is nothing to show. The player can try again.
            if (info != null) ShowBattleBtn(index);
            yield break;
        }

        yield return MoveUnits(group, point);
        List<BattleUnit> attackers = [.. group.Fighters];
        List<LootEnemy> defenders = [.. point.GetEnemies().OfType<LootEnemy>().Where(guard => !guard.IsDead() && !guard.IsFakeDead())];
        yield return Util.GetWait(1);
        yield return SimulationCo(battle.BattleData, group, attackers, defenders, point.LootPointData.Status.Damage);

        var result = attackers.Count > defenders.Count ? "Win" : "Lose";
        var end = Api.EndLooting(info.GroupId, $"{result}, EggId-{Me.EggCounter + 1}");
        end.OnResult((ok, reply) =>
        {
            if (ok) End(index, point, group, (bool?)Json.ReadObject(reply)["Win"]);
            else Repeat(index, point, group);
        });
        yield return end;
    }

    // --- To their places

    /// <summary>The group spreads in a fan toward the egg, and the guards come out one by one to meet it.</summary>
    static IEnumerator MoveUnits(LootUnitGroup group, LootPoint point)
    {
        var (center, goal) = (group.Object.Position, point.Object.Position);
        var way = FieldGround.FlatDirection(center, goal);
        BattleUnit[] units = [.. group.Fighters];
        var places = new List<Vector3>();
        foreach (var (i, unit) in units.Index())
        {
            var place = center + FieldGround.Deepen(way.Turned(FieldGround.FanAngle(i, units.Length, WidestFan)) * Util.RandomBetween(1.5f, 1.7f));
            places.Add(place);
            unit.GoTo(place);
        }
        if (places.Count == 0) places.Add(center);

        var (sent, isLeft) = (0, center.X < goal.X);
        foreach (var (slot, guard) in point.GetEnemies().Index())
        {
            if (guard == null || guard.IsDead()) continue;
            var unit = places[sent++ % places.Count];
            var toEgg = new Vector2(goal.X - unit.X, 1.305f * (goal.Y - unit.Y)).Turned(slot % 2 == 1 ? -GuardTurn : GuardTurn);
            guard.SetRotation(!isLeft);
            guard.GoTo(unit + Util.RandomBetween(2.5f, 3.5f) * FieldGround.Direction(Vector3.Zero, FieldGround.Project(toEgg.X, toEgg.Y)));
            yield return Util.GetWait(0.1f);
        }
    }

    // --- The blows

    /// <summary>Each number is the place of whom the blow hits, among those who stand at that moment.</summary>
    static IEnumerator SimulationCo(List<int> blows, LootUnitGroup group, List<BattleUnit> attackers, List<LootEnemy> defenders, int damage)
    {
        var c = 0;
        while (attackers.Count > 0 && defenders.Count > 0)
        {
            foreach (var attacker in attackers)
            {
                if (c >= blows.Count || blows[c] >= defenders.Count) yield break;
                var struck = defenders[blows[c++]];
                attacker.DoAnim("Attack");
                yield return Util.GetWait(BlowSeconds);
                struck.FakeHit(attacker.Damage);
                if (!struck.IsFakeDead()) continue;
                struck.DoAnim("Dead");
                defenders.Remove(struck);
            }
            foreach (var defender in defenders)
            {
                if (c >= blows.Count || blows[c] >= attackers.Count) yield break;
                var struck = attackers[blows[c++]];
                defender.DoAnim("Attack");
                yield return Util.GetWait(BlowSeconds);
                struck.Hit(damage);
                if (!struck.IsDead()) continue;
                attackers.Remove(struck);
                group.Lose(struck);
            }
        }
    }

    // --- The end

    void End(int index, LootPoint point, LootUnitGroup group, bool? isWon)
    {
        if (isWon == true)
        {
            group.TakeEgg(point.LootingEgg());
            _lootPoints[index] = null;
            SpawnLootPoint(index, zoom: true);
            if (Me.Map.Record.LootingWinCount is 1 or 2)
                Managers.Global.Event.SendEvent_KPI_Funnel(Me.Map.Record.LootingWinCount == 1 ? "First_LootingSuccess" : "Second_LootingSuccess");
        }
        else if (isWon == false) point.ResetEnemyPos();
        // It was fought in another window before.
        else Renew(index);
        Services.Unit.CheckAndRemoveUnits(group.UnitIds);
        Services.Field.EarlyClearBattleTrace();
        foreach (var guard in point.GetEnemies()) guard?.SetShadow(isBattle: false);
        foreach (var unit in group.Fighters) unit.SetShadow(isBattle: false);
    }

    /// <summary>Nobody knows of the battle: all stand as before it.</summary>
    void Repeat(int index, LootPoint point, LootUnitGroup group)
    {
        point.StandAgain();
        if (DataManager.GetLootData(index) == null) return;
        Services.Field.ClearBattleTrace();
        group.StandAgain();
        ShowBattleBtn(index);
    }
}
