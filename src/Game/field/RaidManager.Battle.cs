using System.Collections;

namespace Game;

/// <summary>Plays back the battle with the boss, and opens the next map when it has fallen.</summary>
public partial class RaidManager
{
    const float WidestFan = 20, BlowSeconds = 0.25f, BossBlowSeconds = 0.05f, BossPause = 1;

    bool _isShowBattleBtn, _isBattle;
    Routine? _battleCo;
    RaidBattleBtn? _battleBtn;

    /// <summary>A battle is being shown.</summary>
    public bool IsBattleSimulation => _isBattle;

    /// <summary>A group stands before the boss, and the player has not begun its battle.</summary>
    public bool IsWaitingForBattle => _battleBtn is { IsAlive: true };

    public void ShowBattleBtn()
    {
        if (_isShowBattleBtn || CurrentRaidBoss is not { } boss) return;
        _isShowBattleBtn = true;
        _battleBtn = Pictures.Instantiate(nameof(RaidBattleBtn), Services.Field.FieldSet)!.Get<RaidBattleBtn>()!;
        _battleBtn.Object.Position = boss.Object.Position.AddY(2);
        _battleBtn.StartTween();
    }

    public void RemoveBattleBtn()
    {
        Pictures.Destroy(_battleBtn?.Object);
        _battleBtn = null;
        _isShowBattleBtn = false;
    }

    public void StartBattleSimulation() => _battleCo = StartRoutine(BattleCo());

    IEnumerator BattleCo()
    {
        _battleBtn = null;
        if (Me.Map.RaidData is not { } info || CurrentRaidBoss is not { } boss || Services.Group.GetUnitGroup<RaidUnitGroup>(info.GroupId) is not { } group)
        {
            _isShowBattleBtn = false;
            yield break;
        }
        if (info.IsRequireBattleData()) yield return Api.GetRaidingBattleData();
        if (Me.Map.RaidData is not { Battle: { } battle } raid || raid.IsRequireBattleData())
        {
            // Without a battle there is nothing to show. The player can try again.
            _isShowBattleBtn = false;
            if (Me.Map.RaidData != null) ShowBattleBtn();
            yield break;
        }

        SetBattle(true);
        yield return MoveUnits(group, boss);
        yield return Util.GetWait(1);
        yield return SimulationCo(battle.BattleData, group, boss);
        var end = Api.EndRaiding($"Hurt : {CurrentRaidBoss?.BattleHurt}");
        end.OnResult((ok, reply) =>
        {
            _isShowBattleBtn = false;
            if (ok && (bool?)Json.ReadObject(reply)["Win"] is { } isWon) End(group, boss, isWon);
            else Repeat(group, boss);
        });
        yield return end;
        _battleCo = null;
        SetBattle(false);
        if (IsBeatenElsewhere) OpenNextMap(boss);
    }

    void SetBattle(bool isBattle)
    {
        _isBattle = isBattle;
        GameObserver.Call(GameObserverType.Game.ON_RAID_DAMAGE);
    }

    /// <summary>One by one the creatures run to the boss and stand around it in a fan.</summary>
    static IEnumerator MoveUnits(RaidUnitGroup group, RaidBoss boss)
    {
        var goal = boss.Object.Position;
        var back = FieldGround.FlatDirection(goal, group.Object.Position);
        BattleUnit[] units = [.. group.Fighters];
        foreach (var (i, unit) in units.Index())
        {
            unit.GoTo(goal + FieldGround.Deepen(back.Turned(FieldGround.FanAngle(i, units.Length, WidestFan)) * Util.RandomBetween(3.5f, 5)));
            yield return Util.GetWait(0.1f);
        }
    }

    /// <summary>All strike the boss, then it strikes one of them: the number is its place among those who stand at that moment.</summary>
    static IEnumerator SimulationCo(List<int> blows, RaidUnitGroup group, RaidBoss boss)
    {
        List<BattleUnit> attackers = [.. group.Fighters];
        var c = 0;
        while (attackers.Count > 0 && !boss.IsDead())
        {
            foreach (var attacker in attackers)
            {
                if (c >= blows.Count) yield break;
                c++;
                attacker.DoAnim("Attack");
                yield return Util.GetWait(BlowSeconds);
                var wasDead = boss.IsDead();
                boss.Hit(attacker.Damage);
                if (boss.IsDead() && !wasDead) boss.DoAnim("Dead");
            }
            if (boss.IsDead() || c >= blows.Count || blows[c] >= attackers.Count) yield break;
            var struck = attackers[blows[c++]];
            boss.DoAnim("Attack", isAttackDelay: true);
            yield return Util.GetWait(BossBlowSeconds);
            struck.Hit(boss.Damage);
            if (struck.IsDead())
            {
                attackers.Remove(struck);
                group.Lose(struck);
            }
            yield return Util.GetWait(BossPause);
        }
    }

    // --- The end

    void End(RaidUnitGroup group, RaidBoss boss, bool isWon)
    {
        Services.Unit.CheckAndRemoveUnits(group.UnitIds);
        foreach (var unit in group.Fighters) unit.SetShadow(isBattle: false);
        if (!isWon)
        {
            Services.Field.EarlyClearBattleTrace();
            return;
        }
        OpenNextMap(boss);
        EventTracker.LogAttributionEvent($"WorldMapClear_{Me.Map.Level}");
    }

    void OpenNextMap(RaidBoss boss)
    {
        _map = Me.Map.Level;
        // Whoever is on the way now has another boss to fight.
        RemoveBattleBtn();
        // Whoever fights for an egg is at home already.
        Services.Loot.Reset_NewMap();
        boss.Get<Collider>()!.Enabled = false;
        StartRoutine(NewMapProcess(boss));
    }

    /// <summary>Nobody knows of the battle: all stand as before it.</summary>
    void Repeat(RaidUnitGroup group, RaidBoss boss)
    {
        if (HasBoss) boss.Init(Me.Map.Boss);
        boss.DoAnim("Idle");
        if (Me.Map.RaidData is not { GroupId: > 0 }) return;
        Services.Field.ClearBattleTrace();
        group.StandAgain();
        ShowBattleBtn();
    }

    /// <summary>Waits until the player can see it. Elsewhere they may be in the middle of what they have paid for.</summary>
    IEnumerator NewMapProcess(RaidBoss boss)
    {
        var wasAway = HasBoss && Services.Game.Mode is not FieldMode;
        if (wasAway)
        {
            while (!UI.IsHomeClear && Services.Game.Mode is not FieldMode) yield return null;
            if (Services.Game.Mode is not FieldMode) Services.Game.ChangePlayMode(Define.PlayType.Field);
        }
        while (UI.IsShowPopup() && HasBoss || NetworkManager.IsWaitingForResponse || TimeManager.Instance.IsPause) yield return null;
        if (wasAway) boss.DoAnim("Dead");
        Services.Field.AddBattleTrace(boss.Object);
        if (HasBoss)
        {
            Services.Hunt.Reset_NewMap();
            Services.Group.Reset_NewMap();
            Services.Game.NextMap();
            SpawnBoss(Me.Map.Level);
        }
        else
        {
            CurrentRaidBoss = null;
            Services.Field.ClearBattleTrace();
            UI.GetSceneUI<UI_GameScene_Field>().ChangeBossImage();
        }
        Services.Loot.DestroyAndSpawnLootPoint();
        if (Me.Map.Record.RaidWinCount == 1) Managers.Global.Event.SendEvent_KPI_Funnel("First_RaidSuccess");
    }
}
