using System.Collections;
using Engine;

namespace Benchmarks;

/// <summary>Tweens, routines and actions from other threads.</summary>
static class Clocks
{
    sealed class Owner : Component;

    internal static void Run()
    {
        PostActions();
        var owner = new SceneObject("Owner").Add<Owner>();
        for (var i = 0; i < 1000; i++) new SceneObject("Moving").MoveTo(new(i, 1, 0), 1e6f);
        for (var i = 0; i < 500; i++) owner.StartRoutine(Work());
        Loop.Step(1 / 60d);
        Measure.Below("frame of 1,000 tweens and 500 routines", Measure.Time(() => Loop.Step(1 / 60d)), 1);
    }

    static void PostActions()
    {
        var done = 0;
        Action action = () => done++;
        void CatchUp()
        {
            for (var i = 0; i < 10_000; i++) MainThread.Post(action);
            Loop.Step(1 / 60d);
        }
        // Afterwards the queue has the room that it needs.
        CatchUp();
        CatchUp();
        var before = GC.GetAllocatedBytesForCurrentThread();
        CatchUp();
        Measure.Below("memory for one of 10,000 posted actions", (GC.GetAllocatedBytesForCurrentThread() - before) / 10_000d, 16, "bytes");
    }

    static IEnumerator Work()
    {
        while (true) yield return null;
    }
}
