using System.Net;
using System.Text;

namespace Server.Tests;

public class RefusalTests(TestServer server) : IClassFixture<TestServer>
{
    [Fact]
    public async Task Nobody_gets_in_without_a_token_of_this_server()
    {
        var ada = await TestPlayer.SignUp(server);
        var good = ada.Token;
        // Another subject under the old signature.
        var parts = good.Split('.');
        var forged = $"{parts[0]}.{Convert.ToBase64String("""{"sub":"somebody"}"""u8).TrimEnd('=')}.{parts[2]}";
        foreach (var token in new[] { "", "x", "a.b.c", good[..^2], forged, $"{parts[0]}..{parts[2]}" })
        {
            ada.Token = token;
            Assert.Equal(HttpStatusCode.Unauthorized, (await ada.Ask("user/resume-game")).Status);
        }
        ada.Token = good;
        await ada.Do("user/resume-game");
    }

    [Fact]
    public async Task Nobody_plays_for_another()
    {
        var (ada, eve) = (await TestPlayer.SignUp(server), await TestPlayer.SignUp(server));
        eve.UserId = ada.UserId;
        Assert.Equal("417 10104", (await eve.Ask("user/resume-game")).Refusal);
        eve.UserId = $"{Guid.NewGuid()}";
        Assert.Equal("417 10101", (await eve.Ask("user/resume-game")).Refusal);
        eve.Identity = ada.Identity;
        Assert.Equal("417 10401", (await eve.Ask("user/resume-game")).Refusal);
        Assert.Equal(HttpStatusCode.NotFound, (await ada.Ask("user/fly")).Status);
    }

    [Fact]
    public async Task Who_is_banned_while_playing_hears_the_reason()
    {
        var eve = await TestPlayer.SignUp(server);
        await eve.Do("user/resume-game");
        using (var file = server.OpenFile()) file.Execute("UPDATE player SET ban = 3 WHERE id = $1", eve.UserId);
        Assert.Equal("417 10103-3", (await eve.Ask("user/resume-game")).Refusal);
    }

    /// <summary>Requests as no client sends them. Each is refused, and the server plays on.</summary>
    [Fact]
    public async Task Rubbish_is_refused_and_harms_nobody()
    {
        var ada = await TestPlayer.SignUp(server);
        var chance = new Random(1);
        string[] paths =
        [
            "user/nest-set", "user/nest-add", "user/egg-hatch", "user/egg-save", "user/character-freeze", "user/character-revive",
            "user/fever", "user/green-pheromone-use", "user/nest-boost-pheromone", "user/home-skin-change", "user/name-change",
        ];
        object?[] values =
        [
            null, -1, 0, 1, 2, long.MaxValue, 1e300, true, "", "'; DROP TABLE player; --", new int[3], new[] { int.MaxValue }, new int[2000],
            new { Item1 = 1 }, new[] { new { Item1 = 1, Item2 = 9, Item3 = -9 } }, new Dictionary<string, object> { ["x"] = 1, ["1"] = true },
        ];
        string[] keys =
        [
            "id", "ids", "pos", "type", "name", "nestInfo", "reward", "useTicket", "log", "first", "unitId1", "unitId2", "hpUnit",
        ];
        for (var i = 0; i < 300; i++)
        {
            var body = keys.ToDictionary(key => key, _ => chance.GetItems(values, 1)[0]);
            var answer = await ada.Ask(chance.GetItems(paths, 1)[0], body);
            Assert.True(answer.Status is HttpStatusCode.OK or HttpStatusCode.ExpectationFailed, $"{answer} for {JObject.FromObject(body)}");
        }
        foreach (var text in new[] { "", "null", "[]", "{", "{}", """{"Body":[]}""", new string('[', 100_000), new string(' ', (1 << 20) + 1) })
            Assert.Equal("417 10001", (await ada.Send("user/resume-game", text)).Refusal);

        Assert.Equal("Ada", (await ada.SignIn()).UserName);
        Assert.DoesNotContain(server.Log, line => line.StartsWith("fail") || line.Contains(ada.Token));
    }

    [Fact]
    public async Task The_services_around_the_game_refuse_rubbish_too()
    {
        using var large = new HttpRequestMessage(HttpMethod.Post, server.Address("gateway", "identity/token"));
        large.Content = new ByteArrayContent(new byte[(1 << 20) + 1]);
        // Whoever sends it all at once may find the line closed before the answer is read.
        large.Headers.ExpectContinue = true;
        using (var refusal = await server.Http.SendAsync(large)) Assert.Equal(HttpStatusCode.RequestEntityTooLarge, refusal.StatusCode);

        string[] bodies =
        [
            "", "null", "[]", "{", """{"id":{},"secret":[]}""", """{"id":1,"secret":2}""", """{"type":1,"email":{},"password":[]}""",
            """{"type":9e99,"email":"a@b","password":"x"}""", "ProductId=%ZZ&Receipt=%00&TransactionId='--", new string('[', 100_000),
        ];
        string[] kinds = ["application/json", "application/x-www-form-urlencoded", "multipart/form-data", "multipart/form-data; boundary=x"];
        string[] services = ["identity/token", "identity/sign-in", "identity/link", "purchases/sell", "purchases/receipt/validate"];
        foreach (var service in services)
            foreach (var body in bodies)
                foreach (var kind in kinds)
                {
                    using var content = new ByteArrayContent(Encoding.UTF8.GetBytes(body));
                    content.Headers.TryAddWithoutValidation("Content-Type", kind);
                    using var reply = await server.Http.PostAsync(server.Address("gateway", service), content);
                    Assert.True((int)reply.StatusCode is >= 400 and < 500,
                        $"{service} answers {reply.StatusCode} to {kind}: {body[..Math.Min(50, body.Length)]}");
                }
        Assert.DoesNotContain(server.Log, line => line.StartsWith("fail"));
    }

    /// <summary>The game lets nobody type them, and they would be at work in everybody's texts.</summary>
    [Theory]
    [InlineData("<b>Ana", "bAna")]
    [InlineData("An\na", "Ana")]
    [InlineData("An\u200ba", "Ana")]
    public async Task Marks_and_line_breaks_are_no_part_of_a_name(string typed, string kept)
    {
        var ada = await TestPlayer.SignUp(server);
        Assert.Equal(kept, (string?)(await ada.Do("user/name-change", new { name = typed, first = true }))["UserName"]);
        Assert.Equal("417 10001", (await ada.Ask("user/tag-set-name", new { tag = 0, name = "<\n>" })).Refusal);
        Assert.False((bool?)(await ada.Do("tribe/verify-name", new { name = typed }))["valid"]);
    }

    [Fact]
    public async Task Too_large_values_are_refused_and_others_are_shown_whole()
    {
        var ada = await TestPlayer.SignUp(server);
        Assert.Equal("417 10001", (await ada.Ask("user/myzorvik-set", new { id = System.Numerics.BigInteger.Pow(10, 30) })).Refusal);
        Assert.Equal("417 10001", (await ada.Ask("user/name-change", new { name = new string('a', 900_000), first = true })).Refusal);
        Assert.Equal(ada.UserId, (string?)(await ada.Do("user/get-user", new { id = ada.UserId }))["otherUser"]!["Id"]);
    }
}
