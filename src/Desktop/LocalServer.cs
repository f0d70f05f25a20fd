using System.Diagnostics;

/// <summary>The game server of this machine, in a process of its own. It ends with the game, however that ends.</summary>
static class LocalServer
{
    static readonly List<string> Complaints = [];
    static Process? _process;
    static Task<string>? _addresses;

    /// <summary>The time at which the calendar shall begin, if not now.</summary>
    internal static string? Clock { get; set; }

    /// <summary>The addresses that the server prints once it answers. One that has died is started anew.</summary>
    internal static Task<string> Find() =>
        _addresses is { IsFaulted: false } && _process is { HasExited: false } ? _addresses : _addresses = Start();

    static async Task<string> Start()
    {
        _process = Process.Start(Command())!;
        _process.ErrorDataReceived += (_, line) => Remember(line.Data);
        _process.BeginErrorReadLine();
        _ = Task.Run(PassOrders);
        return await _process.StandardOutput.ReadLineAsync() ?? throw new InvalidOperationException(string.Join('\n', Complaints));
    }

    /// <summary>What is typed where the game was started goes to the server: <c>+3600</c> is an hour later.</summary>
    static void PassOrders()
    {
        while (Console.In.ReadLine() is { } line) _process!.StandardInput.WriteLine(line);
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

    static ProcessStartInfo Command()
    {
        var start = new ProcessStartInfo(Environment.ProcessPath!)
        {
            RedirectStandardInput = true,
            RedirectStandardOutput = true,
            RedirectStandardError = true,
        };
        // Started by the runtime's own command, which needs the program as its first argument.
        if (Path.GetFileNameWithoutExtension(start.FileName) == "dotnet") start.ArgumentList.Add(Environment.GetCommandLineArgs()[0]);
        foreach (var argument in new[] { "serve", "--data", Path.Combine(Device.DataFolder, "server"), "--parent", $"{Environment.ProcessId}" })
            start.ArgumentList.Add(argument);
        foreach (var argument in Clock == null ? [] : new[] { "--clock", Clock }) start.ArgumentList.Add(argument);
        return start;
    }
}
