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
public class GameApi(Database database, Identities identities, Tokens tokens, DesignData design, string apiKey, ILogger log)
{
    const string StaticData = "data/get-static-data";
    const int MostTries = 20;

    static readonly string[] _withoutPlayer = ["user/sign-up", "user/account-check"];
    static readonly string[] _fromAnyDevice = ["user/sign-in", "user/account-change-device"];

    readonly Doors _doors = new();
    readonly Players _players = new(database);
    readonly Replies _replies = new(database);
    readonly Dictionary<string, Operation> _operations = [];

    public void Map(IEndpointRouteBuilder routes)
    {
        AccountOperations.AddTo(_operations, _players, identities);
        ProfileOperations.AddTo(_operations, _players);
        NestOperations.AddTo(_operations);
        EggOperations.AddTo(_operations);
        FeverOperations.AddTo(_operations);
        CreatureOperations.AddTo(_operations);
        IceBoxOperations.AddTo(_operations);
        CemeteryOperations.AddTo(_operations);
        HomeOperations.AddTo(_operations);
        MailboxOperations.AddTo(_operations);
        QuestOperations.AddTo(_operations);
        AttendanceOperations.AddTo(_operations);
        SelectionOperations.AddTo(_operations);
        Passes.AddTo(_operations);
        EventOperations.AddTo(_operations);
        routes.MapPut("/api/{**path}", Answer);
    }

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
        else if (_operations.TryGetValue(path, out var operation))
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

        for (var tries = 0; tries < MostTries; tries++)
        {
            if (_replies.Find(identity, key) is { } stored) return stored;
            var (reply, call) = Act(path, operation, text, identity);
            if (await TryStore(identity, key, reply, call)) return reply;
        }
        throw new InvalidOperationException($"{path}: the player changed {MostTries} times meanwhile");
    }

    /// <summary>The call is null when nothing of it may be stored.</summary>
    (Reply, Call?) Act(string path, Operation operation, string text, string identity)
    {
        try
        {
            var call = Open(Envelope.Read(text), path, identity);
            operation(call);
            return (Reply.Success(call.Finish()), call);
        }
        catch (Refusal refusal)
        {
            return (Refuse(path, refusal), null);
        }
    }

    Call Open(Envelope sender, string path, string identity)
    {
        if (sender.AuthToken != identity) throw new Refusal(NetworkErrorCode.AuthError, "the envelope names another identity");
        if (_doors.IsTooOld(sender.Version)) throw new Refusal(NetworkErrorCode.VersionNotMatched, $"version {sender.Version} is too old");
        var document = _withoutPlayer.Contains(path) ? null : FindPlayer(sender, path, identity);
        if (sender.DataVersionCheckSum != 0 && sender.DataVersionCheckSum != design.CheckSum)
            throw new Refusal(NetworkErrorCode.DataVersionNotMathced, "the design data changed");
        var call = new Call(sender, identity, document, TimeManager.CurrentTime);
        if (document is not null) Calendar.BringUpToNow(document, call.Now);
        return call;
    }

    PlayerDocument? FindPlayer(Envelope sender, string path, string identity)
    {
        var document = sender.UserId is null ? null : _players.Find(sender.UserId);
        if (document is null && path == "user/sign-in")
        {
            // Signing in makes a missing player, unless the identity has another one.
            document = _players.FindOf(identity);
            if (document is null) return null;
        }
        if (document is null) throw new Refusal(NetworkErrorCode.UserNotFound, "no such player");
        if (document.Identity != identity) throw new Refusal(NetworkErrorCode.LoginError, "the player belongs to another identity");
        if (document.Ban != 0) throw new Refusal(NetworkErrorCode.BannedUser, "banned", document.Ban.ToString(CultureInfo.InvariantCulture));
        if (!_fromAnyDevice.Contains(path) && document.Player.DeviceId != sender.DeviceId)
            throw new Refusal(NetworkErrorCode.DuplicateLogin, "another device has taken the account");
        return document;
    }

    /// <summary>False when somebody else was faster and everything has to be looked at again.</summary>
    async Task<bool> TryStore(string identity, Guid key, Reply reply, Call? call)
    {
        var store = call switch
        {
            { IsDeleted: true } => sql => Forget(sql, call),
            { Document: { } document } => Players.Save(document, call.After),
            _ => _ => { },
        };
        try
        {
            await database.Write(sql =>
            {
                store(sql);
                Replies.Save(sql, identity, key, reply, TimeManager.CurrentTime);
            });
            if (call is { Document: { } stored, IsDeleted: false }) _players.Keep(stored, call.After);
            return true;
        }
        catch (ChangedMeanwhile)
        {
            return false;
        }
        catch (SqliteException fault) when (fault.IsTaken)
        {
            return false;
        }
    }

    static void Forget(SqliteConnection sql, Call call)
    {
        Players.Delete(sql, call.Document!);
        Replies.Forget(sql, call.Identity);
        Identities.Delete(sql, call.Identity);
    }

    Reply Refuse(string path, Refusal refusal)
    {
        log.LogInformation("{Path} refused: {Code}, {Why}", path, refusal.Code, refusal.Message);
        return Reply.Refusal(refusal);
    }
}
