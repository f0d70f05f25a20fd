using Engine;

namespace Game.Tests;

/// <summary>From a reached goal to the thing in the player's hands, with the game's own server behind the screens.</summary>
public class RewardStoryTests : HomeTest
{
    static SceneObject Row(Component popup, string list, int index = 0) =>
        Part(popup, list).Get<RecyclingList>()!.LiveRows.Single(row => row.Index == index).Object;

    static void Press(SceneObject row, string button) => row.Part<Button>(button).Click();

    [Fact]
    public void The_first_days_fill_mailbox_bag_and_incubator()
    {
        var me = User.Me;
        me.Attendance.NewUser = new(AttendanceType.NEW, TimeManager.CurrentTime, TimeManager.CurrentTime.AddDays(20))
        {
            AccumulatedDays = 5, MaxContinuousDays = 5, ContinuousDays = 5,
        };
        (me.IncubatorLevel, me.EggDatas) = (0, []);
        Server.KeepPlayer();
        var (tickets, food) = (me.GetItem(Define.ItemType.GoldTicket), me.Food);

        var calendar = Open<Attendance_Popup>();
        Press(Part(calendar, "PageD14").GetInChildren<RecyclingList>()!.LiveRows[0].Object, "ClaimBtn");
        Loop.Advance(0.3);
        Tap(UI.GetPopupObject<ClaimAll_Popup>()!.Get<ClaimAll_Popup>()!, "ClaimBtn");
        Assert.True(Comes(() => me.OtherRewardDatas.Count == 10));
        calendar.Exit();
        Loop.Advance(2);

        // It opens where something waits.
        var inbox = Open<Reward_Popup>();
        var eggs = me.OtherRewardDatas.FindAll(mail => mail.RewardEgg != null);
        Press(Row(inbox, "OtherRewardBody", me.OtherRewardDatas.IndexOf(eggs[0])), "ClaimBtn");
        Assert.True(Comes(() => me.EggDatas.Count == 1));
        Loop.Advance(0.3);
        Tap(inbox, "ClaimAllInfoBtn");
        Tap(UI.GetPopupObject<ClaimAll_Popup>()!.Get<ClaimAll_Popup>()!, "ClaimBtn");
        Assert.True(Comes(() => me.OtherRewardDatas.Count == 0));
        Assert.Equal((2, tickets + 7, food + 900), (me.EggDatas.Count, me.GetItem(Define.ItemType.GoldTicket), me.Food));
        Assert.Equal(eggs.Select(mail => mail.RewardEgg!.Id).Order(), me.EggDatas.Select(egg => egg.Id).Order());

        inbox.Exit();
        Loop.Advance(2);
        var timers = Open<Incubator_Popup>().Object.GetAllInChildren<UI_IncubatorTimer>();
        Assert.Equal(2, timers.Count(timer => timer.Object.IsActive && timer.Object.GetInChildren<Label>()!.Text != ""));
    }
}
