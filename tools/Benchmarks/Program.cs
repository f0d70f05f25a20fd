using Benchmarks;
using Engine;

// Measures what must be fast: one line each, "name | measured | target | ok" or "short".
//   --smoke    fewer repeats, to see that everything runs
Measure.Repeats = args.Contains("--smoke") ? 3 : 15;
using var assets = new TemporaryAssets();

Action[] headless = [Board.Run, Rigs.Run, Screens.Run, Clocks.Run];
foreach (var run in args.Contains("--window") ? [] : headless)
{
    Loop.Reset();
    Loop.Start();
    assets.Use();
    run();
}
if (!args.Contains("--window")) FullHome.Run();
Loop.Reset();
OnScreen.Run();
