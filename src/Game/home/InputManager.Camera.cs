namespace Game;

/// <summary>Where the main camera stands, and how it gets there.</summary>
public partial class InputManager
{
    /// <summary>The point of the ground that the camera looks at when the game begins.</summary>
    static readonly Vector3 MiddleOfHome = new(0, 1.5f, 0.85f);

    float _beforeZoomPosZ;

    /// <summary>A move that the game asked for, and the zoom at the end of each change of mode.</summary>
    Tween? _fieldCamTw, _zoomTw;
    SceneObject? _mainCam;

    public SceneObject MainCamTr
    {
        get => _mainCam is { IsAlive: true } known ? known : _mainCam = SceneObject.Find("MainCam")!;
        set => _mainCam = value;
    }

    /// <summary>Where the camera was when the player last left home.</summary>
    public Vector3? LeftHomeAt { get; set; }

    static PlayMode Mode => Services.Game.Mode;

    static UI_GameScene_Field? FieldHud => UI.GetSceneUI<UI_GameScene_Field>();

    void Move()
    {
        if (!_isCamMove)
        {
            if (Vector2.Distance(Input.Position, _firstPos) <= TapDistance) return;
            CancelNestMoveCo();
            _isCamMove = true;
        }
        if (Mode.Area is { } area) MainCamTr.Position += Step(area);
        _firstPos = Input.Position;
    }

    /// <summary>This frame's step over the ground. One that would leave the area is left out.</summary>
    Vector3 Step(CameraArea area)
    {
        var at = MainCamTr.Position;
        var step = (_firstPos - Input.Position) * (_cameraMoveSpeed_option * _offset * area.Speed);
        if (MathF.Abs(at.X + step.X) > area.Width / 2) step.X = 0;
        if (at.Y + step.Y * area.Slope.Y is var y && (y > area.Top || y < area.Bottom)) step.Y = 0;
        return new(step.X, step.Y * area.Slope.Y, step.Y * area.Slope.Z);
    }

    void Zoom(float apart)
    {
        var at = MainCamTr.Position;
        MainCamTr.Position = at with { Z = Mode.ClampZoom(at.Z + apart * Mode.ZoomSpeed, at.Y) };
    }

    void CheckAndKillCamTween()
    {
        _zoomTw?.Kill();
        _fieldCamTw?.Kill();
        _zoomTw = _fieldCamTw = null;
        if (Mode is FieldMode) FieldHud?.SetActiveFieldTouchGuard(false);
    }

    public bool IsPlayingCamTween() => _zoomTw != null || _fieldCamTw != null;

    /// <summary>To where a mode begins.</summary>
    public void ChangeCamType(Define.PlayType type)
    {
        CheckAndKillCamTween();
        PlayMode.Of(type).PlaceCamera(MainCamTr.Get<Camera>()!);
    }

    /// <summary>The game opens on the nests. If nobody is there, it first looks for somebody who is out for a stroll.</summary>
    public void Greet()
    {
        var home = MainCamTr.Position;
        if (Services.Unit.GetNearestUnit(MiddleOfHome) is not { } nearest || IsInView(nearest.Position)) return;
        MainCamTr.Position = home + nearest.Position - MiddleOfHome + new Vector3(0, 0, 9);
        _fieldCamTw = MainCamTr.MoveTo(home, 1.6f).Delay(1.2f).Ease(Ease.InOutSine).OnComplete(() => _fieldCamTw = null);
    }

    /// <summary>Takes the player somewhere. Whatever else moved the camera gives way.</summary>
    public Tween Look(Vector3 from, float seconds)
    {
        CheckAndKillCamTween();
        return _fieldCamTw = MainCamTr.MoveTo(from, seconds).Ease(Ease.OutSine).OnComplete(() => _fieldCamTw = null);
    }

    /// <summary>The player sees it, so it may be heard.</summary>
    public bool IsInView(Vector3 place) =>
        Mode is HomeMode && Camera.Main?.WorldToScreen(place) / Screen.Size is { X: > 0.05f and < 0.95f, Y: > 0.12f and < 0.9f };

    /// <summary>Each mode comes closer as the clouds open.</summary>
    public void CamZoom_PosZ()
    {
        CheckAndKillCamTween();
        var z = MainCamTr.Position.Z;
        var (from, to) = Mode.Approach(z);
        MainCamTr.Position = MainCamTr.Position with { Z = from };
        _zoomTw = MainCamTr.MoveLocalZ(to, 0.45f).Ease(Ease.OutSine).OnComplete(() => _zoomTw = null);
    }

    // --- Moves in the field

    Tween MoveCam(Vector3 to, float seconds, Action? action = null) => _fieldCamTw = MainCamTr.MoveTo(to, seconds).Ease(Ease.InSine).OnComplete(() =>
    {
        FieldHud?.SetActiveFieldTouchGuard(false);
        _fieldCamTw = null;
        action?.Invoke();
    });

    /// <summary>The action comes on arrival. The last tap wins: another flight kills this one.</summary>
    public Tween CamFollowTarget(Vector3 targetPos, Action? action, bool isRaid)
    {
        CheckAndKillCamTween();
        _beforeZoomPosZ = MainCamTr.Position.Z;
        return MoveCam(targetPos + (isRaid ? new Vector3(0, 2, -28) : new(0, -4, -14)), 0.4f, action);
    }

    /// <summary>Keeps its distance from the ground.</summary>
    public Tween CamFollowHuntTarget(Vector3 targetPos, Action? action)
    {
        CheckAndKillCamTween();
        var at = MainCamTr.Position;
        _beforeZoomPosZ = at.Z;
        return MoveCam(targetPos + new Vector3(0, 0, at.Z - 0.84f * (at.Y + FieldMode.Depth)), 0.2f, action);
    }

    public void CamMoveToCenter()
    {
        CheckAndKillCamTween();
        if (Mode is not FieldMode) return;
        FieldHud?.SetActiveFieldTouchGuard(true);
        _beforeZoomPosZ = MainCamTr.Position.Z;
        MoveCam(FieldMode.Center, 0.4f);
    }

    /// <summary>Back to the distance from before the last move.</summary>
    public void SoftZoomOutCam()
    {
        if (IsPlayingCamTween()) return;
        _fieldCamTw = MainCamTr.MoveLocalZ(Mode.ClampZoom(_beforeZoomPosZ, MainCamTr.Position.Y), 0.2f).Ease(Ease.InSine).OnComplete(() => _fieldCamTw = null);
    }
}
