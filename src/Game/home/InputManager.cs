using System.Collections;

namespace Game;

/// <summary>Fingers at home and in the field: they tap, move the camera, zoom, and carry nests to other places.</summary>
public partial class InputManager : Component
{
    /// <summary>Screen pixels; a finger never lies quite still.</summary>
    const float TapDistance = 10;

    const float HoldSeconds = 0.4f, LessonHoldSeconds = 0.1f, NestSpeed = 0.03f, NestDistance = 28;

    /// <summary>Makes a drag over the same share of the screen the same way in the world.</summary>
    const float _offset = 2778 / Screen.Height;

    Vector2 _firstPos;
    bool _isCamMove, _isMultyTouch, _isNestMove, _isOnInput = true;

    /// <summary>No press is under way, or one that belongs to a screen.</summary>
    bool _isUITouch = true;
    int _touchCount;
    float _cameraMoveSpeed_option = 1;
    Nest? _moveNest;
    Routine? _nestMoveCo;
    Tween? _nestMoveCamTw, _nudge;

    /// <summary>An egg is on its way, so a tap on its nest is not meant.</summary>
    public bool IsEggSelected { get; set; }

    /// <summary>A lesson lies above everything and lets nests be carried beneath it.</summary>
    public bool IsNestLesson { get; set; }

    /// <summary>A finger holds a nest.</summary>
    public bool IsNestMove => _isNestMove;

    protected override void OnCreate()
    {
        ReadSpeed();
        this.SetListener(GameObserverType.Game.CAMERA_MOVE_SPEED, ReadSpeed);
    }

    void ReadSpeed() => _cameraMoveSpeed_option = Util.SafeGet(Define.cameraMoveSpeedOptions, Settings.CameraMoveSpeed);

    public void SetInput(bool isOn)
    {
        _isOnInput = isOn;
        if (isOn) _touchCount = 0;
        else if (!_isNestMove) CancelNestMoveCo();
    }

    protected override void OnUpdate()
    {
        if (!_isOnInput)
        {
            // A request may have begun since the finger went down.
            if (Input.Up) Release();
            return;
        }
        // A quick tap goes down and up in one frame.
        if (Input.Down) Press();
        else if (Input.Held && !_isUITouch) Hold();
        if (Input.Pinch != 0 && !UI.IsUITouch()) Pinch();
        if (Input.Up) Release();
    }

    void Press()
    {
        _touchCount++;
        // The last press may have ended while nobody listened.
        (_isCamMove, _isMultyTouch, _isUITouch) = (false, false, UI.IsUITouch() && !IsNestLesson);
        if (_isUITouch) return;
        _firstPos = Input.Position;
        if (Mode is HomeMode)
        {
            CheckAndKillCamTween();
            Nudge(Touched());
        }
        CheckNestMove();
    }

    void Hold()
    {
        if (!_isMultyTouch && !NestMove()) Move();
    }

    /// <summary>Two fingers end whatever one has begun. The wheel turns without any finger, and then nothing ends.</summary>
    void Pinch()
    {
        if (!_isUITouch)
        {
            if (_isNestMove && !_isMultyTouch) Services.Breed.MoveNestPos(_moveNest!);
            _isMultyTouch = true;
        }
        Zoom(Input.Pinch);
    }

    void Release()
    {
        _touchCount = Math.Max(0, _touchCount - 1);
        var isTap = _touchCount == 0 && !_isUITouch && !_isCamMove && !_isMultyTouch && !_isNestMove
            && Vector2.Distance(Input.Position, _firstPos) <= TapDistance && !UI.IsUITouch();
        if (isTap) Tap();
        if (!_isNestMove) CancelNestMoveCo();
        else if (!_isMultyTouch)
        {
            Util.Haptic(1);
            Services.Breed.MoveNestPos(_moveNest!);
        }
        (_isMultyTouch, _isCamMove, _isUITouch, _firstPos) = (false, false, true, Vector2.Zero);
    }

    // --- Nests that are held for a moment can be carried

    void CheckNestMove()
    {
        if (_isNestMove || GetHit<Nest>() is not { } nest) return;
        StopRoutine(_nestMoveCo);
        _moveNest = nest;
        _nestMoveCo = StartRoutine(NestMoveCo());
    }

    IEnumerator NestMoveCo()
    {
        yield return Util.GetWait(IsNestLesson ? LessonHoldSeconds : HoldSeconds);
        Services.Breed.OnEmptyNest();
        _isNestMove = true;
        Util.Haptic(1);
        _nestMoveCo = null;
    }

    bool NestMove()
    {
        if (!_isNestMove) return false;
        var nest = _moveNest!.Object;
        var step = (Input.Position - _firstPos) * NestSpeed;
        nest.Position += Define.OnHomeGround(step.X, step.Y);
        _firstPos = Input.Position;
        MainCamTr.Position = Vector3.Lerp(MainCamTr.Position, Before(nest), 0.2f);
        return true;
    }

    static Vector3 Before(SceneObject nest) => nest.Position - new Vector3(0, 0, NestDistance);

    /// <summary>The nest stands on its place, or nobody holds one long enough.</summary>
    public void CancelNestMoveCo()
    {
        StopRoutine(_nestMoveCo);
        _nestMoveCo = null;
        if (!_isNestMove) return;
        _nestMoveCamTw?.Kill();
        _nestMoveCamTw = MainCamTr.MoveTo(Before(_moveNest!.Object), 0.3f).Ease(Ease.OutSine);
        _isNestMove = false;
        Services.Breed.OffEmptyNest();
        _moveNest = null;
    }

    // --- What lies under the finger

    static T? GetHit<T>() where T : class =>
        Picking.All(Input.Position).Select(hit => hit.Object.Get<T>()).FirstOrDefault(found => found != null);

    static IHitCasting? Touched()
    {
        // A creature in its nest leaves the tap to the nest, and one that is hidden to whatever can be seen there.
        var hits = Picking.All(Input.Position).Select(hit => hit.Object.Get<IHitCasting>()).OfType<IHitCasting>()
            .Where(hit => hit is not (Unit { UnitState: Define.StateType.Nest } or Unit { Body.Active: false }));
        return hits.OrderByDescending(found => found.CastOrder).FirstOrDefault();
    }

    /// <summary>Things at home give way under the finger. An egg may leave at once, and the contest has its own pulse.</summary>
    void Nudge(IHitCasting? hit)
    {
        if (hit is not Component thing || hit is Egg or Contest || _nudge is { IsPlaying: true }) return;
        _nudge = thing.Object.PunchScale(thing.Object.LocalScale * new Vector3(0.07f, -0.07f, 0), 0.3f, 3);
    }

    void Tap()
    {
        var hit = Touched();
        if (hit != null) Managers.Global.Sound.Play("button click", 0.8f);
        Mode.Tap(hit);
    }
}
