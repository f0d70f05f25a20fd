using Game;

namespace Data.Tests;

/// <summary>Boosts, passes, skins and attendance at the very moment of their end.</summary>
public class TimedRecordTests : PlayerTest
{
    [Fact]
    public void A_boost_at_home_counts_in_its_last_instant()
    {
        var fever = new FeverTime { UntilFood = Now, IsMutationRateFever_Ever = true };
        Assert.True(fever.IsFever(Define.FeverType.Food));
        Assert.True(fever.IsFever(Define.FeverType.Mutation));
        Assert.Equal(0, fever.GetRemainingTime(Define.FeverType.Mutation));
        Assert.False(fever.IsFever(Define.FeverType.TribePoint));

        Clock.Advance(TimeSpan.FromTicks(1));
        Assert.False(fever.IsFever(Define.FeverType.Food));
    }

    [Fact]
    public void A_boost_of_an_event_ends_at_its_end()
    {
        DataRepository.Event.EventFeverData = new() { [EventType.BestHunter] = new() { [Define.FeverType.EventFood] = 0.5f } };
        var fever = new FeverTime();
        Assert.Equal(0, fever.GetEventFeverValue(Define.FeverType.EventFood));

        fever.UntilEvent = new()
        {
            ["BestHunter_EventFood"] = new() { ValidTime = In(30), EventType = EventType.BestHunter, FeverType = Define.FeverType.EventFood },
            ["Adventure_EventFood"] = new() { ValidTime = In(60), EventType = EventType.Adventure, FeverType = Define.FeverType.EventFood },
        };
        Assert.Equal(30, fever.GetRemainingTime(EventType.BestHunter, Define.FeverType.EventFood));
        Assert.Equal(0.5f, fever.GetEventFeverValue(Define.FeverType.EventFood, Define.FeverType.EventResource));

        Clock.Advance(TimeSpan.FromSeconds(30));
        Assert.False(fever.IsEventFever(EventType.BestHunter, Define.FeverType.EventFood));
        Assert.True(fever.IsEventFever(Define.FeverType.Food));
        Assert.Equal(0, fever.GetEventFeverValue(Define.FeverType.EventFood));
    }

    [Theory]
    [InlineData(0, 0, true)]
    [InlineData(0, 1, false)]
    [InlineData(2, 1, true)]
    [InlineData(6, 7, false)]
    [InlineData(7, 0, false)]     // over
    public void A_pass_gives_once_a_day(int daysAgo, int taken, bool due)
    {
        var pass = new PassData { StartTime = TimeManager.Instance.GetToday().AddDays(-daysAgo), PeriodValue = 7, RewardCount = taken };
        Assert.Equal(due, pass.CanClaim());
    }

    [Fact]
    public void A_skin_that_runs_out_shows_the_plain_look()
    {
        var home = new HomeSkin
        {
            Slots = { [HomeSkinType.egg] = 12, [HomeSkinType.nest] = 13 },
            HomeSkins = [new(12, Now)],
        };
        Assert.Equal((12, 0), (home.GetSlotSkin(HomeSkinType.egg), home.GetSlotSkin(HomeSkinType.nest)));
        Clock.Advance(TimeSpan.FromTicks(1));
        Assert.Equal(0, home.GetSlotSkin(HomeSkinType.egg));
        Assert.True(home.IsHasHomeSkin(12));
    }

    [Fact]
    public void Only_what_is_worn_and_has_run_out_is_taken_off()
    {
        DataRepository.Instance.ConstantsData.HomeSkinData = new()
        {
            [1] = HomeSkinType.egg, [2] = HomeSkinType.nest, [3] = HomeSkinType.tomb, [4] = HomeSkinType.mbr,
        };
        var home = new HomeSkin
        {
            Slots = { [HomeSkinType.egg] = 1, [HomeSkinType.nest] = 2, [HomeSkinType.mbr] = 4 },
            HomeSkins = [new(1, In(-1)), new(2, In(-1)), new(3, In(-1)), new(4, null), new(99, In(-1))],
        };
        Assert.Equal([HomeSkinType.nest, HomeSkinType.egg], home.GetExpiredSlots());

        var profile = new ProfileSkin
        {
            Slots = { [ProfileSkinType.ProfileFrame] = 1, [ProfileSkinType.ProfileBackground] = 1 },
            ProfileSkins = [new(1, ProfileSkinType.ProfileFrame, null), new(1, ProfileSkinType.ProfileBackground, In(-1))],
        };
        Assert.Equal([ProfileSkinType.ProfileBackground], profile.GetExpiredSlots());
    }

    [Theory]
    [InlineData("2024-05-09T15:00:00Z", true)]
    [InlineData("2024-05-09T15:00:01Z", false)]
    public void Attendance_ends_at_the_midnight_before_its_last_day(string now, bool valid)
    {
        Clock.Set(now);
        var container = new AttendanceContainer { NewUser = new() { ValidDateTime = DateTimeOffset.Parse("2024-05-10T15:00:00+09:00") } };
        Assert.Equal(valid, container.GetAttendance(AttendanceType.NEW) is not null);
        Assert.Null(container.GetAttendance(AttendanceType.INDAYS_BOSS));
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(3, 0)]
    [InlineData(4, 1)]
    [InlineData(9, 2)]
    [InlineData(12, 3)]
    public void Three_levels_of_patronage_are_one_tier(int level, int tier) => Assert.Equal(tier, new VipData { Level = level }.Tier);
}
