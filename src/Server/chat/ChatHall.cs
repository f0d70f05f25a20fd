using System.Collections.Concurrent;
using System.Threading.RateLimiting;
using Microsoft.AspNetCore.SignalR;
using Zorvik.Chat.Methods;
using Zorvik.Chat.Models;

namespace Server;

/// <summary>
/// Everybody who is connected to the chat, and who hears whom. A channel does one thing at a time, so that nobody misses a
/// line between the old ones and the new, or hears one twice. What it sends arrives in that order, but it waits for nobody
/// to take it: a connection that takes nothing more would hold up the others.
/// </summary>
public class ChatHall(ChatStore store, IHubContext<ChatHub> hub)
{
    static readonly TimeSpan _placeKept = TimeSpan.FromMinutes(10), _patience = TimeSpan.FromSeconds(2);

    readonly ConcurrentDictionary<string, Guest> _guests = [];
    readonly Turns _turns = new();

    /// <summary>The lines of one player, over however many connections. Too many at once wait, one for each connection; none is lost.</summary>
    readonly PartitionedRateLimiter<string> _pace = PartitionedRateLimiter.Create<string, string>(player => RateLimitPartition.GetTokenBucketLimiter(player,
        _ => new() { TokenLimit = 5, TokensPerPeriod = 1, ReplenishmentPeriod = TimeSpan.FromSeconds(1), QueueLimit = ChatDoor.MostConnections }));

    readonly DateTimeOffset _opened = TimeManager.CurrentTime;
    readonly Dictionary<string, DateTimeOffset> _saidBefore = store.LastSaid();

    /// <summary>So many joins are turned away, to see that games try again.</summary>
    public int Refusals { get; set; }

    sealed class Guest(string player, Action hangUp)
    {
        public string Player => player;
        public Action HangUp => hangUp;
        public Seat[] Seats { get; } = [new(), new()];
    }

    /// <summary>Lines arrive from the moment at which the old ones were asked for.</summary>
    sealed class Seat
    {
        public string? Channel { get; set; }
        public bool IsListening { get; set; }
        public DateTimeOffset Seen { get; set; }
    }

    public ChatCard? CardOf(string player) => store.CardOf(player);

    /// <summary>Null where everybody may listen.</summary>
    HashSet<string>? ListenersOf(ChatSlot slot, string channel) => slot == ChatSlot.Tribe ? store.MembersOf(channel) : null;

    static string MethodOf(ChatSlot slot) => slot == ChatSlot.Global ? Subscribe.OnGlobalChatMessage : Subscribe.OnTribeChatMessage;

    /// <summary>Whoever was here a moment ago finds the old places, and hears what was said meanwhile.</summary>
    public async Task Welcome(string connection, string player, Action hangUp)
    {
        // A broken line may look sound from here for a while.
        var before = _guests.Values.FirstOrDefault(other => other.Player == player);
        var guest = _guests[connection] = new Guest(player, hangUp);
        foreach (var place in store.PlacesOf(player))
        {
            var old = before?.Seats[(int)place.Slot];
            if (old is null && TimeManager.CurrentTime - (place.Ended ?? _opened) > _placeKept) continue;
            if (place.Slot == ChatSlot.Tribe && store.CardOf(player)?.Tribe?.Id != place.Channel) continue;
            guest.Seats[(int)place.Slot].Channel = place.Channel;
            await Listen(connection, guest, place.Slot, old?.Seen ?? (place.Ended is null ? _saidBefore.GetValueOrDefault(place.Channel) : place.Seen));
        }
    }

    public async Task Leave(string connection)
    {
        if (!_guests.TryRemove(connection, out var guest) || _guests.Values.Any(other => other.Player == guest.Player)) return;
        foreach (var slot in Enum.GetValues<ChatSlot>())
            if (guest.Seats[(int)slot] is { Channel: { } channel } seat)
                await store.Keep(guest.Player, new ChatPlace(slot, channel, seat.Seen, TimeManager.CurrentTime));
    }

    /// <summary>A refused join also leaves the old channel, or its lines would go on under the new name.</summary>
    public async Task<bool> Join(string connection, ChatSlot slot, string? channel)
    {
        if (!_guests.TryGetValue(connection, out var guest)) return false;
        if (Refusals > 0) (Refusals, channel) = (Refusals - 1, null);
        var seat = guest.Seats[(int)slot];
        (seat.Channel, seat.IsListening) = (channel, false);
        if (channel is null) await store.Forget(guest.Player, slot);
        else await store.Keep(guest.Player, new ChatPlace(slot, channel, DateTimeOffset.MinValue, null));
        return channel is not null;
    }

    /// <summary>Ends with one word, whatever happens: the game waits for it.</summary>
    public async Task Recall(string connection, ChatSlot slot, DateTimeOffset since)
    {
        try
        {
            if (_guests.TryGetValue(connection, out var guest)) await Listen(connection, guest, slot, since);
        }
        finally
        {
            await hub.Clients.Client(connection).SendAsync(Subscribe.OnGetLatestComplete, true);
        }
    }

    async Task Listen(string connection, Guest guest, ChatSlot slot, DateTimeOffset since)
    {
        var seat = guest.Seats[(int)slot];
        if (seat.Channel is not { } channel) return;
        await await _turns.Take(channel, () =>
        {
            if (ListenersOf(slot, channel)?.Contains(guest.Player) == false) return Task.FromResult(Task.CompletedTask);
            var lines = store.Since(channel, since);
            // The player may have gone elsewhere while waiting for the turn.
            if (seat.Channel == channel) (seat.IsListening, seat.Seen) = (true, lines.Count > 0 ? lines[^1].timestamp : since);
            return Task.FromResult(Task.WhenAll(lines.Select(line => hub.Clients.Client(connection).SendAsync(MethodOf(slot), line))));
        });
    }

    /// <summary>Who speaks is known from the connection, and how they look from their record, never from the line.</summary>
    public async Task Say(string connection, ChatSlot slot, ChatMessage line)
    {
        if (!_guests.TryGetValue(connection, out var guest) || guest.Seats[(int)slot].Channel is not { } channel) return;
        line.message = Writing.Line(line.message ?? "", ChatMessage.LongestText);
        if (string.IsNullOrWhiteSpace(line.message)) return;
        using var pace = await _pace.AcquireAsync(guest.Player);
        if (!pace.IsAcquired || store.CardOf(guest.Player) is not { } card || slot == ChatSlot.Tribe && card.Tribe?.Id != channel) return;
        line.Sign(card.Player, card.Tribe);
        if (line.emoji is { } emoji && !card.Player.Emojis.Contains(emoji.Id)) line.emoji = null;
        await await _turns.Take(channel, () => Spread(channel, slot, line));
    }

    async Task<Task> Spread(string channel, ChatSlot slot, ChatMessage line)
    {
        var (now, last) = (TimeManager.CurrentTime, store.LastOf(channel));
        line.timestamp = now > last ? now : last.AddTicks(1);
        await store.Add(channel, line);
        var listeners = ListenersOf(slot, channel);
        List<string> connections = [];
        foreach (var (connection, guest) in _guests)
        {
            var seat = guest.Seats[(int)slot];
            if (seat.Channel != channel || !seat.IsListening || listeners?.Contains(guest.Player) == false) continue;
            seat.Seen = line.timestamp;
            connections.Add(connection);
        }
        return Tell();

        async Task Tell()
        {
            await Task.WhenAny(hub.Clients.Clients(connections).SendAsync(MethodOf(slot), line), Task.Delay(_patience));
            await store.MarkSaid(channel, line.timestamp);
        }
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
        (report.reportedBy, report.message, report.reason) =
            (player, Writing.Line(report.message ?? "", ChatMessage.LongestText), Writing.Line(report.reason ?? "", ChatMessage.LongestText));
        return await store.Add(report, TimeManager.CurrentTime);
    }
}
