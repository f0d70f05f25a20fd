using System.Collections.Concurrent;
using System.Globalization;
using Microsoft.AspNetCore.SignalR;
using Zorvik.Chat.Methods;
using Zorvik.Chat.Models;

namespace Server;

/// <summary>What every game shows over whatever its player is doing.</summary>
public class Notices(IHubContext<ChatHub> hub, ChatStore store)
{
    static readonly TimeSpan _quiet = TimeSpan.FromMinutes(1), _fame = TimeSpan.FromDays(1), _notice = TimeSpan.FromSeconds(60),
        _suspense = TimeSpan.FromSeconds(12), _moment = TimeSpan.FromSeconds(0.5);

    /// <summary>Who is to be asked in a moment.</summary>
    readonly ConcurrentDictionary<string, bool> _unaware = [];

    /// <summary>When everybody last heard of such a thing, and of whom: a name, or nothing for anybody.</summary>
    readonly Dictionary<(NotificationType Type, string Who), DateTimeOffset> _last = [];
    (DateTimeOffset At, TimeSpan Length)? _maintenance;

    public Task Send(NotificationType type, string message) => hub.Clients.All.SendAsync(Subscribe.OnNotificationReceived, Make(type, message));

    static NotificationMessage Make(NotificationType type, string message) => new() { type = type, message = message };

    /// <summary>Commas part the fields, and a name is no mark.</summary>
    static string Plain(string text) => text.Replace(',', ' ').Replace('<', ' ').Replace('>', ' ');

    /// <summary>Of each kind one a minute at most, and nobody twice a day.</summary>
    bool IsTooMuch(NotificationType type, string who)
    {
        lock (_last)
        {
            var now = TimeManager.CurrentTime;
            foreach (var (news, last) in _last)
                if (now < last || now >= last + _fame) _last.Remove(news);
            if (_last.ContainsKey((type, who)) || _last.TryGetValue((type, ""), out var latest) && now < latest + _quiet) return true;
            _last[(type, "")] = _last[(type, who)] = now;
            return false;
        }
    }

    /// <summary>
    /// Somebody has drawn what everybody wants. Not told before the winner has had time to open it, and not of those who may not speak to
    /// everybody yet: it would be a way to.
    /// </summary>
    public async Task TellOfPrize(User winner, Item prize)
    {
        if (!winner.MaySpeakToAll || IsTooMuch(NotificationType.PICKUP, winner.Id)) return;
        var skin = prize as HomeSkinItem;
        await Task.Delay(_suspense);
        await Send(NotificationType.PICKUP,
            $"hub_pickup,{Plain(winner.UserName)},{prize.Amount},{(int)prize.Type},{(int)(skin?.homeSkinType ?? 0)},{skin?.homeSkinId ?? 0}");
    }

    /// <summary>A warehouse has fallen on the tribe map.</summary>
    public Task TellOfLoss(string tribe) => IsTooMuch(NotificationType.DESTROY, tribe) ? Task.CompletedTask : Send(NotificationType.DESTROY, Plain(tribe));

    /// <summary>Something has happened on the tribe map to somebody who may be elsewhere in the game.</summary>
    public Task TellOfReport(FieldInboxMessage report) => hub.Clients.Users([.. store.MembersOf(report.TargetId!), report.TargetId!]).SendAsync(Subscribe.OnRemoteMessage,
        new RemoteMessage(report.InboxId!, new Dictionary<string, string> { ["type"] = $"{report.InboxType}", ["content"] = report.InboxId! }));

    /// <summary>
    /// Makes their games ask for their tribe again. The reply also brings whatever else they don't know yet: mail, or a creature that
    /// has come home from guarding a mate. They are asked once for all that happens in the same moment.
    /// </summary>
    public async Task AskToSync(IEnumerable<string> players)
    {
        var asked = players.Where(player => _unaware.TryAdd(player, true)).ToList();
        if (asked.Count == 0) return;
        await Task.Delay(_moment);
        asked.ForEach(player => _unaware.TryRemove(player, out _));
        await hub.Clients.Users(asked).SendAsync(Subscribe.OnRemoteMessage,
            new RemoteMessage($"{Guid.NewGuid()}", new Dictionary<string, string> { ["type"] = RemoteMessage.Tribe }));
    }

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
