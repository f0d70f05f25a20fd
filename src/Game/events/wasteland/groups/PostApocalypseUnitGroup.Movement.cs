using System.Collections;

namespace Game;

/// <summary>From tile to tile. Half-way it counts as on the next one.</summary>
public partial class PostApocalypseUnitGroup
{
    readonly List<PostApocalypseTile> _path = [];
    int pathNum;
    float _calculatedMoveTime = 1, _movingTime;
    Routine? move;

    /// <summary>Where the player has sent it; it goes on after each fight.</summary>
    PostApocalypseTile? remindTargetTile;

    /// <summary>Whom the player has sent it against. It follows that one, and goes on after it when a fight holds it up.</summary>
    PostApocalypseUnitGroup? _prey;

    public PostApocalypseTile CurTile { get; private set; } = null!;

    public PostApocalypseTile TargetTile { get; private set; } = null!;

    PostApocalypseTile StartTile { get; set; } = null!;

    public bool IsMoving { get; private set; }

    void SetCurTile(PostApocalypseTile tile) => CurTile = StartTile = tile;

    float _movingPercent => IsMoving ? _movingTime / _calculatedMoveTime : 0;

    /// <summary>The tile on which it counts.</summary>
    public PostApocalypseTile Place => _movingPercent > 0.5f ? TargetTile : CurTile;

    public bool CheckOnCurrentTile(PostApocalypseTile tile) => Place == tile;

    /// <summary>Nobody calls a group back from its last step.</summary>
    public bool IsLastTile => _path.Count == 0 || _path[^1] == TargetTile;

    /// <summary>Sets out, unless it is busy.</summary>
    public void SetPath(List<PostApocalypseTile>? path, PostApocalypseUnitGroup? prey = null)
    {
        if (!IsFree || !IsAlive) return;
        if (path == null)
        {
            UI.ShowTextNotify("profile_tribesoon");
            return;
        }
        if (path.Count == 0) return;
        StopStructureAttack();
        _prey = prey;
        _path.Clear();
        _path.AddRange(path);
        RemindDestionation();
        (IsMoving, _movingTime, pathNum) = (true, 0, Math.Min(1, path.Count - 1));
        (StartTile, CurTile, TargetTile) = (path[0], path[0], path[pathNum]);
        Tweens.Kill(Object);
        Object.Active = true;
        Object.ScaleTo(1, 0.2f).Ease(Ease.OutCubic);
        DoAnim("Run");
        SetUnitsRotation();
        if (IsMyGroup)
        {
            SetArrow();
            StepAside(_lanes[(GetGroupIndex() - 1) % _lanes.Length]);
        }
        _collider.Enabled = true;
        move = StartRoutine(Move());
        CurTile.SetGroupPos();
        GameObserver.Call(GameObserverType.Data.PAC_ChangeUnitStatus);
    }

    IEnumerator Move()
    {
        while (IsMoving && !IsDead)
        {
            _movingTime += Time.Delta;
            if (_movingTime < _calculatedMoveTime)
            {
                Object.Position = Vector3.Lerp(StartTile.Position, TargetTile.Position, _movingTime / _calculatedMoveTime);
                SortingSprites();
                if (_movingTime > _calculatedMoveTime / 2 && !TargetTile.CurUnitGroupInfoList.Contains(this)) Enter();
            }
            else
            {
                Follow();
                if (pathNum + 1 < _path.Count) NextLeg();
                else ArriveTile();
            }
            yield return null;
        }
    }

    /// <summary>Half-way: whoever waits there meets it now.</summary>
    void Enter()
    {
        CurTile.RemoveGroup(this);
        TargetTile.AddGroup(this);
        CheckBattle();
    }

    /// <summary>Its prey may have strolled on.</summary>
    void Follow()
    {
        if (_prey is not { IsDead: false, Place: var goal } || goal == _path[^1] || Field.FindPath(TargetTile, goal) is not { } path) return;
        _path.RemoveRange(pathNum, _path.Count - pathNum);
        _path.AddRange(path);
        RemindDestionation();
        SetArrow();
    }

    void NextLeg()
    {
        SetCurTile(TargetTile);
        TargetTile = _path[++pathNum];
        _movingTime = 0;
        SetUnitsRotation();
    }

    public void ArriveTile()
    {
        // Its own routines end here, so this comes last for whoever calls from one.
        (IsMoving, IsAttackingStructure) = (false, false);
        StopRoutine(move);
        StopStructureAttack();
        if (CurTile != TargetTile) CurTile.RemoveGroup(this);
        SetCurTile(TargetTile);
        ClearPath();
        Object.Position = CurTile.Position;
        DoAnim("Idle");
        CurTile.AddGroup(this);
        CurTile.SetGroupPos();
        GameObserver.Call(GameObserverType.Data.PAC_ChangeUnitStatus);
        CheckBattle();
    }

    void ClearPath()
    {
        _path.Clear();
        _arrow?.Object.Active = false;
        RestCollider();
        StepAside(Vector2.Zero);
        SortingSprites();
    }

    /// <summary>Of the player's groups only one on its way can be meant by a tap: one that rests is its tile's. An enemy always can.</summary>
    void RestCollider() => _collider.Enabled = !IsMyGroup;

    /// <summary>Something stands in the way.</summary>
    public void StopMoving()
    {
        if (_movingPercent > 0.5f) SetCurTile(TargetTile);
        else TargetTile = CurTile;
        IsMoving = false;
        StopRoutine(move);
        ClearPath();
    }

    /// <summary>It still takes the step that it has begun.</summary>
    public void CancleMoving()
    {
        _prey = null;
        if (_path.Count > pathNum + 1) _path.RemoveRange(pathNum + 1, _path.Count - pathNum - 1);
        if (IsMyGroup) SetArrow();
    }

    void RemindDestionation()
    {
        if (IsMyGroup) remindTargetTile = _path[^1];
    }

    /// <summary>On to where the player has sent it.</summary>
    public void ResumeMove()
    {
        if (_prey is { IsDead: false }) remindTargetTile = _prey.Place;
        if (remindTargetTile is not { } goal || goal == CurTile) remindTargetTile = null;
        else if (Field.FindPath(CurTile, goal) is { } path && !IsAttackingUnit) SetPath(path, _prey);
    }

    // --- Facing

    void SetUnitsRotation()
    {
        if (TargetTile.Position.X != CurTile.Position.X) Look(TargetTile.Position.X > CurTile.Position.X);
    }

    public void LookRight() => Look(true);

    public void LookLeft() => Look(false);

    void Look(bool isRight) => _zorvikBase?.Object.LocalAngles = new(0, isRight ? 0 : 180, 0);
}
