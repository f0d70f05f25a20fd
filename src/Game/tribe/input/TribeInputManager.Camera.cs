namespace Game;

/// <summary>Where the camera stands over the board, how near it is, and what it shows from there.</summary>
public partial class TribeInputManager
{
    public enum ZoomState { World, MidLow, MidHigh, Close }

    /// <summary>Up to these shares of the way in, each state shows less than the next.</summary>
    const float ZOOM_T_WORLD = 0.7f, ZOOM_T_MIDLOW = 0.85f, ZOOM_T_MIDHIGH = 0.92f;

    /// <summary>So far back goes the camera as the clouds open.</summary>
    public const int Arrival = 25;

    const float FieldOfView = 60, StartDistance = 35, BackSeconds = 0.5f, AlmostAll = 0.8f;

    /// <summary>What each state leaves out.</summary>
    static readonly Dictionary<ZoomState, string[]> Hidden = new()
    {
        [ZoomState.World] = ["TribeLayer2", "TribeLayer3", "TribeLayer4"],
        [ZoomState.MidLow] = ["TribeLayer3", "TribeLayer4"],
        [ZoomState.MidHigh] = ["TribeLayer4"],
        [ZoomState.Close] = [],
    };

    readonly BoardCamera _view = new(farthest: 600, nearest: 15);

    ZoomState _currentZoomState = ZoomState.Close;
    Tween? _zoomTween;

    /// <summary>What the season lets fall or rise, seen from near.</summary>
    SceneObject? _air;

    /// <summary>Home looks at its ground in another way.</summary>
    (Vector3 Angles, float FieldOfView, int Layers)? _before;

    /// <summary>Where the player looked before a sheet needed room, until that is in view again.</summary>
    Vector3? _viewBefore;

    /// <summary>For this one the view has moved.</summary>
    SceneObject? _sheet;

    /// <summary>Before it rose to the world map.</summary>
    Vector3 _risenFrom;

    /// <summary>The field over which the camera stands.</summary>
    (string Server, int Index) _field;

    public SceneObject MainCamTr
    {
        get => Services.Input.MainCamTr;
        set => Services.Input.MainCamTr = value;
    }

    public Camera? mainCamera => Services.Input.MainCamTr?.Get<Camera>();

    /// <summary>Nobody can make out a number from here.</summary>
    public bool IsFar => _currentZoomState <= ZoomState.MidLow;

    /// <summary>0 from as far as it goes, 1 from as near.</summary>
    public float GetCurrentZoomRatio()
    {
        var at = MainCamTr.Position;
        return Math.Clamp((at.Z - _view.Far(at.Y)) / (_view.Near(at.Y) - _view.Far(at.Y)), 0, 1);
    }

    // --- Coming and going

    /// <summary>Whoever comes back after a broken line still sees the same place. Others begin at their base.</summary>
    public void PlaceCamera()
    {
        if (mainCamera is not { } camera) return;
        StopAllCameraTweens();
        var field = (Services.Tribe.CurrentServerInfo.ServerName, Services.TribeField.FieldIndex);
        var isBack = _before != null && _field == field && StateOf(GetCurrentZoomRatio()) != ZoomState.World;
        _field = field;
        _before ??= (camera.Object.Angles, camera.FieldOfView, camera.Layers);
        (camera.Object.Angles, camera.FieldOfView) = (Vector3.Zero, FieldOfView);
        camera.Object.Position = isBack ? camera.Object.Position + new Vector3(0, 0, Arrival) : Beginning - new Vector3(0, 0, StartDistance);
        ShowSeason();
        ConfigureCameraLimits(isWorldView: false);
        _currentZoomState = ZoomState.World;
        RefreshZoomState();
    }

    public void ShowSeason()
    {
        if (mainCamera is not { } camera) return;
        camera.Background = TribeLight.Meadow;
        _air?.Destroy();
        _air = Pictures.Instantiate("TribeAir_" + TribeDefine.GetLook(TribeDefine.CurrentSeason), camera.Object);
        _air?.SetLayer("TribeLayer4");
    }

    /// <summary>The player's base, else the tribe's warehouse, else the middle of the field.</summary>
    static Vector3 Beginning => (Services.TribeBuild.GetMyBase() as TribeEntity ?? Services.TribeBuild.GetMyWareHouseInField())?.Object.Position
        ?? Services.TribeField.GetTile(new(50, 50))?.Position ?? Vector3.Zero;

    public void ReturnCamera()
    {
        StopAllCameraTweens();
        if (_before is { } before && mainCamera is { } camera) (camera.Object.Angles, camera.FieldOfView, camera.Layers) = before;
        _before = null;
        _air?.Destroy();
        _air = null;
    }

    void ConfigureCameraLimits(bool isWorldView)
    {
        var corner = Services.TribeField.TribeMap?.Position ?? Vector3.Zero;
        _view.Limits = isWorldView ? new(9390, -800, 10925, 550) : new(corner.X, corner.Y - 285, corner.X + 308, corner.Y + 5);
    }

    // --- Dragging

    void PerformDrag()
    {
        if (Services.TribeGroup.IsBattleMode && !_isCameraMoving) return;
        if (!_isCameraMoving && Vector2.Distance(Input.Position, touchStartPosition) <= MoveThreshold) return;
        _isCameraMoving = true;
        StopAllCameraTweens();
        _view.Drag(_firstTouchPosition - Input.Position, ScrollSpeed);
        _firstTouchPosition = Input.Position;
    }

    /// <summary>So that the ground stays under the finger, near and far.</summary>
    float ScrollSpeed => 0.3f - 0.29f * GetCurrentZoomRatio();

    // --- Zooming

    void PerformZoom(float apart)
    {
        // While a connection is made, a pinch that trembles at the border would cut off its own attempt.
        if (Services.TribeGroup.IsBattleMode || Services.Tribe.IsConnecting || _zoomTween is { IsPlaying: true }) return;
        _view.MoveDepth(MainCamTr.Position.Z + apart * GetZoomSpeed(GetCurrentZoomRatio()));
        RefreshZoomState();
    }

    /// <summary>Slower the nearer it gets, and slowest just where the details appear.</summary>
    public static float GetZoomSpeed(float ratio)
    {
        var speed = 0.005f + 0.495f * Math.Clamp((1 - ratio) / 0.3f, 0, 1);
        return ratio is > 0.85f and <= 0.9f ? speed * (0.05f + 0.95f * Math.Clamp((ratio - 0.85f) / 0.05f, 0, 1)) : speed;
    }

    public static ZoomState StateOf(float ratio) =>
        ratio <= ZOOM_T_WORLD ? ZoomState.World : ratio <= ZOOM_T_MIDLOW ? ZoomState.MidLow : ratio <= ZOOM_T_MIDHIGH ? ZoomState.MidHigh : ZoomState.Close;

    /// <summary>Shows what can be made out from where the camera stands now.</summary>
    public void RefreshZoomState() => ApplyZoomEffect(GetCurrentZoomRatio());

    void ApplyZoomEffect(float ratio)
    {
        var state = StateOf(ratio);
        if (state != _currentZoomState) EnterState(state);
        FadeWorld(ratio);
    }

    static void FadeWorld(float ratio) => Services.TribeField.UpdateWideMapAlpha((ratio - ZOOM_T_WORLD) / (0.65f - ZOOM_T_WORLD));

    void EnterState(ZoomState state)
    {
        _currentZoomState = state;
        SetLayersToRender(Hidden[state]);
        if (IsFar) Services.TribeField.SwitchToLowResolutionTiles();
        else Services.TribeField.SwitchToHighResolutionTiles(hasGrass: state == ZoomState.Close);
        TribeFarMarks.Show(state == ZoomState.MidLow);
        ConfigureCameraLimits(isWorldView: state == ZoomState.World);
        var world = Services.TribeField.WideMap;
        if (state == ZoomState.World)
        {
            Services.TribeField.ActivateWideMap();
            if (Services.TribeField.IsCurMap) _risenFrom = CloseTo(MainCamTr.Position);
        }
        if (IsFar)
        {
            Hud.SetAllButtonsActive(false);
            if (Services.Tribe.IsLoaded) UI.CloseAllPopupUI();
            Services.TribeField.SelectedTile?.UnSelectedTile();
        }
        else if (!Services.TribeGroup.IsBattleMode) Hud.SetAllButtonsActive(true);
        // Last, since it may lead away or have something to say.
        if (state != ZoomState.World && world != null) LeaveWorld(world);
    }

    static Vector3 CloseTo(Vector3 at) => at with { Z = at.Y / BoardCamera.Slope - BoardCamera.FollowDistance };

    /// <summary>Whoever comes down over another field goes there.</summary>
    void LeaveWorld(WideMap world)
    {
        var index = Services.TribeField.RayMapIndex = world.GetFieldAt(Screen.Size / 2);
        if (Services.TribeField.IsCurMap)
        {
            Services.TribeField.DeactivateWideMap();
            _view.ComeInside();
        }
        else if (index == TribeFieldManager.CenterIndex) ZoomOutToMaxAsync(animate: true, BackSeconds).Forget();
        else Services.Tribe.MoveTo(Services.Tribe.CurrentServerInfo.ServerName, index + 1).Forget();
    }

    /// <summary>Up again, until as many fields as possible are in sight.</summary>
    public async Task ZoomOutToMaxAsync(bool animate, float duration)
    {
        if (Services.TribeGroup.IsBattleMode || Services.Tribe.IsConnecting) return;
        StopAllCameraTweens();
        var far = _view.Far(MainCamTr.Position.Y);
        if (animate)
        {
            UI.ShowPopupUI<Tribe13Field_Popup>();
            var end = new TaskCompletionSource();
            _zoomTween = MainCamTr.MoveZ(far, duration).Ease(Ease.OutSine).OnStep(() => FadeWorld(GetCurrentZoomRatio())).OnComplete(end.SetResult)
                .OnKill(end.SetResult);
            await end.Task;
            if (!IsAlive) return;
        }
        else MainCamTr.Position = MainCamTr.Position with { Z = far };
        RefreshZoomState();
    }

    /// <summary>Down from the world map, to where the player was before, or closer to what is in the middle.</summary>
    public void ComeCloser(Action? whenThere = null)
    {
        if (!IsFar || Services.Tribe.IsConnecting) return;
        StopAllCameraTweens();
        var near = _currentZoomState == ZoomState.World ? _risenFrom : CloseTo(MainCamTr.Position);
        _zoomTween = MainCamTr.MoveTo(near, BackSeconds).Ease(Ease.OutSine).OnStep(() => FadeWorld(GetCurrentZoomRatio())).OnComplete(() =>
        {
            RefreshZoomState();
            whenThere?.Invoke();
        });
    }

    void StopAllCameraTweens()
    {
        (_viewBefore, _sheet) = (null, null);
        _zoomTween?.Kill();
        _view.CheckAndKillCamTween();
    }

    static UI_GameScene_Tribe Hud => UI.GetSceneUI<UI_GameScene_Tribe>();

    void SetLayersToRender(params string[] hidden) => mainCamera?.Layers = Layers.All & ~Layers.Bits(hidden);

    public bool IsCullingLayer(string layer) => mainCamera is { } camera && (camera.Layers & Layers.Bits(layer)) != 0;

    // --- Taking the player somewhere

    public void CamFollowTarget(Vector3 target, Action? action = null)
    {
        StopAllCameraTweens();
        _view.CamFollowTarget(target, () =>
        {
            Hud.SetActiveTribeTouchGuard(false);
            action?.Invoke();
            RefreshZoomState();
        });
    }

    /// <summary>Takes the player to a place that a sheet is about, so that it stands in the middle of what the sheet leaves free.</summary>
    public void ShowAbove(SceneObject sheet, Vector3 target)
    {
        if (mainCamera == null || sheet is not { Rect: { } panel, Parent.Rect: { } screen }) return;
        panel.Rebuild();
        var covered = (panel.LocalPosition.Y + panel.Max.Y - screen.Min.Y) / screen.Height;
        if (covered > AlmostAll) return;
        // Down along the board, as a drag would go.
        var slant = covered * MathF.Tan(FieldOfView / 2 * MathF.PI / 180);
        var down = slant * BoardCamera.FollowDistance / (1 - slant / BoardCamera.Slope);
        var before = _viewBefore ?? MainCamTr.Position;
        CamFollowTarget(target - new Vector3(0, down, down / BoardCamera.Slope));
        (_viewBefore, _sheet) = (before, sheet);
    }

    /// <summary>The sheet has gone. Another one may open before the view is back, and leads to the same place in the end.</summary>
    void LookBack()
    {
        var before = _viewBefore!.Value;
        CamFollowTarget(before + new Vector3(0, 0, BoardCamera.FollowDistance), () => _viewBefore = null);
        _viewBefore = before;
    }
}
