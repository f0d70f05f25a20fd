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
        api["user/leaderBoardTribe-tops"] = call => call.Send("tops", TribeTops(call));
        api["user/leaderBoard-Tribe"] = ShowTribes;
    }

    static Dictionary<string, UserRanking> Tops(Call call) => Enum.GetValues<RankingType>()
        .Select(type => (type, first: InOrder(call, type).FirstOrDefault()))
        .Where(kind => kind.first is not null)
        .ToDictionary(kind => $"{kind.type}", kind => Write(kind.first!, kind.type, 1));

    /// <summary>Players show whose they are.</summary>
    static List<UserRanking> WithTribes(Call call, IEnumerable<UserRanking> rows)
    {
        var tribes = call.Desk.All<Tribe>().ToList();
        List<UserRanking> shown = [.. rows];
        foreach (var row in shown)
            if (tribes.Find(tribe => tribe.Members.ContainsKey(row.UserId)) is { Data: var tribe })
                (row.TribeTag, row.TribeSymbol) = (tribe.Tag, tribe.Symbol.ToTribeSymbol());
        return shown;
    }

    static void ShowRanking(Call call)
    {
        var type = call.Body.Enum<RankingType>("type");
        var all = InOrder(call, type).Select((standing, i) => Write(standing, type, i + 1)).ToList();
        var mine = all.FindIndex(row => row.UserId == call.Player.Id);
        call.Send("rankings", WithTribes(call, all.Where((_, i) => i < Best || mine >= 0 && Math.Abs(i - mine) <= Around)));
        call.Send("myRank", mine + 1);
        call.Send("score", mine < 0 ? 0 : (int)Math.Min(all[mine].Score, int.MaxValue));
    }

    static void ShowTribes(Call call)
    {
        var all = Rank(call.Desk, call.Body.Enum<TribeLeaderBoardType>("type"));
        var mine = all.FindIndex(row => row.TribeId == call.Body.Text("id"));
        call.Send("tribes", call.Desk.All<Tribe>().Count());
        call.Send("rankings", all.Where((_, i) => i < Best || mine >= 0 && Math.Abs(i - mine) <= Around));
        call.Send("myRank", mine + 1);
        call.Send("score", mine < 0 ? 0 : (int)Math.Min(all[mine].Score, int.MaxValue));
    }

    static Dictionary<string, TribeRanking> TribeTops(Call call) => Enum.GetValues<TribeLeaderBoardType>()
        .Select(type => (type, first: Rank(call.Desk, type).FirstOrDefault()))
        .Where(kind => kind.first is not null)
        .ToDictionary(kind => $"{kind.type}", kind => kind.first!);

    static List<TribeRanking> Rank(Desk desk, TribeLeaderBoardType type) =>
    [
        .. desk.All<Tribe>().Select(tribe => (tribe.Data, Score: tribe.GetScore(type)))
            .Where(row => row.Score > 0)
            .OrderByDescending(row => row.Score).ThenBy(row => row.Data.CreatedAt)
            .Select((row, i) => new TribeRanking
            {
                Rank = i + 1, TribeId = row.Data.Id, Name = row.Data.Name, Tag = row.Data.Tag, Symbol = row.Data.Symbol, Score = row.Score,
            }),
    ];

    /// <summary>The one who asks is always up to date. Of equals, the older account comes first.</summary>
    static IOrderedEnumerable<Standing> InOrder(Call call, RankingType type) =>
        call.Desk.Standings(call.Now).Where(other => other.Row.UserId != call.Player.Id)
            .Append(Standing.Of(call.Document!).With(ScarecrowBests.Of(call.Desk, call.Player.Id)))
            .Where(standing => standing.Scores[type] > 0)
            .OrderByDescending(standing => standing.Scores[type]).ThenBy(standing => standing.Since);

    static UserRanking Write(Standing standing, RankingType type, int rank) => new()
    {
        Rank = rank, UserId = standing.Row.UserId, UserName = standing.Row.UserName, Zorvik = standing.Row.Zorvik,
        Medals = standing.Row.Medals, Score = standing.Scores[type],
    };
}
