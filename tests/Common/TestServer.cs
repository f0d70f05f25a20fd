using System.Collections.Concurrent;
using System.Diagnostics;
using System.Net;
using Microsoft.Data.Sqlite;

namespace Tests;

/// <summary>A real server in a process and a data folder of its own.</summary>
public sealed class TestServer : IAsyncLifetime
{
    public const string Sunday = "2027-01-31T12:00:00Z";

    readonly string _folder = TemporaryFolder.Make();
    Process _process = null!;

    /// <summary>The line that the server printed.</summary>
    public JObject Addresses { get; private set; } = null!;

    /// <summary>Environment of the next start.</summary>
    public Dictionary<string, string> Settings { get; } = [];

    /// <summary>Every line that the server logged.</summary>
    public ConcurrentQueue<string> Log { get; } = [];

    public HttpClient Http { get; } = new(new HttpClientHandler { AutomaticDecompression = DecompressionMethods.GZip })
    {
        Timeout = TimeSpan.FromSeconds(20),
    };

    /// <summary>All that it knows.</summary>
    public string DataFile => Path.Combine(_folder, "game.db");

    /// <summary>The server's own file, for those who look after it by hand.</summary>
    public SqliteConnection OpenFile()
    {
        var file = new SqliteConnection($"Data Source={DataFile};Pooling=False");
        file.Open();
        return file;
    }

    /// <summary>Whether any of its files holds these words.</summary>
    public bool Remembers(string words) => Remembers(_folder, words);

    public static bool Remembers(string folder, string words) => Directory.GetFiles(folder, "*", SearchOption.AllDirectories)
        .Any(file => !file.EndsWith(".lock", StringComparison.Ordinal)
            && File.ReadAllBytes(file).AsSpan().IndexOf(System.Text.Encoding.UTF8.GetBytes(words)) >= 0);

    /// <summary>The server ends with this process.</summary>
    public int Parent { get; init; } = Environment.ProcessId;

    public Task InitializeAsync() => Start();

    /// <summary>Later starts listen where the first one did, as soon as nobody else does.</summary>
    /// <param name="isTold">Otherwise it has to remember by itself.</param>
    public async Task Start(string clock = Sunday, bool isTold = true)
    {
        const int Tries = 20;
        for (var tries = 1; ; tries++, await Task.Delay(500))
        {
            _process = isTold ? Run(clock, PortOf("gateway"), PortOf("tribeHub")) : Run(clock);
            _process.ErrorDataReceived += (_, line) => Log.Enqueue(line.Data ?? "");
            _process.BeginErrorReadLine();
            var addresses = JObject.Parse(await _process.StandardOutput.ReadLineAsync() ?? """{"trouble":""}""");
            if (addresses.ContainsKey("trouble") && tries < Tries) continue;
            Addresses = addresses;
            return;
        }
    }

    /// <summary>A new one is not where the system lets others go, or one of them would be there when the server comes back.</summary>
    int PortOf(string service) => Addresses is { } known ? new Uri((string)known[service]!).Port : Random.Shared.Next(20_000, 32_000);

    Process Run(string clock, int port = 0, int hubPort = 0)
    {
        string[] arguments =
        [
            Path.Combine(AppContext.BaseDirectory, "zorvik.dll"), "serve",
            "--data", _folder, "--clock", clock, "--port", $"{port}", "--hub-port", $"{hubPort}", "--parent", $"{Parent}",
        ];
        var start = new ProcessStartInfo("dotnet", arguments)
        {
            RedirectStandardInput = true,
            RedirectStandardOutput = true,
            RedirectStandardError = true,
        };
        // Killed servers would leave their debugging pipes behind.
        start.Environment["DOTNET_EnableDiagnostics"] = "0";
        foreach (var (name, value) in Settings) start.Environment[name] = value;
        return Process.Start(start)!;
    }

    /// <summary>What a second start on the same folder says.</summary>
    public async Task<JObject> StartAgain()
    {
        using var second = Run(Sunday);
        return JObject.Parse(await second.StandardOutput.ReadToEndAsync());
    }

    public string Address(string service, string path) => (string)Addresses[service]! + path;

    /// <summary>Moves the server's clock on and waits until it shows.</summary>
    public async Task Wait(int seconds)
    {
        var before = await Time();
        await Tell($"+{seconds}");
        while (await Time() < before.AddSeconds(seconds)) await Task.Yield();
    }

    /// <summary>What those who look after it would type.</summary>
    public async Task Tell(string order)
    {
        await _process.StandardInput.WriteLineAsync(order);
        await _process.StandardInput.FlushAsync();
    }

    public async Task<DateTimeOffset> Time()
    {
        using var reply = await Http.GetAsync(Address("gateway", "zorvik/version-validate"));
        return reply.Headers.Date!.Value;
    }

    /// <summary>Fails when the server goes on by itself.</summary>
    public Task End() => _process.WaitForExitAsync().WaitAsync(TimeSpan.FromSeconds(60));

    /// <summary>As by the power going: no chance to finish anything.</summary>
    public void Kill()
    {
        _process.Kill();
        _process.WaitForExit();
        _process.Dispose();
    }

    public Task DisposeAsync()
    {
        Kill();
        Http.Dispose();
        return Task.CompletedTask;
    }
}
