using System.Text;
using Engine;
using Zorvik.Tribe.Battle.Shared.Enums;
using Zorvik.Tribe.Battle.Shared.Models.V2.Messages;
using Type = Zorvik.Tribe.Battle.Shared.Enums.FieldInboxType;

namespace Game.Tests;

/// <summary>Reports from the tribe map, as the server writes them.</summary>
public class ReportTests : HomeTest
{
    static string Code(params int[] numbers) => Convert.ToBase64String(Encoding.UTF8.GetBytes(string.Join(',', numbers)));

    static IEnumerable<(string, string)> Who(string side) => [($"{side}TribeTag", "FN"), ($"{side}User.Name", "Rex"), ($"{side}TribeSymbol", Code(1, 2, 3, 4, 5, 6))];

    static IEnumerable<(string, string)> Group(string side) => [($"{side}UnitGroup.Level", "70"), ($"{side}UnitGroup.Skin", Code(1, 0, 0, 0, 5, 6, 7)), ($"{side}Rune", """[{"RuneId":5,"RuneLevel":3}]""")];

    static (string, string)[] Details(Type type, string opponent = "1") => type switch
    {
        Type.Tribe_Structure_Demolish => [("Demolish.Position", "3,4"), ("Demolish.Structure.Type", "102"), ("Demolisher.User.Level", "70"), ("Demolisher.User.Name", "Rex")],
        Type.Tribe_Structure_Destroyed => [("Destroy.Position", "3,4"), ("Destroy.Structure.Type", "102"), .. Who("Destroy."), .. Who("Attacker."), .. Group("Attacker.")],
        Type.Tribe_Looting_Reward => [("Attacker.Position", "3,4"), ("Destroy.Structure.Type", "102"), .. Who("Destroy."), .. Who("Attacker."), .. Group("Attacker.")],
        Type.Tribe_Tower_Point_Earned => [("Tower.Position", "3,4"), ("Tower.ObtainedPoints", "40"), ("User.Name", "Rex")],
        Type.Tribe_Point_Tower_Captured or Type.Tribe_Point_Tower_Lost => [("Tower.Position", "3,4"), ("AttackerTribe.TribeTag", "FN"), ("DefenderTribe.TribeTag", "MO"), ("User.Name", "Rex")],
        Type.Tribe_Tower_Point_Looted => [("Tower.Position", "3,4"), ("TargetTribe.TribeTag", "FN"), ("TargetTribe.TribeName", "Fern"), ("Tower.ObtainedPoints", "4")],
        Type.Personal_Scarecrow_Reward =>
            [("Scarecrow.FinalLevel", "8"), ("Scarecrow.Rank", "1"), ("Scarecrow.UserDamageDone", "1.5"), ("Scarecrow.FinalDamageDone", "9"), ("Scarecrow.TribeReward", "[]"), ("Scarecrow.UserReward", """[{"Type":9,"Amount":5}]""")],
        Type.Personal_FieldBoss_Reward => [("Boss.FinalLevel", "8"), ("Boss.Rank", "1"), ("Boss.UserDamageDone", "1.5"), ("Boss.RewardCount", "2")],
        Type.Personal_Base_Destroy => [("Attacker.Position", "3,4"), ("Attacker.Trophy", "10"), ("Destroy.Trophy", "-10"), .. Who("Destroy."), .. Who("Attacker."), .. Group("Attacker.")],
        Type.Personal_Base_Destroyed => [("Destroy.Position", "3,4"), ("Attacker.Trophy", "10"), ("Destroy.Trophy", "-10"), .. Who("Destroy."), .. Who("Attacker."), .. Group("Attacker.")],
        Type.Personal_Group_Death or Type.Personal_DefenseGroup_Death => Fight("Death.", "Attacker.", opponent),
        Type.Personal_Group_Kill or Type.Personal_DefenseGroup_Kill or Type.Personal_NPC_Reward => Fight("Attacker.", "Death.", opponent),
        _ => [("Position", "3,4")],
    };

    static (string, string)[] Fight(string mine, string other, string opponent) =>
    [
        ($"{mine}Position", "3,4"), .. Who(mine), .. Group(mine), .. Who(other), ($"{other}Type", opponent),
        .. opponent switch
        {
            "3" => [($"{other}Structure.Type", "103"), ($"{other}Structure.Level", "0"), ($"{other}TribeName", "Fern")],
            "4" => [($"{other}Boss.Level", "4")],
            _ => Group(other),
        },
    ];

    static FieldInboxMessage Make(Type type, string opponent = "1", string id = "a") => new()
    {
        InboxId = id, InboxType = type, CreatedAt = "2026-12-23T10:00:00.0000000+00:00", Rewards = [],
        Data = Details(type, opponent).Concat([("ServerName", "001"), ("FieldIndex", "7")]).ToDictionary(detail => detail.Item1, detail => detail.Item2),
    };

    /// <summary>Nothing that a view asks for is missing.</summary>
    [Fact]
    public void Each_kind_is_told_from_what_the_server_writes()
    {
        List<string> missing = [];
        Log.Written += line =>
        {
            if (line.Text.EndsWith("is not exist", StringComparison.Ordinal)) missing.Add(line.Text);
        };
        foreach (var type in Enum.GetValues<Type>())
            foreach (var opponent in Details(type).Any(detail => detail.Item1.EndsWith(".Type", StringComparison.Ordinal)) ? new[] { "1", "3", "4", "5" } : ["1"])
            {
                var popup = Open<FieldInboxDetail_Popup>(popup => popup.SetMessageData(Make(type, opponent)));
                Assert.Single(popup.Object.GetAllInChildren<UI_FieldInboxDetailSet>());
                Assert.True(missing.Count == 0, $"{type} {opponent}: {string.Join(", ", missing)}");
                popup.ClosePopupUI();
            }
    }

    [Fact]
    public void Both_sides_read_the_same_fight_and_only_the_loser_gets_advice()
    {
        var won = Open<FieldInboxDetail_Popup>(popup => popup.SetMessageData(Make(Type.Personal_Base_Destroy)));
        Assert.Equal(("+10", "-10", false), (TextOf(won, "MyTrophyText"), TextOf(won, "EnemyTrophyText"), Part(Part(won, "UI_FieldInbox_BaseDestroy").Get<UI_FieldInbox_BaseDestroy>()!, "AdviceText").Active));
        won.ClosePopupUI();
        var lost = Open<FieldInboxDetail_Popup>(popup => popup.SetMessageData(Make(Type.Personal_Base_Destroyed)));
        Assert.Equal(("-10", "+10", true), (TextOf(lost, "MyTrophyText"), TextOf(lost, "EnemyTrophyText"), Part(Part(lost, "UI_FieldInbox_BaseDestroy").Get<UI_FieldInbox_BaseDestroy>()!, "AdviceText").Active));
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
        Assert.Equal((1, tellsServer), (FieldInboxReddotController.GetTotalReddotCount(), Server.Asked.Exists(asked => asked.Path == "tribe/tribe-inbox-read")));

        // The next run knows it still, and a file without a list counts as empty.
        Managers.Global.Session.Clear();
        Assert.True(FieldInboxReddotController.IsMailRead("a"));
        Managers.Global.Session.Clear();
        Device.Files.Delete("FieldInboxReadIds.json");
        Device.Files.Write("FieldInboxReadIds.json", "{}");
        Assert.False(FieldInboxReddotController.IsMailRead("a"));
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
}
