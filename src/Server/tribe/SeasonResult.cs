namespace Server;

/// <summary>How a season of the tribes has ended. It is made when the first one comes afterwards, and stands from then on.</summary>
public class SeasonResult
{
    /// <summary>Those who belonged to a tribe with points at the end, or until shortly before.</summary>
    public Dictionary<string, TribeSeasonResult> Members { get; set; } = [];

    /// <summary>What was made while the machine's clock was ahead is made again.</summary>
    public DateTimeOffset Made { get; set; }

    static SeasonResult Of(Desk desk, int season)
    {
        var result = desk.Find<SeasonResult>($"{season}");
        if (result?.Made <= TimeManager.CurrentTime) return result;
        // Neighbours may have earned points until the end.
        PlayedTribes.BringUpToNow(desk, TimeManager.CurrentTime);
        Tribe[] all = [.. desk.See<Tribe>(), .. FallenTribe.Of(desk, season)];
        Tribe[] tribes = [.. all.Where(tribe => tribe.PointsIn(season) > 0).OrderByDescending(tribe => tribe.PointsIn(season))
            .ThenBy(tribe => tribe.Data.CreatedAt)];
        if (tribes.Length == 0) return new();
        if (result is null) desk.Add($"{season}", result = new());
        (result.Made, result.Members) = (TimeManager.CurrentTime, []);
        // Whoever has earned a prize in one tribe gets that, and not what another one has for newcomers.
        foreach (var (i, tribe) in tribes.Index())
            foreach (var (id, last) in tribe.Veterans)
                if (last == season) Add(i + 1, tribe, id, true);
        foreach (var (i, tribe) in tribes.Index())
            foreach (var member in tribe.Members.Values.Where(member => !member.IsNeighbour))
                Add(i + 1, tribe, member.UserId, tribe.HasPart(season, member));
        return result;

        void Add(int rank, Tribe tribe, string user, bool hasPart) => result.Members.TryAdd(user, new()
        {
            TribeId = tribe.Data.Id, Rank = rank, Points = tribe.PointsIn(season), Egg = TribeSeasons.EggOf(season),
            Place = hasPart ? TribeSeasons.PlaceOf(rank, all.Length) : TribeSeasons.NoPlace,
        });
    }

    /// <summary>Pays for all seasons that have ended since, each once, wherever the clock goes.</summary>
    public static void PayOut(Desk desk, PlayerDocument document, DateTimeOffset now)
    {
        var (notes, season) = (document.Notes, TribeSeasons.At(now));
        if (notes.Season == season) return;
        for (var over = notes.Season == 0 ? season : notes.Season; over < season; over++)
        {
            if (!Of(desk, over).Members.TryGetValue(document.Player.Id, out var result)) continue;
            if (!Prizes.Pay(document, $"season {over}", TribeSeasons.PrizesOf(result.Place, result.Egg), "tribe_season_reward")) continue;
            // The game shows it with the name of the present tribe.
            notes.SeasonNews = result.TribeId == "" || result.TribeId == document.Player.TribeId ? result : null;
        }
        notes.Season = season;
    }

    /// <summary>The game shows what has come.</summary>
    public static void Tell(Call call)
    {
        if (call.Notes.SeasonNews is not { } news) return;
        call.Send(nameof(TribeSeasonResult), news);
        call.Notes.SeasonNews = null;
    }
}
