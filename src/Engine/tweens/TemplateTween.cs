namespace Engine;

public enum TweenKind { Move, Scale, Turn, Size, Fade, Color, Shake }

/// <summary>A tween that is written down in a template. Code plays, pauses, rewinds and stops it.</summary>
public sealed class TemplateTween : Component
{
    Tween? _tween;

    public TweenKind Kind { get; set; }

    /// <summary>The end value; how it is read depends on the kind. A fade reads x.</summary>
    public Vector3 To { get; set; }

    public Color Color { get; set; } = Color.White;

    /// <summary>Adds <see cref="To"/> to where it stands.</summary>
    public bool Relative { get; set; }

    public float Seconds { get; set; } = 0.3f;

    public float Delay { get; set; }

    public Ease Ease { get; set; } = Ease.OutQuad;

    public Curve? Curve { get; set; }

    /// <summary>-1 never ends.</summary>
    public int Loops { get; set; } = 1;

    public bool ThereAndBack { get; set; }

    public bool Real { get; set; }

    /// <summary>Starts by itself when it is first shown.</summary>
    public bool PlaysAtOnce { get; set; } = true;

    public bool IsPlaying => _tween is { IsPlaying: true, IsPaused: false };

    protected internal override void OnStart()
    {
        if (PlaysAtOnce && _tween == null) Play();
    }

    /// <summary>Goes on after a pause, else starts from the beginning.</summary>
    public void Play()
    {
        if (_tween is { IsPlaying: true }) _tween.IsPaused = false;
        else Start();
    }

    public void Pause() => _tween?.IsPaused = true;

    /// <summary>Puts the start value back. It goes on from there if it was running.</summary>
    public void Rewind() => _tween?.Rewind();

    /// <summary>Leaves the value where it stands.</summary>
    public void Stop() => _tween?.Kill();

    void Start()
    {
        _tween = Make().Delay(Delay).Loops(Loops, ThereAndBack).Real(Real);
        if (Curve != null) _tween.Ease(Curve);
        else if (Kind != TweenKind.Shake) _tween.Ease(Ease);
    }

    Tween Make() => Kind switch
    {
        TweenKind.Move => Object.MoveLocalTo(From(Object.LocalPosition), Seconds),
        TweenKind.Scale => Object.ScaleTo(From(Object.LocalScale), Seconds),
        TweenKind.Turn => Object.TurnTo(From(Object.LocalAngles), Seconds),
        TweenKind.Shake => Object.Shake(Seconds, To),
        TweenKind.Size => Needed<Rect>().SizeTo(new Vector2(To.X, To.Y), Seconds),
        TweenKind.Fade when Get<Group>() is { } group => group.FadeTo(To.X, Seconds),
        TweenKind.Fade when Get<SpriteView>() is { } sprite => sprite.FadeTo(To.X, Seconds),
        TweenKind.Fade when Get<Label>() is { } label => label.FadeTo(To.X, Seconds),
        TweenKind.Fade => Needed<Image>().FadeTo(To.X, Seconds),
        TweenKind.Color when Get<SpriteView>() is { } sprite => sprite.ColorTo(Color, Seconds),
        _ => Needed<Image>().ColorTo(Color, Seconds),
    };

    Vector3 From(Vector3 now) => Relative ? now + To : To;

    T Needed<T>() where T : class => Get<T>() ?? throw new InvalidOperationException($"{Object} has no {typeof(T).Name} for its tween");
}
