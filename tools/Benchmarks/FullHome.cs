using System.Collections;
using System.Diagnostics;
using Engine;
using Game;

namespace Benchmarks;

/// <summary>The real home with as many creatures as a player can have.</summary>
static class FullHome
{
    const int Creatures = 200, Few = 12;

    internal static void Run()
    {
        Loop.Reset();
        Loop.Start();
        Open(Creatures);
        Loop.Advance(1);
        Measure.Below($"home: a frame with {Creatures} creatures", Measure.Time(() =>
        {
            Loop.Step(1 / 60d);
            _ = Drawing.Quads.Length;
        }), 8);
    }

    internal static void RunInWindow() => OnScreen.Run(() => Open(Creatures), runner => runner.Count($"window: home with {Creatures} creatures"));

    /// <summary>What the game takes of the processor while the player only looks.</summary>
    internal static void RestInWindow() => OnScreen.Run(() => Open(Few), Rest);

    static IEnumerator Rest(OnScreen.Runner runner)
    {
        Time.TargetRate = 60;
        // Nobody answers here, and the sign of waiting would be most of what moves.
        NetworkManager.Clear();
        NetworkLoading.Hide();
        yield return Wait.RealSeconds(5);
        var process = Process.GetCurrentProcess();
        var (before, started) = (process.TotalProcessorTime, Stopwatch.GetTimestamp());
        yield return Wait.RealSeconds(10);
        process.Refresh();
        Measure.Below($"window: share of a core at home with {Few} creatures",
            100 * (process.TotalProcessorTime - before) / Stopwatch.GetElapsedTime(started), 75, "%");
    }

    internal static void Open(int creatures, Action<User>? change = null)
    {
        // The home asks for a server, and there is none.
        Log.Written += _ => { };
        Assets.Root = TemporaryAssets.Game;
        SampleHome.Boot();
        SampleHome.Open(player =>
        {
            for (var id = player.UnitDatas.Count + 1; id <= creatures; id++)
                player.UnitDatas.Add(new UnitInfo { Id = id, Growth = null, Status = { Skin = Skin.GetRandomSkin() } });
            change?.Invoke(player);
        });
        Assets.Instantiate("Game");
    }
}
