using System.Text.RegularExpressions;
using System.Threading.RateLimiting;
using Microsoft.AspNetCore.Http;

namespace Server;

/// <summary>Turns away web pages: a browser on this machine would carry their requests here as if they were the game's.</summary>
public static partial class Visitors
{
    [GeneratedRegex(@"^(127\.0\.0\.1|localhost|\[::1\]|tribe-[a-z0-9]+\.zz)$", RegexOptions.IgnoreCase)]
    private static partial Regex OwnNames { get; }

    /// <summary>A game has one request under way, one line to the tribe map and one to the chat, and for a while those that broke.</summary>
    const int MostAtOnce = 100;

    /// <summary>What one player sends without waiting for answers must not fill the memory that all share.</summary>
    public static PartitionedRateLimiter<HttpContext> Limit(Tokens tokens) => PartitionedRateLimiter.Create<HttpContext, string>(http =>
    {
        var proof = http.Request.Headers.Authorization.ToString();
        return (tokens.Check(proof) ?? tokens.Check($"Bearer {proof}")) is { } player
            ? RateLimitPartition.GetConcurrencyLimiter(player, _ => new() { PermitLimit = MostAtOnce })
            : RateLimitPartition.GetNoLimiter("");
    });

    public static bool IsWelcome(HttpRequest request) => OwnNames.IsMatch(request.Host.Host) && !request.Headers.ContainsKey("Origin");
}
