using Microsoft.AspNetCore.SignalR.Client;
using Zorvik.Chat.Methods;
using Zorvik.Chat.Models;

namespace Server.Tests;

/// <summary>Each accepted line reaches everybody once and in order, whatever becomes of the server and the lines to it.</summary>
public sealed class ChatTests(TestServer server) : IClassFixture<TestServer>
{
    [Fact]
    public async Task Lines_arrive_once_and_in_order_also_when_the_server_is_killed_meanwhile()
    {
        await using var ada = await ChatGuest.Come(server);
        await using var ben = await ChatGuest.Come(server);
        foreach (var guest in new[] { ada, ben }) await guest.Join(3);
        await ada.Say("one\nline");
        await ben.Say("two");
        await ChatGuest.Until(() => ada.Heard.Count == 2 && ben.Heard.Count == 2);
        // Who spoke is what the server knows, not what the line says.
        Assert.Equal((ada.Player.UserId, "Ada"), (ben.Heard.First().userid, ben.Heard.First().username));

        server.Kill();
        await server.Start();
        await ChatGuest.Until(() => ben.Line.State == HubConnectionState.Connected);
        await ben.Say("three");
        await ChatGuest.Until(() => ada.Line.State == HubConnectionState.Connected && ada.Heard.Count >= 3 && ben.Heard.Count >= 3);
        foreach (var guest in new[] { ada, ben })
        {
            Assert.Equal(["one line", "two", "three"], guest.Texts);
            Assert.Equal(guest.Heard.OrderBy(line => line.timestamp), guest.Heard);
        }

        // Whoever comes later hears what was said, strictly after the last line known.
        await using var cyr = await ChatGuest.Come(server);
        await cyr.Join(3, ada.Heard.First().timestamp);
        Assert.Equal(["two", "three"], cyr.Texts);
        await cyr.Join(4);
        await ada.Say("four");
        await ChatGuest.Until(() => ben.Heard.Count == 4);
        Assert.Equal(2, cyr.Heard.Count);
    }

    [Fact]
    public async Task Nobody_speaks_for_another_or_in_a_foreign_tribe()
    {
        await using var ada = await ChatGuest.Come(server);
        await Assert.ThrowsAnyAsync<HttpRequestException>(() => ChatGuest.Come(server, claim: ada.Player.UserId));
        foreach (var (channel, isOpen) in new[] { ("somebody's", false), ("TribeServer-made-up", false), ("TribeServer-001", true) })
            Assert.Equal(isOpen, await ada.Line.InvokeAsync<bool>(Invokeable.ConnectToTribeChannel, channel));
        Assert.False(await ada.Line.InvokeAsync<bool>(Invokeable.ChangeGlobalChannel, 10));
        // Without a channel there is no answer but the end of the list.
        await ada.Line.InvokeAsync(Invokeable.GetLatestTribeMessageWithTimestamp, DateTimeOffset.MinValue);
        await ada.Say("nowhere");
        Assert.Empty(ada.Heard);
    }

    /// <summary>A line, or without words the player.</summary>
    [Fact]
    public async Task Each_may_report_each_other_once()
    {
        await using var ada = await ChatGuest.Come(server);
        await using var ben = await ChatGuest.Come(server);
        foreach (var (who, line, isNew) in new[]
        {
            (ben.Player.UserId, "x", true), (ben.Player.UserId, "x", false), (ben.Player.UserId, "y", true), (ben.Player.UserId, "", true),
            (ben.Player.UserId, "", false), ("neighbour-1", "", true), (ada.Player.UserId, "", false), ("nobody", "", false), (null, "", false),
        })
            Assert.Equal(isNew, await ada.Line.InvokeAsync<bool>(Invokeable.ReportUser, new ChatReport { userId = who, message = line, reason = "Swear" }));
        Assert.True(await ben.Line.InvokeAsync<bool>(Invokeable.ReportUser, new ChatReport { userId = "neighbour-1", message = "", reason = "Other" }));
    }
}
