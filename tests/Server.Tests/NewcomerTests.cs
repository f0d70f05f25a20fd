using System.Net;
using Microsoft.AspNetCore.Http;
using Newtonsoft.Json;

namespace Server.Tests;

[Collection(nameof(TimeManager))]
public sealed class NewcomerTests
{
    /// <summary>Whether they come at once or one after the other.</summary>
    [Theory]
    [InlineData(2, 100)]
    [InlineData(100, 1)]
    public async Task Too_many_newcomers_take_the_room_of_those_who_did_nothing_and_are_gone(int newcomers, int visitors)
    {
        await using var realm = new Realm(newcomers, visitors);
        Task<Answer> Ask(string who, string path, object body) => realm.Ask(who, path, JsonConvert.SerializeObject(new
        {
            UserId = realm.Archive.Players.FindOf(who)?.Player.Id, Version = "1.0", DeviceId = "device", AuthToken = who, DataVersionCheckSum = 0, Body = body,
        }), Guid.NewGuid());
        async Task Come(string who) => Assert.Equal(HttpStatusCode.OK, (await Ask(who, "user/sign-up", new { username = who, authInfo = new { } })).Status);
        string Here() => string.Join(' ', new[] { "Ada", "Ben", "Cyr" }.Where(who => realm.Archive.Players.FindOf(who) is not null));

        await Come("Ada");
        for (var i = 0; i < 10; i++) await Ask("Ada", "user/toggle-gift-name", new { });
        await Come("Ben");
        // Both may be playing.
        if (newcomers == 2) await Assert.ThrowsAsync<BadHttpRequestException>(() => Come("Cyr"));
        realm.Clock.Advance(TimeSpan.FromHours(2));
        await Come("Cyr");
        Assert.Equal("Ada Cyr", Here());
        // Whoever comes back finds the same beginning.
        realm.Clock.Advance(TimeSpan.FromHours(2));
        await Come("Ben");
        Assert.Equal("Ada Ben", Here());
    }
}
