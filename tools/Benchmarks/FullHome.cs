using Engine;
using Game;

namespace Benchmarks;

/// <summary>The real home with as many creatures as a player can have.</summary>
static class FullHome
{
    const int Creatures = 200;

    internal static void Run()
    {
        Environment.SetEnvironmentVariable("ZORVIK_DATA", Directory.CreateTempSubdirectory("zorvik-benchmarks").FullName);
        Loop.Reset();
        Loop.Start();
        Assets.Root = TemporaryAssets.Game;
        SampleHome.Boot();
        SampleHome.Open(player =>
        {
            for (var id = player.UnitDatas.Count + 1; id <= Creatures; id++)
                player.UnitDatas.Add(new UnitInfo { Id = id, Growth = null, Status = { Skin = Skin.GetRandomSkin() } });
        });
        Log.Enabled = false;
        Assets.Instantiate("Game");
        Loop.Advance(1);
        Measure.Below($"home: a frame with {Creatures} creatures", Measure.Time(() =>
        {
            Loop.Step(1 / 60d);
            _ = Drawing.Quads.Length;
        }), 8);
    }
}
