namespace Server.Tests;

/// <summary>The line to a field, used well and badly.</summary>
public sealed class HubTests(TestServer server) : IClassFixture<TestServer>
{
    const int FieldIndex = 7;

    [Theory]
    [InlineData("03", true)]
    [InlineData("13", false)]
    [InlineData("26", false)]
    [InlineData("-01", false)]
    public async Task Fields_that_are_open_let_players_in(string field, bool isOpen)
    {
        var player = await TestPlayer.SignUp(server);
        await using var guest = new FieldGuest(server, player.Token, field);
        Assert.Equal(isOpen, await guest.Ask<FieldJoinResult?>(HubMethod.JoinAsync) is { HasBaseOnThieField: true });
        if (!isOpen) await Assert.ThrowsAsync<InvalidOperationException>(() => guest.Ask<FieldDetails>(HubMethod.GetFieldDetailsAsync));
    }

    [Fact]
    public async Task Strangers_stay_outside()
    {
        await using var guest = new FieldGuest(server, "nobody", "03");
        Assert.Equal(Grpc.Core.StatusCode.Unauthenticated, (await Assert.ThrowsAsync<Grpc.Core.RpcException>(() => guest.Reading)).StatusCode);
    }

    [Fact]
    public async Task A_second_line_of_a_player_ends_the_first()
    {
        var player = await TestPlayer.SignUp(server);
        await using var first = await FieldGuest.Join(server, player, FieldIndex);
        await using var second = await FieldGuest.Join(server, player, FieldIndex);
        await first.Reading.WaitAsync(TimeSpan.FromSeconds(20));
        Assert.Equal(HubMethod.OnServerShutdown, first.Pushes.Last().Method);
        Assert.Equal(10_000, (await second.Ask<FieldDetails>(HubMethod.GetFieldDetailsAsync)).Tiles!.Length);
    }

    /// <summary>Who hears nothing for nine seconds comes anew, and asks for all names once more.</summary>
    [Fact]
    public async Task The_server_shows_that_it_is_there_however_many_questions_wait()
    {
        await using var guest = await FieldGuest.Join(server, await TestPlayer.SignUp(server), FieldIndex);
        for (var name = 0; name < 1700; name++) await guest.Send(HubFrame.Write(null, HubMethod.GetPlayerAsync, $"somebody {name}"));
        await guest.Ask<DateTimeOffset>(HubMethod.GetServerTimeAsync).WaitAsync(TimeSpan.FromSeconds(5));
    }

    /// <summary>Whatever somebody sends, the others play on.</summary>
    [Fact]
    public async Task Nonsense_harms_nobody()
    {
        var (ada, ben) = (await TestPlayer.SignUp(server), await TestPlayer.SignUp(server));
        await using var good = await FieldGuest.Join(server, ben, FieldIndex);
        var chance = new Random(1);
        byte[][] honest =
        [
            HubFrame.Write<object?>(5, HubMethod.JoinAsync, null),
            HubFrame.Write(6, HubMethod.RequestDataAsync, (DataRequestUnion)new BossDamageRequest()),
            HubFrame.Write(7, HubMethod.SendCommand, (CommandUnion)new SpawnCommandWrapper { Command = new() { UnitIds = [1, 2, 3] } }),
            HubFrame.Write(8, HubMethod.SendCommand,
                (CommandUnion)new ChargeAmmoCommandWrapper { Command = new() { ChargeAmmo = new() { [TribeAmmoType.AmmoClaw] = -5 } } }),
            HubFrame.Write(9, HubMethod.SendCommand, (CommandUnion)new NoticeBoardCommandWrapper { UserId = "x", TribeId = "y" }),
            HubFrame.Write(10, HubMethod.GetLatesteBroadcastables, ulong.MaxValue),
        ];
        for (var line = 0; line < 30; line++)
        {
            await using var bad = new FieldGuest(server, ada.Token, "07");
            try
            {
                for (var i = 0; i < 20; i++)
                {
                    var message = honest[chance.Next(honest.Length)].ToArray();
                    for (var damage = chance.Next(4); damage > 0; damage--) message[chance.Next(message.Length)] = (byte)chance.Next(256);
                    await bad.Send(chance.Next(5) == 0 ? message[..chance.Next(message.Length)] : message);
                }
            }
            catch (Exception end) when (end is Grpc.Core.RpcException or InvalidOperationException)
            {
                // Thrown out.
            }
        }
        var before = await server.Time();
        Assert.InRange(await good.Ask<DateTimeOffset>(HubMethod.GetServerTimeAsync), before, DateTimeOffset.MaxValue);
        Assert.NotNull((await good.Ask<FieldDetails>(HubMethod.GetFieldDetailsAsync)).Entities);
        await ada.SignIn();
        Assert.DoesNotContain(server.Log, line => line.Contains("starts again", StringComparison.Ordinal));
    }

    [Theory]
    [InlineData(new byte[] { 0x93, 0xcf, 0, 0, 0, 1, 0, 0, 0, 0, 0x00, 0xc0 })]   // a number beyond 32 bits
    [InlineData(new byte[] { 0xc1 })]
    [InlineData(new byte[] { })]
    public async Task Whoever_sends_what_is_no_message_is_gone(byte[] nonsense)
    {
        var player = await TestPlayer.SignUp(server);
        await using var guest = await FieldGuest.Join(server, player, 8);
        var before = await CountPlayers();
        await guest.Send(nonsense);
        await guest.Reading.WaitAsync(TimeSpan.FromSeconds(20));
        for (var patience = 0; patience < 1000 && await CountPlayers() == before; patience++) await Task.Delay(50);
        Assert.Equal(before - 1, await CountPlayers());

        async Task<int> CountPlayers() =>
            (int)JObject.Parse(await server.Http.GetStringAsync(server.Address("gateway", "field-08/server/GetFieldDetail")))["TotalPlayerCount"]!;
    }

    [Fact]
    public async Task Pages_tell_of_all_fields()
    {
        var player = await TestPlayer.SignUp(server);
        async Task<string> Get(string path)
        {
            using var request = new HttpRequestMessage(HttpMethod.Get, server.Address("gateway", path));
            request.Headers.TryAddWithoutValidation("Authorization", player.Token);
            using var reply = await server.Http.SendAsync(request);
            return await reply.EnsureSuccessStatusCode().Content.ReadAsStringAsync();
        }
        await using (await FieldGuest.Join(server, player, FieldIndex))
            Assert.EndsWith("/field-07", await Get("field-26/lookup/initial"), StringComparison.Ordinal);
        string[] kinds = [$"GetFieldStatus?userId={player.UserId}", "GetFieldDetail"];
        var pages = await Task.WhenAll(Enumerable.Range(1, 25).SelectMany(field => kinds.Select(kind => Get($"field-{field:00}/server/{kind}"))));
        Assert.Equal([7], pages.Select(JObject.Parse).Where(page => (bool?)page["HasPlayerBase"] == true).Select(page => (int)page["FieldIndex"]!));
        Assert.All(pages.Select(JObject.Parse).Where(page => page["LastUpdated"] is not null), page => Assert.NotEmpty(page["EmptyLandRateOverTime"]!));
    }
}
