using System.Diagnostics;
using System.Text.Json.Nodes;
using Game;

/// <summary>
/// The game server of this machine, in a process of its own. It ends with the game, however that ends. When it dies before,
/// another takes its place at the same addresses, and the game goes on.
/// </summary>
static class LocalServer
{
    static readonly List<string> Complaints = [];
    static Process? _process;
    static Task<string>? _addresses;
    static Task? _orders;
    static bool _isMoved;

    /// <summary>The time at which the calendar shall begin, if not now.</summary>
    internal static string? Clock { get; set; }

    /// <summary>Where the server keeps this game, also when it runs alone.</summary>
    internal static string Folder => Path.Combine(Device.DataFolder, "server");

    /// <summary>The addresses that the server prints once it answers. One that has died is started anew.</summary>
    internal static Task<string> Find() =>
        _addresses is { IsFaulted: false } && _process is { HasExited: false } ? _addresses : _addresses = Start();

    static async Task<string> Start(params string[] place)
    {
        var server = _process = Process.Start(Command(place))!;
        server.ErrorDataReceived += (_, line) => Remember(line.Data);
        server.BeginErrorReadLine();
        _orders ??= Task.Run(PassOrders);
        var addresses = await server.StandardOutput.ReadLineAsync() ?? throw new InvalidOperationException(string.Join('\n', Complaints));
        // One that cannot run says why instead.
        if (JsonNode.Parse(addresses)!["trouble"] is null) _ = Replace(server, addresses);
        return addresses;
    }

    /// <summary>One that ends by itself has been told to, and one that dies at once would do so again.</summary>
    static async Task Replace(Process server, string addresses)
    {
        var life = Stopwatch.StartNew();
        await server.WaitForExitAsync();
        if (server.ExitCode == 0 || life.Elapsed < TimeSpan.FromSeconds(10)) return;
        // A calendar of its own goes on where it was.
        if (Clock != null || _isMoved) Clock = $"{TimeManager.CurrentTime:O}";
        string PortOf(string service) => $"{new Uri((string)JsonNode.Parse(addresses)![service]!).Port}";
        _addresses = Start("--port", PortOf("gateway"), "--hub-port", PortOf("tribeHub"));
    }

    /// <summary>What is typed where the game was started goes to the server: <c>+3600</c> is an hour later.</summary>
    static void PassOrders()
    {
        while (Console.In.ReadLine()?.Trim() is { } line)
        {
            _process!.StandardInput.WriteLine(line);
            if (Server.ServerClock.StepOf(line) is not { } step) continue;
            _isMoved = true;
            // The game would hear of it only with the next answer.
            MainThread.Post(() =>
            {
                TimeManager.Instance.SetTime(TimeManager.CurrentTime + step);
                Managers.Game?.Game.OnManualResume();
            });
        }
    }

    /// <summary>The last lines say why it cannot run.</summary>
    static void Remember(string? line)
    {
        if (line == null) return;
        lock (Complaints)
        {
            Complaints.Add(line);
            if (Complaints.Count > 5) Complaints.RemoveAt(0);
        }
    }

    static ProcessStartInfo Command(string[] place)
    {
        var start = new ProcessStartInfo(Environment.ProcessPath!)
        {
            RedirectStandardInput = true,
            RedirectStandardOutput = true,
            RedirectStandardError = true,
        };
        // Started by the runtime's own command, which needs the program as its first argument.
        if (Path.GetFileNameWithoutExtension(start.FileName) == "dotnet") start.ArgumentList.Add(Environment.GetCommandLineArgs()[0]);
        foreach (var argument in new[] { "serve", "--parent", $"{Environment.ProcessId}" }.Concat(place))
            start.ArgumentList.Add(argument);
        foreach (var argument in Clock == null ? [] : new[] { "--clock", Clock }) start.ArgumentList.Add(argument);
        return start;
    }
}
