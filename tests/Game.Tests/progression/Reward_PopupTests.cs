using Engine;

namespace Game.Tests;

public class Reward_PopupTests : HomeTest
{
    static OtherRewardData Gift(int id, DateTimeOffset? end = null) =>
        new() { Id = id, RewardType = (int)Define.ItemType.GoldTicket, RewardValue = 3, ExpiredAt = end };

    static Reward_Popup Show(Reward_Popup.FocusType tab = Reward_Popup.FocusType.Other) => Open<Reward_Popup>(popup => popup.ChangeRewardTab(tab));

    static SceneObject Row(Reward_Popup popup, string list, int index) =>
        Part(popup, list).Get<RecyclingList>()!.LiveRows.Single(row => row.Index == index).Object;

    static int Flying => SceneObject.Find("UI_ItemEffect")?.Get<UI_ItemEffect>()!._effectCount ?? 0;

    int Claims(string path) => Server.Asked.Count(asked => asked.Path == path);

    [Fact]
    public void A_gift_that_is_pressed_twice_is_asked_for_and_flies_once()
    {
        User.Me.OtherRewardDatas = [Gift(1), Gift(2)];
        Server.Answer("user/mailbox-claim", new { OtherRewardDatas = new[] { Gift(2) } });
        var popup = Show();
        var button = Row(popup, "OtherRewardBody", 0).Part<Button>("ClaimBtn");
        // Behind a request without a guard, nothing keeps the second finger off.
        button.Click();
        button.Click();
        Assert.True(Comes(() => Flying == 1));
        Loop.Advance(0.3);
        Assert.Equal((1, 1), (Claims("user/mailbox-claim"), Flying));
        Assert.Single(Part(popup, "OtherRewardBody").Get<RecyclingList>()!.LiveRows, row => row.IsActive);
    }

    [Fact]
    public void A_mail_that_somebody_else_has_taken_leaves_the_list()
    {
        User.Me.OtherRewardDatas = [Gift(1)];
        Server.Refuse("user/mailbox-claim", 10700);
        var popup = Show();
        Row(popup, "OtherRewardBody", 0).Part<Button>("ClaimBtn").Click();
        Assert.True(Comes(() => User.Me.OtherRewardDatas.Count == 0));
        Assert.Equal(Words("already_process"), Toast);
        Assert.True(Part(popup, "NoMailText").IsActive);
        Assert.False(Part(popup, "ClaimAllInfoBtn").IsActive);
    }

    [Fact]
    public void Eggs_wait_for_a_place_in_the_incubator()
    {
        User.Me.RewardDatas = [new() { Id = 1, IsWin = true, RewardEgg = new(), RewardItemList = [new(6, 4), new(1, 20)] }];
        while (User.Me.EggDatas.Count < Define.IncubatorEggMaxCount) User.Me.EggDatas.Add(new EggStatus());
        var popup = Show(Reward_Popup.FocusType.Field);
        Row(popup, "RewardBody", 0).Part<Button>("ClaimBtn").Click();
        Loop.Advance(0.3);
        Assert.Equal(Words("noti_text_1"), Toast);
        Assert.Equal(0, Claims("user/mailbox-field-claim"));
    }

    /// <summary>Twenty mails are claimed with one tap and fly as one thing of each kind.</summary>
    [Fact]
    public void All_at_once_merges_what_is_alike_and_replaces_what_is_too_old()
    {
        User.Me.OtherRewardDatas = [.. Enumerable.Range(1, 20).Select(id => Gift(id)), Gift(21, TimeManager.CurrentTime.AddDays(-1))];
        Server.Answer("user/mailbox-claim-all", new { OtherRewardDatas = Array.Empty<object>(), ReplacedItems = new[] { new { Type = 1, Amount = 10 } } });
        var popup = Show();
        Tap(popup, "ClaimAllInfoBtn");
        var summary = UI.GetCurrentPopup<ClaimAll_Popup>()!;
        Assert.Equal(["x 60", "x 3"], Part(summary, "Background").GetAllInChildren<Label>().Select(label => label.Text));
        Tap(summary, "ClaimBtn");
        Assert.True(Comes(() => UI.IsShowPopup<RewardReplace_Popup>()));
        Assert.Equal((1, false), (Flying, UI.IsShowPopup<ClaimAll_Popup>()));
        Loop.Advance(0.3);
        Tap(UI.GetCurrentPopup<RewardReplace_Popup>()!, "ClaimBtn");
        Assert.Equal(2, Flying);
    }

    /// <summary>Its button lies lower with every row, so a finger at the place of the last time meets the panel.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_tap_on_the_summary_and_the_escape_key_count_as_one_on_its_button(bool isKey)
    {
        User.Me.OtherRewardDatas = [Gift(1)];
        Tap(Show(), "ClaimAllInfoBtn");
        Loop.Advance(0.5);
        if (isKey) Input.Strike(Key.Escape);
        else Tap(UI.GetCurrentPopup<ClaimAll_Popup>()!, "Background");
        Assert.True(Comes(() => Claims("user/mailbox-claim-all") == 1));
    }

    /// <summary>In the first days, many a finger meets the place beside it.</summary>
    [Theory]
    [InlineData(6, 1)]
    [InlineData(7, 0)]
    public void A_tap_beside_the_summary_pays_newcomers_and_closes_it_for_all_others(int days, int paid)
    {
        User.Me.CreatedDate = TimeManager.CurrentTime.AddDays(-days);
        User.Me.OtherRewardDatas = [Gift(1)];
        Server.Answer("user/mailbox-claim-all", new { OtherRewardDatas = Array.Empty<object>() });
        Tap(Show(), "ClaimAllInfoBtn");
        Loop.Advance(0.5);
        Finger.Tap(new Vector2(40, 40));
        Assert.True(Comes(() => !UI.IsShowPopup<ClaimAll_Popup>()));
        Assert.Equal(paid, Claims("user/mailbox-claim-all"));
    }

    [Fact]
    public void A_failed_claim_leaves_the_summary_open()
    {
        User.Me.OtherRewardDatas = [Gift(1)];
        Server.Refuse("user/mailbox-claim-all");
        Tap(Show(), "ClaimAllInfoBtn");
        Tap(UI.GetCurrentPopup<ClaimAll_Popup>()!, "ClaimBtn");
        Assert.True(Comes(() => Claims("user/mailbox-claim-all") == 1));
        Loop.Advance(0.3);
        Assert.True(UI.IsShowPopup<ClaimAll_Popup>());
        Assert.Equal(0, Flying);
    }

    [Fact]
    public void News_are_new_until_they_are_opened()
    {
        Managers.Global.Resource.AnnouncementDatas.Add(new()
        {
            Id = 12, ContentTitle = "Hello", ContentFullInfo = "All of it", Rewards = [new(Define.ItemType.Food, 5)],
        });
        var popup = Show(Reward_Popup.FocusType.Announcement);
        Assert.True(Part(popup, "AnnouncementReddot").IsActive);
        Assert.True(Finger.Tap(Row(popup, "AnnouncementBody", 0)));
        Loop.Advance(0.3);
        var post = UI.GetCurrentPopup<AnnouncementMoreInfo_Popup>()!;
        Assert.Equal("All of it", TextOf(post, "InfoText"));
        Assert.Equal([true, false], new[] { "Cell1", "Cell2" }.Select(cell => Part(post, cell).IsActive));
        Assert.False(Part(popup, "AnnouncementReddot").IsActive);
        Managers.Global.Resource.AnnouncementDatas.Clear();
    }
}
