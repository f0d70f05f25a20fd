using Game;

namespace Data.Tests;

public class TribeDataTests : PlayerTest
{
    readonly TribeData _tribe = new() { Tag = "AB", Name = "Stone", Power = 120, Member = 7, Master = "a" };

    void Join(TribeRole role = TribeRole.Normal)
    {
        Player.Id = "b";
        _tribe.Members = new()
        {
            ["a"] = new() { UserName = "Ada", BestLevel = 10, LastActiveDate = In(-8.5 * 86400) },
            ["b"] = new() { BestLevel = 50, Role = role, JoinedDate = Now },
        };
    }

    [Fact]
    public void Sums_stand_in_for_members_in_lists()
    {
        Assert.Equal((120, 7, 0, null), (_tribe.GetPower(), _tribe.GetMemberCount(), _tribe.GetLeaderInactiveValue_Day(), _tribe.GetMasterName()));
        Join();
        Assert.Equal((60, 2, 8, "Ada"), (_tribe.GetPower(), _tribe.GetMemberCount(), _tribe.GetLeaderInactiveValue_Day(), _tribe.GetMasterName()));
        Assert.Equal("[AB] Stone", _tribe.GetTribeTagAndNameToString());
    }

    [Theory]
    [InlineData(TribeRole.Master, true, true, true)]
    [InlineData(TribeRole.SubMaster, true, true, true)]
    [InlineData(TribeRole.Builder, false, true, true)]
    [InlineData(TribeRole.Crafter, false, false, true)]
    [InlineData(TribeRole.Recruiter, true, false, false)]
    [InlineData(TribeRole.Normal, false, false, false)]
    public void Roles_say_who_may_do_what(TribeRole role, bool recruits, bool builds, bool crafts)
    {
        Assert.False(_tribe.IsCanCraft(Player));
        Join(role);
        Assert.Equal((recruits, builds, crafts), (_tribe.IsCanRecruitment(Player), _tribe.IsCanBuild(Player), _tribe.IsCanCraft(Player)));
    }

    [Theory]
    [InlineData(1, 10, "", true)]
    [InlineData(-1, 10, "", false)]       // sent before the player joined
    [InlineData(1, 2, "", false)]         // gone in this very second
    [InlineData(1, 10, "gift", false)]    // taken
    public void A_gift_is_for_those_who_were_there(int sent, int expires, string taken, bool claimable)
    {
        Join();
        Player.ClaimedGifts = [taken];
        _tribe.Gifts = [new() { Id = "gift", CreatedAt = In(sent), ExpireAt = In(expires).ToUnixTimeSeconds() }];
        Clock.Advance(TimeSpan.FromSeconds(2));
        Assert.Equal(claimable, _tribe.CanClaimAvailableGift(Player));
    }

    /// <summary>In a tribe that has met each day.</summary>
    TribeMemberInfo Member(string id, int joined, int seen)
    {
        _tribe.Days = 120;
        return new()
        {
            UserId = id, JoinedDate = Now.AddDays(-joined), LastActiveDate = Now.AddDays(-seen), JoinedDay = _tribe.Days - joined, SeenDay = _tribe.Days - seen,
        };
    }

    /// <summary>Each number says how many days ago.</summary>
    [Theory]
    [InlineData(25, 8, 8, true)]
    [InlineData(25, 7, 8, false)]
    [InlineData(25, 14, 1, false)]    // somebody who has been there for longer is first
    [InlineData(25, 15, 1, true)]
    [InlineData(6, 40, 1, false)]     // who could have taken it for weeks, and did not mind
    public void Whoever_has_been_there_for_longest_may_take_the_lead_first(int joined, int leaderSeen, int mateSeen, bool isOffered)
    {
        Player.Id = "b";
        _tribe.Members = new[] { Member("a", 90, leaderSeen), Member("b", joined, 0), Member("c", 90, mateSeen), Member("neighbour-1", 90, 0) }
            .ToDictionary(member => member.UserId);
        Assert.Equal(isOffered, _tribe.CanReplaceLeader(Player));
    }

    [Fact]
    public void Whoever_belonged_to_a_tribe_before_its_days_were_counted_has_done_so_for_long()
    {
        Player.Id = "b";
        _tribe.Members = new[] { Member("a", 90, 40), Member("b", 60, 0), Member("c", 90, 0) }.ToDictionary(member => member.UserId);
        foreach (var member in _tribe.Members.Values) member.JoinedDay = member.SeenDay = 0;
        _tribe.Days = 0;
        _tribe.CountDay(Now);
        Assert.True(_tribe.CanReplaceLeader(Player));
    }

    /// <summary>Somebody has taken the lead while all others were away, so many days ago.</summary>
    [Theory]
    [InlineData("older", 3, true)]
    [InlineData("deputy", 3, true)]
    [InlineData("younger", 3, false)]
    [InlineData("older", 31, false)]
    public void Whoever_comes_home_may_take_the_lead_from_those_who_stand_behind(string who, int taken, bool isOffered)
    {
        _tribe.Members = new[] { Member("a", 90, 40), Member("leader", 50, 0), Member("older", 60, 0), Member("deputy", 30, 0), Member("younger", 40, 0) }
            .ToDictionary(member => member.UserId);
        _tribe.Members["deputy"].RoleBefore = TribeRole.SubMaster;
        (_tribe.Master, _tribe.MasterBefore, _tribe.TakenDay) = ("leader", "a", _tribe.Days - taken);
        Player.Id = who;
        Assert.Equal(isOffered, _tribe.CanReplaceLeader(Player));
    }

    /// <summary>Name, level, days in the tribe, days away, and role of each.</summary>
    [Theory]
    [InlineData("old", "old 50 90 0 Normal, new 900 0 0 Normal")]
    [InlineData("deputy", "old 50 90 0 Normal, deputy 50 30 0 SubMaster")]
    [InlineData("deputy", "old 50 90 9 Normal, deputy 50 30 8 SubMaster")]
    [InlineData("old", "old 50 90 9 Normal, young 50 30 1 Normal")]
    [InlineData("new", "old 50 90 40 Normal, new 50 0 0 Normal, neighbour-1 900 90 0 SubMaster")]
    public void A_leader_who_goes_for_good_is_followed_by_somebody_who_has_long_been_here(string heir, string members)
    {
        _tribe.Members = members.Split(", ").Append("a 50 120 0 Master").Select(row => row.Split(' ')).ToDictionary(row => row[0], row =>
        {
            var member = Member(row[0], int.Parse(row[2]), int.Parse(row[3]));
            (member.BestLevel, member.Role) = (int.Parse(row[1]), Enum.Parse<TribeRole>(row[4]));
            return member;
        });
        Assert.Equal(heir, _tribe.GetHeir()?.UserId);
    }

    [Fact]
    public void Members_and_answered_applications_wait_no_more()
    {
        Join();
        _tribe.Applications = [new() { Applicant = "b" }, new() { Applicant = "c", Status = true }];
        Assert.False(_tribe.ExistsPendingApplication());
        _tribe.Applications.Add(new() { Applicant = "d" });
        Assert.Equal("d", Assert.Single(_tribe.GetApplicationForReview()).Applicant);
    }

    [Theory]
    [InlineData(2, 29, 2, 29)]
    [InlineData(2, 30, 3, 0)]
    [InlineData(5, 1, 5, 1)]      // beyond the table its last threshold goes on
    public void The_chest_grows_without_waiting_for_the_server(int stored, int exp, int level, int progress)
    {
        DataRepository.Instance.Tribes = new()
        {
            TribeSpecialGiftExpTable = { [1] = 10, [2] = 20, [3] = 30 },
            TribeSpecialGiftRewardTable = { [1] = [], [2] = [], [3] = [] },
        };
        var chest = new TribeSpecialGiftData { Level = stored, Exp = exp };
        Assert.Equal((level, progress), (chest.GetLevel(), chest.GetExpProgress()));
    }
}
