using Engine;

namespace Game.Tests;

public class LocalDataManagerTests : LoopTest
{
    readonly LocalDataManager _data;

    public LocalDataManagerTests()
    {
        Managers.LoadInit();
        _data = Managers.Global.LocalData;
    }

    [Fact]
    public void Switches_are_on_until_the_player_turns_them_off()
    {
        Assert.True(_data is { UseSound: true, IsTribeUnitNoti: true, TutorialMap: false, GraphicQuality: 2, PlayDayNow: Define.LocalDataNull });
        _data.UseSound = false;
        Assert.Equal(1, Prefs.GetInt("UseSound"));
        Assert.False(_data.UseSound);
    }

    [Theory]
    [InlineData(2, 60)]
    [InlineData(1, 50)]
    [InlineData(7, 40)]
    public void The_chosen_quality_sets_the_pace(int quality, int frames)
    {
        _data.GraphicQuality = quality;
        Assert.Equal(frames, Time.TargetRate);
    }

    [Fact]
    public void Lists_hold_whole_entries()
    {
        _data.CheckedAnnouncementIds = "12";
        _data.CheckedAnnouncementIds = "15";
        Assert.Equal([true, true, false], new[] { 12, 15, 1 }.Select(_data.IsCheckedAnnouncement));

        _data.SetCloseEventFace(EventType.Adventure, 7);
        Assert.Equal(",2=7", Prefs.GetString("CloseEventFace"));
        Assert.Equal([true, false], new[] { 7, 70 }.Select(id => _data.IsCloseEventFace(EventType.Adventure, id)));
        Assert.False(_data.IsCloseEventFace(EventType.MBR, 7));

        _data.SelectQDontAskAnyMoreList = "11,21";
        Assert.False(_data.SelectQDontAskAnyMore(Define.ChooseType.Hunt));
        _data.SetSelectQDontAskAnyMore(Define.ChooseType.Hunt);
        _data.SetSelectQDontAskAnyMore(Define.ChooseType.Hunt);
        Assert.Equal("11,21,1", _data.SelectQDontAskAnyMoreList);
    }

    [Fact]
    public void The_notice_of_growth_has_a_switch_and_a_list_under_one_name()
    {
        _data.PushNotificationGrow = "3,4";
        _data.PushNotificationActive[PushCategoryType.GROW] = false;
        Assert.Equal(("3,4", false), (_data.PushNotificationGrow, _data.PushNotificationActive[PushCategoryType.GROW]));
    }

    [Fact]
    public void Scheduled_notices_are_found_and_forgotten()
    {
        _data.AndroidNotificationIds["NOTIFICATION_HUNT_99"] = 5;
        _data.AndroidNotificationIds["NOTIFICATION_GROW"] = 6;
        Assert.Equal(["NOTIFICATION_GROW", "NOTIFICATION_HUNT_99"], _data.AndroidNotificationIds.GetAllKeys());
        _data.AndroidNotificationIds.Clear();
        Assert.Equal(-1, _data.AndroidNotificationIds["NOTIFICATION_GROW"]);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]   // as older versions kept it
    public void The_parents_pin_is_never_stored(bool isTyped)
    {
        if (isTyped) _data.ParentalControlPinNumber = "1234";
        else Prefs.SetString("PARENTAL_CONTROL_NUMBER", "1234");
        Assert.False(_data.MatchParentalControlPin("12345"));
        Assert.True(_data.MatchParentalControlPin("1234"));
        Assert.DoesNotContain("1234", Prefs.GetString("PARENTAL_CONTROL_NUMBER"));
    }

    [Fact]
    public void Times_come_back()
    {
        var time = DateTimeOffset.Parse("2026-12-22T12:00:00.5+09:00");
        _data.InviteLinkCreated = time;
        _data.EventPromotionStart[EventType.MBR] = time;
        Assert.Equal(time, _data.InviteLinkCreated);
        Assert.Equal(time.AddSeconds(-0.5), _data.EventPromotionStart[EventType.MBR]);
        Assert.Equal(DateTimeOffset.MinValue, _data.EventPromotionStart[EventType.Adventure]);
    }
}
