using System.Collections.Concurrent;
using Microsoft.AspNetCore.SignalR.Client;
using Microsoft.Extensions.DependencyInjection;
using Zorvik.Chat.Methods;
using Zorvik.Chat.Models;

namespace Tests;

/// <summary>Somebody who talks over the real line, without a game.</summary>
public sealed class ChatGuest : IAsyncDisposable
{
    public TestPlayer Player { get; private init; } = null!;
    public HubConnection Line { get; private init; } = null!;
    public ConcurrentQueue<ChatMessage> Heard { get; } = [];
    int _answers;
    int? _channel;
    string? _joinedOn;

    public static async Task<ChatGuest> Come(TestServer server, TestPlayer? known = null, string? claim = null)
    {
        var player = known ?? await TestPlayer.SignUp(server);
        var line = new HubConnectionBuilder().WithUrl((string)server.Addresses["chat"]!, options =>
        {
            options.Headers["userId"] = claim ?? player.UserId!;
            options.Headers["Authorization"] = $"Bearer {player.Token}";
        }).AddNewtonsoftJsonProtocol().WithAutomaticReconnect([.. Enumerable.Repeat(TimeSpan.FromMilliseconds(100), 1000)]).Build();
        var guest = new ChatGuest { Player = player, Line = line };
        line.On<ChatMessage>(Subscribe.OnGlobalChatMessage, guest.Heard.Enqueue);
        line.On<ChatMessage>(Subscribe.OnTribeChatMessage, guest.Heard.Enqueue);
        line.On<bool>(Subscribe.OnGetLatestComplete, _ => Interlocked.Increment(ref guest._answers));
        // As games do.
        line.Reconnected += _ => guest._channel is { } channel
            ? guest.Join(channel, guest.Heard.Select(message => message.timestamp).LastOrDefault())
            : Task.CompletedTask;
        await line.StartAsync();
        return guest;
    }

    public async Task Join(int channel, DateTimeOffset since = default)
    {
        _channel = channel;
        Assert.True(await Line.InvokeAsync<bool>(Invokeable.ChangeGlobalChannel, channel));
        var before = _answers;
        await Line.InvokeAsync(Invokeable.GetLatestGlobalMessagesWithTimestamp, since);
        await Until(() => _answers == before + 1);
        _joinedOn = Line.ConnectionId;
    }

    public async Task Say(string text)
    {
        await Until(() => _channel is null || _joinedOn == Line.ConnectionId);
        await Line.InvokeAsync(Invokeable.SendGlobalChatMessage, new ChatMessage { message = text, userid = "system", username = "<size=500>" });
    }

    public string[] Texts => [.. Heard.Select(line => line.message!)];

    public ValueTask DisposeAsync() => Line.DisposeAsync();

    public static async Task Until(Func<bool> condition)
    {
        for (var waited = 0; !condition(); waited++)
        {
            Assert.True(waited < 1000, "never");
            await Task.Delay(20);
        }
    }
}
