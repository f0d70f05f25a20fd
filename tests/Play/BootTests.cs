using System.Net;

namespace Play;

public class BootTests : PlayTest
{
    [Fact]
    public void A_new_player_picks_a_name_and_comes_back_as_the_same_player()
    {
        SignUp("Rex");
        Assert.Equal("Rex", User.Me.UserName);
        var id = User.Me.Id;

        StartGame();
        Until(() => Scenes.Current == "Game", "came home again");
        Assert.Equal(id, User.Me.Id);
        var refresh = Api.TimeDay();
        Until(() => !refresh.IsWaiting, "heard from the server");
        Assert.Equal("", refresh.Error);
    }

    [Fact]
    public async Task Without_a_server_the_player_is_told_and_can_try_again()
    {
        Server.Kill();
        See("ConnectionRetryBtn");

        await Server.Start();
        Tap("ConnectionRetryBtn");
        SignUp();
    }

    [Fact]
    public async Task A_proxy_does_not_come_between_the_game_and_a_server_on_the_same_machine()
    {
        var proxy = new OutwardProxy(new WebProxy("http://127.0.0.1:9"));
        using var client = new HttpClient(new HttpClientHandler { Proxy = proxy });
        Assert.Contains("<h1>", await client.GetStringAsync($"{Server.Addresses["gateway"]}tos.html"));
        Assert.False(proxy.IsBypassed(new Uri("https://example.org")));
    }

    [Fact]
    public async Task Whoever_hears_an_answer_hears_it_in_its_own_time()
    {
        SignUp();
        await Server.Wait(600);
        var (now, ahead) = (TimeManager.CurrentTime, TimeSpan.Zero);
        var answer = Api.GetInvites().OnResult((_, _) => ahead = TimeManager.CurrentTime - now);
        Until(() => !answer.IsWaiting, "had an answer");
        Assert.True(ahead.TotalSeconds > 590, $"{ahead}");
    }
}
