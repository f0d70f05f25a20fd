namespace Game;

/// <summary>From tile to tile. Each leg begins when the server says so, and waits at its end for the next word.</summary>
public partial class TribeUnitGroup
{
    /// <summary>How fast it finds its place in the company, as a share for each second.</summary>
    const float Falling = 4;

    /// <summary>Before and beside the first one, whose name stays free.</summary>
    static readonly Vector3[] CompanyPos = [Vector3.Zero, new(-1, -0.8f, 0), new(1, -0.8f, 0), new(0, -1.5f, 0), new(-2, -0.3f, 0), new(2, -0.3f, 0)];

    readonly List<TribeTile> _path = [];
    float _moveTime = 1;
    DateTimeOffset _startedTime;

    /// <summary>Its number among those on the same way, and how far beside the way that has taken it.</summary>
    int _place;
    Vector3 _aside;

    public TribeTile? TargetTile { get; private set; }

    public TribeTile? StartTile { get; private set; }

    public bool IsMoving
    {
        get;
        private set => _dust.Active = field = value;
    }

    /// <summary>Nobody calls a group back from its last step.</summary>
    public bool IsLastTile => _path.Count == 0 || _path[^1] == TargetTile;

    /// <summary>In whole units, as the crow flies.</summary>
    public int GetTargetDistance() => _path.Count == 0 ? 0 : (int)Vector3.Distance(Object.Position, _path[^1].Position);

    void ClearPath() => _path.Clear();

    void Take(IEnumerable<TilePosition> path)
    {
        ClearPath();
        _path.AddRange(path.Select(Services.TribeField.GetTile).OfType<TribeTile>());
    }

    /// <summary>Sets out.</summary>
    public void SetPath(List<TilePosition>? path)
    {
        Take(path ?? []);
        if (_path.Count < 2) return;
        (_startedTime, StartTile, TargetTile, IsMoving) = (TimeManager.CurrentTime, _path[0], _path[1], true);
        ActiveGroup(true);
        FallIn();
        SetArrow();
        Tweens.Kill(Object);
        SetUnitsRotation(_path[1].Position);
        DoAnim("Run");
    }

    /// <summary>Another goal, or an earlier one. The present leg goes on.</summary>
    public void RefreshPath(List<TilePosition>? path)
    {
        if (path is not { Count: > 0 })
        {
            Log.Warning("RefreshPath was called with a null or empty path.");
            return;
        }
        Take(path);
        TargetTile = _path[Math.Min(1, _path.Count - 1)];
        if (IsMyGroup) SetArrow();
    }

    public void MoveToNextTile(MovementInfo movement)
    {
        (_startedTime, StartTile, TargetTile) = (TimeManager.CurrentTime, CurTile, Services.TribeField.GetTile(movement.NextTilePos));
        FallIn();
    }

    /// <summary>Those who go the same way walk side by side, or five would look like one. One of each owner's carries the name.</summary>
    void FallIn()
    {
        var company = Services.TribeGroup.GetCompany(this);
        for (_place = 0; company.Exists(other => other._place == _place);) _place++;
        IsNamed = !company.Exists(other => other.EntityData.UserId == EntityData.UserId);
        (Side, Front) = (Math.Sign(CompanyPos[_place % CompanyPos.Length].X), default);
    }

    /// <summary>Stands on its tile, wherever it was shown.</summary>
    public void ResetUnit()
    {
        StopMoveCo();
        if (CurTile is { } tile)
        {
            StartTile = tile;
            Object.Position = tile.Position;
        }
        SortingSprites();
        DoAnim("Idle");
    }

    void StopMoveCo()
    {
        Tweens.Kill(Object);
        IsMoving = false;
        _aside = Vector3.Zero;
        ClearPath();
        InActiveArrow();
    }

    protected override void OnUpdate()
    {
        if (!IsMoving || StartTile == null || TargetTile == null) return;
        var share = (float)(TimeManager.CurrentTime - _startedTime).TotalSeconds / _moveTime;
        if (share >= 1) return;
        _aside = Vector3.Lerp(_aside, TribeTile.Lean(CompanyPos[_place % CompanyPos.Length]), Math.Min(1, Falling * (float)Time.Delta));
        Object.Position = Vector3.Lerp(StartTile.Position, TargetTile.Position, share) + _aside;
        SortingSprites();
    }

    // --- Facing

    public void SetUnitsRotation(Vector3 toward) => Look(toward.X > (CurTile?.Position.X ?? 0));

    public void LookRight() => Look(true);

    public void LookLeft() => Look(false);

    public bool IsLookingRight { get; private set; } = true;

    void Look(bool isRight)
    {
        IsLookingRight = isRight;
        _zorvikBaseParent.LocalAngles = new(0, isRight ? 0 : 180, 0);
    }
}
