using System.Collections;

namespace Game;

/// <summary>How a creature strolls about its yard.</summary>
public partial class Unit
{
    /// <summary>Where the young and the grown walk. The bounds steer; they hold nobody back.</summary>
    static readonly (Vector2 Min, Vector2 Max) YoungYard = (new(-4, -3), new(2, 2.8f)), GrownYard = (new(2, -20), new(19, 1));

    const float YoungSpeed = 0.5f, GrownSpeed = 0.3f, UpperMargin = 0.3f, FixedWalkEnd = 10, Shortest = 1e-5f, Blend = 0.15f;

    Routine? _moveCo;
    Vector3 _moveDir;
    bool _isMove = true;

    /// <summary>Walks to the right until it has reached the yard of the grown.</summary>
    bool _isFixedMove;

    public void StartMove() => _moveCo = _moveCo is { IsRunning: true } ? _moveCo : Object.IsActive ? StartRoutine(MoveCo()) : null;

    public void StopMove(bool isRight)
    {
        _isMove = false;
        StopRoutine(_moveCo);
        _moveCo = null;
        Face(isRight);
        if (UnitState != Define.StateType.Eat) _zorvikBase.DoAnim("Idle");
    }

    void Face(bool isRight) => Body.LocalAngles = new Vector3(0, isRight ? 0 : 180, 0);

    IEnumerator MoveCo()
    {
        yield return Wait.Seconds(Util.RandomBetween(0, 1));
        while (true)
        {
            while (IsHatchNow) yield return null;
            if (Info is not { } info)
            {
                Log.Error("Info is null");
                yield break;
            }
            _isMove = true;
            _moveDir = GetDir(info);
            CheckAnim();
            yield return Util.GetWait(Device.Random.Next(2, 5));

            if (Body.IsActive) _myAnim.CrossFade("Idle", Blend);
            _isMove = false;
            yield return Util.GetWait(Device.Random.Next(1, 3));
        }
    }

    Vector3 GetDir(UnitInfo info)
    {
        var isGrown = info.IsGrowthCompleted;
        var (min, max) = isGrown ? GrownYard : YoungYard;
        var at = Object.Position;
        var home = at.Length() > Shortest ? -Vector3.Normalize(at) : Vector3.Zero;
        var step = new Vector2(Util.RandomBetween(-1, 1), Util.RandomBetween(-1, 1));
        step = step.Length() > Shortest ? Vector2.Normalize(step) : Vector2.Zero;

        var dir = Define.OnHomeGround(step.X, step.Y);
        if (at.X < min.X || at.X > max.X) dir.X = !isGrown ? home.X : at.X > max.X ? -1 : 1;
        else if (at.X + step.X < min.X || at.X + step.X > max.X) dir.X = -step.X;

        if (at.Y < min.Y || at.Y > max.Y) (dir.Y, dir.Z) = (home.Y, home.Z);
        else if (at.Y + dir.Y > max.Y - UpperMargin || at.Y + dir.Y < min.Y) (dir.Y, dir.Z) = (0, 0);

        if (_isFixedMove && at.X >= FixedWalkEnd) _isFixedMove = false;
        else if (_isFixedMove)
        {
            var right = Vector2.Normalize(new Vector2(1, Util.RandomBetween(-1, 0.5f)));
            dir = Define.OnHomeGround(right.X, right.Y);
        }
        Face(dir.X >= 0);
        return dir;
    }

    /// <summary>Every frame at home.</summary>
    public void Move()
    {
        if (!_isMove || Info is not { } info) return;
        Object.Position += _moveDir * (Time.Delta * (info.IsGrowthCompleted ? GrownSpeed : YoungSpeed));
    }

    /// <summary>Moves the legs at the pace of the ground. A body that was hidden has forgotten it.</summary>
    public void CheckAnim()
    {
        if (!_isMove || !Body.IsActive || Info is not { } info) return;
        var isWeak = UnitState == Define.StateType.Hurt || !info.IsGrowthCompleted && info.Growth!.GetHunger() <= 0;
        _myAnim.CrossFade(isWeak ? "Hungry" : info.IsGrowthCompleted ? "Walk" : "Toddle", Blend);
    }

    public void SortingSprites()
    {
        if (_isMove || _eatTw is { IsPlaying: true }) _zorvikBase.SetSortingOrder((int)(Object.Position.Y * OrdersPerUnit));
    }
}
