using System.Security.Claims;
using System.Threading.RateLimiting;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Http.Connections;
using Zorvik.Chat.Constants;

namespace Server;

/// <summary>Lets those into the chat whose token proves the player they name.</summary>
public class ChatDoor(Tokens tokens, Archive archive)
{
    public const string Path = "/chatHub";

    /// <summary>Of one player. A game has one, and for a moment another when that one breaks.</summary>
    public const int MostConnections = 10;

    readonly PartitionedRateLimiter<string> _connections = PartitionedRateLimiter.Create<string, string>(player =>
        RateLimitPartition.GetConcurrencyLimiter(player, _ => new() { PermitLimit = MostConnections }));

    public void Map(WebApplication app)
    {
        app.Use((http, next) =>
        {
            if (!http.Request.Path.StartsWithSegments(Path)) return next(http);
            var player = http.Request.Headers[Headers.USER_ID].ToString();
            if (tokens.Check(http.Request.Headers.Authorization) is not { } identity || archive.Players.IdentityOf(player) != identity)
            {
                http.Response.StatusCode = StatusCodes.Status401Unauthorized;
                return Task.CompletedTask;
            }
            http.User = new ClaimsPrincipal(new ClaimsIdentity([new Claim(ClaimTypes.NameIdentifier, player)], "token"));
            return Enter(player, http, next);
        });
        // Other kinds of connection are many short requests, of which none could be counted.
        app.MapHub<ChatHub>(Path, hub => hub.Transports = HttpTransportType.WebSockets);
    }

    async Task Enter(string player, HttpContext http, RequestDelegate next)
    {
        using var place = _connections.AttemptAcquire(player);
        if (place.IsAcquired) await next(http);
        else http.Response.StatusCode = StatusCodes.Status429TooManyRequests;
    }
}
