using System.Globalization;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Routing;
using Microsoft.Data.Sqlite;
using Microsoft.Extensions.Logging;
using Newtonsoft.Json.Linq;

namespace Server;

/// <summary>Changes the player, or ends with a <see cref="Refusal"/>.</summary>
public delegate void Operation(Call call);

/// <summary>
/// Every request of the game passes through here: who asks, was it answered before, may it be, then act, and store
/// player and reply together.
/// </summary>
public class GameApi(Database database, Archive archive, Identities identities, Tokens tokens, DesignData design, string apiKey, Notices notices, ILogger log)
{
    const string StaticData = "data/get-static-data";

    static readonly string[] _withoutPlayer = ["user/sign-up", "user/account-check"];
    static readonly string[] _fromAnyDevice = ["user/sign-in", "user/account-change-device"];

    readonly Doors _doors = new();
    readonly Turns _turns = new();
    readonly Replies _replies = new(database);

    public void Map(IEndpointRouteBuilder routes) => routes.MapPut("/api/{**path}", Answer);

    async Task Answer(HttpContext http)
    {
        if (_doors.ClosedUntil is { } end)
        {
            http.Response.StatusCode = StatusCodes.Status503ServiceUnavailable;
            await http.Reply(new JObject { ["endTime"] = end.ToString("O") });
            return;
        }
        var path = http.Request.RouteValues["path"] as string ?? "";
        var identity = tokens.Check(http.Request.Headers.Authorization);
        if (!Tokens.Same(http.Request.Headers["X-API-KEY"].ToString(), apiKey) || (identity is null && path != StaticData))
            http.Response.StatusCode = StatusCodes.Status401Unauthorized;
        else if (path == StaticData)
            await design.Reply.Send(http.Response);
        else if (Operations.All.TryGetValue(path, out var operation))
            await (await Answer(http, path, operation, identity!)).Send(http.Response);
        else
            await http.ReplyNothing(log);
    }

    async Task<Reply> Answer(HttpContext http, string path, Operation operation, string identity)
    {
        string text;
        try
        {
            text = await http.ReadText();
        }
        catch (BadHttpRequestException fault)
        {
            return Refuse(path, Refusal.Wrong(fault.Message));
        }
        if (!Guid.TryParse(http.Request.Headers["Idempotency-Key"], out var key))
            return Refuse(path, Refusal.Wrong("the idempotency key is missing"));

        var known = http.Request.Headers["State"].ToString();
        return await _turns.Take(identity, async () =>
        {
            var outcome = await archive.Change(desk => Act(desk, path, operation, text, identity, key, known),
                (sql, outcome) => Store(sql, outcome, identity, key));
            if (outcome.Call is { IsDeleted: true } call) Forget(call.Player.Id);
            // Nobody waits for the others to hear of it.
            if (outcome.Call is { MainPrize: { } prize } winner) _ = notices.TellOfPrize(winner.Player.UserName, prize);
            if (outcome.Call is { Unaware: { Count: > 0 } unaware }) _ = notices.AskToSync([.. unaware]);
            if (outcome.Call is { State: { } state }) http.Response.Headers["State"] = state;
            return outcome.Reply;
        });
    }

    void Forget(string player)
    {
        archive.Forget(player);
        try
        {
            database.Forget();
        }
        catch (Exception full) when (full is SqliteException or IOException)
        {
            // The player is gone from the records in any case, and from the copy with the next one.
            log.LogWarning("The copies still know who has left: {Why}", full.Message);
        }
    }

    /// <summary>What became of a request. A repeated one has been stored with its first answer.</summary>
    sealed record Outcome(Reply Reply, Call? Call = null, bool IsStored = false);

    Outcome Act(Desk desk, string path, Operation operation, string text, string identity, Guid key, string known)
    {
        if (_replies.Find(identity, key) is { } stored) return new(stored, IsStored: true);
        Call? call = null;
        try
        {
            call = Open(desk, Envelope.Read(text), path, identity, known);
            operation(call);
            return new(Reply.Success(call.Finish()), call);
        }
        catch (Refusal refusal)
        {
            // Nothing stays of what it had begun.
            desk.Drop();
            var reply = Refuse(path, refusal);
            return refusal.EndsTheGame && call is { IsBehind: true }
                ? Act(desk, path, late => late.GiveNothing(), text, identity, key, known)
                : new(reply);
        }
    }

    Call Open(Desk desk, Envelope sender, string path, string identity, string known)
    {
        if (sender.AuthToken != identity) throw new Refusal(NetworkErrorCode.AuthError, "the envelope names another identity");
        if (_doors.IsTooOld(sender.Version)) throw new Refusal(NetworkErrorCode.VersionNotMatched, $"version {sender.Version} is too old");
        var document = _withoutPlayer.Contains(path) ? null : FindPlayer(desk, sender, path, identity);
        if (sender.DataVersionCheckSum != 0 && sender.DataVersionCheckSum != design.CheckSum)
            throw new Refusal(NetworkErrorCode.DataVersionNotMathced, "the design data changed");
        var call = new Call(sender, identity, document, TimeManager.CurrentTime, desk, identities)
        {
            IsBehind = known != "" && document is not null && known != $"{document.Version}",
        };
        if (document is not null)
        {
            Calendar.BringUpToNow(desk, document, call.Now);
            Expeditions.BringUpToNow(document, call.Now);
            Belonging.Greet(desk, document, call.Now);
        }
        return call;
    }

    static PlayerDocument? FindPlayer(Desk desk, Envelope sender, string path, string identity)
    {
        var document = sender.UserId is null ? null : desk.Find(sender.UserId);
        if (path == "user/sign-in" && document?.Identity != identity)
        {
            // Signing in gives the identity's own player, whatever the client believes. Only if there is none, a missing one is made.
            if (desk.FindOf(identity) is { } own) document = own;
            else if (document is null) return null;
        }
        if (document is null) throw new Refusal(NetworkErrorCode.UserNotFound, "no such player");
        if (document.Identity != identity) throw new Refusal(NetworkErrorCode.LoginError, "the player belongs to another identity");
        if (document.Ban != 0) throw new Refusal(NetworkErrorCode.BannedUser, "banned", document.Ban.ToString(CultureInfo.InvariantCulture));
        if (!_fromAnyDevice.Contains(path) && document.Player.DeviceId != sender.DeviceId)
            throw new Refusal(NetworkErrorCode.DuplicateLogin, "another device has taken the account");
        return document;
    }

    static void Store(SqliteConnection sql, Outcome outcome, string identity, Guid key)
    {
        if (outcome.IsStored) return;
        if (outcome.Call is { IsDeleted: true } call)
        {
            Players.Delete(sql, call.Player.Id);
            ChatStore.Delete(sql, call.Player.Id);
            Replies.Forget(sql, identity);
            Identities.Delete(sql, identity);
        }
        Replies.Save(sql, identity, key, outcome.Reply, TimeManager.CurrentTime);
    }

    Reply Refuse(string path, Refusal refusal)
    {
        log.LogInformation("{Path} refused: {Code}, {Why}", path, refusal.Code, refusal.Message);
        return Reply.Refusal(refusal);
    }
}
