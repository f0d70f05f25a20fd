using Benchmarks;
using Engine;

// Measures what must be fast: one line each, "name | measured | target | ok" or "short".
//   --smoke    fewer repeats, to see that everything runs
//   --window   only what needs a window
//   --home     only the full home, in a window
//   --field    only the full field, in a window and without
//   --tribe    only the full tribe map, in a window and without
//   --rest     only what the home takes while the player just looks
//   --herds    only the lists of very many creatures
//   --chat     only a long talk
//   --mail     only a mailbox that nobody has emptied
//   --raid     only forty creatures against the mutant
//   --map      only the fields of the tribe map
//   --stage    only a stage of the wasteland, in a window and without
//   --game     only the game as ./play builds it: its start, and its memory in every place
//   --server   only the game server, in a process of its own
if (args is ["serve", .. var options]) return await Server.ServerProgram.RunAsync(options);

Environment.SetEnvironmentVariable("ZORVIK_DATA", TemporaryFolder.Make());
Measure.Repeats = args.Contains("--smoke") ? 3 : 15;
if (args.Contains("--server"))
{
    await Crowd.Run();
    return 0;
}
var assets = new TemporaryAssets();
var alone = new Dictionary<string, Action>
{
    ["--rest"] = FullHome.RestInWindow,
    ["--field"] = FullField.Run + (Action)FullField.RunInWindow,
    ["--tribe"] = FullTribeMap.Run + (Action)FullTribeMap.RunInWindow,
    ["--herds"] = Herds.Run,
    ["--raid"] = FullRaid.Run,
    ["--stage"] = FullStage.Run + (Action)FullStage.RunInWindow,
    ["--chat"] = FullHome.Run + (Action)Talk.Run,
    ["--mail"] = FullHome.Run + (Action)Mailbox.Run,
    ["--map"] = LiveField.Run,
    ["--game"] = Visits.Run,
};
if (args.FirstOrDefault(alone.ContainsKey) is { } only)
{
    alone[only]();
    return 0;
}

Action[] headless = [Board.Run, Rigs.Run, Screens.Run, Clocks.Run, LiveField.Run];
var onlyWindow = args.Contains("--window") || args.Contains("--home");
foreach (var run in onlyWindow ? [] : headless)
{
    Loop.Reset();
    Loop.Start();
    assets.Use();
    run();
}
if (!onlyWindow)
{
    FullHome.Run();
    // These stand over that home. The one of the herds holds more creatures than anybody can keep there.
    Shops.Run();
    Mailbox.Run();
    Talk.Run();
    FullField.Run();
    FullTribeMap.Run();
    FullRaid.Run();
    FullStage.Run();
    Herds.Run();
    // An await would go on in the next frame of a loop that has ended, or leave the thread that windows need.
    Task.Run(Crowd.Run).GetAwaiter().GetResult();
}
if (args.Contains("--home")) FullHome.RunInWindow();
else OnScreen.Run();
return 0;
