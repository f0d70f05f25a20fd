using Engine;
using Server;

namespace Game.Tests;

/// <summary>A week of the contest, with the game's own server behind it.</summary>
public class ContestTests : HomeTest
{
    static readonly DateTimeOffset Monday = new(2026, 12, 28, 12, 0, 0, TimeSpan.Zero);

    static readonly int Week = ContestWeek.IdOf(Monday);

    public ContestTests()
    {
        for (var look = 1; look <= 10; look++) User.Me.Collections.AddCollection(CollectionType.BodyColor, look);
        Server.KeepPlayer();
    }

    EntryInfo Own => Server.Desk.Find<ContestWeek>($"{Week}")!.Entries.Find(entry => entry.UserId == User.Me.Id)!;

    Contest_Main_Popup Visit(int day)
    {
        Clock.Set(Monday.AddDays(day).ToString("o"));
        UI.CloseAllPopupUI();
        Managers.Global.LocalData.IsShowContestResult = 0;
        var popup = Open<Contest_Main_Popup>();
        Assert.True(Comes(() => Part(popup, "MainBody").Active));
        Loop.Advance(0.3);
        return popup;
    }

    /// <summary>Somebody who may take part.</summary>
    Unit Beauty()
    {
        var banned = ContestWeek.BannedIn(Week);
        var skin = new Skin
        {
            BellyColorNum = 2, PatternNum = 1,
            BodyColorNum = Enumerable.Range(1, 9).First(colour => banned.TrueForAll(look => look.BodyColorNum != colour)),
        };
        Server.Player.UnitDatas[0].Status.Skin = User.Me.UnitDatas[0].Status.Skin = skin;
        return Creature(User.Me.UnitDatas[0].Id);
    }

    void Enter()
    {
        var popup = Visit(0);
        popup.Choose();
        Loop.Advance(0.3);
        UI.ShowPopupUI<Contest_Application_Popup>().SetUnit(Beauty());
        Loop.Advance(0.3);
        var send = Part(UI.GetCurrentPopup<Contest_Application_Popup>()!, "YesBtn").Get<Button>()!;
        send.Click();
        send.Click();
        Assert.True(Comes(() => Toast == Words("contest_waitentry")));
        Assert.True(Comes(() => Part(popup, "ProfileWait").Active));
    }

    Contest_Vote_Popup Vote(Contest_Main_Popup popup)
    {
        Part(popup, "VoteButton").Get<Button>()!.Click();
        var vote = UI.GetCurrentPopup<Contest_Vote_Popup>()!;
        Assert.True(Comes(() => Part(vote, "MainBody").Active));
        Loop.Advance(0.3);
        Part(vote, "Unit1").Get<Button>()!.Click();
        Part(vote, "VoteButton").Get<Button>()!.Click();
        Part(vote, "VoteButton").Get<Button>()!.Click();
        return vote;
    }

    [Fact]
    public void A_creature_goes_from_its_entry_to_the_podium()
    {
        Enter();
        for (var round = 1; round <= 4; round++)
        {
            var popup = Visit(round);
            Assert.Equal((round > 1, true), (UI.IsShowPopup<Contest_Alert_Popup>(), Part(popup, "ProfileEntry").Active));
            UI.CloseAbove(popup);
            var vote = Vote(popup);
            Assert.True(Comes(() => Part(vote, "Continue").Active));
            Assert.Equal(round, Server.Player.Record.ContestVoteCount);
            Own.AddVotes(round, 1000);
        }

        var final = Visit(5);
        UI.CloseAbove(final);
        Vote(final);
        Assert.True(Comes(() => Part(final, "FinalLight").Active));
        Assert.Equal((true, false), (Part(final, "FinalSelf").Active, Contest!.IsCanVote()));
        Own.AddVotes(5, 1000);

        var end = Visit(6);
        Assert.Equal(("Gold", User.Me.UserName), ("Gold", TextOf(end, "ResultGoldName")));
        Assert.True(UI.IsShowPopup<Contest_Result_Popup>());
        Assert.Equal((50_000, "Zorvik Contest"), Server.Player.OtherRewardDatas.Select(mail => (mail.RewardValue, Words(mail.InfoText))).Max());
        UI.CloseAllPopupUI();
        Visit(6);
        Assert.False(UI.IsShowPopup<Contest_Result_Popup>());

        // The next contest has begun, and the last one can still be looked at.
        var next = Visit(7);
        Assert.False(UI.IsShowPopup<Contest_Result_Popup>());
        Part(next, "ResultButton").Get<Button>()!.Click();
        Assert.True(UI.IsShowPopup<Contest_Result_Popup>());
    }

    static ContestInfo? Contest => Managers.Global.Session.ReadData<ContestInfo>("ContestInfo");

    /// <summary>The last minutes of the day belong to the judges.</summary>
    [Fact]
    public void While_votes_are_counted_there_is_only_a_notice()
    {
        Clock.Set("2026-12-29T23:52:00Z");
        Open<Contest_Main_Popup>();
        Assert.Equal(Words("contest_vote_counting"), TextOf(UI.GetCurrentPopup<Contest_Text_Popup>()!, "InfoText"));
        Part(UI.GetCurrentPopup<Contest_Text_Popup>()!, "OkBtn").Get<Button>()!.Click();
        Assert.True(Comes(() => !UI.IsShowPopup()));
    }

    [Fact]
    public void Whoever_cannot_vote_can_leave()
    {
        var popup = Visit(1);
        Server.Refuse("contest/vote");
        var vote = Vote(popup);
        Loop.Advance(1);
        Assert.False(Part(vote, "Continue").Active);
        vote.OnEscape();
        Assert.True(Comes(() => !UI.IsShowPopup<Contest_Vote_Popup>()));
    }

    [Theory]
    [InlineData(900, 100, 1000, 0.1)]
    [InlineData(50, 100, 1000, 0.95)]
    [InlineData(101, 100, 1000, 0.8)]
    [InlineData(160, 200, 1000, 0.85)]
    public void The_gauge_tells_who_goes_on(int rank, int pass, int entries, float share) =>
        Assert.Equal(share, Contest_Main_Popup.RankShare(rank, pass, entries), 3);
}
