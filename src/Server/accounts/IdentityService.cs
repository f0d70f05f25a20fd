using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Routing;
using Newtonsoft.Json.Linq;

namespace Server;

/// <summary>Signs people in and hands out the tokens by which the game API knows them.</summary>
public class IdentityService(Identities identities, Tokens tokens)
{
    public void Map(IEndpointRouteBuilder routes)
    {
        routes.MapPost("/identity/guest", async http => await Prove(http, await identities.AddGuest()));
        routes.MapPost("/identity/token", Renew);
        routes.MapPost("/identity/sign-in", SignIn);
        routes.MapPost("/identity/link", Link);
        routes.MapDelete("/identity", Delete);
    }

    Task Prove(HttpContext http, Identities.Proof proof, string? email = null)
    {
        var reply = new JObject { ["id"] = proof.Id, ["secret"] = proof.Secret, ["token"] = tokens.Make(proof.Id) };
        if (email is not null) reply["email"] = email;
        return http.Reply(reply);
    }

    async Task Renew(HttpContext http)
    {
        var body = await http.ReadObject();
        if (!Guid.TryParse(body?.Text("id"), out var id) || body.Text("secret") is not { Length: >= 32 and <= 200 } secret)
            http.Response.StatusCode = StatusCodes.Status400BadRequest;
        else if (!await identities.IsRight(new Identities.Proof(id.ToString(), secret)))
            http.Response.StatusCode = StatusCodes.Status401Unauthorized;
        else
            await http.Reply(new JObject { ["token"] = tokens.Make(id.ToString()) });
    }

    record Account(int Type, string Email, string Password);

    /// <summary>Null when it is none, and then the caller has been told.</summary>
    static async Task<Account?> ReadAccount(HttpContext http)
    {
        var body = await http.ReadObject();
        if (body?["type"] is JValue { Value: 1L or 2L } type
            && body.Text("email") is { Length: >= 3 and <= 200 } email && email.Contains('@')
            && body.Text("password") is { Length: >= 1 and <= 200 } password)
            return new Account((int)type, email.Trim().ToLowerInvariant(), password);
        http.Response.StatusCode = StatusCodes.Status400BadRequest;
        return null;
    }

    async Task SignIn(HttpContext http)
    {
        if (await ReadAccount(http) is not { } account) return;
        if (await identities.SignIn(account.Type, account.Email, account.Password) is { } proof)
            await Prove(http, proof, account.Email);
        else
            http.Response.StatusCode = StatusCodes.Status401Unauthorized;
    }

    async Task Link(HttpContext http)
    {
        if (Caller(http) is not { } id || await ReadAccount(http) is not { } account) return;
        if (await identities.Link(id, account.Type, account.Email, account.Password))
            await http.Reply(new JObject { ["id"] = id, ["email"] = account.Email });
        else
            http.Response.StatusCode = StatusCodes.Status409Conflict;
    }

    async Task Delete(HttpContext http)
    {
        if (Caller(http) is { } id) await identities.Delete(id);
    }

    string? Caller(HttpContext http)
    {
        var id = tokens.Check(http.Request.Headers.Authorization);
        if (id is null) http.Response.StatusCode = StatusCodes.Status401Unauthorized;
        return id;
    }
}
