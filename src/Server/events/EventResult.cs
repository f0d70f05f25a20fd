namespace Server;

/// <summary>How an event has ended. It is made when the first one comes afterwards, and stands from then on.</summary>
public class EventResult
{
    static readonly TimeSpan _longestAbsence = TimeSpan.FromDays(100);

    /// <summary>Places of the players who took part.</summary>
    public Dictionary<string, int> Players { get; set; } = [];

    /// <summary>The place of the tribe to which a player belonged at the end. Whoever joins the winners later has won nothing.</summary>
    public Dictionary<string, int> Members { get; set; } = [];

    /// <summary>What was made while the machine's clock was ahead is made again.</summary>
    public DateTimeOffset Made { get; set; }

    static EventResult Of(Desk desk, Event over, PlayerDocument asking, DateTimeOffset now)
    {
        var result = desk.Find<EventResult>($"{over.Id}");
        if (result?.Made <= TimeManager.CurrentTime) return result;
        if (result is null) desk.Add($"{over.Id}", result = new());
        result.Made = TimeManager.CurrentTime;
        result.Players = EventRankings.Rank(desk, over, asking, now).Where(place => !Neighbours.Are(place.Who.Row.UserId))
            .ToDictionary(place => place.Who.Row.UserId, place => place.Rank);
        result.Members = EventRankings.RankTribes(desk, over, asking, now)
            .SelectMany(place => place.Tribe.Members.Keys.Select(id => (id, place.Rank))).DistinctBy(member => member.id).ToDictionary();
        return result;
    }

    /// <summary>The place for which the player's tribe is paid; null before the end, and for those who belonged to none.</summary>
    public static int? TribeRankOf(Desk desk, Event named, PlayerDocument player, DateTimeOffset now) =>
        named.EndDate <= now && Of(desk, named, player, now).Members.TryGetValue(player.Player.Id, out var rank) ? rank : null;

    /// <summary>Pays for the places in all events that have ended since. The record keeps the prizes, so that the game can show them.</summary>
    public static void PayOut(Desk desk, PlayerDocument document, DateTimeOffset now)
    {
        foreach (var record in document.Notes.Events.All)
            if (record is IRankingModule { Ranking: { IsClaimReward: false } mine } && (mine.Score > 0 || record is TribalClashUser)
                && DataRepository.EventSchedule.FindRound(record.EventId) is { } over && over.EndDate <= now)
                Pay(document, mine, over, Of(desk, over, document, now));
    }

    /// <summary>A tribe wins for all its members, also for one who was away all the time.</summary>
    public static void PayForMissedClashes(Desk desk, PlayerDocument document, DateTimeOffset now)
    {
        var events = document.Notes.Events;
        if (events.TribalClash is not { } last) return;
        for (var missed = DataRepository.EventSchedule.FindRound(last.EventId)?.CreateNextEvent(); missed?.EndDate <= now; missed = missed.CreateNextEvent())
        {
            if (now - missed.EndDate > _longestAbsence) continue;
            EventRecords.Begin(document.Player, events, missed);
            Pay(document, events.TribalClash.Ranking, missed, Of(desk, missed, document, now));
        }
    }

    static void Pay(PlayerDocument document, RankingModule mine, Event over, EventResult result)
    {
        var prizes = over.MetaData.RankingData;
        mine.IsClaimReward = true;
        mine.Rewards = result.Players.TryGetValue(document.Player.Id, out var rank) ? EventData.FindRow(prizes.Rewards, rank)?.Rewards : null;
        mine.BonusRewards = result.Members.TryGetValue(document.Player.Id, out rank) ? EventData.FindRow(prizes.BonusRewards, rank)?.Rewards : null;
        Mail.Send(document, [.. mine.Rewards ?? [], .. mine.BonusRewards ?? []], Mail.NameOf(over.Type));
    }

    /// <summary>The game asks for the places when it shows the prizes.</summary>
    public static void MarkSeen(PlayerNotes notes, Event asked, DateTimeOffset now)
    {
        if (asked.EndDate <= now) notes.SeenResults.Add(asked.Id);
    }

    /// <summary>The next time that the player comes, prizes that have been seen are no news.</summary>
    public static void Forget(PlayerNotes notes)
    {
        foreach (var record in notes.Events.All)
            if (record is IRankingModule { Ranking: { } seen } && notes.SeenResults.Contains(record.EventId)) (seen.Rewards, seen.BonusRewards) = (null, null);
        notes.SeenResults.Clear();
    }
}
