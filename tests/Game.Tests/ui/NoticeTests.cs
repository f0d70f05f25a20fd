using Engine;

namespace Game.Tests;

public class NoticeTests : HomeTest
{
    /// <summary>What cannot be read is not shown.</summary>
    [Theory]
    [InlineData(NotificationType.PLAIN, "Hello", "Hello")]
    [InlineData(NotificationType.KEYED, "maintenance", "Short break")]
    [InlineData(NotificationType.MAINTENANCE, "hub_maintenance, 2026-12-22T13:02:05+00:00, 7200", "Short break in 1 h 2 min. It takes about 2 h.")]
    [InlineData(NotificationType.PICKUP, "hub_pickup,Ada,1,2001,6,86", "Ada has just won: Fairy-Tale Nest Look <sprite name=\"Gacha_Pickup_86\">")]
    [InlineData(NotificationType.MAINTENANCE, "hub_maintenance,soon,7200", null)]
    [InlineData(NotificationType.PICKUP, "hub_pickup,Ada", null)]
    public void Banners_tell_what_the_server_says(NotificationType type, string message, string? shown)
    {
        Clock.Set("2026-12-22T12:00:00Z");
        var banner = Assets.Instantiate("UI_Notice")!;
        banner.Get<UI_Notice>()!.SetNotiText(new NotificationMessage { type = type, message = message });
        Assert.Equal(shown, banner.Active ? banner.GetInChildren<Label>()!.Text : null);
    }

    [Fact]
    public void The_end_of_a_maintenance_is_counted_down_until_something_else_is_said()
    {
        Notice.ShowMaintenance(Clock.GetUtcNow().AddSeconds(62));
        var notice = Notice.Instance!;
        Assert.Equal("We are tidying up the nests. Back in 1 min 2 s.", notice.desc.Text);
        Advance(63);
        Assert.Equal(Words("maintenance_waiting"), notice.desc.Text);

        Notice.Show("duplicate_login", "Somebody else", NoticeButtonType.Restart);
        Advance(3);
        Assert.Equal("Somebody else", notice.desc.Text);
        notice.Hide();
    }

    /// <summary>Labels draw Arabic from right to left, so what is to be read from left to right is stored backwards, and tags are not.</summary>
    [Fact]
    public void Codes_and_numbers_can_be_read_in_Arabic()
    {
        Managers.Global.LocalData.LanguageIndex = Texts.Languages.ToList().IndexOf("ar");
        Managers.Global.Text.Init();

        Notice.Show("error", "Code - K7TQ2M", NoticeButtonType.Restart);
        Assert.Contains("M2QT7K - edoC", Notice.Instance!.desc.Text);
        Notice.Instance.Hide();

        Open<TextNoti_Popup>(toast => toast.IncubatorUpgradeNoti(2));
        Assert.Contains(">521<", Toast);

        var banner = Assets.Instantiate("UI_Notice_Pickup")!;
        banner.Get<UI_Notice>()!.SetNotiText(new NotificationMessage { type = NotificationType.PICKUP, message = "hub_pickup,Ada,1,2001,6,86" });
        Assert.Contains("<sprite name=\"Gacha_Pickup_86\">", banner.GetInChildren<Label>()!.Text);

        // A number is stored backwards already, and stays so within another text.
        var table = Managers.Global.Text.InitializeAsync("TextScript");
        while (!table.IsCompleted) Loop.Step(1 / 60d);
        Assert.Contains("14", Managers.Global.Text.GetDynamicText("maintenance_noti", UI_Notice.TimeFormat(41 * 60)));

        Managers.Global.LocalData.LanguageIndex = 0;
        Managers.Global.Text.Init();
    }

    [Fact]
    public void A_film_that_is_not_there_does_not_keep_the_player()
    {
        UI.ShowPopupUI<VideoPlayer_Popup>().SetURL("http://films.test/video/Nobody.mp4");
        Loop.Advance(0.1);
        Assert.False(UI.IsShowPopup<VideoPlayer_Popup>());
        Assert.Equal(Words("comingsoon"), Toast);
    }

    [Fact]
    public void A_flash_covers_the_change_of_maps_and_is_gone()
    {
        var flash = Open<NewMap_Popup>(popup => popup.FadeAction(isColorBlack: false));
        var image = Part(flash, "BG").Get<Image>()!;
        Loop.Advance(4.5);
        Assert.Equal(0, image.Color.A);
        Loop.Advance(1.2);
        Assert.Equal(Color.White, image.Color);
        Loop.Advance(1.7);
        Assert.True(UI.IsShowPopup());
        Loop.Advance(0.2);
        Assert.False(UI.IsShowPopup());
    }
}
