using static Game.Define;

namespace Server;

/// <summary>What others see of one player: the place in every kind of ranking and in each event follows from it.</summary>
public record Standing(UserRanking Row, DateTimeOffset Since, IReadOnlyDictionary<RankingType, double> Scores, Func<Event, double> EventScore)
{
    public string Id => Row.UserId;
    public string Name => Row.UserName;
    public int BestLevel => (int)Scores[RankingType.BestLevel];
    public int IncubatorLevel { get; init; }

    /// <summary>With a base or with creatures, as far as they know at home.</summary>
    public bool IsOnTheMap { get; init; }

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

    public static Standing Of(PlayerDocument document)
    {
        var scores = document.Notes.Events.All.Where(record => record is IRankingModule { Ranking: not null })
            .ToDictionary(record => record.EventId, record => ((IRankingModule)record).Ranking.Score);
        return Of(document.Player, named => scores.GetValueOrDefault(named.Id));
    }

    public static Standing Of(Neighbour neighbour, DateTimeOffset now) =>
        Of(neighbour.Player, named => neighbour.GetScore(named, now)).With(neighbour.ScarecrowDamage);

    /// <summary>What somebody has done to a scarecrow stands in no record of their own.</summary>
    public Standing With(long scarecrowDamage) =>
        scarecrowDamage == 0 ? this : this with { Scores = new Dictionary<RankingType, double>(Scores) { [RankingType.ScarecrowUser] = scarecrowDamage } };

    static Standing Of(User player, Func<Event, double> eventScore) => new(
        new UserRanking
        {
            UserId = player.Id,
            UserName = player.UserName,
            Zorvik = player.Skin,
            Medals = [.. player.SelectMedals.Select(player.GetMedal).OfType<Medal>()],
        },
        player.CreatedDate,
        _kinds.Select(kind => (kind.Key, kind.Value(player))).Append((RankingType.ScarecrowUser, 0)).ToDictionary(),
        eventScore)
    {
        IncubatorLevel = player.IncubatorLevel,
        IsOnTheMap = player.UserField is { BaseLocation: not null } or { UnitGroupIds.Count: > 0 },
    };
}
