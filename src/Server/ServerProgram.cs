using System.Diagnostics;
using System.Net;
using System.Net.Sockets;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Connections;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Server.Kestrel.Core;
using Microsoft.Data.Sqlite;
using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.Hosting;
using Microsoft.Extensions.Logging;
using Microsoft.Extensions.Logging.Console;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Server;

/// <summary>The game server for one machine: <c>zorvik serve</c>.</summary>
public static class ServerProgram
{
    const int LargestRequest = 1 << 20;
    const int DiskFull = 28, WindowsDiskFull = unchecked((int)0x80070070);
    const int ReadOnly = 30, WindowsReadOnly = unchecked((int)0x80070013);

    /// <summary>So long another server may take to come up, or to end.</summary>
    static readonly TimeSpan _patience = TimeSpan.FromSeconds(30);

    /// <summary>Runs until it is told to stop, and returns the exit code.</summary>
    public static async Task<int> RunAsync(IReadOnlyList<string> args)
    {
        ServerOptions options;
        try
        {
            options = ServerOptions.Parse(args);
        }
        catch (FormatException fault)
        {
            await Console.Error.WriteLineAsync($"{fault.Message}\n{ServerOptions.Usage}");
            return 2;
        }

        try
        {
            var (free, other) = await RunningServer.Enter(options.DataFolder, _patience);
            using var place = free;
            if (place is null)
            {
                await Console.Out.WriteLineAsync(other);
                return 0;
            }
            try
            {
                await Serve(options, place);
            }
            // Somebody has just gone where it was the last time.
            catch (IOException fault) when (options.Port == 0 && fault.InnerException is AddressInUseException)
            {
                await Serve(options, place);
            }
            return 0;
        }
        // The port is taken, or files are missing or broken: whoever started the server can put it right.
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException or InvalidDataException or SqliteException)
        {
            await Console.Error.WriteLineAsync($"The server cannot run: {fault.Message}");
            await Console.Out.WriteLineAsync(new JObject { ["trouble"] = CureOf(fault) ?? "", ["why"] = fault.Message }.ToString(Formatting.None));
            return 1;
        }
    }

    /// <summary>The text that tells whoever plays here what helps; null where only waiting does.</summary>
    static string? CureOf(Exception fault) => fault switch
    {
        NewerDataException => "please_update",
        SqliteException { IsFull: true } or IOException { HResult: DiskFull or WindowsDiskFull } => "disk_full",
        UnauthorizedAccessException or IOException { HResult: ReadOnly or WindowsReadOnly } => "folder_locked",
        _ => null,
    };

    static async Task Serve(ServerOptions options, RunningServer place)
    {
        var clock = new ServerClock(options.Clock);
        TimeManager.Device = clock;
        Neighbours.Count = options.Neighbours;
        await using var database = new Database(Path.Combine(options.DataFolder, "game.db"));
        clock.GoOnFrom(Replies.Last(database));
        // Friends look for it where it was the last time.
        if (options is { Port: 0, HubPort: 0 } && Settings.Ports(database) is [var port, var hubPort] && IsFree(port) && IsFree(hubPort))
            options = options with { Port = port, HubPort = hubPort };
        BattleHub? hub = null;
        await using var app = Build(options, database, () => hub!);
        DataLog.Error = text => app.Logger.LogError("{Text}", text);
        var files = new ServerFiles();
        ProfileLooks.Read(files.Text("looks/chat-profiles.json") ?? "[]");
        Names.Banned = files.Text("texts/badwords.txt") ?? "";
        using var design = new DesignData(files.Path("data"), app.Logger);
        var key = await Settings.ApiKey(database);

        app.Use((http, next) =>
        {
            if (!app.Lifetime.ApplicationStopping.IsCancellationRequested) return Receive(http, next, clock);
            http.Response.StatusCode = StatusCodes.Status503ServiceUnavailable;
            return Task.CompletedTask;
        });
        var archive = app.Services.GetRequiredService<Archive>();
        var (identities, tokens) = (new Identities(database), new Tokens(await Settings.TokenKey(database)));
        archive.Stored += desk =>
        {
            if (desk.SeenPlayers.Where(player => player.Notes.HasNews).Select(player => player.Player.Id).ToList() is { Count: > 0 } waiting)
                _ = app.Services.GetRequiredService<Notices>().AskToSync(waiting);
        };
        _ = Task.Run(archive.Players.WarmUp);
        new GameApi(database, archive, identities, tokens, design, key, app.Services.GetRequiredService<Notices>(), app.Logger).Map(app);
        await using var battle = new BattleServer(database, archive, app.Logger);
        battle.Lost += tribe => _ = app.Services.GetRequiredService<Notices>().TellOfLoss(tribe);
        battle.Reported += report => _ = app.Services.GetRequiredService<Notices>().TellOfReport(report);
        hub = new BattleHub(battle, archive, tokens);
        app.MapGrpcService<BattleHub>();
        new FieldPages(battle, archive, tokens).Map(app);
        new IdentityService(identities, tokens).Map(app);
        new PurchaseService(archive, tokens).Map(app);
        new ReportService(app.Logger).Map(app);
        new Gateway(files).Map(app);
        new ChatDoor(tokens, archive).Map(app);
        // Without the pattern, paths that look like files would get no line in the log.
        app.MapFallback("{**path}", http => http.ReplyNothing(app.Logger));

        await app.StartAsync();
        await Settings.KeepPorts(database, app.Urls.Select(url => new Uri(url).Port));
        await Console.Out.WriteLineAsync(place.Write(new Addresses(app.Urls.First(), app.Urls.Last(), key, options.Parent)));

        _ = Task.Run(new ServerConsole(clock, app.Services, app.Logger).Listen);
        // A new world is not without a copy for long.
        using var hourly = new Timer(_ => Copy(database, app.Logger), null, TimeSpan.FromMinutes(5), TimeSpan.FromHours(1));
        // Whoever is on the tribe map goes home, or the open connections would hold up the end.
        app.Lifetime.ApplicationStopping.Register(() => _ = battle.Close());
        app.Lifetime.ApplicationStopping.Register(place.Leave);
        if (options.Parent is { } parent) _ = EndWith(parent, app.Lifetime);
        await app.WaitForShutdownAsync();
    }

    static bool IsFree(int port)
    {
        try
        {
            using var listener = new TcpListener(IPAddress.Loopback, port);
            listener.Start();
            return true;
        }
        // Somebody else is there, and the server can be anywhere.
        catch (SocketException)
        {
            return false;
        }
    }

    /// <summary>Every reply tells the game's own time, not the machine's.</summary>
    static async Task Receive(HttpContext http, RequestDelegate next, ServerClock clock)
    {
        http.Response.Headers.Date = clock.GetUtcNow().ToString("r");
        if (!Visitors.IsWelcome(http.Request))
        {
            http.Response.StatusCode = StatusCodes.Status403Forbidden;
            return;
        }
        try
        {
            await next(http);
        }
        // The player reads the name of the status, and can make room.
        catch (SqliteException fault) when (fault.IsFull && !http.Response.HasStarted)
        {
            http.Response.StatusCode = StatusCodes.Status507InsufficientStorage;
        }
        // Too large, or broken off: it names the status itself.
        catch (Microsoft.AspNetCore.Http.BadHttpRequestException fault) when (!http.Response.HasStarted)
        {
            http.Response.StatusCode = fault.StatusCode;
        }
    }

    static void Copy(Database database, ILogger log)
    {
        try
        {
            database.Copy();
        }
        catch (Exception fault) when (fault is SqliteException or IOException)
        {
            log.LogWarning("No new copy of the data: {Why}", fault.Message);
        }
    }

    static async Task EndWith(int parent, IHostApplicationLifetime lifetime)
    {
        try
        {
            await Process.GetProcessById(parent).WaitForExitAsync();
        }
        catch (ArgumentException)
        {
            // It ended before this server was up.
        }
        lifetime.StopApplication();
    }

    static WebApplication Build(ServerOptions options, Database database, Func<BattleHub> hub)
    {
        // It watches its folder with all that lies below. That must not be the one in which the game was started, perhaps a whole disk.
        var builder = WebApplication.CreateSlimBuilder(new WebApplicationOptions { ContentRootPath = AppContext.BaseDirectory });
        // Standard output carries the addresses and nothing else.
        builder.Logging.ClearProviders().AddSimpleConsole(line => line.SingleLine = true);
        builder.Services.Configure<ConsoleLoggerOptions>(log => log.LogToStandardErrorThreshold = LogLevel.Trace);
        builder.Logging.SetMinimumLevel(LogLevel.Information).AddFilter("Microsoft", LogLevel.Warning);
        builder.WebHost.ConfigureKestrel(web =>
        {
            web.AddServerHeader = false;
            web.Limits.MaxRequestBodySize = LargestRequest;
            web.Listen(IPAddress.Loopback, options.Port);
            // Without encryption a port speaks only one of the two.
            web.Listen(IPAddress.Loopback, options.HubPort, map => map.Protocols = HttpProtocols.Http2);
        });
        builder.Services.AddSingleton(database).AddSingleton<Archive>().AddSingleton<ChatStore>().AddSingleton<ChatHall>().AddSingleton<Notices>();
        builder.Services.AddSignalR().AddNewtonsoftJsonProtocol();
        BattleHub.AddTo(builder.Services, hub);
        return builder.Build();
    }
}
