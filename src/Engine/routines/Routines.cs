using System.Collections;

namespace Engine;

/// <summary>Runs all routines, each at most one step a frame.</summary>
static class Routines
{
    static readonly List<Routine> All = [];

    internal static int Count => All.Count;

    internal static Routine Start(Component owner, IEnumerator steps)
    {
        var routine = new Routine(owner, steps);
        if (!owner.IsAlive || !owner.Object.IsActive)
        {
            Log.Error($"{owner.GetType().Name} on {owner.Object} is not active, its routine does not start");
            routine.Stop();
            return routine;
        }
        All.Add(routine);
        owner.HasRoutines = true;
        routine.Next();
        return routine;
    }

    internal static void StopAll(Component owner)
    {
        if (!owner.HasRoutines) return;
        owner.HasRoutines = false;
        for (var i = 0; i < All.Count; i++)
            if (All[i].Owner == owner) All[i].Stop();
    }

    internal static void Step()
    {
        if (Pass(_ => true)) WakeWaiting();
        All.RemoveAll(r => !r.IsRunning);
    }

    /// <summary>Whoever waits for a routine goes on in the step in which that one ends, whichever started first.</summary>
    static void WakeWaiting()
    {
        while (Pass(r => r.WaitsForRoutine)) { }
    }

    static bool Pass(Func<Routine, bool> takesPart)
    {
        var ended = false;
        for (var i = 0; i < All.Count; i++)
        {
            var routine = All[i];
            if (!routine.IsRunning || !takesPart(routine)) continue;
            routine.Step();
            ended |= !routine.IsRunning;
        }
        return ended;
    }

    internal static void EndFrame()
    {
        var ended = false;
        for (var i = 0; i < All.Count; i++)
        {
            if (All[i] is not { IsRunning: true, WaitsForFrameEnd: true } routine) continue;
            routine.Next();
            ended |= !routine.IsRunning;
        }
        if (ended) WakeWaiting();
    }

    internal static void Reset() => All.Clear();
}
