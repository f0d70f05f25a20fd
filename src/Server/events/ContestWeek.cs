using System.Globalization;

namespace Server;

/// <summary>The contest of one week. Whoever looks at it first after a day has ended counts that day's votes.</summary>
public class ContestWeek
{
    public const int Places = 5, FinalRound = 5;

    /// <summary>Neighbours fill up to this.</summary>
    const int LeastEntries = 40;

    const int MostVotesAnHour = 3, Hours = 24, Bans = 2;

    /// <summary>What each special part of a look is worth in a day. Luck moves a result by some five votes.</summary>
    const int VotesForPart = 3;

    public List<EntryInfo> Entries { get; set; } = [];

    public int CountedDays { get; set; }

    /// <summary>The finalists, and in the end the winners, best first.</summary>
    public List<EntryInfo> Best => [.. Entries.Where(entry => entry.Round == FinalRound).OrderBy(entry => entry.Rank)];

    public static int IdOf(DateTimeOffset time) => ISOWeek.GetYear(time.UtcDateTime) * 100 + ISOWeek.GetWeekOfYear(time.UtcDateTime);

    static DateTimeOffset MondayOf(int id) => new(ISOWeek.ToDateTime(id / 100, id % 100, DayOfWeek.Monday), TimeSpan.Zero);

    public static bool IsOver(int id, DateTimeOffset now) => now >= MondayOf(id).AddDays((int)ContestState.Awards - 1);

    public static ContestState StateAt(DateTimeOffset now) => ContestState.Application + (now - MondayOf(IdOf(now))).Days;

    public static ContestWeek Of(Desk desk, int id, DateTimeOffset now)
    {
        if (desk.Find<ContestWeek>($"{id}") is not { } week) desk.Add($"{id}", week = new ContestWeek());
        for (var monday = MondayOf(id); week.CountedDays <= FinalRound && now >= monday.AddDays(week.CountedDays) + ContestInfo.Closing; week.CountedDays++)
        {
            if (week.CountedDays == 0) week.Invite(desk, id, monday);
            else week.Count(week.CountedDays);
        }
        return week;
    }

    /// <summary>How many go on. Some are left for each round to decide.</summary>
    public int PassValue(int round) => round is > 0 and < 4 ? Math.Max(Places * (FinalRound - round), Entries.Count >> round) : Places;

    void Invite(Desk desk, int id, DateTimeOffset monday)
    {
        var (chance, banned) = (new Random(id), BannedIn(id));
        var guests = Neighbours.All(World.Of(desk), monday).ToArray();
        chance.Shuffle(guests);
        foreach (var guest in guests.Take(LeastEntries - Entries.Count))
        {
            var look = Looks(chance).First(look => ContestUtil.IsSpecial(look) && ContestUtil.Check(look, banned).All(passes => passes));
            Enter(id, guest.Player, look, monday + chance.NextDouble() * ContestInfo.Closing);
        }
    }

    public void Enter(int id, User player, Skin look, DateTimeOffset now)
    {
        Entries.RemoveAll(entry => entry.UserId == player.Id);
        Entries.Add(new EntryInfo { ContestId = id, UserId = player.Id, UserName = player.UserName, Skin = look, Round = 1, TimeStamp = now });
    }

    void Count(int round)
    {
        var entries = Entries.FindAll(entry => entry.Round == round);
        foreach (var entry in entries) entry.AddVotes(round, VotesOfNeighbours(entry, round));
        foreach (var (place, entry) in entries.OrderByDescending(entry => entry.GetVote(ContestState.Application + round))
            .ThenBy(entry => entry.TimeStamp).Index())
        {
            entry.Rank = place + 1;
            if (round < FinalRound && entry.Rank <= PassValue(round)) entry.Round++;
        }
    }

    /// <summary>Finery is liked by all. The rest is luck, of which a player has the average.</summary>
    static int VotesOfNeighbours(EntryInfo entry, int round)
    {
        var liked = entry.Skin.GetMutationScore() * VotesForPart;
        if (!Neighbours.Are(entry.UserId)) return liked + Hours * MostVotesAnHour / 2;
        var chance = new Random(unchecked((int)entry.TimeStamp.Ticks + round));
        return liked + Enumerable.Range(0, Hours).Sum(_ => chance.Next(MostVotesAnHour + 1));
    }

    // --- Looks

    /// <summary>What may not be worn this week.</summary>
    public static List<Skin> BannedIn(int id) => [.. Looks(new Random(~id)).Where(look => look.BodyColorNum > 0).Take(Bans)];

    static IEnumerable<Skin> Looks(Random chance)
    {
        while (true) yield return Neighbour.Dress(chance.Next(60, 300), chance);
    }
}
