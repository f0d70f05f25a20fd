using System.Collections;

namespace Game;

/// <summary>What a group does by itself: it sets upon what stands in its way, and on the boss when it is near.</summary>
public partial class PostApocalypseUnitGroup
{
    const float SwingSeconds = 0.4f;

    Routine? structureBattle, bossBattle;

    /// <summary>It has come to a tile.</summary>
    public void CheckBattle()
    {
        if (!IsMyGroup || IsDead) return;
        var boss = Field.GetNeighbors(TargetTile).Select(near => near.boss).FirstOrDefault(boss => boss != null);
        boss?.Noticed();
        if (IsAttackingUnit) return;
        if (TargetTile.currentStructure is { } structure)
        {
            if (structureBattle == null) structureBattle = StartRoutine(StructureBattle(structure));
        }
        else if (boss != null && bossBattle == null) bossBattle = StartRoutine(BossBattle(boss));
    }

    /// <summary>Stands where it was going, to fight there.</summary>
    void Stand()
    {
        if (!IsMoving) return;
        StopMoving();
        CurTile.SetGroupPos();
    }

    IEnumerator StructureBattle(PostApocalypseStructure structure)
    {
        Stand();
        IsAttackingStructure = true;
        GameObserver.Call(GameObserverType.Data.PAC_ChangeUnitStatus);
        while (structure.IsAlive && !structure.IsDead())
        {
            LookLeft();
            DoAnim("Attack");
            yield return Util.GetWait(SwingSeconds);
            if (!structure.IsAlive || structure.IsDead()) break;
            structure.TakeDamage(TotalDamage);
            if (structure.IsDead())
            {
                Services.Particle.SpawnEffect(Define.EffectType.DestroyStructureWoodParticle, Object.Position.AddY(2));
                CurTile.DestroyStructure();
                Stage.SendInfo(structure is PostApocalypseWall ? "KSW" : structure is PostApocalypseCatapult ? "KSC" : "KS");
                break;
            }
            Managers.Global.Sound.Play($"bite{Device.Random.Next(1, 5)}");
            yield return Util.GetWait(1);
        }
        structureBattle = null;
        ArriveTile();
        ResumeMove();
    }

    IEnumerator BossBattle(PostApocalypseBoss boss)
    {
        Stand();
        (isAttackingBoss, remindTargetTile, _prey) = (true, null, null);
        Look(boss.Object.Position.X >= Object.Position.X);
        DoAnim("Roar");
        GameObserver.Call(GameObserverType.Data.PAC_ChangeUnitStatus);
        yield return Util.GetWait(1);
        while (!boss.isDead && !IsDead)
        {
            DoAnim("Attack");
            yield return Util.GetWait(SwingSeconds);
            Stage.AddRecord(0, Blows());
            boss.TakeDamage(TotalDamage);
            Managers.Global.Sound.Play($"bite{Device.Random.Next(1, 5)}");
            Services.Particle.SpawnEffect(Define.EffectType.Hit, boss.Object.Position.AddY(2), new(2.5f));
            yield return Util.GetWait(0.6f);
        }
        StopBossAttack();
        if (!IsDead) CurTile.SetGroupPos();
    }

    public void StopStructureAttack()
    {
        StopRoutine(structureBattle);
        (structureBattle, IsAttackingStructure) = (null, false);
    }

    public void StopBossAttack()
    {
        StopRoutine(bossBattle);
        (bossBattle, isAttackingBoss) = (null, false);
    }

    // --- Duels

    /// <summary>Others fight on this tile; its turn comes.</summary>
    public void WaitForDuel()
    {
        Tweens.Kill(Object);
        Object.LocalScale = Vector3.Zero;
        StopForDuel();
    }

    void StopForDuel()
    {
        StopMoving();
        StopStructureAttack();
        StopBossAttack();
        IsAttackingUnit = true;
    }

    public void StartDuel()
    {
        Tweens.Kill(Object);
        StopForDuel();
        (Object.Active, IsDueling) = (true, true);
    }

    /// <summary>Who strikes, and how hard, for the server's book.</summary>
    Dictionary<int, int> Blows() => Data.units.ToDictionary(unit => unit.UnitId, unit => Me.GetUnit(unit.UnitId)?.Status.Damage ?? unit.Damage);

    // --- Wounds

    /// <param name="attacker">The group that strikes, in a duel.</param>
    public void TakeDamage(int damage, int attackByIndex, PostApocalypseUnitGroup? attacker)
    {
        if (Stage.stageEnd || IsDead) return;
        if (attacker is { IsMyGroup: true }) Stage.AddRecord(4, attacker.Blows());
        currentHurt += damage;
        Data.TakeDamage(damage, attackByIndex);
        SetGroupData(Data);
        ShowHPBar();
        if (Object.LocalScale != Vector3.Zero) Field.ShowDamage(_nameText.Object, damage);
        if (IsDead) Die();
        else if (!IsMoving && !IsAttackingUnit) DoAnim("Hit");
    }

    void Die()
    {
        StopMoving();
        StopStructureAttack();
        StopBossAttack();
        IsAttackingUnit = false;
        CurTile.RemoveGroup(this);
        TargetTile.RemoveGroup(this);
        if (IsMyGroup) Stage.SendInfo("KOU");
        else Stage.SendInfo("KU", Object.Position.AddY(3));
        Stage.RemoveUnitGroup(this);
        CurTile.SetGroupPos();
    }

    // --- Enemies

    /// <summary>Wanders about the tiles where it was born.</summary>
    public IEnumerator EnemyUnitStateMachine()
    {
        while (IsAlive && !IsDead)
        {
            yield return Util.GetWait(Device.Random.Next(3, 10));
            if (!IsAlive || !Object.IsActive || !IsFree) continue;
            if (patrolableTiles.FindAll(tile => tile != CurTile) is not { Count: > 0 } goals) continue;
            if (Field.FindPath(CurTile, goals[Device.Random.Next(goals.Count)]) is { } path) SetPath(path);
        }
    }
}
