namespace Game;

/// <summary>The hand that points.</summary>
public abstract partial class Tutorial_Popup_Base
{
    /// <summary>What the hand lies over, and what a tap on it does.</summary>
    protected sealed record Goal(SceneObject Thing, Action Press, Vector3 Offset = default)
    {
        public bool Equals(Goal? other) => other?.Thing == Thing;

        public override int GetHashCode() => Thing.GetHashCode();

        /// <summary>The part of it that the eye looks for.</summary>
        public SceneObject? Mark { get; init; }

        /// <summary>On the screen.</summary>
        public Vector2 Place => Thing.Rect != null ? Finger.PointOf(Mark ?? Thing) : Util.RealPosToUi((Mark ?? Thing).Position + Offset);

        /// <summary>Whoever taps the thing itself means the same.</summary>
        public bool Contains(Vector2 point) => Thing.Rect?.Contains(point) ?? Vector2.Distance(Place, point) < Reach;
    }

    const float Width = 180, Edge = 70, Reach = 260, Calm = 0.2f, Still = 2;

    SceneObject _handRect = null!;
    Tween? _handTw, _pointTw;
    Goal? _goal;
    Vector2 _place;
    float _calm;

    protected virtual float Tilt => 30;

    void SetHand()
    {
        var hand = GetButton(Buttons.TutoHand);
        _handRect = hand.Object.Parent!;
        hand.AddButtonEvent(Tutorial, sound: false);
        _pointTw = _handRect.Child(0)!.ScaleTo(0.8f, 0.6f).Loops(-1, thereAndBack: true);
        _handTw = hand.Object.TurnTo(new Vector3(0, 0, Tilt), 0.6f).Ease(Ease.InSine).Loops(-1, thereAndBack: true);
        Object.GetOrAdd<TouchHandler>().Clicked += touch => TapBeside(touch.Position);
        OnOffHand(false);
    }

    protected void OnOffHand(bool isOn) => _handRect.Active = isOn;

    /// <summary>From now on the lesson itself moves the hand.</summary>
    protected void StopHand()
    {
        _handTw?.Kill();
        _pointTw?.Kill();
        _handRect.Child(0)!.Active = false;
    }

    protected void PlaceHand(Vector2 place, float tilt)
    {
        _handRect.Position = new Vector3(place, _handRect.Position.Z);
        GetButton(Buttons.TutoHand).Object.LocalAngles = new Vector3(0, 0, tilt);
        OnOffHand(true);
    }

    /// <summary>A button that can be pressed now.</summary>
    protected static Goal? Control(Component? screen, string name) => Control(screen?.Object.FindChild(name));

    protected static Goal? Control(SceneObject? control) =>
        control is { IsActive: true } && control.Get<Button>() is { Interactable: true } button ? new(control, button.Click) : null;

    /// <summary>Something at home that can be tapped.</summary>
    protected static Goal? InWorld<T>(T? thing, Vector3 offset = default) where T : Component, IHitCasting =>
        thing is { IsAlive: true, Object.IsActive: true } ? new(thing.Object, () =>
        {
            Managers.Global.Sound.Play("button click", 1);
            thing.Hit();
        }, offset) : null;

    protected void Point(Goal? goal)
    {
        if (goal != _goal) _calm = 0;
        _goal = goal;
        if (goal == null) OnOffHand(false);
    }

    /// <summary>Follows what it points at, in a window of any size, and waits while that still moves.</summary>
    protected override void OnLateUpdate()
    {
        if (_goal is not { Thing.IsAlive: true } goal) return;
        // Some controls reach over the edge.
        var place = Vector2.Clamp(goal.Place, new(Edge), Screen.Size - new Vector2(Edge));
        _calm = Vector2.Distance(place, _place) < Still ? _calm + Time.RealDelta : 0;
        _place = place;
        _handRect.Position = new Vector3(place, _handRect.Position.Z);
        // At the right edge it reaches in from the other side.
        _handRect.LocalScale = new Vector3(place.X > Screen.Width - Width ? -1 : 1, 1, 1);
        OnOffHand(_calm > Calm);
        if (_handRect.Active) MakeRoomFor(goal.Thing, place);
    }

    /// <summary>The player has tapped the hand.</summary>
    void Tutorial()
    {
        if (_goal is not { } goal || !_handRect.Active) return;
        Point(null);
        Count();
        goal.Press();
    }

    /// <summary>May be filled in meanwhile.</summary>
    protected virtual TextInput? FreeField => null;

    /// <summary>Whoever taps elsewhere is shown the way again.</summary>
    void TapBeside(Vector2 point)
    {
        if (_lesson is not { IsRunning: true }) ClosePopupUI();
        else if (_handRect.Active && _goal?.Contains(point) == true) Tutorial();
        else if (FreeField is { } field && field.Object.Rect?.Contains(point) == true) field.Edit();
        else OnEnter();
    }

    /// <summary>It agrees with nothing while a lesson asks for something.</summary>
    public override void OnEnter()
    {
        if (_handRect.Active) _handRect.PunchScale(new Vector3(0.5f), 0.5f, 3);
    }
}
