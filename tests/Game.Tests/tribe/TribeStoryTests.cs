using Engine;
using Server;

namespace Game.Tests;

/// <summary>A tribe from its founding on, through its screens and by the server's own rules.</summary>
public class TribeStoryTests : HomeTest
{
    public TribeStoryTests()
    {
        User.Me.CreatedDate = TimeManager.CurrentTime.AddDays(-30);
        User.Me.Record.BestLevel = 80;
        Server.KeepPlayer();
        // Otherwise the neighbours would come and join.
        Neighbours.Count = 0;
    }

    public override void Dispose()
    {
        Neighbours.Count = Neighbours.Most;
        base.Dispose();
    }

    static TribeManager Tribe => Game.Tribe;

    Tribe Kept => Server.Desk.Find<Tribe>(User.Me.TribeId!)!;

    static T Top<T>() where T : UI_Popup
    {
        Assert.True(Comes(() => UI.GetCurrentPopup<T>() != null), $"no {typeof(T).Name}");
        Loop.Advance(0.3);
        return UI.GetCurrentPopup<T>()!;
    }

    /// <summary>Toasts go by themselves.</summary>
    void Wait(string? toast = null)
    {
        if (toast != null) Assert.True(Comes(() => Toast == Words(toast)), $"{Toast} in place of {toast}");
        Advance(8);
    }

    static void Type(Component of, string field, string text)
    {
        var input = Part(of, field).Get<TextInput>()!;
        input.Edit();
        input.Text = text;
        input.EndEditing();
    }

    static bool IsOn(Component of, string button) => Part(of, button).Get<Button>()!.Interactable;

    static void TapTwice(SceneObject control)
    {
        var point = Finger.PointOf(control);
        for (var taps = 0; taps < 2; taps++) Finger.Tap(point);
    }

    static SceneObject Row(Component of, string name) =>
        of.Object.GetAllInChildren<Label>().First(label => label.Text == name).Object.GetInParent<Button>()!.Object;

    void Sync()
    {
        var asked = Server.Asked.Count;
        Tribe.SyncTribeData(true);
        Assert.True(Comes(() => Server.Asked.Count > asked && !NetworkManager.IsWaitingForResponse));
    }

    void Found()
    {
        TribeDoor.Open();
        var entry = Top<Tribe_CreateOrJoin_Popup>();
        Tap(entry, "CreateTabBtn");
        Type(entry, "TribeNameInput", "  Fern# Nest ");
        Type(entry, "TribeTagInput", "F-N");
        Assert.True(Comes(() => IsOn(entry, "CreateBtn")));
        Tap(entry, "CreateBtn");
        Wait("tribe_create_success");
        Tap(Top<Tribe_NameTagNotice_Popup>(), "OkBtn");
    }

    [Fact]
    public void The_tribe_tab_of_the_chat_leads_to_tribes_that_one_could_join()
    {
        Server.Act(Server.Invite("Dan"), "tribe/create", new { data = new TribeData { Name = "Moss", Tag = "MO" } });
        UI.ShowPopupUI<Chat_Popup>().SelectTab(ChatType.TRIBE);
        var entry = Top<Tribe_CreateOrJoin_Popup>();
        Assert.True(Comes(() => entry.Object.GetAllInChildren<Label>().Any(label => label.Text == "[MO] Moss")));
        Type(entry, "TribeSearchInput", "nobody");
        Advance(4);
        Tap(entry, "SearchBtn");
        Assert.True(Comes(() => entry.Object.Part("NoRows").IsActive));
    }

    [Fact]
    public void A_tribe_is_founded_grows_and_changes_hands()
    {
        var (ben, cyr, dan) = (Server.Invite("Ben"), Server.Invite("Cyr"), Server.Invite("Dan"));
        Found();
        Assert.Equal(("Fern Nest", "FN", true), (Kept.Data.Name, Kept.Data.Tag, Tribe.IsMaster));
        var own = Kept;

        // Somebody asks to join.
        own.Data.RecruitCondition = new() { IsInstantJoin = 1 };
        Server.Act(ben, "tribe/apply", new { id = own.Data.Id, text = "<b>Hello</b>" });
        Sync();
        var main = Top<Tribe_MainInfo_Popup>();
        Assert.True(Part(main, "ApplicationReddot").Active);
        Tap(main, "ApplicationReviewBtn");
        var review = Top<Tribe_ApplicationReview_Popup>();
        Assert.Equal("<b>Hello</b>", TextOf(review, "ApplicationInfoText"));
        Tap(review, "ApproveBtn");
        Tap(Top<Tribe_ApproveCheck_Popup>(), "RightBtn");
        Assert.True(Comes(() => own.Members.ContainsKey("Ben") && UI.GetCurrentPopup<Tribe_ApplicationReview_Popup>() != null));
        Tap(review, "BGExitBtn");
        Assert.Equal("2/50", TextOf(main, "MembersText"));

        // A tap on the news shows all of it.
        Finger.Tap(Finger.PointOf(Part(main, "TribeAnnouncementText")));
        Tap(Top<Tribe_Announcement_Popup>(), "OkBtn");

        // Somebody is asked to.
        Tap(main, "SettingBtn");
        var settings = Top<Tribe_Setting_Popup>();
        Tap(settings, "InviteBtn");
        var invite = Top<Tribe_Invite_Popup>();
        Assert.True(Comes(() => invite.Object.GetAllInChildren<UI_InviteUserProfileButton>().Count == 2));
        Type(invite, "UserSearchInput", "c-yr");
        // The word about the dash is in nobody's way for long.
        Loop.Advance(0.6);
        Tap(invite, "SearchBtn");
        Assert.True(Comes(() => invite.Object.GetAllInChildren<Label>().Any(label => label.Text == "Cyr")));
        Assert.True(Finger.Tap(Row(invite, "Cyr")));
        Tap(Top<Tribe_InviteCheck_Popup>(), "InviteBtn");
        Wait("tribe_invite_success");
        Server.Act(cyr, "tribe/enter", new { id = own.Data.Id });
        Tap(invite, "BGExitBtn");

        // A new name, which costs nothing the first time.
        Tap(settings, "RenameBtn");
        var rename = Top<Tribe_ChangeName_Popup>();
        Type(rename, "TribeNameInput", "Red Fox!");
        Assert.True(Comes(() => IsOn(rename, "ChangeNameCheckBtn")));
        Tap(rename, "ChangeNameCheckBtn");
        Wait("tribe_change_success");
        Tap(Top<Tribe_NameTagNotice_Popup>(), "OkBtn");
        Assert.Equal(("RedFox", 1), (own.Data.Name, own.Data.NameChangeCount));
        Tap(settings, "BGExitBtn");

        // Roles. The second half of a double tap closes neither the menu nor the question that the first has opened.
        Sync();
        Tap(main, "MembersBtn");
        var members = Top<Tribe_Members_Popup>();
        TapTwice(Row(members, "Cyr"));
        Tap(members, "RoleBtn");
        var role = Top<Tribe_RoleSetting_Popup>();
        Tap(role, "OkBtn");
        Wait("tribe_role_already_role");
        Assert.True(Finger.Tap(Part(Part(role, "Builder").Get<Button>()!, "CheckBtn")));
        TapTwice(Part(role, "OkBtn"));
        Tap(role, "Check_OkBtn");
        Assert.True(Comes(() => own.Members["Cyr"].Role == TribeRole.Builder && UI.GetCurrentPopup<Tribe_Members_Popup>() != null));

        // The tribe gets another leader, after a moment to think.
        Assert.True(Finger.Tap(Row(members, "Ben")));
        Tap(members, "TransferLeaderBtn");
        var transfer = Top<Tribe_TransferLeader_Popup>();
        Assert.False(IsOn(transfer, "TransferBtn"));
        Advance(3);
        Tap(transfer, "TransferBtn");
        Assert.True(Comes(() => own.Data.Master == "Ben" && !Tribe.IsMaster && UI.GetCurrentPopup<Tribe_Members_Popup>() != null));
        Tap(members, "BGExitBtn");

        // And the founder goes.
        Tap(main, "QuitBtn");
        var quit = Top<Tribe_QuitCheck_Popup>();
        Advance(2);
        Tap(quit, "ConfirmBtn");
        Wait("tribe_quit_success");
        Assert.Equal(("", null), (User.Me.TribeId, Tribe.Data));
        Assert.Null(UI.GetCurrentPopup<UI_Popup>());

        // Elsewhere one has to ask, and not within the hour.
        Server.Act(dan, "tribe/create", new { data = new TribeData { Name = "Moss", Tag = "MO", RecruitCondition = new() { IsInstantJoin = 1 } } });
        var other = Server.Desk.Find<Tribe>(dan.Player.TribeId!)!;
        Clock.Advance(TimeSpan.FromHours(2));
        TribeDoor.Open();
        var entry = Top<Tribe_CreateOrJoin_Popup>();
        Type(entry, "TribeSearchInput", "moss");
        Advance(4);
        Tap(entry, "SearchBtn");
        Assert.True(Comes(() => entry.Object.GetAllInChildren<Label>().Any(label => label.Text == "[MO] Moss")));
        Tap(entry, "ApplyBtn");
        var card = Top<Tribe_Application_Popup>();
        Type(card, "ApplycationInfoInput", "Me again");
        Tap(card, "ApplyBtn");
        Assert.True(Comes(() => other.Applications.Exists(form => form.Applicant == User.Me.Id) && Tribe.Applies.Contains(other.Data.Id)));
        Server.Act(dan, "tribe/approve", new { id = User.Me.Id });
        Sync();

        // Its leader is never seen again.
        other.Members["Dan"].LastActiveDate = TimeManager.CurrentTime.AddDays(-8).AddMinutes(-1);
        Sync();
        main = Top<Tribe_MainInfo_Popup>();
        Tap(main, "ReplaceLeaderBtn");
        Assert.True(Comes(() => other.Data.Master == User.Me.Id && Tribe.IsMaster));
        Assert.False(Part(main, "ReplaceLeaderBtn").Active);
    }

    /// <summary>Somebody joins, another takes the lead, or the player is sent away.</summary>
    [Theory]
    [InlineData("joined", "tribe_destroy_fail", true)]
    [InlineData("dethroned", "no_permission", true)]
    [InlineData("banished", "tribe_destroy_success", false)]
    public void Whoever_closes_a_tribe_hears_what_has_come_in_between(string what, string toast, bool isMember)
    {
        var ben = Server.Invite("Ben");
        Found();
        Tap(Top<Tribe_MainInfo_Popup>(), "QuitBtn");
        var quit = Top<Tribe_QuitCheck_Popup>();
        Advance(2);
        if (what == "banished") Belonging.Leave(Server.Desk, Server.Player, MemberEvent.Banished, TimeManager.CurrentTime);
        else Server.Act(ben, "tribe/enter", new { id = User.Me.TribeId });
        if (what == "dethroned") Kept.SetMaster(Kept.Members["Ben"]);
        Tap(quit, "ConfirmBtn");
        Wait(toast);
        Assert.Equal((isMember, isMember), (Tribe.HasTribe, !string.IsNullOrEmpty(Server.Player.TribeId)));
    }

    [Fact]
    public void Who_may_no_longer_answer_an_application_or_read_the_diary_is_told()
    {
        var (ben, cyr) = (Server.Invite("Ben"), Server.Invite("Cyr"));
        Found();
        var own = Kept;
        Server.Act(cyr, "tribe/enter", new { id = own.Data.Id });
        own.Data.RecruitCondition = new() { IsInstantJoin = 1 };
        Server.Act(ben, "tribe/apply", new { id = own.Data.Id, text = "" });
        Sync();
        var main = Top<Tribe_MainInfo_Popup>();
        Tap(main, "ApplicationReviewBtn");
        Tap(Top<Tribe_ApplicationReview_Popup>(), "RefuseBtn");
        var question = Top<Tribe_ApproveCheck_Popup>();
        own.SetMaster(own.Members["Cyr"]);
        Tap(question, "RightBtn");
        Wait("no_permission");
        Assert.Single(own.Applications);
        Assert.Same(main, UI.GetCurrentPopup<UI_Popup>());

        own.SetMaster(own.Members[User.Me.Id]);
        Sync();
        Tap(main, "SettingBtn");
        var settings = Top<Tribe_Setting_Popup>();
        Belonging.Leave(Server.Desk, Server.Player, MemberEvent.Banished, TimeManager.CurrentTime);
        Tap(settings, "LogBtn");
        Wait("tribe_none");
        Assert.Equal((false, null), (Tribe.HasTribe, UI.GetCurrentPopup<UI_Popup>()));
    }

    [Fact]
    public void The_question_about_an_application_that_was_taken_back_goes()
    {
        var ben = Server.Invite("Ben");
        Found();
        Kept.Data.RecruitCondition = new() { IsInstantJoin = 1 };
        Server.Act(ben, "tribe/apply", new { id = Kept.Data.Id, text = "" });
        Sync();
        Tap(Top<Tribe_MainInfo_Popup>(), "ApplicationReviewBtn");
        var review = Top<Tribe_ApplicationReview_Popup>();
        Tap(review, "ApproveBtn");
        var question = Top<Tribe_ApproveCheck_Popup>();
        Server.Act(ben, "tribe/apply-cancel", new { id = Kept.Data.Id });
        Tap(question, "RightBtn");
        Wait("tribe_cancel_applicant");
        Assert.Same(review, UI.GetCurrentPopup<UI_Popup>());
    }

    [Fact]
    public void Somebody_who_was_sent_away_does_not_talk_to_a_tribe_that_cannot_hear()
    {
        Found();
        UI.CloseAllPopupUI();
        Belonging.Leave(Server.Desk, Server.Player, MemberEvent.Banished, TimeManager.CurrentTime);
        UI.ShowPopupUI<Chat_Popup>().SelectTab(ChatType.TRIBE);
        Wait("tribe_sent_away");
        Assert.Equal((ChatType.GLOBAL, Words("chat_global")), (Game.Chat.CurrentChatType, TextOf(Top<Chat_Popup>(), "Title")));
    }

    [Fact]
    public void Whoever_is_taken_in_while_looking_for_a_tribe_sees_the_own_one()
    {
        var dan = Server.Invite("Dan");
        Server.Act(dan, "tribe/create", new { data = new TribeData { Name = "Moss", Tag = "MO", RecruitCondition = new() { IsInstantJoin = 1 } } });
        var moss = Server.Desk.Find<Tribe>(dan.Player.TribeId!)!;
        UI.ShowPopupUI<Tribe_RecommendedTribe_Popup>();
        Assert.True(Comes(() => !NetworkManager.IsWaitingForResponse));
        UI.ShowPopupUI<Tribe_Application_Popup>().SetTribeData(moss.Data);
        moss.Add(Server.Player, TribeRole.Recruiter, TimeManager.CurrentTime);
        Sync();
        var main = Top<Tribe_MainInfo_Popup>();
        Assert.Equal((false, false), (UI.IsShowPopup<Tribe_RecommendedTribe_Popup>(), UI.IsShowPopup<Tribe_Application_Popup>()));

        // Somebody asks to join after the tribe was last looked at.
        Server.Act(Server.Invite("Eve"), "tribe/apply", new { id = moss.Data.Id, text = "" });
        Tap(main, "ApplicationReviewBtn");
        Assert.True(Comes(() => Top<Tribe_ApplicationReview_Popup>().Object.GetAllInChildren<Label>().Any(label => label.Text == "Eve")));
    }

    [Fact]
    public void An_invitation_is_on_top_of_the_finder_until_it_is_turned_down()
    {
        foreach (var name in new[] { "Ash", "Moss" }) Server.Act(Server.Invite(name), "tribe/create", new { data = new TribeData { Name = name, Tag = name } });
        var moss = Server.Desk.All<Tribe>().Single(tribe => tribe.Data.Name == "Moss");
        moss.Invitations[User.Me.Id] = TimeManager.CurrentTime;
        TribeDoor.Open();
        var entry = Top<Tribe_CreateOrJoin_Popup>();
        Assert.True(Comes(() => entry.Object.GetAllInChildren<UI_TribeProfileBtn>().Count == 2));
        Assert.Equal("[Moss] Moss", TextOf(entry, "TribeNameText"));
        Tap(entry, "RefuseBtn");
        Assert.True(Comes(() => TextOf(entry, "TribeNameText") == "[Ash] Ash"));
        Assert.Empty(moss.Invitations);
    }

    [Fact]
    public void Whoever_is_too_late_for_a_name_sees_that_it_is_taken()
    {
        TribeDoor.Open();
        var entry = Top<Tribe_CreateOrJoin_Popup>();
        Tap(entry, "CreateTabBtn");
        Type(entry, "TribeNameInput", "Fern Nest");
        Type(entry, "TribeTagInput", "FN");
        Assert.True(Comes(() => IsOn(entry, "CreateBtn")));
        Server.Act(Server.Invite("Dan"), "tribe/create", new { data = new TribeData { Name = "Fern Nest", Tag = "MO" } });
        Tap(entry, "CreateBtn");
        Assert.True(Comes(() => Part(entry, "TribeNameCheck").Active));
        Assert.Equal((Words("tribename_in_use"), false, null), (TextOf(entry, "TribeNameCheck"), IsOn(entry, "CreateBtn"), Toast));
    }

    [Fact]
    public void Whoever_is_too_late_for_an_open_tribe_sees_what_it_asks_for_now()
    {
        Server.Act(Server.Invite("Dan"), "tribe/create", new { data = new TribeData { Name = "Moss", Tag = "MO" } });
        var moss = Server.Desk.All<Tribe>().Single();
        TribeDoor.Open();
        var entry = Top<Tribe_CreateOrJoin_Popup>();
        Assert.True(Comes(() => entry.Object.GetAllInChildren<Label>().Any(label => label.Text == "[MO] Moss")));
        Tap(entry, "InfoBtn");
        var card = Top<Tribe_Application_Popup>();
        moss.Data.RecruitCondition = new() { IsInstantJoin = 1, BestLevelLimit = 60 };
        Tap(card, "ApplyBtn");
        Wait("just_changed");
        Assert.Equal(Words("apply_tribe"), TextOf(card, "ApplyText"));
        moss.Data.RecruitCondition = new() { IsInstantJoin = 1, BestLevelLimit = 90 };
        Tap(card, "ApplyBtn");
        Wait("just_changed");
        Assert.Equal((false, false), (Part(card, "ApplyBtn").Active, Part(entry, "ApplyBtn").Active));
    }

    [Fact]
    public void Nobody_pays_more_for_a_name_than_the_screen_says()
    {
        var ben = Server.Invite("Ben");
        Found();
        Server.Act(ben, "tribe/enter", new { id = User.Me.TribeId });
        (Kept.Members["Ben"].Role, Kept.Data.NameChangeCount) = (TribeRole.SubMaster, 1);
        Server.Player.Inventory[Define.ItemType.GoldTicket] = User.Me.Inventory[Define.ItemType.GoldTicket] = 100;
        ben.Player.Inventory[Define.ItemType.GoldTicket] = 100;
        Sync();
        var rename = Open<Tribe_ChangeName_Popup>();
        Type(rename, "TribeNameInput", "RedFox");
        Assert.True(Comes(() => IsOn(rename, "ChangeNameCheckBtn")));
        Server.Act(ben, "tribe/edit-profile", new { type = "name", edit = "BlueFox" });
        Tap(rename, "ChangeNameCheckBtn");
        Wait("just_changed");
        Assert.Equal((100, $"{TribeData.RenamingCost(2)}"), (User.Me.GetItem(Define.ItemType.GoldTicket), TextOf(rename, "ChangePriceText")));
        Tap(rename, "ChangeNameCheckBtn");
        Wait("tribe_change_success");
        Assert.Equal(("RedFox", 100 - TribeData.RenamingCost(2)), (Kept.Data.Name, User.Me.GetItem(Define.ItemType.GoldTicket)));
    }
}
