using System.Net;
using System.Net.Http.Headers;
using System.Text;

namespace Tests;

public record Answer(HttpStatusCode Status, string Text)
{
    public JObject Json => Status == HttpStatusCode.OK ? Game.Json.ReadObject(Text) : throw new InvalidOperationException(ToString());

    public override string ToString() => $"{Status}: {Text}";

    public string Refusal => $"{(int)Status} {Text}".Trim();
}

/// <summary>Somebody who plays over HTTP, as the client does.</summary>
public class TestPlayer(TestServer server)
{
    public string Identity { get; set; } = "";
    public string Secret { get; private set; } = "";
    public string Token { get; set; } = "";
    public string? UserId { get; set; }
    public string? TribeId { get; set; }
    public string Device { get; set; } = "device";
    public int CheckSum { get; set; }

    /// <summary>As at each start of the game.</summary>
    public async Task Prove()
    {
        using var proof = new StringContent(new JObject { ["id"] = Identity, ["secret"] = Secret }.ToString());
        using var reply = await server.Http.PostAsync(server.Address("identity", "token"), proof);
        Token = (string)JObject.Parse(await reply.Content.ReadAsStringAsync())["token"]!;
    }

    public static async Task<TestPlayer> SignUp(TestServer server, bool hasLearnt = true)
    {
        var player = new TestPlayer(server);
        using var reply = await server.Http.PostAsync(server.Address("identity", "guest"), null);
        var guest = JObject.Parse(await reply.Content.ReadAsStringAsync());
        (player.Identity, player.Secret, player.Token) = ((string)guest["id"]!, (string)guest["secret"]!, (string)guest["token"]!);
        player.UserId = (string?)(await player.Do("user/sign-up", new { username = "Ada", authInfo = new { } }))["Id"];
        // Otherwise everything at home starts over at the next sign-in.
        if (hasLearnt) await player.Do("user/tutorial-claim", new { type = 0 });
        return player;
    }

    /// <summary>For requests that must succeed.</summary>
    public async Task<JObject> Do(string path, object? body = null) => (await Ask(path, body)).Json;

    public Task<Answer> Ask(string path, object? body = null, Guid? key = null) => Send(path, JObject.FromObject(new
    {
        UserId,
        TribeId,
        Version = "1.0",
        DeviceId = Device,
        AuthToken = Identity,
        DataVersionCheckSum = CheckSum,
        Body = body ?? new { },
    }).ToString(), key);

    public async Task<Answer> Send(string path, string text, Guid? key = null)
    {
        using var request = new HttpRequestMessage(HttpMethod.Put, server.Address("api", path))
        {
            Content = new StringContent(text, Encoding.UTF8, "application/json"),
        };
        if (Token != "") request.Headers.Authorization = new AuthenticationHeaderValue("Bearer", Token);
        request.Headers.Add("X-API-KEY", (string)server.Addresses["key"]!);
        request.Headers.Add("Idempotency-Key", $"{key ?? Guid.NewGuid()}");
        using var reply = await server.Http.SendAsync(request);
        return new Answer(reply.StatusCode, await reply.Content.ReadAsStringAsync());
    }

    /// <summary>The whole record, as a client that starts anew gets it.</summary>
    public async Task<User> SignIn() =>
        Json.Read<User>((await Ask("user/sign-in", new { lastSessionTime = 0, language = "English" })).Json.ToString())!;
}
