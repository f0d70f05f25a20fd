namespace Engine;

/// <summary>Moves all particles on that can be seen.</summary>
static class Particles
{
    static readonly List<ParticleView?> All = [];
    static double _now, _realNow;

    internal static void Add(ParticleView view) => All.Add(view);

    // The place stays until the end of the step: a finished effect hides itself in the middle of one.
    internal static void Remove(ParticleView view) => All[All.IndexOf(view)] = null;

    internal static void Step()
    {
        var (game, real) = (Time.Now - _now, Time.RealNow - _realNow);
        (_now, _realNow) = (Time.Now, Time.RealNow);
        for (var i = 0; i < All.Count; i++)
            if (All[i] is { } view) view.Step(view.Real ? real : game);
        All.RemoveAll(v => v == null);
    }

    internal static void Reset()
    {
        All.Clear();
        _now = _realNow = 0;
    }
}
