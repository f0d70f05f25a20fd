using System.Net;

namespace Server.Tests;

/// <summary>What the client asks before anybody has signed in.</summary>
public class GatewayTests(TestServer server) : IClassFixture<TestServer>
{
    async Task<string> Get(string path) => await server.Http.GetStringAsync(server.Address("gateway", path));

    async Task<JObject> Read(string path) => JObject.Parse(await Get(path));

    [Fact]
    public async Task News_come_in_the_language_asked_for_or_else_in_English()
    {
        async Task<string> News(string language) => (string)(await Read($"zorvik/fetch-announcement?language={language}"))["announcements"]![0]!["Content"]!;
        Assert.StartsWith("Willkommen im Nest<Title>", await News("de"));
        Assert.StartsWith("Welcome to the nest<Title>", await News("xx"));
    }

    [Theory]
    [InlineData("", "", "en")]
    [InlineData("?language=de", "fr", "de")]
    [InlineData("?language=pt-BR", "", "pt-BR")]
    [InlineData("", "de-AT", "de")]
    [InlineData("", "nl, zh-CN;q=0.9, zh-TW;q=0.8, ja;q=0.5", "zh-Hant")]
    [InlineData("?language=../en", "", "en")]
    public async Task Pages_come_in_the_language_of_the_game_or_else_of_the_browser(string query, string browser, string language)
    {
        using var request = new HttpRequestMessage(HttpMethod.Get, server.Address("gateway", "tos.html" + query));
        if (browser != "") request.Headers.Add("Accept-Language", browser);
        using var reply = await server.Http.SendAsync(request);
        Assert.Contains($"<html lang=\"{language}\"", await reply.Content.ReadAsStringAsync());
    }

    [Fact]
    public async Task Versions_settings_runes_and_pages_are_there_and_films_are_not()
    {
        var version = await Read("zorvik/version-validate?version=1.2&os=android");
        Assert.Equal(("1.2", false, "live"), ((string?)version["live_version"], (bool)version["require_update"]!, (string?)version["server"]));

        var settings = (await Read("zorvik/fetch-configs"))["configs"]!.ToDictionary(entry => (string)entry["key"]!, entry => $"{entry["value"]}");
        Assert.Equal("2", settings["RetryCount"]);
        Assert.StartsWith((string)server.Addresses["gateway"]!, settings["Url.InviteFriendDeepLink"]);

        var runes = new RuneTables();
        runes.ReadBase((string)(await Read("zorvik/fetch-rune"))["base"]!);
        Assert.NotEmpty(runes.Runes);

        Assert.Contains("<h1>", await Get("privacyPolicy.html") + await Get("tos.html"));
        Assert.Contains("together", await Get("community.html"));
        Assert.Equal((string)server.Addresses["gateway"]! + "community.html", settings["Url.Discord"]);
        using var film = await server.Http.GetAsync(server.Address("gateway", "video/EN_Portrait.mp4"));
        Assert.Equal(HttpStatusCode.NotFound, film.StatusCode);
        Assert.True(SpinWait.SpinUntil(() => server.Log.Any(line => line.Contains("EN_Portrait")), TimeSpan.FromSeconds(10)));
    }

    [Theory]
    [InlineData("Origin", "http://localhost")]
    [InlineData("Host", "evil.example")]
    public async Task No_web_page_can_use_it(string header, string value)
    {
        using var request = new HttpRequestMessage(HttpMethod.Get, server.Address("gateway", "zorvik/version-validate"));
        request.Headers.Add(header, value);
        using var reply = await server.Http.SendAsync(request);
        Assert.Equal(HttpStatusCode.Forbidden, reply.StatusCode);
    }
}
