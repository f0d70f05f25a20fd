using Engine;
using Server;

namespace Game.Tests;

/// <summary>What the player shows to others, and where the player stands among them.</summary>
public class ProfileTests : HomeTest
{
    static void Own(int badges, params int[] onShow) =>
        (User.Me.Medals, User.Me.SelectMedals) = ([.. Enumerable.Range(1, badges).Select(id => new Medal { Id = id, Type = id % 7 + 1 })], [.. onShow]);

    static UI_BadgeSlot[] Owned(BadgeProfile_Popup popup) => [.. Part(popup, "Owned").GetAllInChildren<UI_BadgeSlot>()];

    /// <summary>A refused choice leaves the list as it was, and the popup usable.</summary>
    [Theory]
    [InlineData(true, new[] { 2 })]
    [InlineData(false, new[] { 2, 1 })]
    public void A_badge_is_put_on_show(bool isRefused, int[] onShow)
    {
        Own(badges: 7, onShow: 2);
        if (isRefused) Server.Refuse("user/medal-select");
        var popup = Open<BadgeProfile_Popup>();
        Assert.Equal(15, Owned(popup).Length);
        Owned(popup)[0].ClickThisBadge();
        Loop.Advance(0.1);
        Tap(popup, "EquipBadgeBtn");
        Assert.True(Comes(() => Server.Asked.Exists(asked => asked.Path == "user/medal-select") && !Part(popup, "TouchGuard").Active));
        Assert.Equal(onShow, User.Me.SelectMedals);
    }

    [Fact]
    public void Five_badges_are_shown_at_most()
    {
        Own(badges: 7, 1, 2, 3, 4, 5);
        var popup = Open<BadgeProfile_Popup>();
        Owned(popup)[0].ClickThisBadge();
        Part(popup, "EquipBadgeBtn").Get<Button>()!.Click();
        Assert.Equal(Words("full_representative_badges"), Toast);
        Assert.DoesNotContain(Server.Asked, asked => asked.Path == "user/medal-select");
    }

    [Theory]
    [InlineData("ab", false)]
    [InlineData("a b c", true)]
    [InlineData("Mäx_7", true)]
    public void A_name_is_checked_while_it_is_typed(string typed, bool isGood)
    {
        User.Me.Record.ChangeName = 0;
        Server.Refuse("user/name-change");
        var popup = UI.ShowPopupUI<UI_NameChangePopup>("ChangeNamePopup");
        Loop.Advance(0.3);
        var input = popup.Object.GetInChildren<TextInput>()!;
        input.Edit();
        input.Text = typed;
        var change = Part(popup, "ChangeBtn").Get<Button>()!;
        Assert.Equal((isGood, isGood ? "" : Words("name_too_short")), (change.Interactable, TextOf(popup, "WarningText")));
        if (!isGood) return;
        change.Click();
        Assert.True(Comes(() => Server.Asked.Exists(asked => asked.Path == "user/name-change") && !Part(popup, "TouchGuard").Active));
        Assert.Equal(typed.Replace(" ", ""), (string?)Server.Asked.Last(asked => asked.Path == "user/name-change").Body["name"]);
    }

    [Fact]
    public void A_player_leads_to_the_tribe()
    {
        var tribe = new TribeData { Id = "fern", Tag = "FN", Name = "Ferns" };
        Server.Answer("tribe/get-info", new { tribe });
        var popup = Open<UserProfile_Popup>();
        popup.SetUserInfo(new User { Id = "ben", UserName = "Ben" }, tribe);
        Part(popup, "TribeBtn").Get<Button>()!.Click();
        Assert.True(Comes(() => UI.GetCurrentPopup<Tribe_Application_Popup>() is { } card && TextOf(card, "TribeNameText").Contains("Ferns")));
    }

    /// <summary>Pressed twice, it is paid once and worn at once.</summary>
    [Fact]
    public void A_look_for_the_chat_is_tried_on_and_bought()
    {
        ProfileLooks.Read(Assets.Text("looks/chat-profiles.json"));
        User.Me.Inventory[Define.ItemType.Emerald] = 1000;
        Server.KeepPlayer();
        var popup = Open<ProfileSkinSelect_Popup>();
        Tap(popup, "ProfileFrameTabBtn");
        Loop.Advance(0.3);
        var looks = Part(popup, "ProfileSkinContent").GetAllInChildren<UI_ChatSkinSlot>();
        looks[2].Get<Button>()!.Click();
        Assert.Equal("ProfileFrame_2", Part(popup, "ChatBoxMe1").Part<Image>("ProfileFrame").Sprite!.Name);
        Assert.Equal(0, User.Me.ProfileSkin.WornId(ProfileSkinType.ProfileFrame));

        var buy = Part(popup, "BuySkinBtn").Get<Button>()!;
        buy.Click();
        buy.Click();
        Assert.True(Comes(() => User.Me.ProfileSkin.WornId(ProfileSkinType.ProfileFrame) == 2));
        var left = 1000 - ProfileSkinSelect_Popup.CostOf(Assets.All<ChatProfileData>().First(look => look.Id == 2));
        Assert.Equal((left, $"{left}"), (User.Me.GetItem(Define.ItemType.Emerald), TextOf(popup, "EmeraldText")));
        Assert.True(Part(popup, "EquipSkinBtn").Active);
    }

    [Fact]
    public void Of_several_steps_of_friends_the_highest_flies()
    {
        User.Me.FriendInvite = new() { Achieve = 3 };
        Server.KeepPlayer();
        var popup = Open<InviteFriends_Popup>();
        Part(popup, "Reward1").Get<Button>()!.Click();
        Assert.True(Comes(() => User.Me.FriendInvite.ClaimedReward == 3 && SceneObject.Find("UI_ItemEffect")?.Get<UI_ItemEffect>()!._effectCount == 2));
        Assert.True(Part(popup, "Reward3").Part("Check").Active);
    }

    [Fact]
    public void A_ranking_opens_the_profiles_of_its_players()
    {
        Server.KeepPlayer();
        User.Me.Record.PlayTime = 125;
        var overview = Open<Ranking_Popup>();
        Assert.True(Comes(() => !Part(overview, "TouchGuard").Active));
        var cards = overview.Object.GetAllInChildren<UI_RankingProfileItem>();
        Assert.Equal(Shortcuts.Constants.visibleIndividualRanking.Length + Shortcuts.Constants.visibleTribeRanking.Length, cards.Count);
        cards[0].Get<Button>()!.Click();
        var list = UI.GetPopupObject<RankingList_Popup>()!.Get<RankingList_Popup>()!;
        Assert.True(Comes(() => Part(list, "MyRanking").Active && !Part(list, "TouchGuard").Active));
        var rows = list.Object.GetInChildren<RecyclingList>()!;
        Assert.True(rows.Count > 100);
        rows.LiveRows[0].Object.Get<Button>()!.Click();
        Assert.True(Comes(() => UI.IsShowPopup<UserProfile_Popup>() && !Part(list, "TouchGuard").Active));
        Assert.NotEqual("", TextOf(UI.GetPopupObject<UserProfile_Popup>()!.Get<UserProfile_Popup>()!, "UserNameText"));
    }

    /// <summary>The tribe map does so when its line breaks, maybe between the players' rankings and those of the tribes.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Rankings_that_were_closed_on_the_way_are_asked_for_again(bool isHalfThere)
    {
        Server.KeepPlayer();
        var closed = UI.ShowPopupUI<Ranking_Popup>();
        Assert.True(!isHalfThere || Comes(() => closed.Object.GetInChildren<UI_RankingProfileItem>() != null));
        UI.CloseAllPopupUI();
        Assert.True(Comes(() => !NetworkManager.IsWaitingForResponse));
        Loop.Advance(1);
        var overview = Open<Ranking_Popup>();
        Assert.Same(closed, overview);
        Assert.True(Comes(() => !Part(overview, "TouchGuard").Active && Part(overview, "RankingBG").Get<Group>()!.Alpha == 1));
    }

    /// <summary>A list comes out of the stock with the rows of the one before.</summary>
    [Fact]
    public void One_ranking_after_another_fills_its_rows_in_time()
    {
        Server.KeepPlayer();
        foreach (var type in new[] { Define.RankingType.Hatch, Define.RankingType.BestLevel })
        {
            var list = Open<RankingList_Popup>(popup => popup.Setting(type));
            Assert.True(Comes(() => Part(list, "MyRanking").Active && !Part(list, "TouchGuard").Active));
            Tap(list, "BGExitBtn");
            Loop.Advance(1);
        }
    }

    /// <summary>What was fetched for the last one stays for ten minutes, but says nothing about this one.</summary>
    [Fact]
    public void A_new_tribe_has_a_place_of_its_own()
    {
        foreach (var (tribe, rank) in new[] { ("fern", "5"), ("moss", "9") })
        {
            (User.Me.TribeId, Game.Tribe.Data) = (tribe, new() { Id = tribe, Tag = "T", Name = tribe });
            Server.Answer("user/leaderBoard-Tribe", new { rankings = new[] { new TribeRanking { Rank = 1 } }, myRank = rank });
            var list = Open<RankingTribeList_Popup>(popup => popup.Setting(Define.TribeLeaderBoardType.Power));
            Assert.True(Comes(() => Part(list, "MyRanking").Active && !Part(list, "TouchGuard").Active));
            Assert.Equal(rank, Part(list, "MyRanking").Part<Label>("RankingText").Text);
            Tap(list, "BGExitBtn");
            Loop.Advance(1);
        }
    }

    /// <summary>A place of one's own stands out, but not among the first three.</summary>
    [Theory]
    [InlineData(0, true, "-", "Rank_Slot_My2")]
    [InlineData(9999, false, "-", "Rank_Slot_5")]
    [InlineData(2, true, "2", "Rank_Slot_1")]
    [InlineData(20, false, "20", "Rank_Slot_3")]
    [InlineData(21, false, "21", "Rank_Slot_4")]
    [InlineData(51, false, "51", "Rank_Slot_5")]
    public void Rows_look_like_their_rank(int rank, bool isMine, string text, string sprite)
    {
        var row = Assets.Instantiate(nameof(UI_RankPersonalSlot))!.Get<UI_RankPersonalSlot>()!;
        row.Setting(Define.RankingType.Hatch, new() { Rank = rank, UserName = "Bo" }, isMine, null, null);
        Assert.Equal((text, sprite), (row.GetTextMesh(UI_RankPersonalSlot.Texts.RankingText).Text, row.Get<Image>()!.Sprite?.Name));
    }
}
