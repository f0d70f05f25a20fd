namespace Engine;

/// <summary>Finds what the finger touches and tells the handlers.</summary>
public static class Touches
{
    /// <summary>A finger never lies quite still; only a longer way is meant as a drag.</summary>
    internal const float DragDistance = 24;

    /// <summary>Seconds in which a hand that is on its way can no longer be stopped.</summary>
    public const double Reaction = 0.35;

    const int FramesBetweenLooks = 6;

    static PointerTouch? _touch, _ended;
    /// <summary>Who took the press, who takes the drag, and whom a click would reach. What lies under the finger may go meanwhile.</summary>
    static SceneObject? _presser, _dragger, _clicker;
    static Vector2 _hoverPoint = new(-1);

    /// <summary>The touch went down on the screen. A quick click may take away in the same frame what it was on.</summary>
    static bool _isOnUi;

    /// <summary>As a tap, the touch is meant for something that is no longer there. It may still become a drag.</summary>
    internal static bool IsLeftOver { get; private set; }

    public static bool PointerOverUi => Input.Up && IsLeftOver || Input.Down && _isOnUi || HitsAt(Input.Position).Count > 0;

    /// <summary>What the finger went down on, while it is down.</summary>
    internal static SceneObject? Target => _touch?.Target;

    /// <summary>The touch that lasts, or has ended in this frame.</summary>
    internal static PointerTouch? Current => _touch ?? _ended;

    /// <summary>What the pointer rests on.</summary>
    internal static SceneObject? Hovered
    {
        get;
        private set
        {
            if (field == value) return;
            TellAll(field, handler => handler.Hover(false));
            TellAll(field = value, handler => handler.Hover(true));
        }
    }

    /// <summary>The control that was touched last. It keeps the focus whatever opens above it.</summary>
    internal static SceneObject? Selected
    {
        get;
        set
        {
            if (field == value) return;
            TellAll(field, handler => handler.Select(false));
            TellAll(field = value, handler => handler.Select(true));
        }
    }

    /// <summary>Everything that takes touches at a point of the screen, front to back; below one canvas or on all.</summary>
    public static List<SceneObject> HitsAt(Vector2 screen, Canvas? canvas = null)
    {
        var hits = new List<SceneObject>();
        var canvases = Canvas.InOrder();
        for (var i = canvases.Count - 1; i >= 0; i--)
            if (canvas == null || canvases[i].Object.IsBelow(canvas.Object)) Collect(canvases[i].Object, screen, hits, true);
        if (canvas is { IsApart: false }) Collect(canvas.Object, screen, hits, true);
        return hits;
    }

    static void Collect(SceneObject obj, Vector2 screen, List<SceneObject> hits, bool first = false)
    {
        if (!obj.IsActive) return;
        ITouchable? part = null;
        foreach (var component in obj.ComponentList)
        {
            if (!component.Enabled) continue;
            switch (component)
            {
                case Group { TakesTouches: false }:
                case Shield { IsLate: true }:
                case Canvas { IsApart: true } when !first:
                case ScrollView or Mask when obj.Rect?.Contains(screen) == false:
                    return;
                case ITouchable { TakesTouches: true } found:
                    part ??= found;
                    break;
            }
        }
        for (var i = obj.ChildCount - 1; i >= 0; i--) Collect(obj.ChildList[i], screen, hits);
        if (part?.IsTouchedAt(screen) == true) hits.Add(obj);
    }

    /// <summary>Says that the last tap has been answered, with words or new things. A second one at once, at the same place, means nothing.</summary>
    public static void Answer() => LastTap.Answer();

    /// <summary>Says that a key leads out of what lies in front. The next tap is meant for what lies behind.</summary>
    public static void LeaveByKey() => LastTap.LeaveByKey();

    /// <summary>What lies in front: a control, or else an object of the world with a collider.</summary>
    internal static SceneObject? TopAt(Vector2 screen) => HitsAt(screen) is [var top, ..] ? top : Picking.At(screen);

    internal static bool IsMoving(Vector2 screen) => HitsAt(screen) is [var top, ..] && top.Get<Settling>() is { Enabled: true };

    internal static void Step()
    {
        _ended = null;
        LastTap.Look();
        // The wheel turns the list under the pointer. The world must not zoom as well.
        if (Input.Pinch != 0 && ScrollView.Turn(Input.Position, Input.Pinch)) Input.Pinch = 0;
        if (Input.Down) Press();
        if (_touch != null) Move();
        if (Input.Up) Release();
        // What a resting pointer is on may have gone, or be covered.
        if (Input.Position != _hoverPoint || Input.Up || _touch == null && Time.Frame % FramesBetweenLooks == 0)
        {
            _hoverPoint = Input.Position;
            Hovered = Find(TopAt(_hoverPoint), Gesture.Hover);
        }
    }

    static void Press()
    {
        _touch = new PointerTouch { Start = Input.Position, Position = Input.Position, Target = TopAt(Input.Position) };
        _isOnUi = HitsAt(Input.Position).Count > 0;
        _presser = Find(_touch.Target, Gesture.Press);
        _clicker = Find(_touch.Target, Gesture.Click);
        IsLeftOver = LastTap.Misleads(_touch, _clicker);
        for (var up = _touch.Target; up != null; up = up.Parent) up.Get<ScrollView>()?.StopMotion();
        Selected = _touch.Target?.GetInParent<Control>()?.Object;
        Tell(_presser, Gesture.Press, static (handler, touch) => handler.Press(touch));
    }

    static void Move()
    {
        var touch = _touch!;
        touch.Delta = Input.Position - touch.Position;
        touch.Position = Input.Position;
        if (!touch.IsDragging && Vector2.Distance(touch.Start, touch.Position) > DragDistance)
        {
            _dragger = Find(touch.Target, Gesture.Drag);
            var keeper = Tell(_dragger, Gesture.Drag, static (handler, touch) => handler.BeginDrag(touch));
            touch.IsDragging = keeper != null;
            // A list that is pulled along takes the finger off its button.
            if (touch.IsDragging && keeper != _presser) Lift(touch);
        }
        if (touch.IsDragging && touch.Delta != Vector2.Zero)
            Tell(_dragger, Gesture.Drag, static (handler, touch) => handler.Drag(touch));
    }

    static void Release()
    {
        if (_touch is not { } touch) return;
        Lift(touch);
        if (touch.IsDragging) Tell(_dragger, Gesture.Drag, static (handler, touch) => handler.EndDrag(touch));
        // What the press has opened, or what has come in between, takes no click.
        else if (!IsLeftOver && Find(TopAt(touch.Position), Gesture.Click) == _clicker)
        {
            // A cover that only holds fingers off is nothing that anybody taps.
            if (_clicker != null || !_isOnUi) LastTap.Set(touch, _clicker);
            Tell(_clicker, Gesture.Click, static (handler, touch) => handler.Click(touch));
        }
        (_touch, _ended) = (null, touch);
        _presser = _dragger = _clicker = null;
    }

    static void Lift(PointerTouch touch)
    {
        if (touch.IsLifted) return;
        touch.IsLifted = true;
        Tell(_presser, Gesture.Press, static (handler, touch) => handler.Release(touch));
    }

    /// <summary>Tells the first, and the handlers above it as long as the event is passed on. Answers who kept it.</summary>
    static SceneObject? Tell(SceneObject? first, Gesture gesture, Action<ITouchHandler, PointerTouch> tell)
    {
        var touch = _touch!;
        SceneObject? keeper = null;
        for (var obj = first; obj != null; obj = Find(obj.Parent, gesture))
        {
            touch.IsPassed = false;
            foreach (var component in obj.AllComponents.ToArray())
                if (component is ITouchHandler handler && component.IsEffective && handler.Handles.HasFlag(gesture))
                    Guard.Run(() => tell(handler, touch), component);
            keeper = obj;
            if (!touch.IsPassed) break;
        }
        return keeper;
    }

    static void TellAll(SceneObject? obj, Action<ITouchHandler> tell)
    {
        if (obj is not { IsAlive: true }) return;
        foreach (var component in obj.AllComponents.ToArray())
            if (component is ITouchHandler handler) Guard.Run(() => tell(handler), component);
    }

    static SceneObject? Find(SceneObject? from, Gesture gesture)
    {
        for (var up = from; up != null; up = up.Parent)
            foreach (var component in up.AllComponents)
                if (component is ITouchHandler handler && component.IsEffective && handler.Handles.HasFlag(gesture)) return up;
        return null;
    }

    internal static void Reset()
    {
        _touch = _ended = null;
        _presser = _dragger = _clicker = Hovered = Selected = null;
        _hoverPoint = new(-1);
        LastTap.Reset();
    }
}
