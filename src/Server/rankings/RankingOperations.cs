using static Game.Define;

namespace Server;

/// <summary>Who leads in what, and who is just ahead and just behind.</summary>
public static class RankingOperations
{
    const int Best = 100, Around = 10;

    public static void AddTo(IDictionary<string, Operation> api)
    {
        api["user/leaderBoard-tops"] = call => call.Send("tops", Tops(call));
        api["user/leaderBoard"] = ShowRanking;
        // No tribe has been founded yet.
        api["user/leaderBoardTribe-tops"] = call => call.Send("tops", new Dictionary<string, TribeRanking>());
        api["user/leaderBoard-Tribe"] = ShowTribes;
    }

    static Dictionary<string, UserRanking> Tops(Call call) => Enum.GetValues<RankingType>()
        .Select(type => (type, first: Rank(call, type).FirstOrDefault()))
        .Where(kind => kind.first is not null)
        .ToDictionary(kind => $"{kind.type}", kind => kind.first!);

    static void ShowRanking(Call call)
    {
        var all = Rank(call, call.Body.Enum<RankingType>("type"));
        var mine = all.FindIndex(row => row.UserId == call.Player.Id);
        call.Send("rankings", all.Where((_, i) => i < Best || mine >= 0 && Math.Abs(i - mine) <= Around));
        call.Send("myRank", mine + 1);
        call.Send("score", mine < 0 ? 0 : (int)Math.Min(all[mine].Score, int.MaxValue));
    }

    static void ShowTribes(Call call)
    {
        call.Body.Enum<TribeLeaderBoardType>("type");
        call.Send("rankings", Array.Empty<TribeRanking>());
        call.Send("myRank", 0);
        call.Send("score", 0);
    }

    /// <summary>The one who asks is always up to date. Of equals, the older account comes first.</summary>
    static List<UserRanking> Rank(Call call, RankingType type) =>
    [
        .. call.Desk.Standings(call.Now).Where(other => other.Row.UserId != call.Player.Id)
            .Append(Standing.Of(call.Player))
            .Where(standing => standing.Scores[type] > 0)
            .OrderByDescending(standing => standing.Scores[type]).ThenBy(standing => standing.Since)
            .Select((standing, i) => new UserRanking
            {
                Rank = i + 1, UserId = standing.Row.UserId, UserName = standing.Row.UserName, Zorvik = standing.Row.Zorvik,
                Medals = standing.Row.Medals, Score = standing.Scores[type],
            }),
    ];
}
