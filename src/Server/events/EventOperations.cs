using System.Globalization;

namespace Server;

/// <summary>What a player is told about events and the creature contest.</summary>
public static class EventOperations
{
    public static void AddTo(IDictionary<string, Operation> api)
    {
        api["event/userevent-get"] = ShowRecords;
        api["contest/prev-result"] = call => call.Send("ContestResult", PlayedWinners(call));
    }

    /// <summary>The client keeps what it has of events that are over.</summary>
    static void ShowRecords(Call call)
    {
        call.Send("userEvent", Records(call, DataRepository.Event.GetEventsInValid().Select(running => running.Type)));
        EventResult.MarkSeen(call.Notes);
    }

    static Dictionary<string, BaseUserEvent?> Records(Call call, IEnumerable<EventType> types) =>
        types.Where(type => call.Notes.Events.GetUserEvent(type) is not null).Distinct().ToDictionary(NameOf, call.Notes.Events.GetUserEvent);

    /// <summary>Tells the client what has changed in these events.</summary>
    public static void Send(Call call, IReadOnlyCollection<EventType> changed)
    {
        if (changed.Count > 0) call.Send("userEvent", Records(call, changed));
    }

    static string NameOf(EventType type) => type == EventType.MBR ? nameof(UserEvent.MbrEvent) : type.ToString();

    /// <summary>Until players have held a contest, neighbours stand on the stage, other ones each week.</summary>
    static ContestResult PlayedWinners(Call call)
    {
        const int Places = 5;
        var lastWeek = call.Now.UtcDateTime.AddDays(-7);
        var id = ISOWeek.GetYear(lastWeek) * 100 + ISOWeek.GetWeekOfYear(lastWeek);
        var chance = new Random(id);
        var entrants = Neighbours.All(World.Of(call.Desk), call.Now).Select(neighbour => neighbour.Player).Where(player => player.CreatedDate < lastWeek).ToArray();
        chance.Shuffle(entrants);
        return new ContestResult { Id = id, Winners = [.. entrants.Take(Places).Select((player, place) => Winner(id, player, place + 1, chance))] };
    }

    static EntryInfo Winner(int contest, User player, int rank, Random chance) => new()
    {
        ContestId = contest,
        UserId = player.Id,
        UserName = player.UserName,
        Rank = rank,
        Round = 5,
        Skin = Neighbour.Dress(chance.Next(120, 300), chance),
    };
}
