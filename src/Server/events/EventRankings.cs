namespace Server;

/// <summary>Who leads in an event, and which tribe.</summary>
public static class EventRankings
{
    const int Best = 100;

    /// <summary>Points that neighbours make in a clash though no player of their tribe fights.</summary>
    const double LeastZeal = 50;

    public record Place(int Rank, Standing Who, double Score);

    public record TribePlace(int Rank, Tribe Tribe, double Score);

    public static void AddTo(IDictionary<string, Operation> api)
    {
        api["event/rankings"] = ShowPlayers;
        api["event/tribe-rankings"] = ShowTribes;
    }

    /// <summary>The wasteland asks without a number.</summary>
    static Event Read(Call call)
    {
        var named = call.Body.Has("eventId")
            ? DataRepository.Event.GetEvent(call.Body.Int("eventId"))
            : DataRepository.Event.GetEventInValid(EventType.PostApocalypse);
        return named?.IsValid() == true ? named : throw Refusal.Over("the event is not on");
    }

    static void ShowPlayers(Call call)
    {
        var named = Read(call);
        EventResult.MarkSeen(call.Notes, named, call.Now);
        var all = Rank(call.Desk, named, call.Document!, call.Now);
        var tribes = call.Desk.All<Tribe>().SelectMany(tribe => tribe.Members.Keys.Select(id => (id, tribe.Data))).DistinctBy(member => member.id)
            .ToDictionary();
        call.Send("Rankings", all.Take(Best).Select(place => Write(place, tribes.GetValueOrDefault(place.Who.Row.UserId))));
        call.Send("MyRank", all.Find(place => place.Who.Row.UserId == call.Player.Id)?.Rank);
    }

    static UserRanking Write(Place place, TribeData? tribe) => new()
    {
        Rank = place.Rank, UserId = place.Who.Row.UserId, UserName = place.Who.Row.UserName, Zorvik = place.Who.Row.Zorvik,
        Medals = place.Who.Row.Medals, Score = place.Score, TribeTag = tribe?.Tag, TribeSymbol = tribe?.Symbol.ToTribeSymbol(),
    };

    static void ShowTribes(Call call)
    {
        var named = Read(call);
        EventResult.MarkSeen(call.Notes, named, call.Now);
        var all = RankTribes(call.Desk, named, call.Document!, call.Now);
        call.Send("rankings", all.Take(Best).Select(place => new TribeRanking
        {
            Rank = place.Rank, TribeId = place.Tribe.Data.Id, Name = place.Tribe.Data.Name, Tag = place.Tribe.Data.Tag,
            Symbol = place.Tribe.Data.Symbol, Score = place.Score,
        }));
        if (Belonging.TribeOf(call.Desk, call.Player) is not { } own) return;
        var mine = all.Find(place => place.Tribe == own);
        // Whoever joins afterwards changes no prize.
        call.Send("myRank", EventResult.TribeRankOf(call.Desk, named, call.Document!, call.Now) ?? mine?.Rank ?? 0);
        call.Send("myScore", (int)(mine?.Score ?? 0));
    }

    /// <summary>Everybody with a score. The one who asks is always up to date; of equals, the older account comes first.</summary>
    public static List<Place> Rank(Desk desk, Event named, PlayerDocument asking, DateTimeOffset now) =>
    [
        .. Scores(desk, named, asking, now).Where(row => row.Score > 0).OrderByDescending(row => row.Score).ThenBy(row => row.Who.Since)
            .Select((row, i) => new Place(i + 1, row.Who, row.Score)),
    ];

    /// <summary>
    /// In a clash, neighbours whom a player leads do no more than the best of the players there, or nobody would need to fight to win.
    /// </summary>
    static List<(Standing Who, double Score)> Scores(Desk desk, Event named, PlayerDocument asking, DateTimeOffset now)
    {
        var all = desk.Standings(now).Where(other => other.Row.UserId != asking.Player.Id).Append(Standing.Of(asking))
            .Select(standing => (Who: standing, Score: standing.EventScore(named))).ToList();
        if (named.Type != EventType.TribalClash) return all;
        var scores = all.ToDictionary(row => row.Who.Row.UserId, row => row.Score);
        var most = desk.All<Tribe>().Where(tribe => !tribe.IsLedByNeighbour)
            .SelectMany(tribe => tribe.Members.Keys.Where(Neighbours.Are).Select(id => (id, Example: Example(tribe)))).DistinctBy(member => member.id)
            .ToDictionary();
        return [.. all.Select(row => (row.Who, Math.Min(row.Score, most.GetValueOrDefault(row.Who.Row.UserId, double.MaxValue))))];

        double Example(Tribe tribe) => tribe.Members.Keys.Where(PlayedLife.IsPlayer).Select(id => scores.GetValueOrDefault(id)).Append(LeastZeal).Max();
    }

    /// <summary>A tribe has what its members have together.</summary>
    public static List<TribePlace> RankTribes(Desk desk, Event named, PlayerDocument asking, DateTimeOffset now)
    {
        var scores = Scores(desk, named, asking, now).ToDictionary(row => row.Who.Row.UserId, row => row.Score);
        return
        [
            .. desk.All<Tribe>().Select(tribe => (tribe, Score: tribe.Members.Keys.Sum(id => scores.GetValueOrDefault(id)))).Where(row => row.Score > 0)
                .OrderByDescending(row => row.Score).ThenBy(row => row.tribe.Data.CreatedAt)
                .Select((row, i) => new TribePlace(i + 1, row.tribe, row.Score)),
        ];
    }
}
