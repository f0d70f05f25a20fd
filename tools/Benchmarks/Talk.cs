using System.Diagnostics;
using Engine;
using Game;
using Microsoft.AspNetCore.SignalR.Client;
using Microsoft.Extensions.DependencyInjection;
using Zorvik.Chat.Methods;
using Zorvik.Chat.Models;

namespace Benchmarks;

/// <summary>A thousand lines on a player's screen, and one line on the screens of a thousand players.</summary>
static class Talk
{
    const int Many = 1000;

    /// <summary>Over the full home, while the player reads older lines.</summary>
    internal static void Run()
    {
        var popup = Managers.Game!.UI.ShowPopupUI<Chat_Popup>();
        popup.SetLoadingState(false);
        var said = 0;
        void Say() => popup.CreateChatBox(new()
        {
            userid = "ada", username = "Ada", userlv = 62, message = $"Number {++said} of many lines, and each of them long enough for two.",
            skin = Skin.GetRandomSkin(), timestamp = TimeManager.CurrentTime,
        }, false, true);
        void Draw()
        {
            Loop.Step(1 / 60d);
            _ = Drawing.Quads.Length;
        }
        for (var i = 0; i < 20; i++) Say();
        Loop.Advance(0.5);
        popup.Object.FindChild("HomeChat")!.Get<ScrollView>()!.Position01 = Vector2.One;
        while (said < Many)
        {
            Say();
            if (said % 10 == 0) Loop.Step(1 / 60d);
        }
        Loop.Advance(0.5);
        Measure.Below($"chat: a frame with a new line below {Many:N0}", Measure.Time(() =>
        {
            Say();
            Draw();
        }), 16);
        Managers.Game.UI.CloseAllPopupUI();
        Loop.Step(0);
    }

    /// <param name="address">Of the chat.</param>
    /// <param name="player">Connects so many times.</param>
    internal static async Task Spread(string address, string player, string token)
    {
        var heard = new CountdownEvent(Many);
        async Task<HubConnection> Join()
        {
            var line = new HubConnectionBuilder().WithUrl(address, options =>
            {
                options.Headers["userId"] = player;
                options.Headers["Authorization"] = $"Bearer {token}";
            }).AddNewtonsoftJsonProtocol().Build();
            line.On<ChatMessage>(Subscribe.OnGlobalChatMessage, _ => heard.Signal());
            await line.StartAsync();
            await line.InvokeAsync<bool>(Invokeable.ChangeGlobalChannel, 1);
            await line.InvokeAsync(Invokeable.GetLatestGlobalMessagesWithTimestamp, TimeManager.CurrentTime.AddDays(1));
            return line;
        }
        var lines = new List<HubConnection>();
        while (lines.Count < Many) lines.AddRange(await Task.WhenAll(Enumerable.Range(0, 50).Select(_ => Join())));

        var times = new List<double>();
        for (var i = 0; i <= 4; i++)
        {
            heard.Reset();
            var started = Stopwatch.GetTimestamp();
            await lines[i].InvokeAsync(Invokeable.SendGlobalChatMessage, new ChatMessage { message = "hello" });
            heard.Wait();
            if (i > 0) times.Add(Stopwatch.GetElapsedTime(started).TotalMilliseconds);
        }
        times.Sort();
        Measure.Below($"chat: until {Many:N0} players have a line", times[times.Count / 2], 100);
        await Task.WhenAll(lines.Select(line => line.DisposeAsync().AsTask()));
    }
}
