using Engine;

namespace Game.Tests;

public class Attendance_PopupTests : HomeTest
{
    static AttendanceData Days(int came, int claimed, int row = 1, int best = 1) => User.Me.Attendance.NewUser =
        new(AttendanceType.NEW, TimeManager.CurrentTime, TimeManager.CurrentTime.AddDays(20))
        {
            AccumulatedDays = came, ClaimAccumulatedDays = claimed, ContinuousDays = row, MaxContinuousDays = best,
        };

    static SceneObject Row(Attendance_Popup popup, int day) =>
        Part(popup, "PageD14").GetInChildren<RecyclingList>()!.LiveRows.Single(row => row.Index == day).Object;

    static int Flying => SceneObject.Find("UI_ItemEffect")?.Get<UI_ItemEffect>()!._effectCount ?? 0;

    [Fact]
    public void All_days_that_wait_are_claimed_together()
    {
        Days(came: 3, claimed: 1);
        Server.Answer("user/attendance-claim", new { Attendance = new { NewUser = Days(came: 3, claimed: 3) } });
        Days(came: 3, claimed: 1);
        var popup = Open<Attendance_Popup>();
        Row(popup, 3).Part<Button>("ClaimBtn").Click();
        Assert.Equal(Words("attendance_invalid_claim"), Toast);

        Assert.False(Row(popup, 1).Part("ClaimComplete").Active);
        Row(popup, 2).Part<Button>("Item2Btn").Click();
        Loop.Advance(0.3);
        var summary = UI.GetPopupObject<ClaimAll_Popup>()!.Get<ClaimAll_Popup>()!;
        var sheet = DataRepository.Instance.AttendanceData.DailyRewards[AttendanceType.NEW];
        Assert.Equal(sheet[1].Length + sheet[2].Length, Part(summary, "Background").ChildCount);
        Part(summary, "ClaimBtn").Get<Button>()!.Click();
        Part(summary, "ClaimBtn").Get<Button>()!.Click();
        Assert.True(Comes(() => Flying > 0));
        Loop.Advance(0.2);
        Assert.Equal((4, 1), (Flying, Server.Asked.Count(asked => asked.Path == "user/attendance-claim")));
        Assert.True(Row(popup, 2).Part("ClaimComplete").Active);
    }

    /// <summary>The best week stays claimable after a day was missed.</summary>
    [Theory]
    [InlineData(5, 5, 5 / 7f, false)]
    [InlineData(2, 8, 1, true)]
    public void The_creature_walks_along_the_week(int row, int best, float share, bool isClaimable)
    {
        Days(came: 9, claimed: 9, row, best);
        var popup = Open<Attendance_Popup>(popup => popup.ShowPage(Attendance_Popup.Pages.PageD7));
        Assert.Equal(share, Part(popup, "D7ProgressBar").Get<Image>()!.Fill);
        Part(popup, "D7ClaimAll").Get<Button>()!.Click();
        Loop.Advance(0.3);
        Assert.Equal(isClaimable ? null : Words("attendance_invalid_claim"), Toast);
        Assert.Equal(isClaimable ? 1 : 0, Server.Asked.Count(asked => asked.Path == "user/attendance-claim"));
    }

    [Fact]
    public void It_closes_when_its_time_is_over()
    {
        Days(came: 1, claimed: 0).ValidDateTime = TimeManager.CurrentTime.AddDays(1);
        Open<Attendance_Popup>();
        User.Me.Attendance.NewUser!.ValidDateTime = TimeManager.CurrentTime.AddDays(-1);
        Advance(2);
        Assert.False(UI.IsShowPopup<Attendance_Popup>());
    }

    [Fact]
    public void A_medal_can_be_tapped_away_when_it_was_seen()
    {
        var notice = Open<Achievement_Reward_Popup>(popup => popup.Init(20005));
        Loop.Advance(2);
        Assert.Contains("6000", TextOf(notice, "TitleText"));
        Assert.False(Finger.Tap(Part(notice, "Background")));
        Loop.Advance(1.5);
        Tap(notice, "Background");
        Assert.False(UI.IsShowPopup<Achievement_Reward_Popup>());
    }
}
