using Engine;
using Server;
using Zorvik.Tribe.Battle.Shared.Models.V2.Messages;
using Type = Zorvik.Tribe.Battle.Shared.Enums.FieldInboxType;

namespace Game.Tests;

/// <summary>Reports from the tribe map, as the server writes them.</summary>
public class ReportTests : HomeTest
{
    static FieldInboxMessage Make(Type type, string id = "a") => new()
    {
        InboxId = id, InboxType = type, CreatedAt = "2026-12-23T10:00:00.0000000+00:00", Rewards = [],
        Data = new() { ["ServerName"] = "001", ["FieldIndex"] = "7", ["Position"] = "3,4" },
    };

    /// <summary>An improved building is no news, and points are not looted yet.</summary>
    static readonly Type[] _neverWritten = [Type.Tribe_Structure_Upgrade, Type.Tribe_Tower_Point_Looted];

    static readonly List<FieldInboxMessage> _ada, _ben;

    /// <summary>Before the game begins: server and client live by the same calendar.</summary>
    static ReportTests()
    {
        using var news = new FieldNews();
        (_ada, _ben) = (news.Ada, news.Ben);
    }

    /// <summary>Nothing that a view asks for is missing.</summary>
    [Fact]
    public void Each_kind_is_told_from_what_the_server_writes()
    {
        List<string> missing = [];
        Log.Written += line =>
        {
            if (line.Text.EndsWith("is not exist", StringComparison.Ordinal)) missing.Add(line.Text);
        };
        foreach (var report in _ada.Concat(_ben))
        {
            var popup = Open<FieldInboxDetail_Popup>(popup => popup.SetMessageData(report));
            Assert.Single(popup.Object.GetAllInChildren<UI_FieldInboxDetailSet>());
            Assert.True(missing.Count == 0,
                $"{report.InboxType} {report.Data!.FirstOrDefault(detail => detail.Key.EndsWith(".Type", StringComparison.Ordinal))}: {string.Join(", ", missing)}");
            popup.ClosePopupUI();
        }
        Assert.Equal(Enum.GetValues<Type>().Except(_neverWritten), _ada.Concat(_ben).Select(report => report.InboxType).Distinct().Order());
    }

    [Theory]
    [InlineData(Type.Personal_Group_Kill, Type.Personal_Group_Death)]
    [InlineData(Type.Personal_DefenseGroup_Kill, Type.Personal_Group_Death)]
    [InlineData(Type.Personal_Base_Destroy, Type.Personal_Base_Destroyed)]
    [InlineData(Type.Tribe_Looting_Reward, Type.Tribe_Structure_Destroyed)]
    public void Both_sides_read_the_same_fight_and_only_the_loser_gets_advice(Type won, Type lost)
    {
        (string? Mine, string? Enemy, string Place, bool HasAdvice) Read(FieldInboxMessage report)
        {
            var popup = Open<FieldInboxDetail_Popup>(popup => popup.SetMessageData(report));
            var view = popup.Object.GetInChildren<UI_FieldInbox_Fight>()!;
            string Tell(string side) => string.Join(' ', Part(view, side).GetAllInChildren<Label>().Select(label => label.Text));
            var told = (Tell("MySide"), Tell("EnemySide"), TextOf(view, "PositionText"), Part(view, "AdviceText").Active);
            popup.ClosePopupUI();
            return told;
        }

        var victory = _ada.Find(report => report.InboxType == won)!;
        var (mine, theirs) = (Read(victory), Read(_ben.Find(report => report.InboxType == lost && report.CreatedAt == victory.CreatedAt)!));
        Assert.Equal((mine.Mine, mine.Enemy, mine.Place), (theirs.Enemy, theirs.Mine, theirs.Place));
        Assert.Equal((false, true), (mine.HasAdvice, theirs.HasAdvice));
    }

    [Theory]
    [InlineData(110, "[]", null, "report_advice_stronger")]
    [InlineData(104, "[]", null, "report_advice_close")]
    [InlineData(104, "[]", "12", "report_advice_wounds")]
    [InlineData(110, """[{"RuneId":5}]""", null, "report_advice_close")]
    [InlineData(300, """[{"RuneId":5}]""", null, "report_advice_stronger")]
    [InlineData(56, "[]", null, "report_advice_close")]
    public void The_advice_names_what_decided_the_fight(int level, string runes, string? health, string advice)
    {
        var report = Make(Type.Personal_Group_Death);
        foreach (var (key, value) in new[] { ("Death.UnitGroup.Level", "101"), ("Attacker.UnitGroup.Level", $"{level}"), ("Attacker.Rune", runes), ("Attacker.Type", "1") })
            report.Data![key] = value;
        if (health != null) report.Data!["Death.HealthBefore"] = health;
        var popup = Open<FieldInboxDetail_Popup>(popup => popup.SetMessageData(report));
        Assert.Equal(Managers.Global.Text.GetDynamicText(advice, health ?? $"{level - 101}"), TextOf(popup, "AdviceText"));
    }

    [Theory]
    [InlineData("""[{"Type":18,"Amount":240},{"Type":1,"Amount":3}]""")]
    [InlineData("""["{\"Type\":18,\"Amount\":240}","{\"Type\":1,\"Amount\":3}"]""")]
    public void The_report_of_a_practice_lists_its_rewards_however_they_are_packed(string rewards)
    {
        var report = Make(Type.Personal_Scarecrow_Reward);
        report.Data!["Scarecrow.TribeReward"] = report.Data["Scarecrow.UserReward"] = rewards;
        var popup = Open<FieldInboxDetail_Popup>(popup => popup.SetMessageData(report));
        foreach (var list in new[] { "TribeRewardScroll", "UserRewardScroll" })
            Assert.Equal(2, Part(popup, list).GetAllInChildren<UI_FieldInboxRewardItem>().Count);
    }

    /// <summary>Whoever leads a tribe reads for all; a member only for this device.</summary>
    [Theory]
    [InlineData(TribeRole.SubMaster, true)]
    [InlineData(TribeRole.Normal, false)]
    public void A_report_of_the_tribe_is_unread_until_this_device_has_shown_it(TribeRole role, bool tellsServer)
    {
        User.Me.TribeId = "t";
        Game.Tribe.Data = new() { Id = "t", Members = new() { [User.Me.Id] = new() { UserId = User.Me.Id, Role = role } } };
        User.Me.FieldInboxMessages = [Make(Type.Tribe_Structure_Build), Make(Type.Personal_Group_Kill, id: "b")];
        Server.Answer("tribe/tribe-inbox-read", new { });
        Assert.Equal(2, FieldInboxReddotController.GetTotalReddotCount());
        Open<FieldInboxDetail_Popup>(popup => popup.SetMessageData(User.Me.FieldInboxMessages[0]));
        Assert.Equal((1, tellsServer),
            (FieldInboxReddotController.GetTotalReddotCount(), Server.Asked.Exists(asked => asked.Path == "tribe/tribe-inbox-read")));

        // The next run knows it still, and a file without a list counts as empty.
        Managers.Global.Session.Clear();
        Assert.True(FieldInboxReddotController.IsMailRead("a"));
        Managers.Global.Session.Clear();
        Device.Files.Delete("FieldInboxReadIds.json");
        Device.Files.Write("FieldInboxReadIds.json", "{}");
        Assert.False(FieldInboxReddotController.IsMailRead("a"));
    }

    [Fact]
    public void Members_mark_all_reports_of_the_tribe_as_read_once()
    {
        User.Me.TribeId = "t";
        Game.Tribe.Data = new() { Id = "t", Members = new() { [User.Me.Id] = new() { UserId = User.Me.Id, Role = TribeRole.Normal } } };
        User.Me.FieldInboxMessages = [Make(Type.Tribe_Structure_Build)];
        Server.Answer("user/field-inbox", new { });
        var popup = Open<FieldInbox_Popup>();
        Tap(popup, "TribeTabBtn");
        Tap(popup, "ClaimAllBtn");
        Assert.False(popup.GetButton(FieldInbox_Popup.Buttons.ClaimAllBtn).Interactable);
    }

    [Fact]
    public void All_is_collected_at_once_and_only_what_is_done_goes()
    {
        var (loot, news) = (Make(Type.Personal_Gathering_Reward), Make(Type.Personal_Gathering_Reward, id: "b"));
        loot.Rewards = ["""{"Type":18,"Amount":240}"""];
        User.Me.FieldInboxMessages = [loot, news];
        foreach (var path in new[] { "user/field-inbox", "user/field-inbox-claim-all", "user/field-inbox-delete-all" }) Server.Answer(path, new { });
        var popup = Open<FieldInbox_Popup>();
        Assert.Equal("2", TextOf(popup, "GatheringTabReddotCountText"));
        Tap(popup, "DeleteAllBtn");
        Tap(popup, "ClaimAllBtn");
        Tap(UI.GetCurrentPopup<ClaimAll_Popup>()!, "ClaimBtn");
        Assert.True(Comes(() => loot.IsClaimed && news.IsRead && UI.GetCurrentPopup<FieldInbox_Popup>() != null));
        Assert.DoesNotContain(Server.Asked, asked => asked.Path.Contains("delete"));
        Tap(popup, "DeleteAllBtn");
        Assert.True(Comes(() => User.Me.FieldInboxMessages.Count == 0));
    }

    /// <summary>A field that lives through the night when somebody comes tells nobody of it, and some news overtakes its report.</summary>
    [Fact]
    public void Whoever_comes_to_the_map_sees_how_many_reports_there_are()
    {
        Server.KeepPlayer();
        Server.Player.FieldInboxMessages = [Make(Type.Personal_Gathering_Reward), Make(Type.Personal_Group_Kill, id: "b")];
        FieldInboxReddotController.Hear("b");
        Assert.Equal(1, FieldInboxReddotController.GetTotalReddotCount());
        Game.Game.SyncUserField();
        Assert.True(Comes(() => FieldInboxReddotController.GetTotalReddotCount() == 2));
        FieldInboxReddotController.Hear("a");
        Assert.Equal(2, FieldInboxReddotController.GetTotalReddotCount());
    }

    [Fact]
    public void Old_reports_count_no_more_and_the_player_hears_where_their_goods_are()
    {
        Server.KeepPlayer();
        var (loot, news) = (Make(Type.Personal_Gathering_Reward), Make(Type.Personal_Group_Kill, id: "b"));
        loot.Rewards = ["""{"Type":18,"Amount":240}"""];
        loot.ExpiredAt = news.ExpiredAt = $"{TimeManager.CurrentTime.AddMinutes(-1):O}";
        User.Me.FieldInboxMessages = [loot, news];
        Assert.Equal(0, FieldInboxReddotController.GetTotalReddotCount());
        Open<FieldInbox_Popup>();
        Assert.True(Comes(() => Toast == Words("fieldinbox_late")));
        Assert.Empty(User.Me.FieldInboxMessages);
    }

    [Fact]
    public void What_another_leader_does_about_a_report_shows_and_nobody_collects_twice()
    {
        Server.KeepPlayer();
        var ben = Server.Invite("Ben");
        Tribe tribe = new() { Data = new() { Id = "ferns", Name = "Ferns", Tag = "FRN", Master = "Ben" } };
        Server.Desk.Add("ferns", tribe);
        tribe.Add(ben.Player, TribeRole.Master, TimeManager.CurrentTime);
        tribe.Add(Server.Player, TribeRole.SubMaster, TimeManager.CurrentTime);
        foreach (var id in new[] { "a", "b", "c" })
        {
            var loot = Make(Type.Tribe_Looting_Reward, id);
            (loot.Rewards, loot.ExpiredAt) = (["""{"Type":18,"Amount":240}"""], $"{TimeManager.CurrentTime.AddDays(7):O}");
            tribe.Reports.Add(loot);
        }
        User.Me.TribeId = "ferns";
        Game.Tribe.SyncTribeData(true);
        var list = Open<FieldInbox_Popup>();
        Assert.True(Comes(() => User.Me.FieldInboxMessages.Count == 3 && Game.Tribe.Data != null));
        FieldInboxDetail_Popup Read(string id)
        {
            var popup = Open<FieldInboxDetail_Popup>(popup => popup.SetMessageData(User.Me.FieldInboxMessages.First(message => message.InboxId == id)));
            Assert.True(Comes(() => !NetworkManager.IsWaitingForResponse && tribe.Reports.Find(report => report.InboxId == id)!.IsRead));
            return popup;
        }

        // One throws it away while the other reads.
        var gone = Read("a");
        Server.Act(ben, "tribe/tribe-inbox-delete", new { id = "a" });
        Tap(gone, "ClaimBtn");
        Assert.True(Comes(() => Toast == Words("just_changed")));
        Assert.Equal((false, 2), (gone.IsAlive, User.Me.FieldInboxMessages.Count));

        // Another report comes meanwhile, and brings the list anew.
        var open = Read("b");
        Api.GetFieldInboxData();
        Assert.True(Comes(() => !NetworkManager.IsWaitingForResponse));
        Tap(open, "ClaimBtn");
        Assert.True(Comes(() => Toast == Words("claim_success")));
        Assert.False(User.Me.FieldInboxMessages.Find(message => message.InboxId == "b")!.IsClaimable());

        // Who leads no more collects nothing, and sees so.
        UI.ClosePopupsExcept(1);
        open = Read("c");
        tribe.Members[User.Me.Id].Role = TribeRole.Normal;
        Tap(open, "ClaimBtn");
        Assert.True(Comes(() => Toast == Words("just_changed") && !Part(open, "ClaimBtn").IsActive));
        Assert.False(tribe.Reports.Find(report => report.InboxId == "c")!.IsClaimed);
        Assert.True(list.IsAlive);
    }

    [Fact]
    public void The_log_shows_all_reports_or_the_tribes_and_new_ones_at_once()
    {
        User.Me.FieldInboxMessages = [Make(Type.Tribe_Structure_Build), Make(Type.Personal_Group_Kill, id: "b")];
        Server.Answer("user/field-inbox", new { });
        Open<FieldInbox_Popup>();
        var log = Open<TribeLog_Popup>();
        int Rows() => log.Object.GetAllInChildren<UI_TribeLogBtn>().Count;
        Assert.Equal(2, Rows());
        Tap(log, "ChannelBtn");
        Tap(log, "MyTribeLogBtn");
        Assert.Equal(1, Rows());

        Server.Answer("user/field-inbox",
            new { FieldInboxMessages = new[] { Make(Type.Tribe_Structure_Build), Make(Type.Tribe_Structure_Demolish, id: "c") } });
        new TribeBattleReceiver().OnFieldInboxMessage(new() { InboxId = "c", InboxType = Type.Tribe_Structure_Demolish });
        Assert.True(Comes(() => Rows() == 2));
    }
}
