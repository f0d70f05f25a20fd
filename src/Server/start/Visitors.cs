using System.Text.RegularExpressions;
using Microsoft.AspNetCore.Http;

namespace Server;

/// <summary>Turns away web pages: a browser on this machine would carry their requests here as if they were the game's.</summary>
public static partial class Visitors
{
    [GeneratedRegex(@"^(127\.0\.0\.1|localhost|\[::1\]|tribe-[a-z0-9]+\.zz)$", RegexOptions.IgnoreCase)]
    private static partial Regex OwnNames { get; }

    public static bool IsWelcome(HttpRequest request) => OwnNames.IsMatch(request.Host.Host) && !request.Headers.ContainsKey("Origin");
}
