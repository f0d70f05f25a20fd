using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Routing;
using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.Logging;
using LogLevel = Microsoft.Extensions.Logging.LogLevel;

namespace Server.Tests;

/// <summary>
/// All of the server that remembers anything, in one process with its players. Its clock is moved by hand, and it can die
/// between two deeds without anybody having to wait for the next one.
/// </summary>
sealed class Realm : IAsyncDisposable
{
    public const int Places = 2;
    const string Key = "key";

    /// <summary>Keeps what went wrong without a player hearing of it.</summary>
    sealed class ErrorLog(List<string> errors) : ILogger
    {
        public IDisposable? BeginScope<TState>(TState state) where TState : notnull => null;
        public bool IsEnabled(LogLevel level) => level >= LogLevel.Error;
        public void Log<TState>(LogLevel level, EventId id, TState state, Exception? fault, Func<TState, Exception?, string> write)
        {
            if (IsEnabled(level)) errors.Add($"{write(state, fault)} {fault}");
        }
    }

    readonly Database _database = new(Path.Combine(TemporaryFolder.Make(), "game.db"));
    readonly WebApplication _app;
    readonly DesignData _design;
    readonly Tokens _tokens = new("00");
    readonly ILogger _log;
    RequestDelegate _api = null!;

    public TestClock Clock { get; } = new();
    public List<string> Errors { get; } = [];
    public Identities Identities { get; }
    public Archive Archive { get; private set; } = null!;
    public BattleServer Battle { get; private set; } = null!;

    /// <summary>Null until somebody has asked for it since the server started.</summary>
    public TribeMap? Map { get; private set; }

    /// <summary>Those where everybody lives, as they are or as they are stored.</summary>
    public IReadOnlyList<Field> Fields => _fields ??= [.. Enumerable.Range(1, Places).Select(index => Map?[index] ?? Read(index))];
    IReadOnlyList<Field>? _fields;

    Field Read(int index)
    {
        var field = new Field(index, new(), TimeManager.CurrentTime);
        FieldStore.Load(_database, field);
        return field;
    }

    public Realm()
    {
        _log = new ErrorLog(Errors);
        DataLog.Error = Errors.Add;
        // A handful of tribes, so that all goes faster.
        Neighbours.Count = 60;
        var builder = WebApplication.CreateSlimBuilder();
        builder.Services.AddSingleton(_database).AddTransient(_ => Archive).AddTransient<ChatStore>().AddTransient<Notices>().AddSignalR();
        _app = builder.Build();
        // Read once; nobody edits it here.
        using (_design = new DesignData(new ServerFiles().Path("data"), _log)) Identities = new(_database);
        Start();
    }

    void Start()
    {
        Archive = new(_database);
        Battle = new(_database, Archive, _log);
        new GameApi(_database, Archive, Identities, _tokens, _design, Key, _app.Services.GetRequiredService<Notices>(), _log).Map(_app);
        _api = ((IEndpointRouteBuilder)_app).DataSources.SelectMany(source => source.Endpoints).Last().RequestDelegate!;
    }

    /// <summary>As by the power going: what was not in the file is gone, and so is every connection.</summary>
    public void Kill()
    {
        (Map, _fields) = (null, null);
        Start();
    }

    public async Task OpenMap() => (Map, _fields) = (await Battle.Ask(map => map), null);

    public async Task<Answer> Ask(string identity, string path, string text, Guid key)
    {
        var http = new DefaultHttpContext { Response = { Body = new MemoryStream() } };
        http.Request.RouteValues["path"] = path;
        http.Request.Headers.Authorization = $"Bearer {_tokens.Make(identity)}";
        http.Request.Headers["X-API-KEY"] = Key;
        http.Request.Headers["Idempotency-Key"] = $"{key}";
        http.Request.Body = new MemoryStream(System.Text.Encoding.UTF8.GetBytes(text));
        await _api(http);
        http.Response.Body.Position = 0;
        Stream body = http.Response.Headers.ContentEncoding == "gzip"
            ? new System.IO.Compression.GZipStream(http.Response.Body, System.IO.Compression.CompressionMode.Decompress)
            : http.Response.Body;
        using var reader = new StreamReader(body);
        return new((System.Net.HttpStatusCode)http.Response.StatusCode, await reader.ReadToEndAsync());
    }

    /// <summary>The player as stored.</summary>
    public PlayerDocument? Find(string id)
    {
        var document = Archive.Players.Find(id);
        if (document is not null) Archive.Players.Keep(document, document.Stored);
        return document;
    }

    public IEnumerable<Tribe> Tribes => Archive.Shared.Ids(typeof(Tribe)).Select(id => (Tribe)Archive.Shared.Find(typeof(Tribe), id)!.Content!);

    public async ValueTask DisposeAsync()
    {
        Neighbours.Count = Neighbours.Most;
        DataLog.Error = Console.Error.WriteLine;
        await _app.DisposeAsync();
        await _database.DisposeAsync();
        Clock.Dispose();
    }
}
