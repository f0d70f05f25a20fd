using System.Threading.RateLimiting;
using Microsoft.AspNetCore.Connections;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Http.Features;

namespace Server;

/// <summary>All open connections, each in the name of whoever has proved to be at its other end, and what comes over them.</summary>
public sealed class Lines(Tokens tokens, Database database)
{
    /// <summary>Of one player. Whoever breaks off and asks anew leaves work behind.</summary>
    const int MostRequests = 100;

    /// <summary>One that is silent takes some kilobytes.</summary>
    readonly Seats _open = new(most: 8000, each: 10);

    /// <summary>What has come of a request, and is not complete or not answered yet, has to fit into memory.</summary>
    readonly Seats _asking = new(most: 1000, each: 2);

    /// <summary>For requests that were let in by <see cref="Prove"/>.</summary>
    public PartitionedRateLimiter<HttpContext> Requests { get; } = PartitionedRateLimiter.Create<HttpContext, string>(http =>
        http.Features.GetRequiredFeature<Seats.Seat>().Owner.Identity is { Length: > 0 } player
            ? RateLimitPartition.GetConcurrencyLimiter(player, _ => new() { PermitLimit = MostRequests })
            : RateLimitPartition.GetNoLimiter(""));

    public async Task Hold(ConnectionContext connection, ConnectionDelegate next)
    {
        var line = _open.Take(Sender.Stranger, () => connection.Abort(new("others need the place")));
        connection.Features.Set(line);
        try
        {
            await next(connection);
        }
        finally
        {
            _open.Leave(line);
        }
    }

    /// <summary>From the first request on that a player has sent, the connection is theirs.</summary>
    public async Task Prove(HttpContext http, RequestDelegate next)
    {
        var line = http.Features.GetRequiredFeature<Seats.Seat>();
        if (FindPlayer(http.Request, line.Owner) is { } owner) _open.Name(line, owner);
        if (IsTalk(http))
        {
            await next(http);
            return;
        }
        var request = _asking.Take(line.Owner, line.End);
        try
        {
            await next(http);
        }
        finally
        {
            _asking.Leave(request);
        }
    }

    /// <summary>The chat and the tribe map go on for hours, with short messages.</summary>
    static bool IsTalk(HttpContext http) => http.Request.Path.StartsWithSegments($"/{BattleHub.Name}")
        || http.Request.Path.StartsWithSegments(ChatDoor.Path) && http.Features.Get<IHttpUpgradeFeature>() is { IsUpgradableRequest: true };

    /// <summary>Null when it is the one who is known, or nobody with a player. The tribe map is told the token without a word in front.</summary>
    Sender? FindPlayer(HttpRequest request, Sender known) =>
        request.Headers.Authorization.ToString() is { Length: > 0 } proof && (tokens.Check(proof) ?? tokens.Check($"Bearer {proof}")) is { } identity
            && identity != known.Identity && Sender.Of(database, identity) is { Identity: not "" } player ? player : null;
}
