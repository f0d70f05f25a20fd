using System.Collections;

namespace Game;

/// <summary>Two sides on one tile: their first groups fight, blow by blow, until one has nobody left.</summary>
public sealed partial class PostApocalypseTile
{
    const float FighterDistance = 2, FirstBlow = 1, SwingSeconds = 0.25f, BlowPause = 0.05f, Chest = 1.6f;

    /// <summary>Kinds of a fight's records: who has hurt the player's creatures.</summary>
    public const int ByBoss = 1, ByGroup = 2, ByCatapult = 3;

    Routine? battleProgress;

    public bool IsBattle { get; private set; }

    /// <summary>Begins a duel. Those who come later wait out of sight.</summary>
    public void UnitBattle()
    {
        var players = CurUnitGroupInfoList.Where(group => group.IsMyGroup).ToList();
        var enemies = CurUnitGroupInfoList.Where(group => !group.IsMyGroup).ToList();
        var isOn = battleProgress != null;
        AllGroupScaleZero();
        if (!isOn)
        {
            if (IsNearCamera) Managers.Global.Sound.Play("battle start", 1);
            battleProgress = Board.StartRoutine(UnitBattleProgress(players[0], enemies[0]));
        }
        GameObserver.Call(GameObserverType.Data.PAC_ChangeUnitStatus);
    }

    /// <summary>All but the two who fight already.</summary>
    void AllGroupScaleZero()
    {
        foreach (var group in CurUnitGroupInfoList.Where(group => !group.IsDueling).ToList()) group.WaitForDuel();
    }

    /// <summary>The faster side strikes first.</summary>
    IEnumerator UnitBattleProgress(PostApocalypseUnitGroup player, PostApocalypseUnitGroup enemy)
    {
        var isPlayerFirst = player.AvgSpeed > enemy.AvgSpeed || player.AvgSpeed == enemy.AvgSpeed && Device.Random.Next(2) == 0;
        var (attacker, defender) = isPlayerFirst ? (player, enemy) : (enemy, player);
        SetUnitBattle(attacker, isLeft: true);
        SetUnitBattle(defender, isLeft: false);
        IsBattle = true;
        yield return Util.GetWait(FirstBlow);
        while (true)
        {
            attacker.DoAnim("Attack");
            yield return Util.GetWait(SwingSeconds);
            // Claws from the sky end a duel too.
            if (attacker.IsDead)
            {
                (attacker, defender) = (defender, attacker);
                break;
            }
            defender.TakeDamage(attacker.TotalDamage, ByGroup, attacker);
            Services.Particle.SpawnEffect(Define.EffectType.Hit, defender.Object.Position.AddY(Chest), new(2));
            if (IsNearCamera) Managers.Global.Sound.Play($"bite{Device.Random.Next(1, 5)}");
            if (defender.IsDead) break;
            (attacker, defender) = (defender, attacker);
            yield return Util.GetWait(BlowPause);
        }
        EndDuel(attacker, defender);
    }

    void EndDuel(PostApocalypseUnitGroup winner, PostApocalypseUnitGroup loser)
    {
        (IsBattle, battleProgress) = (false, null);
        winner.IsAttackingUnit = winner.IsDueling = false;
        if (!loser.IsMyGroup) Stage.GetScore(DataRepository.Event.PostApocalypseData.KillScore);
        RemoveGroup(loser);
        var isOver = GetEnemyGroup() == null || !CurUnitGroupInfoList.Exists(group => group.IsMyGroup);
        if (isOver)
            foreach (var group in CurUnitGroupInfoList) group.IsAttackingUnit = false;
        SetGroupPos();
        if (!isOver || currentStructure != null) CheckTile();
        else ResumePlayerUnitsMove();
        GameObserver.Call(GameObserverType.Data.PAC_ChangeUnitStatus);
    }

    /// <summary>Back to the boss, when it stands beside them; else on to where the player has sent them.</summary>
    void ResumePlayerUnitsMove()
    {
        foreach (var group in CurUnitGroupInfoList.Where(group => group.IsMyGroup).ToList())
        {
            group.CheckBattle();
            group.ResumeMove();
        }
    }

    void SetUnitBattle(PostApocalypseUnitGroup group, bool isLeft)
    {
        group.StartDuel();
        group.Object.ScaleTo(1, StepSeconds).Ease(Ease.OutCubic).OnComplete(() =>
        {
            group.DoAnim("Roar");
            group.ShowHPBar();
            group.SortingSprites();
        });
        group.Object.MoveTo(Position + new Vector3(isLeft ? -FighterDistance : FighterDistance, 0, 0), 0.5f).Ease(Ease.OutCubic);
        if (isLeft) group.LookRight();
        else group.LookLeft();
    }

    /// <summary>Hurts all of the player's groups on the tile, and nobody else.</summary>
    public void AttackedTile(int damage, Define.EffectType effectType, int attackByIndex)
    {
        HitTile();
        Services.Particle.SpawnEffect(effectType, Position);
        foreach (var group in CurUnitGroupInfoList.AsEnumerable().Reverse().ToList())
            if (group.IsMyGroup && group.CheckOnCurrentTile(this)) group.TakeDamage(damage, attackByIndex, null);
    }
}
