namespace Engine;

/// <summary>A window on content that is larger than itself.</summary>
public class ScrollView : Visual, ITouchHandler, ITouchable, IScope
{
    /// <summary>What is left of the speed after a second of gliding.</summary>
    const float Glide = 0.135f;

    /// <summary>Units a second below which it stands.</summary>
    const float Standstill = 10;

    /// <summary>How far the content goes for the finger movement that the wheel stands for: about two rows a notch.</summary>
    const float WheelGain = 4;

    /// <summary>What is left of the wheel's way after a second.</summary>
    const float WheelRest = 1e-6f;

    const float AlmostNothing = 0.02f;

    /// <summary>How much wider than it looks the bar is for a mouse.</summary>
    const float BarReach = 2;

    internal static readonly List<ScrollView> Shown = [];

    Vector2 _grip, _wheelWay, _told = new(float.NaN);
    bool _isDragged, _isOnBar;

    /// <summary>The drag runs across the direction in which this one scrolls, so whatever lies around it may follow.</summary>
    protected bool PassesDrag { get; private set; }

    public event Action<Vector2>? Changed;
    public event Action? DragBegan;
    public event Action? DragEnded;

    /// <summary>What moves: the child "Content" unless set.</summary>
    public SceneObject Content
    {
        get => field ??= Object.Child("Content") ?? NewContent();
        set;
    }

    public bool Horizontal { get; set; }

    public bool Vertical { get; set; } = true;

    /// <summary>Glides on when it is let go.</summary>
    public bool Inertia { get; set; } = true;

    /// <summary>Units a second, on real time.</summary>
    public Vector2 Velocity { get; set; }

    public Sprite? Bar { get; set; }

    public Color BarColor { get; set; } = Color.White;

    /// <summary>Behind the bar, over the whole height.</summary>
    public Sprite? Track { get; set; }

    public float BarWidth { get; set; } = 16;

    float BarLength => Math.Max(View.Height * View.Height / ContentSize.Y, 3 * BarWidth);

    /// <summary>The anchored position of the content.</summary>
    public Vector2 ContentPosition { get => Moving.AnchoredPosition; set => Moving.AnchoredPosition = value; }

    /// <summary>0 is left and 1 the top. What is set is kept within these.</summary>
    public Vector2 Position01
    {
        get => new(Rest.X < 0 ? Share(0) : 0, Rest.Y < 0 ? Share(1) : 1);
        set
        {
            for (var axis = 0; axis < 2; axis++)
                if (Rest[axis] < 0) Move(axis, Rest[axis] * Math.Clamp(value[axis], 0, 1) - Low(axis));
        }
    }

    /// <summary>The end of the content is in sight, or all but.</summary>
    public bool IsAtBottom => Rest.Y >= 0 || Position01.Y <= AlmostNothing;

    Rect Moving => Content.Rect ?? Content.Add<Rect>();

    Rect View => Object.Rect ?? Object.Add<Rect>();

    Vector2 ContentSize => Moving.Size * new Vector2(Content.LocalScale.X, Content.LocalScale.Y);

    /// <summary>The room that the content leaves; negative when it has to be scrolled.</summary>
    Vector2 Rest => View.Size - ContentSize;

    Gesture ITouchHandler.Handles => Gesture.Drag;

    /// <summary>A finger between two rows pulls the list as well.</summary>
    bool ITouchable.TakesTouches => CanMove(0) || CanMove(1);

    /// <summary>Moves up or down as far as is needed to see a thing between two points of the world.</summary>
    public void Reveal(Vector3 top, Vector3 bottom)
    {
        var (high, low) = (Object.ToLocal(top).Y - View.Max.Y, View.Min.Y - Object.ToLocal(bottom).Y);
        if (high > 0) Move(1, -high);
        else if (low > 0) Move(1, low);
        KeepInside();
    }

    public void StopMotion() => Velocity = _wheelWay = Vector2.Zero;

    public void Apply(ref Scope scope) => scope.ClipTo(View);

    /// <summary>Whether there is more than fits, in a direction in which it may be moved.</summary>
    bool CanMove(int axis) => (axis == 0 ? Horizontal : Vertical) && Rest[axis] < 0;

    /// <summary>
    /// Turns the wheel over a point. The innermost view that scrolls up and down takes it, or else one that scrolls across. Says
    /// whether there is a view at all.
    /// </summary>
    internal static bool Turn(Vector2 screen, float wheel)
    {
        if (Touches.HitsAt(screen) is not [var top, ..]) return false;
        // Between two rows lies what is behind the view.
        var there = Shown.FindAll(view => (top.IsBelow(view.Object) || view.Object.IsBelow(top)) && view.View.Contains(screen));
        there.Sort((a, b) => Depth(b.Object).CompareTo(Depth(a.Object)));
        if (there.Find(view => view.CanMove(1)) is { } upright) upright._wheelWay.Y -= wheel * WheelGain;
        else if (there.Find(view => view.CanMove(0)) is { } across) across._wheelWay.X += wheel * WheelGain;
        return there.Count > 0;

        static int Depth(SceneObject? obj) => obj == null ? 0 : 1 + Depth(obj.Parent);
    }

    void ITouchHandler.BeginDrag(PointerTouch touch)
    {
        var way = Vector2.Abs(touch.Position - touch.Start);
        PassesDrag = !Horizontal && way.X > way.Y || !Vertical && way.Y > way.X;
        if (PassesDrag)
        {
            touch.Pass();
            return;
        }
        _isDragged = true;
        _isOnBar = Bar != null && Vertical && Rest.Y < 0 && View.ToLocal(touch.Start).X > View.Max.X - BarReach * BarWidth;
        _grip = ContentPosition - Pull(_isOnBar ? touch.Start : touch.Position - touch.Delta);
        // A pull that has waited for its sheet comes all in this one frame. That says nothing of its speed.
        Follow(touch);
        Velocity = Vector2.Zero;
        Guard.Tell(DragBegan, this);
    }

    void ITouchHandler.Drag(PointerTouch touch)
    {
        if (PassesDrag)
        {
            touch.Pass();
            return;
        }
        if (!_isDragged) return;
        var old = ContentPosition;
        Follow(touch);
        // The last few frames count together: a finger trembles when it lifts.
        Velocity = Vector2.Lerp(Velocity, (ContentPosition - old) / Math.Max(Time.RealDelta, 0.001f), 0.4f);
    }

    void Follow(PointerTouch touch)
    {
        var wanted = _grip + Pull(touch.Position);
        ContentPosition = new Vector2(Horizontal ? wanted.X : ContentPosition.X, Vertical ? wanted.Y : ContentPosition.Y);
        KeepInside();
    }

    /// <summary>Where the finger has the content. By its bar it goes the other way, and further.</summary>
    Vector2 Pull(Vector2 finger) => View.ToLocal(finger) * (_isOnBar ? new Vector2(0, Rest.Y / (View.Height - BarLength)) : Vector2.One);

    void ITouchHandler.EndDrag(PointerTouch touch)
    {
        if (PassesDrag)
        {
            touch.Pass();
            return;
        }
        if (!_isDragged) return;
        _isDragged = false;
        if (!Inertia || _isOnBar) Velocity = Vector2.Zero;
        Guard.Tell(DragEnded, this);
    }

    protected internal override void OnEnable() => Shown.Add(this);

    protected internal override void OnDisable()
    {
        Shown.Remove(this);
        _isDragged = false;
        StopMotion();
    }

    protected internal override void Draw(QuadList quads)
    {
        if (Bar == null || !Vertical || Rest.Y >= 0) return;
        var top = View.Max.Y - (View.Height - BarLength) * (1 - Position01.Y);
        if (Track != null) quads.AddSliced(Track, new Box(View.Max.X - BarWidth, View.Min.Y, View.Max.X, View.Max.Y), Color.White);
        quads.AddSliced(Bar, new Box(View.Max.X - BarWidth, top - BarLength, View.Max.X, top), BarColor);
    }

    /// <summary>Keeps the content within the view and tells where it stands. Runs when sizes are final.</summary>
    internal void Settle()
    {
        KeepInside();
        Get<RecyclingList>()?.Follow();
        if (_told == ContentPosition) return;
        var isFirst = float.IsNaN(_told.X);
        _told = ContentPosition;
        if (!isFirst) Tell();
    }

    void Tell()
    {
        foreach (var listener in Delegate.EnumerateInvocationList(Changed)) Guard.Run(() => listener(Position01), this);
    }

    protected internal override void OnLateUpdate()
    {
        if (_isDragged)
        {
            // A finger that rests takes the speed away.
            Velocity *= MathF.Pow(0.001f, Time.RealDelta);
            return;
        }
        if (_wheelWay != Vector2.Zero)
        {
            var step = _wheelWay.LengthSquared() < 1 ? _wheelWay : _wheelWay * (1 - MathF.Pow(WheelRest, Time.RealDelta));
            _wheelWay -= step;
            ContentPosition += step;
            KeepInside();
        }
        if (Velocity == Vector2.Zero) return;
        ContentPosition += Velocity * Time.RealDelta;
        KeepInside();
        Velocity *= MathF.Pow(Glide, Time.RealDelta);
        if (Velocity.LengthSquared() < Standstill * Standstill) Velocity = Vector2.Zero;
    }

    void KeepInside()
    {
        for (var axis = 0; axis < 2; axis++)
        {
            if (!(axis == 0 ? Horizontal : Vertical)) continue;
            var (low, rest) = (Low(axis), Rest[axis]);
            // Content that is smaller than the view keeps to the side of its pivot.
            var place = rest >= 0 ? rest * Moving.Pivot[axis] : Math.Clamp(low, rest, 0);
            if (Math.Abs(place - low) < 0.01f) continue;
            Move(axis, place - low);
            Velocity = Velocity.WithElement(axis, 0);
        }
    }

    float Share(int axis) => MathF.Min(1, MathF.Max(0, Low(axis) / Rest[axis]));

    /// <summary>How far the content's near edge lies beyond the view's: 0 to the (negative) rest.</summary>
    float Low(int axis) =>
        (axis == 0 ? Content.LocalPosition.X : Content.LocalPosition.Y) - Moving.Pivot[axis] * ContentSize[axis] - View.Min[axis];

    void Move(int axis, float way) => ContentPosition = ContentPosition.WithElement(axis, ContentPosition[axis] + way);

    SceneObject NewContent()
    {
        var content = new SceneObject("Content", Object);
        var rect = content.Add<Rect>();
        // As wide as the view when it moves up and down, else as high.
        var end = Vertical ? 1 : 0;
        (rect.AnchorMin, rect.AnchorMax, rect.Pivot, rect.SizeDelta) = (new(0, end), new(end, 1), new(0, 1), Vector2.Zero);
        return content;
    }
}
