using System.Collections.Concurrent;
using System.Threading.RateLimiting;
using Microsoft.AspNetCore.SignalR;
using Zorvik.Chat.Methods;
using Zorvik.Chat.Models;

namespace Server;

/// <summary>
/// Everybody who is connected to the chat, and who hears whom. A channel does one thing at a time, so that nobody misses a
/// line between the old ones and the new, or hears one twice. What it sends arrives in that order, but it waits for nobody
/// to take it: SignalR hangs up on a connection that takes nothing more.
/// </summary>
public class ChatHall(ChatStore store, IHubContext<ChatHub> hub)
{
    readonly ConcurrentDictionary<string, Guest> _guests = [];
    readonly Turns _turns = new();

    /// <summary>The lines of one player. Too many at once wait; none is lost.</summary>
    readonly PartitionedRateLimiter<string> _pace = PartitionedRateLimiter.Create<string, string>(player => RateLimitPartition.GetTokenBucketLimiter(player,
        _ => new() { TokenLimit = 5, TokensPerPeriod = 1, ReplenishmentPeriod = TimeSpan.FromSeconds(1), QueueLimit = int.MaxValue }));

    /// <summary>So many joins are turned away, to see that games try again.</summary>
    public int Refusals { get; set; }

    sealed class Guest(string player, Action hangUp)
    {
        public string Player => player;
        public Action HangUp => hangUp;
        public Seat?[] Seats { get; } = new Seat?[2];
    }

    /// <summary>Lines arrive from the moment at which the old ones were asked for.</summary>
    sealed class Seat(string channel)
    {
        public string Channel => channel;
        public bool IsListening { get; set; }
    }

    public ChatCard? CardOf(string player) => store.CardOf(player);

    /// <summary>Null where everybody may listen.</summary>
    HashSet<string>? ListenersOf(ChatSlot slot, string channel) => slot == ChatSlot.Tribe ? store.MembersOf(channel) : null;

    static string MethodOf(ChatSlot slot) => slot == ChatSlot.Global ? Subscribe.OnGlobalChatMessage : Subscribe.OnTribeChatMessage;

    /// <summary>Also whoever was here a moment ago hears nothing before joining, and then asks for all that was said meanwhile.</summary>
    public void Welcome(string connection, string player, Action hangUp) => _guests[connection] = new(player, hangUp);

    public void Leave(string connection) => _guests.TryRemove(connection, out _);

    /// <summary>A refused join also leaves the old channel, or its lines would go on under the new name.</summary>
    public bool Join(string connection, ChatSlot slot, string? channel)
    {
        if (!_guests.TryGetValue(connection, out var guest)) return false;
        if (Refusals > 0) (Refusals, channel) = (Refusals - 1, null);
        guest.Seats[(int)slot] = channel is null ? null : new(channel);
        return channel is not null;
    }

    /// <summary>Ends with one word, whatever happens: the game waits for it.</summary>
    public async Task Recall(string connection, ChatSlot slot, DateTimeOffset since)
    {
        try
        {
            if (_guests.TryGetValue(connection, out var guest) && guest.Seats[(int)slot] is { } seat) await _turns.Take(seat.Channel, () =>
            {
                seat.IsListening = ListenersOf(slot, seat.Channel)?.Contains(guest.Player) != false;
                if (seat.IsListening)
                    foreach (var line in store.Since(seat.Channel, since)) _ = hub.Clients.Client(connection).SendAsync(MethodOf(slot), line);
                return Task.CompletedTask;
            });
        }
        finally
        {
            await hub.Clients.Client(connection).SendAsync(Subscribe.OnGetLatestComplete, true);
        }
    }

    /// <summary>Who speaks is known from the connection, never from the line.</summary>
    public async Task Say(string connection, ChatSlot slot, ChatMessage line)
    {
        if (!_guests.TryGetValue(connection, out var guest) || guest.Seats[(int)slot] is not { Channel: var channel }) return;
        line.message = (line.message ?? "").ReplaceLineEndings(" ").Cut(ChatMessage.LongestText);
        if (string.IsNullOrWhiteSpace(line.message)) return;
        using var turn = await _pace.AcquireAsync(guest.Player);
        if (store.CardOf(guest.Player) is not { } card || slot == ChatSlot.Tribe && card.Tribe?.Id != channel) return;
        (line.userid, line.username) = (guest.Player, card.Name);
        (line.tribeid, line.tribename, line.tribetag, line.tribesymbol) = card.Tribe is { } tribe
            ? (tribe.Id, tribe.Name, tribe.Tag, tribe.Symbol)
            : ("", "", "", null);
        await _turns.Take(channel, () => Spread(channel, slot, line));
    }

    async Task Spread(string channel, ChatSlot slot, ChatMessage line)
    {
        var (now, last) = (TimeManager.CurrentTime, store.LastOf(channel));
        line.timestamp = now > last ? now : last.AddTicks(1);
        await store.Add(channel, line);
        var listeners = ListenersOf(slot, channel);
        bool Hears(Guest guest) => guest.Seats[(int)slot] is { IsListening: true } seat && seat.Channel == channel && listeners?.Contains(guest.Player) != false;
        _ = hub.Clients.Clients([.. _guests.Where(guest => Hears(guest.Value)).Select(guest => guest.Key)]).SendAsync(MethodOf(slot), line);
    }

    /// <summary>Ends all connections, to see that games come back.</summary>
    public void HangUp()
    {
        foreach (var guest in _guests.Values) guest.HangUp();
    }

    /// <summary>Of a line, or without words of the player. False when there is nothing new in it.</summary>
    public async Task<bool> Report(string player, ChatReport report)
    {
        if (report.userId is not { } id || id == player || !store.Knows(id)) return false;
        report.reportedBy = player;
        return await store.Add(report, TimeManager.CurrentTime);
    }
}
