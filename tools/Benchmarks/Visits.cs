using System.Collections;
using System.Diagnostics;
using System.Globalization;
using Engine;
using Game;

namespace Benchmarks;

/// <summary>
/// The game as <c>./play</c> builds it, with its server: how long it takes to come home, and how much memory after a visit to
/// every place.
/// </summary>
static class Visits
{
    const string Part = "VISIT", Name = "name", Start = "start", Places = "places";

    /// <summary>The wasteland is open.</summary>
    const string Day = "2027-01-13T12:00:00Z";

    const double Stay = 8;

    static readonly string Program = Path.Combine(TemporaryAssets.Game, "..", "out", "game", "zorvik.dll");

    internal static void Run()
    {
        if (!File.Exists(Program))
        {
            Console.WriteLine("game: not measured, since ./play has not built it | - | - | -");
            return;
        }
        var folder = TemporaryFolder.Make();
        Play(folder, Name);
        Loop.Reset();
        SampleWeeks.Pass(folder);
        var starts = Enumerable.Range(0, Measure.Repeats < 10 ? 1 : 7).Select(_ => Play(folder, Start)).OrderBy(start => start[0]).ToList();
        var middle = starts[starts.Count / 2];
        Measure.Below($"game: from its start to the home, {middle[1]:F0} ms of processor time", middle[0], 1500);
        Measure.Below("game: most memory after a visit to each place", Play(folder, Places)[0], 400, "MB");
    }

    /// <summary>Starts the game with this program in it.</summary>
    /// <returns>The numbers in the last line that it has written, and one that is none: it may not have come so far.</returns>
    static double[] Play(string folder, string part)
    {
        var start = new ProcessStartInfo("dotnet", [Program, "--clock", Day]) { RedirectStandardInput = true, RedirectStandardOutput = true };
        start.Environment["ZORVIK_DATA"] = folder;
        start.Environment["DOTNET_STARTUP_HOOKS"] = typeof(Visits).Assembly.Location;
        start.Environment[Part] = part;
        using var game = Process.Start(start)!;
        // One that never comes home would hold up all who wait for the figures.
        using var patience = new Timer(_ => game.Kill(entireProcessTree: true), null, TimeSpan.FromMinutes(3), Timeout.InfiniteTimeSpan);
        var written = game.StandardOutput.ReadToEnd().Trim().Split('\n');
        game.WaitForExit();
        return [.. written[^1].Split(' ').Select(Read), double.NaN];

        static double Read(string number) => double.TryParse(number, CultureInfo.InvariantCulture, out var value) ? value : double.NaN;
    }

    // --- In the game's own process

    internal static void Begin()
    {
        // The game's server needs no visitor.
        Environment.SetEnvironmentVariable("DOTNET_STARTUP_HOOKS", null);
        new Thread(Arrive) { IsBackground = true }.Start();
    }

    static void Arrive()
    {
        var part = Environment.GetEnvironmentVariable(Part);
        for (; Scenes.Current != nameof(Define.Scene.Game); Thread.Sleep(part == Name ? 500 : 5))
            if (part == Name) MainThread.Post(GiveName);
        MainThread.Post(() => new SceneObject("Visitor").Add<Visitor>().StartRoutine(Visit(part == Places)));
    }

    sealed class Visitor : Component;

    static void GiveName()
    {
        if (SceneObject.Find("NameInputField")?.Get<TextInput>() is not { } field) return;
        field.Text = "Mira";
        Finger.Tap("OkBtn");
    }

    static IEnumerator Visit(bool everyPlace)
    {
        yield return Wait.EndOfFrame;
        using var process = Process.GetCurrentProcess();
        var (took, worked) = ((TimeProvider.System.GetLocalNow().DateTime - process.StartTime).TotalMilliseconds, process.TotalProcessorTime.TotalMilliseconds);
        var most = 0L;
        foreach (var go in everyPlace ? Ways : [])
        {
            go();
            yield return Wait.RealSeconds(Stay / 2);
            // Whatever greets the player covers the view.
            Managers.Game!.UI.CloseAllPopupUI();
            yield return Wait.RealSeconds(Stay / 2);
            most = Math.Max(most, Environment.WorkingSet >> 20);
        }
        // What a first start has to store takes a moment.
        if (!everyPlace) yield return Wait.RealSeconds(1);
        Console.WriteLine(everyPlace ? $"{most}" : string.Create(CultureInfo.InvariantCulture, $"{took:F0} {worked:F0}"));
        Loop.Quit();
    }

    static readonly Action[] Ways =
    [
        () => { }, () => Go(Define.PlayType.Field), () => Go(Define.PlayType.Home), () => Go(Define.PlayType.MutantRaid),
        () => Go(Define.PlayType.Adventure), () => Go(Define.PlayType.Home),
        () => Managers.Game!.Tribe.MakeConnection(), () => Managers.Game!.Tribe.DisconnectFromTribeBattleServerAndGoHome(), GoToWasteland,
        () => Go(Define.PlayType.Home),
    ];

    static void Go(Define.PlayType place) => Managers.Game!.Game.ChangePlayMode(place);

    static void GoToWasteland() => Api.PostApocalypseStart(DataRepository.Event.GetEventInOngoing(EventType.PostApocalypse)!.Id).OnResult((_, stage) =>
    {
        Managers.Game!.postApocalypse.SetCurrentStageInfo(stage);
        Go(Define.PlayType.PostApocalypse);
    });
}
