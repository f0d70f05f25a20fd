using System.Diagnostics;

namespace Server.Tests;

public class AccountTests(TestServer server) : IClassFixture<TestServer>
{
    [Fact]
    public async Task Who_signs_up_is_the_same_player_after_a_restart()
    {
        var ada = await TestPlayer.SignUp(server);
        await ada.Do("user/name-change", new { name = "Lovelace", first = true });

        server.Kill();
        await server.Start();

        var record = await ada.SignIn();
        Assert.Equal((ada.UserId, "Lovelace"), (record.Id, record.UserName));
        Assert.Equal(2, record.EggDatas.Count);
    }

    [Fact]
    public async Task Signing_up_again_brings_the_account_back_and_checking_finds_it()
    {
        var ada = await TestPlayer.SignUp(server);
        var again = await ada.Do("user/sign-up", new { username = "Somebody", authInfo = new { } });
        Assert.Equal((ada.UserId, "Ada"), ((string?)again["Id"], (string?)again["UserName"]));

        var found = await ada.Do("user/account-check", new { authInfo = new { } });
        Assert.Equal(ada.UserId, (string?)found["User"]!["Id"]);
    }

    [Fact]
    public async Task A_client_outlives_the_server_that_forgot_it()
    {
        var ada = await TestPlayer.SignUp(server);
        await ada.Do("user/account-delete-user", new { authToken = ada.Identity });
        Assert.Equal("null", (await ada.Ask("user/account-check", new { authInfo = new { } })).Text);
        Assert.Equal("417 10401", (await ada.Ask("user/sign-in", new { lastSessionTime = 0, language = "English" })).Refusal);

        await ada.Prove();
        var record = await ada.SignIn();
        Assert.Equal(record.InviteCode, record.UserName);
        // Nobody chooses an id: it might be that of a tribe, or of a gift.
        Assert.NotEqual(ada.UserId, record.Id);
    }

    [Fact]
    public async Task Sheets_travel_with_a_sum_that_later_requests_must_know()
    {
        var ada = await TestPlayer.SignUp(server);
        var sheets = new DataRepository();
        Assert.True(sheets.Apply((await ada.Do("data/get-static-data")).ToString()));

        ada.CheckSum = sheets.CheckSum;
        await ada.Do("user/resume-game");
        ada.CheckSum++;
        Assert.Equal("417 10202", (await ada.Ask("user/resume-game")).Refusal);
    }

    [Fact]
    public async Task A_second_device_takes_the_account_over()
    {
        var ada = await TestPlayer.SignUp(server);
        ada.Device = "other";
        Assert.Equal("device", (await ada.SignIn()).DeviceId);
        Assert.Equal("417 10102", (await ada.Ask("user/resume-game")).Refusal);
        await ada.Do("user/account-change-device");
        await ada.Do("user/resume-game");
    }

    [Fact]
    public async Task Old_versions_stay_out_and_during_maintenance_everybody_does()
    {
        var ada = await TestPlayer.SignUp(server);
        server.Kill();
        server.Settings["ZORVIK_LOWEST_VERSION"] = "1.1";
        await server.Start();
        Assert.Equal("417 10201", (await ada.Ask("user/resume-game")).Refusal);

        server.Kill();
        server.Settings["ZORVIK_MAINTENANCE_UNTIL"] = "2027-01-31T13:00:00Z";
        await server.Start();
        Assert.Equal(503, (int)(await ada.Ask("user/resume-game")).Status);

        server.Kill();
        server.Settings.Clear();
        await server.Start();
        await ada.Do("user/resume-game");
    }

    [Fact]
    public async Task A_second_start_on_the_same_folder_names_the_running_server() =>
        Assert.Equal(server.Addresses, await server.StartAgain(), JToken.EqualityComparer);

    [Fact]
    public async Task Looks_of_the_profile_come_off_and_only_ones_own_go_on()
    {
        var ada = await TestPlayer.SignUp(server);
        var frame = (int)ProfileSkinType.ProfileFrame;
        Assert.Equal("417 10001", (await ada.Ask("user/profile-skin-change", new { type = frame, id = 5 })).Refusal);
        var bare = await ada.Do("user/profile-skin-change", new { type = frame, id = 0 });
        Assert.Equal(0, (int)bare["ProfileSkin"]!["Slots"]![$"{frame}"]!);
    }

    [Fact]
    public async Task Whoever_opens_the_game_again_at_once_is_not_sent_to_the_server_that_ends()
    {
        // Any process may be the game.
        var game = new TestServer();
        await game.Start();
        var before = new TestServer { Parent = (int)game.Addresses["pid"]! };
        await before.Start();
        // It takes its time to end.
        Signal("STOP");
        game.Kill();
        var next = before.StartAgain();
        await Task.WhenAny(next, Task.Delay(1000));
        Signal("CONT");
        Assert.NotEqual((int)before.Addresses["pid"]!, (int)(await next)["pid"]!);
        await before.End();

        void Signal(string name) => Process.Start("kill", [$"-{name}", $"{before.Addresses["pid"]}"]).WaitForExit();
    }

    [Fact]
    public async Task An_e_mail_leads_back_to_the_guest_who_took_it_and_to_nobody_else()
    {
        var (ada, eve) = (await TestPlayer.SignUp(server), await TestPlayer.SignUp(server));
        Assert.Equal("417 10401", (await ada.Ask("user/account-link", new { authInfo = new { } })).Refusal);

        Assert.Equal(200, await Ask("link", "Ada@Cave.org", "stone", ada.Token));
        Assert.True((bool)(await ada.Do("user/account-link", new { authInfo = new { } }))["AccountLink"]!);
        Assert.Single((await ada.Do("user/quest-claim", new { id = 1013 }))["OtherRewardDatas"]!);
        Assert.Equal(409, await Ask("link", "ada@cave.org", "wood", eve.Token));
        Assert.Equal(401, await Ask("link", "eve@cave.org", "wood", "nobody"));
        // The game was closed before it could tell the game server.
        Assert.Equal(200, await Ask("link", "eve@cave.org", "wood", eve.Token));
        Assert.True((await eve.SignIn()).AccountLink);

        Assert.Equal(401, await Ask("sign-in", "ada@cave.org", "wood"));
        Assert.Equal(200, await Ask("sign-in", "ada@cave.org", "stone"));
        Assert.Equal(ada.Identity, (string?)_answer!["id"]);
        Assert.Equal(200, await Ask("sign-in", "new@cave.org", "wood"));
        Assert.NotEqual(ada.Identity, (string?)_answer["id"]);
        // Without a player it is nobody's yet, whoever has looked for one there.
        Assert.Equal(200, await Ask("link", "new@cave.org", "stick", eve.Token));
        Assert.Equal(401, await Ask("sign-in", "new@cave.org", "stone"));
        Assert.DoesNotContain(server.Log, line => line.Contains("cave.org") || line.Contains("stone"));
    }

    JObject? _answer;

    async Task<int> Ask(string service, string email, string password, string? token = null)
    {
        using var request = new HttpRequestMessage(HttpMethod.Post, server.Address("identity", service))
        {
            Content = new StringContent(JObject.FromObject(new { type = 1, email, password }).ToString()),
        };
        if (token is not null) request.Headers.Add("Authorization", $"Bearer {token}");
        using var reply = await server.Http.SendAsync(request);
        if (reply.IsSuccessStatusCode) _answer = JObject.Parse(await reply.Content.ReadAsStringAsync());
        return (int)reply.StatusCode;
    }
}
