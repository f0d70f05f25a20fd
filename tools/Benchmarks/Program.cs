using Benchmarks;
using Engine;

// Measures what must be fast: one line each, "name | measured | target | ok" or "short".
//   --smoke    fewer repeats, to see that everything runs
//   --window   only what needs a window
//   --home     only the full home, in a window
Environment.SetEnvironmentVariable("ZORVIK_DATA", Directory.CreateTempSubdirectory("zorvik-benchmarks").FullName);
Measure.Repeats = args.Contains("--smoke") ? 3 : 15;
using var assets = new TemporaryAssets();

Action[] headless = [Board.Run, Rigs.Run, Screens.Run, Clocks.Run];
var onlyWindow = args.Contains("--window") || args.Contains("--home");
foreach (var run in onlyWindow ? [] : headless)
{
    Loop.Reset();
    Loop.Start();
    assets.Use();
    run();
}
if (!onlyWindow) FullHome.Run();
if (args.Contains("--home")) FullHome.RunInWindow();
else OnScreen.Run();
