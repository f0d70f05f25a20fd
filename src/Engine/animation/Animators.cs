namespace Engine;

/// <summary>Moves all animators on that can be seen.</summary>
static class Animators
{
    static readonly List<Animator?> All = [];
    static double _now, _owed;

    internal static void Add(Animator animator) => All.Add(animator);

    // The place stays until the end of the step: this may be called in the middle of one.
    internal static void Remove(Animator animator) => All[All.IndexOf(animator)] = null;

    internal static void Step()
    {
        var seconds = Time.Now - _now;
        _now = Time.Now;
        for (var i = 0; i < All.Count; i++) All[i]?.Advance(seconds);

        var interval = 1 / Math.Max(1, Animator.MaxRate);
        _owed += seconds;
        // Nothing is gained by showing poses that are late.
        var shows = _owed > interval - 0.001;
        if (shows) _owed = Math.Min(_owed - interval, interval);
        for (var i = 0; i < All.Count; i++)
            if (All[i] is { } animator && (shows || animator.IsFresh)) Show(animator);
        All.RemoveAll(a => a == null);
    }

    static void Show(Animator animator)
    {
        try
        {
            animator.Show();
        }
        catch (Exception failure)
        {
            Log.Exception(failure, animator);
        }
    }

    internal static void Reset()
    {
        All.Clear();
        _now = _owed = 0;
        Animator.MaxRate = 60;
    }
}
