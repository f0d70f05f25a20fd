namespace Game;

/// <summary>Fingers on the tribe map: they look around, come closer, and pick tiles and groups.</summary>
public partial class TribeInputManager : Component
{
    const float LongPressDuration = 0.3f, MoveThreshold = 10;

    /// <summary>So far to each side a building fills its picture, and so near to the middle of the tile behind it.</summary>
    const float BuildingReach = 1.2f, BuildingShare = 0.75f;

    /// <summary>The ground that a building covers, wider than the corners of its tile.</summary>
    static readonly Vector2 Foot = new(2.2f, 1.5f);

    bool _isInputEnabled, _isCameraMoving, _isMultiTouch, isShowMovePopup;

    /// <summary>No press is under way, or one that belongs to a screen.</summary>
    bool _isUITouch = true;

    float touchStartTime;
    Vector2 touchStartPosition, _firstTouchPosition;

    public void SetInput(bool isOn)
    {
        if (isOn) OnInput();
        else OffInput();
    }

    public void OnInput() => _isInputEnabled = true;

    public void OffInput()
    {
        _isInputEnabled = false;
        ResetPress();
    }

    void ResetPress() => (_isMultiTouch, _isCameraMoving, _isUITouch) = (false, false, true);

    protected override void OnUpdate()
    {
        if (!_isInputEnabled || Services.TribeField.TribeMap == null) return;
        if (_sheet is { IsActive: false }) LookBack();
        HandleTileSelectionInput();
        if (IsEditor) return;
        if (Input.Down) Press();
        else if (Input.Held && !_isUITouch) Hold();
        if (Input.Pinch != 0 && !UI.IsUITouch()) Pinch();
        if (Input.Up) Release();
        _view.HandleVelocity();
    }

    void Press()
    {
        ResetPress();
        _isUITouch = UI.IsUITouch();
        if (_isUITouch) return;
        (touchStartTime, isShowMovePopup) = ((float)Time.Now, false);
        _view.Hold();
        touchStartPosition = _firstTouchPosition = Input.Position;
    }

    void Hold()
    {
        if (_isMultiTouch || isShowMovePopup) return;
        PerformDrag();
        if (_isCameraMoving || Time.Now - touchStartTime < LongPressDuration) return;
        // While the finger is still down.
        isShowMovePopup = true;
        Managers.Global.Sound.Play("button click", 0.8f);
        if (CanTouchMap) HoldActionField();
    }

    /// <summary>Two fingers end what one has begun. The wheel turns without any, and the next tap is a tap.</summary>
    void Pinch()
    {
        if (!_isUITouch) _isMultiTouch = true;
        PerformZoom(Input.Pinch);
    }

    void Release()
    {
        var isTap = !_isUITouch && !_isCameraMoving && !_isMultiTouch && !isShowMovePopup
            && Vector2.Distance(Input.Position, touchStartPosition) <= MoveThreshold && !UI.IsUITouch();
        ResetPress();
        if (!isTap) return;
        Managers.Global.Sound.Play("button click", 0.8f);
        if (CanTouchMap) HitActionField();
        else if (_currentZoomState == ZoomState.World) Services.TribeField.WideMap?.Hit(Input.Position);
    }

    // --- What a touch means

    /// <summary>From afar there is nothing small enough to be meant.</summary>
    bool CanTouchMap => Services.Game.PlayType == Define.PlayType.Tribe && IsCullingLayer("TribeLayer3");

    /// <summary>Whoever stands, or is about to, leaves the tap to the tile.</summary>
    void HitActionField()
    {
        var touched = Picking.All(Input.Position).Select(hit => hit.Object.Get<ITribeHitCasting>())
            .Where(hit => hit is not TribeUnitGroup { IsLastTile: true })
            .Append(TileAt(Input.Position)).OfType<ITribeHitCasting>().MaxBy(hit => hit.CastOrder);
        if (touched is TribeUnitGroup group) group.ShowTribeUnitGroup();
        else if (touched is TribeTile tile && tile.Info.IsWalkable()) Choose(tile);
    }

    /// <summary>
    /// A boss rises high above its tile, and is meant wherever it is touched, as are those who stand. A building leaves room
    /// for what is behind it.
    /// </summary>
    static TribeTile? TileAt(Vector2 screen)
    {
        var touched = Picking.All(screen).Select(hit => hit.Object).ToList();
        if (touched.Select(thing => thing.Get<TribeFieldBoss>()).FirstOrDefault(boss => boss != null) is { } boss) return boss.CurTile;
        var standing = touched.Select(thing => thing.Get<TribeUnitGroup>()).Where(group => group is { IsMoving: false, IsActiveGroup: true });
        if (standing.MinBy(group => group!.Object.Position.Y) is { } nearest) return nearest.CurTile;
        var ground = Services.TribeField.GetTileAt(screen);
        if (ground is { IsEmpty: false }) return ground;
        var buildings = Services.TribeBuild.All<TribeEntity>().Where(thing => IsTouched(thing, screen, ground));
        return buildings.MinBy(thing => thing.Object.Position.Y)?.CurTile ?? ground;
    }

    static bool IsTouched(TribeEntity thing, Vector2 screen, TribeTile? ground)
    {
        if (Services.TribeInput.mainCamera is not { } camera) return false;
        var (foot, top) = (camera.WorldToScreen(thing.Object.Position), camera.WorldToScreen(thing.Object.Position.AddY(thing.Height)).Y);
        var unit = (top - foot.Y) / thing.Height;
        if (((screen - foot) / unit / Foot).Length() < 1) return true;
        if (Math.Abs(screen.X - foot.X) > unit * BuildingReach) return false;
        // Groups go there, and take the land.
        if (ground?.Info.IsWalkable() == true && ground != thing.CurTile)
            top = Math.Min(top, float.Lerp(foot.Y, camera.WorldToScreen(ground.Position).Y, BuildingShare));
        return screen.Y > foot.Y && screen.Y < top;
    }

    static void Choose(TribeTile tile)
    {
        Services.TribeField.SelectedTile?.UnSelectedTile();
        Services.TribeField.SelectedTile = tile;
        tile.SelectTileColor();
        if (Services.TribeGroup.IsBattleMode) Services.TribeGroup.MoveClosestGroup(tile);
        else Open<TribeTile_Popup>(tile);
    }

    /// <summary>Groups are sent by a stroke that begins on the tile.</summary>
    static void HoldActionField()
    {
        Services.TribeField.SelectedTile = TileAt(Input.Position);
        if (Services.TribeField.SelectedTile is { } tile && tile.Info.IsWalkable()) Open<UnitGroupControl>(tile);
    }

    static void Open<T>(TribeTile tile) where T : UI_Popup, IAboutTile => UI.ShowPopupUI<T>().SetPos(tile);
}

/// <summary>A popup that stands at a tile.</summary>
public interface IAboutTile
{
    void SetPos(TribeTile tile);
}
