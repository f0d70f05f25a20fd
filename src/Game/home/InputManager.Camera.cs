namespace Game;

/// <summary>Where the main camera stands, and how it gets there.</summary>
public partial class InputManager
{
    /// <summary>How high the ground rises for each unit that it goes back, at home and in the field.</summary>
    const float HomeSlope = 1.72f, FieldSlope = 1.192f, FieldHeight = 500;

    static readonly Vector3 FieldCenter = new(0, -FieldHeight, -35);

    /// <summary>The point of the ground that the camera looks at when the game begins.</summary>
    static readonly Vector3 MiddleOfHome = new(0, 1.5f, 0.85f);

    float _zoomSpeed = 0.02f, _beforeZoomPosZ;

    /// <summary>A move that the game asked for, and the zoom at the end of each change of mode.</summary>
    Tween? _fieldCamTw, _zoomTw;
    SceneObject? _mainCam;

    public SceneObject MainCamTr => _mainCam is { IsAlive: true } known ? known : _mainCam = SceneObject.Find("MainCam")!;

    static Define.PlayType Mode => Services.Game.PlayType;

    static UI_GameScene_Field? FieldHud => UI.GetSceneUI<UI_GameScene_Field>();

    void Move()
    {
        if (!_isCamMove)
        {
            if (Vector2.Distance(Input.Position, _firstPos) <= TapDistance) return;
            CancelNestMoveCo();
            _isCamMove = true;
        }
        MainCamTr.Position += Mode switch
        {
            Define.PlayType.Home => ClampView(0.01f, 36, 30, -17, Define.HomeMoveOffSet),
            Define.PlayType.Field => ClampView(0.028f, 210, -410, -572, Define.FieldMoveOffSet),
            _ => Vector3.Zero,
        };
        _firstPos = Input.Position;
    }

    /// <summary>This frame's step over the ground. One that would leave the area is left out.</summary>
    Vector3 ClampView(float scrollSpeed, float width, float top, float bottom, Vector3 slope)
    {
        var at = MainCamTr.Position;
        var step = (_firstPos - Input.Position) * (_cameraMoveSpeed_option * _offset * scrollSpeed);
        if (MathF.Abs(at.X + step.X) > width / 2) step.X = 0;
        if (at.Y + step.Y * slope.Y is var y && (y > top || y < bottom)) step.Y = 0;
        return new(step.X, step.Y * slope.Y, step.Y * slope.Z);
    }

    void Zoom(float apart)
    {
        var at = MainCamTr.Position;
        var z = at.Z + apart * _zoomSpeed;
        MainCamTr.Position = at with { Z = Mode switch
        {
            Define.PlayType.Home => Math.Clamp(z, at.Y / HomeSlope - 35, at.Y / HomeSlope - 10),
            Define.PlayType.Field => InField(z, at.Y),
            _ => 0,
        } };
    }

    static float InField(float z, float height)
    {
        var ground = (height + FieldHeight) / FieldSlope;
        return Math.Clamp(z, ground - 65, ground - 25);
    }

    void CheckAndKillCamTween()
    {
        _zoomTw?.Kill();
        _fieldCamTw?.Kill();
        _zoomTw = _fieldCamTw = null;
    }

    public bool IsPlayingCamTween() => _zoomTw != null || _fieldCamTw != null;

    /// <summary>To where a mode begins.</summary>
    public void ChangeCamType(Define.PlayType type)
    {
        CheckAndKillCamTween();
        var camera = MainCamTr.Get<Camera>()!;
        switch (type)
        {
            case Define.PlayType.Home:
                (_zoomSpeed, camera.Background, MainCamTr.Position) = (0.02f, Color.White, new(0, 8, -26));
                break;
            case Define.PlayType.Field:
                (_zoomSpeed, camera.Background, MainCamTr.Position) = (0.08f, FieldColor, FieldCenter);
                break;
            case Define.PlayType.MutantRaid:
                (_zoomSpeed, camera.Background, MainCamTr.Position) = (0, ((Color)Define.MutantRaidBG[0]).WithAlpha(1), new(0, 500, -20));
                break;
            case Define.PlayType.Adventure:
                (_zoomSpeed, MainCamTr.Position) = (0, new(-500, 0, 0));
                break;
            case Define.PlayType.Tribe:
                Services.TribeInput.PlaceCamera();
                break;
            case Define.PlayType.PostApocalypse:
                Services.PostApocalypseInput.PlaceCamera();
                break;
        }
    }

    public static Color FieldColor => ((Color)Util.SafeGet(Define.FieldBGColors, Math.Clamp(Me.Map.Level, 0, Define.MapMaxLevel - 1))).WithAlpha(1);

    /// <summary>The game opens on the nests. If nobody is there, it first looks for somebody who is out for a stroll.</summary>
    public void Greet()
    {
        var home = MainCamTr.Position;
        if (Services.Unit.GetNearestUnit(MiddleOfHome) is not { } nearest || IsInView(nearest.Position)) return;
        MainCamTr.Position = home + nearest.Position - MiddleOfHome + new Vector3(0, 0, 9);
        _fieldCamTw = MainCamTr.MoveTo(home, 1.6f).Delay(1.2f).Ease(Ease.InOutSine).OnComplete(() => _fieldCamTw = null);
    }

    /// <summary>The player sees it, so it may be heard.</summary>
    public bool IsInView(Vector3 place) => Mode == Define.PlayType.Home && Camera.Main?.WorldToScreen(place) / Screen.Size is { X: > 0.05f and < 0.95f, Y: > 0.12f and < 0.9f };

    /// <summary>Each mode comes closer as the clouds open.</summary>
    public void CamZoom_PosZ()
    {
        CheckAndKillCamTween();
        var z = MainCamTr.Position.Z;
        var (from, to) = Mode switch
        {
            Define.PlayType.Home => (-53, -30),
            Define.PlayType.Field => (-70, -50),
            Define.PlayType.MutantRaid => (-36, -33),
            Define.PlayType.Tribe or Define.PlayType.PostApocalypse => (z, (int)z - 25),
            _ => (z, 0f),
        };
        MainCamTr.Position = MainCamTr.Position with { Z = from };
        _zoomTw = MainCamTr.MoveLocalZ(to, 0.45f).Ease(Ease.OutSine).OnComplete(() => _zoomTw = null);
    }

    // --- Moves in the field

    void MoveCam(Vector3 to, float seconds, Action? action = null) => _fieldCamTw = MainCamTr.MoveTo(to, seconds).Ease(Ease.InSine).OnComplete(() =>
    {
        FieldHud?.SetActiveFieldTouchGuard(false);
        _fieldCamTw = null;
        action?.Invoke();
    });

    public void CamFollowTarget(Vector3 targetPos, Action? action, bool isRaid)
    {
        CheckAndKillCamTween();
        _beforeZoomPosZ = MainCamTr.Position.Z;
        MoveCam(targetPos + (isRaid ? new Vector3(0, 2, -28) : new(0, -4, -14)), 0.4f, action);
    }

    /// <summary>Keeps its distance from the ground.</summary>
    public void CamFollowHuntTarget(Vector3 targetPos, Action? action)
    {
        CheckAndKillCamTween();
        var at = MainCamTr.Position;
        _beforeZoomPosZ = at.Z;
        MoveCam(targetPos + new Vector3(0, 0, at.Z - 0.84f * (at.Y + FieldHeight)), 0.2f, action);
    }

    public void CamMoveToCenter()
    {
        CheckAndKillCamTween();
        if (Mode != Define.PlayType.Field) return;
        FieldHud?.SetActiveFieldTouchGuard(true);
        _beforeZoomPosZ = MainCamTr.Position.Z;
        MoveCam(FieldCenter, 0.4f);
    }

    /// <summary>Back to the distance from before the last move.</summary>
    public void SoftZoomOutCam()
    {
        if (IsPlayingCamTween()) return;
        _fieldCamTw = MainCamTr.MoveLocalZ(InField(_beforeZoomPosZ, MainCamTr.Position.Y), 0.2f).Ease(Ease.InSine).OnComplete(() => _fieldCamTw = null);
    }
}
