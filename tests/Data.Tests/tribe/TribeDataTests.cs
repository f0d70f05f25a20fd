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
