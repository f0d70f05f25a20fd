using static Game.Define;

namespace Server;

/// <summary>How one player stands in every kind of ranking, and in each event.</summary>
public record Standing(UserRanking Row, DateTimeOffset Since, IReadOnlyDictionary<RankingType, double> Scores, Func<Event, double> EventScore)
{
    static readonly Dictionary<RankingType, Func<User, double>> _kinds = new()
    {
        [RankingType.BestLevel] = player => player.Record.BestLevel,
        [RankingType.Hatch] = player => player.UnitCounter,
        [RankingType.MBR] = player => player.MutantBossData.Level,
        [RankingType.Hunt] = player => player.Map.Record.HuntingWinCount,
        [RankingType.Loot] = player => player.Map.Record.LootingWinCount,
        [RankingType.Collection] = player => player.Collections.TotalCount(),
        [RankingType.PlayTime] = player => player.Record.PlayTime,
        [RankingType.LoginDays] = player => player.Record.LoginDays,
        [RankingType.GoldTicket] = player => player.Record.UseItems.GetValueOrDefault(nameof(ItemType.GoldTicket)),
        [RankingType.Pheromone] = player => player.Record.UseItems.GetValueOrDefault(nameof(ItemType.Pheromone)),
        [RankingType.ContestVote] = player => player.Record.ContestVoteCount,
        [RankingType.ContestGetVote] = player => player.Record.ContestGetVotes,
        [RankingType.TrophyCount] = player => player.UserField.Trophy,
    };

    public static Standing Of(PlayerDocument document, long scarecrowDamage = 0)
    {
        var scores = document.Notes.Events.All.Where(record => record is IRankingModule { Ranking: not null })
            .ToDictionary(record => record.EventId, record => ((IRankingModule)record).Ranking.Score);
        return Of(document.Player, scarecrowDamage, named => scores.GetValueOrDefault(named.Id));
    }

    public static Standing Of(Neighbour neighbour, DateTimeOffset now) =>
        Of(neighbour.Player, neighbour.ScarecrowDamage, named => neighbour.GetScore(named, now));

    static Standing Of(User player, long scarecrowDamage, Func<Event, double> eventScore) => new(
        new UserRanking
        {
            UserId = player.Id,
            UserName = player.UserName,
            Zorvik = player.Skin,
            Medals = [.. player.SelectMedals.Select(player.GetMedal).OfType<Medal>()],
        },
        player.CreatedDate,
        _kinds.Select(kind => (kind.Key, kind.Value(player))).Append((RankingType.ScarecrowUser, scarecrowDamage)).ToDictionary(),
        eventScore);
}
