using Engine;

namespace Game.Tests;

public class QuestTests : HomeTest
{
    static QuestRepository Sheet => DataRepository.Instance.QuestData;

    public QuestTests()
    {
        List<QuestItem> Range(int first, int last) => [.. Sheet.ClearData.Keys.Order().Where(id => id >= first && id <= last).Select(id => new QuestItem(id))];
        User.Me.Quests = new()
        {
            Daily = Range(0, 99), Weekly = Range(200, 299), Main = Range(1000, 1899), Support = Range(1900, 1999),
            LevelPass = new(TimeManager.CurrentTime.AddDays(20)),
        };
        User.Me.UnitCounter = 2;
    }

    static int Flying => SceneObject.Find("UI_ItemEffect")?.Get<UI_ItemEffect>()!._effectCount ?? 0;

    int Claims(string path) => Server.Asked.Count(asked => asked.Path == path);

    static QuestItem Quest(int id) => User.Me.Quests.FindQuestId(id)!;

    static UI_QuestBanner Banner()
    {
        var banner = SceneObject.Find("QuestBanner")!.Get<UI_QuestBanner>()!;
        banner.RefreshUI();
        return banner;
    }

    [Theory]
    [InlineData(1004, 1, "Lv2 Hatch eggs")]
    [InlineData(0, 0, "Look in on your Zorvik")]
    [InlineData(6, 0, "Use: Pheromone")]
    [InlineData(1001, 0, "Lv1 Beat the mutant boss at home")]
    [InlineData(1013, 0, "Link your account")]
    public void Titles_say_what_to_do(int id, int level, string title) =>
        Assert.Equal(title, new QuestItem(id) { Level = level }.GetTitleWithLevel(Sheet.ClearData[id]));

    /// <summary>Levels that the sheet counts from 0 are told from 1 on, but the bar is honest.</summary>
    [Fact]
    public void Done_quests_go_to_the_end_and_ready_ones_to_the_top()
    {
        User.Me.DailyCount.DailyQuestProgress = new();
        User.Me.DailyCount.DailyQuestProgress.AddProgress(QuestConditionType.HUNT_SUCCESS, 10);
        Quest(1).IsClaim = true;
        var list = Part(Open<Quest_Popup>(), "PageQuest").GetInChildren<RecyclingList>()!;
        Assert.Equal("Win hunts", list.LiveRows[0].Object.Part<Label>("QuestTitle").Text);
        Assert.Equal(Sheet.ClearData.Keys.Count(id => id < 100), list.Count);

        Open<Quest_Popup>().ShowPage(Quest_Popup.PageType.Main);
        var row = SceneObject.Find("MainQuest")!.Get<UI_QuestItem>()!;
        User.Me.IncubatorLevel = 0;
        row.InitNormal(Quest(1008));
        Assert.Equal("1/2", TextOf(row, "QuestProgressText"));
        Assert.Equal(0, Part(row, "QuestProgressBar").Get<Image>()!.Fill);
    }

    [Fact]
    public void Quests_of_the_tribe_map_come_with_the_map()
    {
        User.Me.Quests.Daily.Add(new QuestItem(101));
        bool IsShown()
        {
            var list = Part(Open<Quest_Popup>(), "PageQuest").GetInChildren<RecyclingList>()!;
            return list.Count == User.Me.Quests.Daily.Count;
        }

        User.Me.Record.BestLevel = 49;
        Assert.False(IsShown());
        User.Me.Record.BestLevel = 50;
        Assert.True(IsShown());
    }

    [Theory]
    [InlineData(99, 1)]
    [InlineData(100, 0)]
    public void A_full_mailbox_has_to_be_emptied_first(int mails, int claims)
    {
        User.Me.RewardDatas = [.. Enumerable.Range(1, mails).Select(id => new RewardData { Id = id })];
        User.Me.UnitCounter = 3;
        var row = Assets.Instantiate(nameof(UI_QuestItem), UI.Root)!.Get<UI_QuestItem>()!;
        row.InitNormal(Quest(1004));
        Part(row, "RewardClaimBtn").Get<Button>()!.Click();
        Part(row, "RewardClaimBtn").Get<Button>()!.Click();
        Loop.Advance(0.1);
        Assert.Equal(claims, Claims("user/quest-claim"));
        Assert.Equal(claims == 0 ? Words("newsletter_claim_noti") : null, Toast);
        Assert.True(Comes(() => Flying == claims));
    }

    // --- The banner

    /// <summary>Up to the third stage of the first quest it claims by itself, and leads nowhere else.</summary>
    [Fact]
    public void The_banner_takes_a_newcomer_by_the_hand()
    {
        var banner = Banner();
        Assert.Equal(("Hatch eggs", "2/3"), (TextOf(banner, "Title"), TextOf(banner, "Progress")));
        var button = Part(banner, "TargetQuest").Get<Button>()!;
        button.Click();
        Assert.Equal(Words("noti_text_3"), Toast);

        User.Me.UnitCounter = 3;
        Server.Answer("user/quest-claim", new { Quests = new { Main = new[] { new { Id = 1004, Level = 1 } } } });
        banner.RefreshUI();
        Assert.Equal("80", TextOf(banner, "RewardCount"));
        button.Click();
        button.Click();
        Assert.True(Comes(() => Flying == 1));
        Loop.Advance(0.2);
        // The record that came holds a single quest; the banner and all that follow the reply live with it.
        Assert.Equal((1, 1, "3/6"), (Claims("user/quest-claim"), Flying, TextOf(banner, "Progress")));

        Quest(1004).Level = 3;
        banner.RefreshUI();
        button.Click();
        Assert.True(UI.IsShowPopup<Quest_Popup>());
    }

    [Fact]
    public void A_nest_counts_as_soon_as_it_stands()
    {
        var quest = Sheet.ClearData.First(clear => clear.Value.ConditionType == QuestConditionType.NEST_COUNT).Key;
        User.Me.Quests = new() { Main = [new QuestItem(quest)] };
        User.Me.NestDatas = [new() { Id = 1 }];
        var banner = Banner();
        Assert.StartsWith("1/", TextOf(banner, "Progress"));
        User.Me.AddNest(new() { Id = 2 });
        Assert.StartsWith("2/", TextOf(banner, "Progress"));
    }

    /// <summary>It is gone at midnight.</summary>
    [Fact]
    public void The_bonus_of_a_day_is_told_of_until_it_is_taken()
    {
        (User.Me.Quests.Main, User.Me.Quests.Weekly) = ([new(1004) { Level = 3 }], []);
        foreach (var quest in User.Me.Quests.Daily) quest.IsClaim = true;
        (bool, bool) News()
        {
            var gift = Part(Banner(), "ClearButton");
            var today = Part(Open<Quest_Popup>(), "DailyQuestBtn").Part("Dot");
            return (gift.Active, today.Active);
        }

        Assert.Equal((true, true), News());
        User.Me.Quests.IsDailyClearClaim = true;
        Assert.Equal((false, false), News());
    }

    [Fact]
    public void Every_quest_has_its_words_and_its_picture() => Assert.All(DataRepository.Instance.QuestData.ClearData, quest =>
    {
        Assert.DoesNotContain("Missing translation", new QuestItem(quest.Key).GetTitleWithLevel(quest.Value));
        for (var level = 0; level < quest.Value.ClearValues.Length; level++)
            Assert.NotNull(Managers.Global.Resource.GetQuestIcon(new QuestItem(quest.Key) { Level = level }, quest.Value));
    });

    [Fact]
    public void Without_any_quest_the_banner_says_so()
    {
        User.Me.Quests = new();
        Assert.Equal(Words("quest_title_empty"), TextOf(Banner(), "Title"));
    }

    // --- The ladder of the first steps

    [Fact]
    public void Steps_are_locked_until_they_are_reached_and_pay_from_the_lowest()
    {
        User.Me.UnitCounter = 30;
        var popup = Open<SupportQuest_Popup>();
        var rows = Part(popup, "Rows").Children;
        foreach (var reward in new[] { "Item1Btn", "Item2Btn" })
            Assert.Equal([true, false], rows.Skip(1).Take(2).Select(row => row.Part(reward).Part("Reddot").Active));
        rows[2].Get<Button>()!.Click();
        Assert.Equal(Words("support_quest_noti"), Toast);
        Server.Answer("user/quest-claim", new { Quests = new { Support = new[] { new { Id = 1900, Level = 1 } } } });
        rows[1].Get<Button>()!.Click();
        Assert.True(Comes(() => Flying == 1));
        Assert.Equal("Food_Icon", SceneObject.Find("UI_ItemEffectIcon")!.Get<Image>()!.Sprite!.Name);
        Assert.True(rows[0].Part("Item1Btn").Part("Claim").Active);

        User.Me.Quests.Support = [];
        GameObserver.Call(GameObserverType.Data.Quests);
        Loop.Advance(0.4);
        Assert.False(UI.IsShowPopup<SupportQuest_Popup>());
    }

    // --- The pass

    [Fact]
    public void The_pass_claims_every_level_of_every_row_that_is_owned()
    {
        var pass = User.Me.Quests.LevelPass;
        (pass.Level, pass.ClaimTier1, pass.Tier) = (3, 2, LevelPassTierType.Tier2);
        var popup = Open<Quest_Popup>();
        popup.ShowPage(Quest_Popup.PageType.Pass);
        var list = Part(popup, "PagePass").GetInChildren<RecyclingList>()!;
        SceneObject Row(int level) => list.LiveRows.Single(row => row.Index == level).Object;
        Assert.Equal((true, false), (Row(2).Part("Tier1Item1").Part("Claim").Active, Row(3).Part("Tier1Item1").Part("Claim").Active));

        Row(3).Part<Button>("Tier3Item1").Click();
        Assert.Equal(Words("pass_failure_unlock"), Toast);
        Row(4).Part<Button>("Tier1Item1").Click();
        Assert.Equal(Words("pass_failure_level"), Toast);

        Row(3).Part<Button>("Tier1Item1").Click();
        var summary = UI.GetPopupObject<ClaimAll_Popup>()!.Get<ClaimAll_Popup>()!;
        // Two gold tickets of the free row, and three levels of the bought one.
        Assert.Equal(["x 18", "x 8"], Part(summary, "Background").GetAllInChildren<Label>().Select(label => label.Text));
    }

    [Fact]
    public void The_next_pass_opens_its_page_while_the_player_looks_on()
    {
        var popup = Open<Quest_Popup>();
        popup.ShowPage(Quest_Popup.PageType.Pass);
        (bool, bool) Shown()
        {
            Advance(1);
            return (Part(popup, "PassActive").IsActive, Part(popup, "PassRemainText").IsActive);
        }
        foreach (var (days, isOpen) in new[] { (-1, false), (28, true) })
        {
            User.Me.Quests.LevelPass = new(TimeManager.CurrentTime.AddDays(days));
            GameObserver.Call(GameObserverType.Data.Quests);
            Assert.Equal((isOpen, isOpen), Shown());
        }
    }
}
