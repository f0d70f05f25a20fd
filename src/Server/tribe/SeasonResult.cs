namespace Server;

/// <summary>How a season of the tribes has ended. It is made when the first one comes afterwards, and stands from then on.</summary>
public class SeasonResult
{
    /// <summary>Those who belonged to a tribe with points at the end.</summary>
    public Dictionary<string, TribeSeasonResult> Members { get; set; } = [];

    /// <summary>What was made while the machine's clock was ahead is made again.</summary>
    public DateTimeOffset Made { get; set; }

    static SeasonResult Of(Desk desk, int season)
    {
        var result = desk.Find<SeasonResult>($"{season}");
        if (result?.Made <= TimeManager.CurrentTime) return result;
        // Neighbours may have earned points until the end.
        PlayedTribes.BringUpToNow(desk, TimeManager.CurrentTime);
        var all = desk.All<Tribe>().Count();
        Tribe[] tribes = [.. desk.All<Tribe>().Where(tribe => tribe.PointsIn(season) > 0).OrderByDescending(tribe => tribe.PointsIn(season))
            .ThenBy(tribe => tribe.Data.CreatedAt)];
        if (tribes.Length == 0) return new();
        if (result is null) desk.Add($"{season}", result = new());
        (result.Made, result.Members) = (TimeManager.CurrentTime, []);
        foreach (var (i, tribe) in tribes.Index())
            foreach (var member in tribe.Members.Values.Where(member => !Neighbours.Are(member.UserId)))
            {
                var place = TribeSeasons.HasPart(season, member.JoinedDate, tribe.LastHelp(member)) ? TribeSeasons.PlaceOf(i + 1, all) : TribeSeasons.NoPlace;
                result.Members.TryAdd(member.UserId, new() { Rank = i + 1, Points = tribe.PointsIn(season), Egg = TribeSeasons.EggOf(season), Place = place });
            }
        return result;
    }

    /// <summary>Pays for all seasons that have ended since, each once, wherever the clock goes.</summary>
    public static void PayOut(Desk desk, PlayerDocument document, DateTimeOffset now)
    {
        var (notes, season) = (document.Notes, TribeSeasons.At(now));
        if (notes.Season == season) return;
        for (var over = notes.Season == 0 ? season : notes.Season; over < season; over++)
        {
            if (!Of(desk, over).Members.TryGetValue(document.Player.Id, out var result) || !notes.PaidSeasons.Add(over)) continue;
            Mail.Send(document, TribeSeasons.PrizesOf(result.Place, result.Egg), "tribe_season_reward");
            notes.SeasonNews = result;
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
