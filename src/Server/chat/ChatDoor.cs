using System.Security.Claims;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Http;
using Zorvik.Chat.Constants;

namespace Server;

/// <summary>Lets those into the chat whose token proves the player they name.</summary>
public class ChatDoor(Tokens tokens, Archive archive)
{
    public const string Path = "/chatHub";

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
            return next(http);
        });
        app.MapHub<ChatHub>(Path);
    }
}
