using Microsoft.Extensions.Logging.Abstractions;

namespace Server.Tests;

/// <summary>Nobody stands alone, and who invites friends is thanked once for each.</summary>
[Collection(nameof(TimeManager))]
public class NeighbourTests(TestServer server) : IClassFixture<TestServer>
{
    static readonly DateTimeOffset _begun = new(2026, 12, 22, 12, 0, 0, TimeSpan.Zero);

    [Fact]
    public void Neighbours_have_names_of_their_own_and_never_fall_behind_themselves()
    {
        var world = new World { Seed = 7, Begun = _begun, Newcomers = [_begun, _begun.AddDays(9)] };
        var banned = new ServerFiles().Text("texts/badwords.txt")!;
        Dictionary<string, Standing> before = [];
        for (var day = 0; day < 60; day += 3)
        {
            var now = Neighbours.All(world, _begun.AddDays(day)).Select(one => Standing.Of(one, _begun.AddDays(day))).ToDictionary(one => one.Row.UserId);
            foreach (var (id, standing) in before)
                Assert.All(standing.Scores, score => Assert.True(now[id].Scores[score.Key] >= score.Value, $"{id} falls in {score.Key}"));
            before = now;
        }
        Assert.Equal(before.Count, before.Values.Select(one => one.Row.UserName).Distinct().Count());
        Define.RankingType[] tastes =
        [
            Define.RankingType.Hatch, Define.RankingType.MBR, Define.RankingType.Hunt,
            Define.RankingType.Loot, Define.RankingType.Collection, Define.RankingType.GoldTicket,
        ];
        var leaders = tastes.Select(type => before.Values.MaxBy(one => one.Scores[type])!.Row.UserName).ToList();
        Assert.True(leaders.Distinct().Count() > tastes.Length / 2, $"{string.Join(", ", leaders)} lead the rankings");
        Assert.All(before.Values, one =>
            Assert.True(one.Row.UserName.Length is >= 3 and <= 14 && BannedWords.Allow(one.Row.UserName, banned), one.Row.UserName));
    }

    /// <summary>A ranking in which nobody else has a point is no contest, and one with the order of another no news.</summary>
    [Fact]
    public void Neighbours_take_part_in_every_event()
    {
        using var design = new DesignData(new ServerFiles().Path("data"), NullLogger.Instance);
        var world = new World { Seed = 7, Begun = _begun, Newcomers = [_begun] };
        var all = Neighbours.All(world, _begun.AddDays(30)).ToList();
        var leaders = new List<string>();
        foreach (var named in DataRepository.EventSchedule.EventSchedules.DistinctBy(named => named.Type))
        {
            var next = new Event { Id = named.Id, Type = named.Type, StartDate = _begun, EndDate = _begun.AddDays(7) };
            Assert.True(all[0].GetScore(next, _begun.AddDays(7)) > 0, $"Neighbour has no usual score for {named.Type}");
            leaders.Add(string.Join(", ", all.OrderByDescending(one => one.GetScore(next, _begun.AddDays(7))).Take(5).Select(one => one.Player.UserName)));
            if (named.Type == EventType.BestHunter) Assert.All(all, one => Assert.Equal(0, one.GetScore(next, _begun.AddDays(3)) % 10));
        }
        Assert.Equal(leaders, leaders.Distinct());
    }

    [Fact]
    public async Task A_new_player_finds_somebody_just_ahead_and_just_behind()
    {
        var ada = await TestPlayer.SignUp(server);
        foreach (var id in new[] { 1, 2 }) await ada.Do("user/egg-hatch", new { id, log = "" });
        foreach (var type in new[] { Define.RankingType.BestLevel, Define.RankingType.Hatch })
        {
            var reply = await ada.Do("user/leaderBoard", new { type });
            var rows = reply["rankings"]!.ToObject<List<UserRanking>>()!;
            var mine = rows.FindIndex(row => row.UserId == ada.UserId);
            Assert.Equal((int)reply["myRank"]!, rows[mine].Rank);
            Assert.True(mine > 0 && mine < rows.Count - 1, $"{type}: {mine} of {rows.Count}");
            foreach (var other in new[] { rows[mine - 1], rows[mine + 1] })
                Assert.Equal(other.UserName, (string?)(await ada.Do("user/get-user", new { id = other.UserId }))["otherUser"]!["UserName"]);
        }
        Assert.NotEmpty((await ada.Do("user/leaderBoard-tops"))["tops"]!);
        Assert.Equal(5, (await ada.Do("contest/prev-result"))["ContestResult"]!["Winners"]!.Count());
    }

    [Fact]
    public async Task Friends_who_come_by_a_code_are_counted_once()
    {
        var (ada, bo) = (await TestPlayer.SignUp(server), await TestPlayer.SignUp(server));
        var (adasCode, bosCode) = ((string?)(await ada.Do("user/invite-get"))["InviteCode"], (string?)(await bo.Do("user/invite-get"))["InviteCode"]);
        string[] answers = [];
        foreach (var code in new[] { "nobody", bosCode, adasCode!.ToLowerInvariant(), adasCode })
            answers = [.. answers, (string)(await bo.Do("user/invite-register", new { code }))["success"]!];
        Assert.Equal(["notfound", "sameuser", "success", "already"], answers);
        await bo.Do("user/invite-achieve");
        var known = await ada.SignIn();
        Assert.Equal((1, 0), (known.FriendInvite.Users.Count, known.FriendInvite.Achieve));
        Assert.Contains((await bo.SignIn()).OtherRewardDatas, mail => mail is { RewardType: (int)Define.ItemType.Food, RewardValue: 300 });
    }

    [Fact]
    public void A_friend_who_has_stayed_counts_without_a_word()
    {
        var home = new Workshop();
        var inviter = new User { Id = "bo", CreatedDate = TimeManager.CurrentTime };
        home.Desk.Add(new PlayerDocument(inviter, "bo"));
        (home.Player.InviteUser, home.Player.UnitCounter) = (inviter.Id, 38);
        List<int> friends = [];
        foreach (var id in new[] { 1, 2 })
        {
            home.Do("user/egg-hatch", new { id, log = "" });
            friends.Add(inviter.FriendInvite.Achieve);
        }
        home.Do("user/invite-achieve", new { });
        Assert.Equal([0, 1, 1], [.. friends, inviter.FriendInvite.Achieve]);
    }

    [Fact]
    public void Each_step_of_friends_pays_once()
    {
        var home = new Workshop();
        home.Player.FriendInvite.Achieve = 3;
        home.Do("user/invite-claim", new { });
        home.Do("user/invite-claim", new { });
        Assert.Equal((3, 3), (home.Player.FriendInvite.ClaimedReward, home.Player.OtherRewardDatas.Count));
    }
}
