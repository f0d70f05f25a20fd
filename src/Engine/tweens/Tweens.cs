namespace Engine;

/// <summary>All running tweens, and the ways to start one.</summary>
public static partial class Tweens
{
    static readonly List<Tween> All = [];
    static double _now, _realNow;

    /// <summary>Calls the step with numbers from 0 to 1.</summary>
    public static Tween Value(Component? target, double seconds, Action<float> step) => Start(target, seconds, () => step);

    public static Tween Value(SceneObject target, double seconds, Action<float> step) => Start(target, seconds, () => step);

    public static Sequence Sequence(SceneObject? target = null) => (Sequence)Run(new Sequence(target));

    public static Sequence Sequence(Component target) => (Sequence)Run(new Sequence(target));

    internal static Tween Start(object? target, double seconds, Func<Action<float>> begin) => Run(new Tween(target, seconds, begin));

    static Tween Run(Tween tween)
    {
        All.Add(tween);
        return tween;
    }

    /// <summary>Kills what moves the object or one of its components; its children go on.</summary>
    public static void Kill(SceneObject target) => Kill(t => t.Owner == target);

    public static void KillTag(object tag) => Kill(t => tag.Equals(t.TagValue));

    public static void KillAll() => Kill(_ => true);

    /// <summary>Kills everything that moves in the whole subtree.</summary>
    internal static void KillBelow(SceneObject root) => Kill(t => t.Owner?.IsBelow(root) == true);

    public static bool IsPlaying(SceneObject target) => All.Exists(t => t.IsPlaying && t.Owner == target);

    static void Kill(Predicate<Tween> matches)
    {
        for (var i = 0; i < All.Count; i++)
            if (matches(All[i])) All[i].Kill();
    }

    internal static void Step()
    {
        var (game, real) = (Time.Now - _now, Time.RealNow - _realNow);
        (_now, _realNow) = (Time.Now, Time.RealNow);
        for (var i = 0; i < All.Count; i++)
        {
            var tween = All[i];
            if (!tween.IsPlaying || tween.IsInSequence) continue;
            var seconds = tween.IsReal ? real : game;
            if (tween.EndsDelay(seconds))
            {
                // Of two on one property the later started wins, so it has to come last.
                All.RemoveAt(i--);
                All.Add(tween);
            }
            else tween.Advance(seconds);
        }
        All.RemoveAll(t => !t.IsPlaying);
    }

    internal static void Reset()
    {
        All.Clear();
        _now = _realNow = 0;
    }
}
