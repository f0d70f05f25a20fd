using System.Globalization;

namespace Server;

/// <summary>What a player is told about events and the creature contest.</summary>
public static class EventOperations
{
    public static void AddTo(IDictionary<string, Operation> api)
    {
        api["event/userevent-get"] = ShowRecords;
        api["contest/prev-result"] = call => call.Send("ContestResult", PlayedWinners(call.Now));
    }

    /// <summary>The client keeps what it has of events that are over.</summary>
    static void ShowRecords(Call call) => call.Send("userEvent", Records(call, DataRepository.Event.GetEventsInValid().Select(running => running.Type)));

    static Dictionary<string, BaseUserEvent?> Records(Call call, IEnumerable<EventType> types) =>
        types.Where(type => call.Notes.Events.GetUserEvent(type) is not null).Distinct().ToDictionary(NameOf, call.Notes.Events.GetUserEvent);

    /// <summary>Tells the client what has changed in these events.</summary>
    public static void Send(Call call, IReadOnlyCollection<EventType> changed)
    {
        if (changed.Count > 0) call.Send("userEvent", Records(call, changed));
    }

    static string NameOf(EventType type) => type == EventType.MBR ? nameof(UserEvent.MbrEvent) : type.ToString();

    /// <summary>Until players have held a contest, the server's own creatures stand on the stage, other ones each week.</summary>
    static ContestResult PlayedWinners(DateTimeOffset now)
    {
        string[] names = ["Marlow", "Tindra", "Okoro", "Juniper", "Basalt", "Hazel", "Quill", "Saffron", "Bram", "Yuki", "Lio", "Petra"];
        var lastWeek = now.UtcDateTime.AddDays(-7);
        var id = ISOWeek.GetYear(lastWeek) * 100 + ISOWeek.GetWeekOfYear(lastWeek);
        var chance = new Random(id);
        chance.Shuffle(names);
        return new ContestResult { Id = id, Winners = [.. names.Take(5).Select((name, place) => Winner(id, name, place + 1, chance))] };
    }

    static EntryInfo Winner(int contest, string name, int rank, Random chance) => new()
    {
        ContestId = contest,
        UserId = $"played-{name}",
        UserName = name,
        Rank = rank,
        Round = 5,
        Skin = new Skin
        {
            BodyColorNum = chance.Next(1, Define.ZorvikColors.Count),
            BellyColorNum = chance.Next(1, Define.ZorvikColors.Count),
            PatternColorNum = chance.Next(1, Define.ZorvikColors.Count),
            PatternNum = chance.Next(1, Define.CollectionPatternTier.Count + 1),
            Skin_0 = chance.Next(1, 34),
            Skin_1 = chance.Next(1, 34),
            Skin_2 = chance.Next(1, 34),
        },
    };
}
