using System.Net;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Server;

namespace Game.Tests;

/// <summary>Answers requests at once with what a test has prepared, or else with an empty reply.</summary>
public sealed class CannedServer : HttpMessageHandler
{
    const HttpStatusCode Refused = HttpStatusCode.ExpectationFailed;

    readonly Dictionary<string, (HttpStatusCode Status, string Text)> _answers = [];
    PlayerDocument? _document;

    /// <summary>The player as the server knows it, once it keeps one.</summary>
    public User Player => _document!.Player;

    /// <summary>What the players share.</summary>
    public Desk Desk { get; } = new();

    public PlayerNotes Notes => _document!.Notes;

    /// <summary>What has been asked so far, in order.</summary>
    public List<(string Path, JObject Body)> Asked { get; } = [];

    public void Answer(string path, object reply) => _answers[path] = (HttpStatusCode.OK, JObject.FromObject(reply).ToString(Formatting.None));

    public void Answer(string path, int status, string text) => _answers[path] = ((HttpStatusCode)status, text);

    public void Refuse(string path, int code = 1) => _answers[path] = (Refused, $"{code}");

    /// <summary>Nothing is prepared for it any more.</summary>
    public void Forget(string path) => _answers.Remove(path);

    /// <summary>From now on the game's own server answers for the player as it stands, wherever nothing else was prepared.</summary>
    public void KeepPlayer() => Keep(new PlayerDocument(Records.Write(User.Me), "{}", null, 0, 1));

    void Keep(PlayerDocument document) => Desk.Add(_document = document);

    /// <summary>Somebody else who plays on the same server, and well.</summary>
    public PlayerDocument Invite(string name)
    {
        var document = new PlayerDocument(NewPlayers.Make(name, name, new Envelope(name, "1.0", "device", "identity", 0, null, new Body([]))), name);
        document.Player.CreatedDate = TimeManager.CurrentTime.AddDays(-30);
        document.Player.Record.BestLevel = 80;
        Desk.Add(document);
        return document;
    }

    /// <summary>What the others do meanwhile.</summary>
    public JObject Act(PlayerDocument player, string path, object body)
    {
        var envelope = new Envelope(player.Player.Id, "1.0", "device", "identity", 0, player.Player.TribeId, new Body(JObject.FromObject(body)));
        var call = new Call(envelope, "identity", player, TimeManager.CurrentTime, Desk);
        Operations.All[path](call);
        return Json.ReadObject(call.Finish());
    }

    (HttpStatusCode Status, string Text) Ask(PlayerDocument document, string path, string text)
    {
        var call = new Call(Envelope.Read(text), "", document, TimeManager.CurrentTime, Desk);
        ContestOperations.PayOut(Desk, document, TimeManager.CurrentTime);
        EventRecords.BringUpToNow(document.Player, document.Notes);
        Expeditions.BringUpToNow(document, TimeManager.CurrentTime);
        try
        {
            Operations.All[path](call);
            var reply = call.Finish();
            document.Accept(call.After);
            return (HttpStatusCode.OK, reply);
        }
        catch (Refusal refusal)
        {
            Keep(new PlayerDocument(Difference.Join(document.Stored.Members), document.Stored.Notes, null, 0, 1));
            return (Refused, $"{(int)refusal.Code}");
        }
    }

    protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancel)
    {
        var path = request.RequestUri!.AbsolutePath.Trim('/');
        var sent = await request.Content!.ReadAsStringAsync(cancel);
        Asked.Add((path, (JObject)JObject.Parse(sent)["Body"]!));
        var (status, text) = _answers.TryGetValue(path, out var prepared) ? prepared
            : _document != null && Operations.All.ContainsKey(path) ? Ask(_document, path, sent) : (HttpStatusCode.OK, "{}");
        return new HttpResponseMessage(status) { Content = new StringContent(text) };
    }
}
