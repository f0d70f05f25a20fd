using System.Globalization;
using Microsoft.AspNetCore.SignalR;
using Zorvik.Chat.Methods;
using Zorvik.Chat.Models;

namespace Server;

/// <summary>What every game shows over whatever its player is doing.</summary>
public class Notices(IHubContext<ChatHub> hub, ChatStore store)
{
    static readonly TimeSpan _quiet = TimeSpan.FromMinutes(1), _notice = TimeSpan.FromSeconds(60), _suspense = TimeSpan.FromSeconds(12);

    readonly Lock _prizes = new();
    DateTimeOffset _lastPrize;
    (DateTimeOffset At, TimeSpan Length)? _maintenance;

    public Task Send(NotificationType type, string message) => hub.Clients.All.SendAsync(Subscribe.OnNotificationReceived, Make(type, message));

    static NotificationMessage Make(NotificationType type, string message) => new() { type = type, message = message };

    /// <summary>Commas part the fields, and a name is no mark.</summary>
    static string Plain(string text) => text.Replace(',', ' ').Replace('<', ' ').Replace('>', ' ');

    /// <summary>
    /// Somebody has drawn what everybody wants. Told at most once a minute, and not before the winner has had time to open it.
    /// </summary>
    public async Task TellOfPrize(string winner, Item prize)
    {
        lock (_prizes)
        {
            var now = TimeManager.CurrentTime;
            if (now >= _lastPrize && now < _lastPrize + _quiet) return;
            _lastPrize = now;
        }
        var skin = prize as HomeSkinItem;
        await Task.Delay(_suspense);
        await Send(NotificationType.PICKUP,
            $"hub_pickup,{Plain(winner)},{prize.Amount},{(int)prize.Type},{(int)(skin?.homeSkinType ?? 0)},{skin?.homeSkinId ?? 0}");
    }

    /// <summary>A warehouse has fallen on the tribe map.</summary>
    public Task TellOfLoss(string tribe) => Send(NotificationType.DESTROY, Plain(tribe));

    /// <summary>Something has happened on the tribe map to somebody who may be elsewhere in the game.</summary>
    public Task TellOfReport(FieldInboxMessage report) => hub.Clients.Users([.. store.MembersOf(report.TargetId!), report.TargetId!]).SendAsync(Subscribe.OnRemoteMessage,
        new RemoteMessage(report.InboxId!, new Dictionary<string, string> { ["type"] = $"{report.InboxType}", ["content"] = report.InboxId! }));

    /// <summary>
    /// Makes their games ask for their tribe again. The reply also brings whatever else they don't know yet: mail, or a creature that
    /// has come home from guarding a mate.
    /// </summary>
    public Task AskToSync(IReadOnlyList<string> players) => hub.Clients.Users(players).SendAsync(Subscribe.OnRemoteMessage,
        new RemoteMessage($"{Guid.NewGuid()}", new Dictionary<string, string> { ["type"] = RemoteMessage.Tribe }));

    // --- The end

    string? Maintenance => _maintenance is var (at, length) && at > TimeManager.CurrentTime
        ? string.Create(CultureInfo.InvariantCulture, $"hub_maintenance,{at.UtcDateTime:yyyy-MM-ddTHH:mm:ssZ},{(int)length.TotalSeconds}") : null;

    public Task TellOfMaintenance(string connection) => Maintenance is { } text
        ? hub.Clients.Client(connection).SendAsync(Subscribe.OnNotificationReceived, Make(NotificationType.MAINTENANCE, text))
        : Task.CompletedTask;

    /// <summary>Warns everybody in time, and sends them home when it comes to it.</summary>
    public async Task Close(TimeSpan length)
    {
        _maintenance = (TimeManager.CurrentTime + _notice, length);
        await Send(NotificationType.MAINTENANCE, Maintenance!);
        await Task.Delay(_notice);
        await ShutDown();
    }

    /// <summary>Every game says that the server is gone, and ends.</summary>
    public Task ShutDown() => hub.Clients.All.SendAsync(Subscribe.OnInvokeMethodReceived, new InvokeMethodMessage { methodName = "Shutdown", parameters = [] });
}
