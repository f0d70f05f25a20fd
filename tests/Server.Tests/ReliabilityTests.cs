using System.Diagnostics;
using System.Net;
using System.Net.Sockets;

namespace Server.Tests;

public class ReliabilityTests(TestServer server) : IClassFixture<TestServer>
{
    [Fact]
    public async Task A_request_that_is_sent_again_acts_once()
    {
        var ada = await TestPlayer.SignUp(server);
        var key = Guid.NewGuid();
        var both = await Task.WhenAll(
            ada.Ask("user/egg-hatch", new { id = 1, log = "" }, key), ada.Ask("user/egg-hatch", new { id = 1, log = "" }, key));
        Assert.Equal(both[0], both[1]);
        Assert.Single((await ada.SignIn()).UnitDatas);
    }

    /// <summary>
    /// Every request flips a switch. However often the server dies, the switch stands as the number of requests says,
    /// provided that each one is sent until it is answered.
    /// </summary>
    [Fact]
    public async Task Requests_of_one_player_take_turns()
    {
        var ada = await TestPlayer.SignUp(server);
        var answers = await Task.WhenAll(Enumerable.Range(0, 8).Select(_ => ada.Ask("user/toggle-gift-name")));
        Assert.All(answers, answer => Assert.Equal(HttpStatusCode.OK, answer.Status));
        Assert.False((await ada.SignIn()).HideNameOnGift);
    }

    [Fact]
    public async Task A_killed_server_keeps_every_acknowledged_change_and_no_half_one()
    {
        const int players = 8, flipsForEachLife = 100;
        var flips = new int[players];
        var isOver = false;
        var flipping = Enumerable.Range(0, players).Select(Flip).ToArray();
        for (var life = 1; life <= 3; life++)
        {
            while (flips.Sum() < life * flipsForEachLife) await Task.Delay(10);
            server.Kill();
            await server.Start();
        }
        isOver = true;
        foreach (var (player, count) in (await Task.WhenAll(flipping)).Zip(flips))
            Assert.Equal(count % 2 == 1, (await player.SignIn()).HideNameOnGift);

        async Task<TestPlayer> Flip(int index)
        {
            var player = await TestPlayer.SignUp(server);
            for (; !isOver; flips[index]++)
            {
                var key = Guid.NewGuid();
                while (!await IsAnswered(player, key, flips[index] % 2 == 0)) await Task.Delay(20);
            }
            return player;
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task Friends_find_the_server_where_it_was_before_unless_somebody_else_is_there(bool isTaken)
    {
        string[] Places() => [(string)server.Addresses["gateway"]!, (string)server.Addresses["tribeHub"]!];
        var before = Places();
        server.Kill();
        using var other = new TcpListener(IPAddress.Loopback, new Uri(before[1]).Port);
        if (isTaken) other.Start();
        await server.Start(isTold: false);
        Assert.Equal(isTaken ? 0 : 2, Places().Intersect(before).Count());
        await TestPlayer.SignUp(server);
    }

    [Fact]
    public async Task A_server_ends_with_its_parent()
    {
        using var parent = Process.Start("sleep", "60");
        var child = new TestServer { Parent = parent.Id };
        await child.InitializeAsync();
        parent.Kill();
        await child.End();
        await child.DisposeAsync();
    }

    static async Task<bool> IsAnswered(TestPlayer player, Guid key, bool expected)
    {
        try
        {
            var answer = await player.Ask("user/toggle-gift-name", key: key);
            Assert.Equal(expected, (bool)answer.Json["HideNameOnGift"]!);
            return true;
        }
        catch (HttpRequestException)
        {
            return false;
        }
    }
}
