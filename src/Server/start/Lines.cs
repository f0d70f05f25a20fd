using System.Threading.RateLimiting;
using Microsoft.AspNetCore.Connections;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Http.Features;

namespace Server;

/// <summary>
/// All open connections, each in the name of whoever has proved to be at its other end; strangers count as one. When there are too
/// many, whoever has the most loses the oldest. So nobody takes the places of others, and the next one always gets in.
/// </summary>
public sealed class Lines(Tokens tokens, Identities identities)
{
    /// <summary>A game has half a dozen. What comes over all of them, and is not complete yet, has to fit into memory.</summary>
    const int Most = 1000;

    /// <summary>Of one player. Whoever breaks off and asks anew leaves work behind.</summary>
    const int MostRequests = 100;

    const string Strangers = "";

    readonly Dictionary<string, LinkedList<Line>> _owners = [];
    readonly Lock _turn = new();

    sealed class Line(ConnectionContext connection)
    {
        public ConnectionContext Connection => connection;
        public string Owner { get; set; } = Strangers;
    }

    /// <summary>For requests that were let in by <see cref="Prove"/>.</summary>
    public PartitionedRateLimiter<HttpContext> Requests { get; } = PartitionedRateLimiter.Create<HttpContext, string>(http =>
        http.Features.GetRequiredFeature<Line>().Owner is { Length: > 0 } player
            ? RateLimitPartition.GetConcurrencyLimiter(player, _ => new() { PermitLimit = MostRequests })
            : RateLimitPartition.GetNoLimiter(Strangers));

    public async Task Hold(ConnectionContext connection, ConnectionDelegate next)
    {
        var line = new Line(connection);
        connection.Features.Set(line);
        Line? surplus;
        lock (_turn)
        {
            Enter(line);
            surplus = TakeSurplus();
        }
        surplus?.Connection.Abort(new("others need the place"));
        try
        {
            await next(connection);
        }
        finally
        {
            lock (_turn) Leave(line);
        }
    }

    void Enter(Line line)
    {
        if (!_owners.TryGetValue(line.Owner, out var lines)) _owners[line.Owner] = lines = [];
        lines.AddLast(line);
    }

    /// <summary>False when it had to leave before.</summary>
    bool Leave(Line line)
    {
        if (!_owners.TryGetValue(line.Owner, out var lines) || !lines.Remove(line)) return false;
        if (lines.Count == 0) _owners.Remove(line.Owner);
        return true;
    }

    Line? TakeSurplus()
    {
        if (_owners.Values.Sum(lines => lines.Count) <= Most) return null;
        var oldest = _owners.Values.MaxBy(lines => lines.Count)!.First!.Value;
        Leave(oldest);
        return oldest;
    }

    /// <summary>From the first request on that a player has sent, the connection is theirs.</summary>
    public Task Prove(HttpContext http, RequestDelegate next)
    {
        var line = http.Features.GetRequiredFeature<Line>();
        if (FindPlayer(http.Request, line.Owner) is { } owner && owner != line.Owner)
            lock (_turn)
            {
                var isOpen = Leave(line);
                line.Owner = owner;
                if (isOpen) Enter(line);
            }
        return next(http);
    }

    /// <summary>Newcomers count as strangers until they have a player. The tribe map is told the token without a word in front.</summary>
    string? FindPlayer(HttpRequest request, string known) =>
        request.Headers.Authorization.ToString() is { Length: > 0 } proof && (tokens.Read(proof) ?? tokens.Read($"Bearer {proof}")) is { } bearer
            && (bearer.Secret is null || bearer.Identity == known || identities.Knows(bearer.Identity)) ? bearer.Identity : null;
}
