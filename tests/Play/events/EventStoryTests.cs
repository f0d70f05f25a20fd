using Server;

namespace Play;

/// <summary>The smaller events from their first day to the last claim, with the clock moved on by hand.</summary>
public class EventStoryTests : StoryTest
{
    static UIManager Screens => Managers.Game!.UI;

    static List<OtherRewardData> Mails => User.Me.OtherRewardDatas;

    /// <summary>Somebody who has bred for weeks.</summary>
    async Task Begin()
    {
        ConsentFlow.SaveVersion();
        SignUp("Nora");
        await Become(player =>
        {
            player.UnitDatas = [.. Enumerable.Range(1, 12).Select(id => new UnitInfo
            {
                Id = id, Name = $"Nora {id}", Growth = null,
                Status = new()
                {
                    Hp = 400, Damage = 90, Speed = 20, Skin = new() { BodyColorNum = id, BellyColorNum = 3, PatternNum = 2, PatternColorNum = 5 },
                },
            })];
            for (var look = 1; look <= 12; look++) player.Collections.AddCollection(CollectionType.BodyColor, look);
            (player.UnitCounter, player.Food, player.Record.BestLevel, player.CreatedDate) = (84, 5000, 60, player.CreatedDate.AddDays(-40));
        });
        ReadNews();
    }

    async Task GoTo(DateTimeOffset time)
    {
        await Jump(time);
        ReadNews();
    }

    async Task Jump(DateTimeOffset time)
    {
        await Server.Wait((int)(time - await Server.Time()).TotalSeconds);
        TimeManager.Instance.SetTime(await Server.Time());
    }

    static SceneObject In<T>(string name) where T : UI_Popup
    {
        var popup = SceneObject.Find(typeof(T).Name)!;
        return popup.Part(name);
    }

    [Fact]
    public async Task Six_crates_a_day()
    {
        await Begin();
        IsHasty = true;
        TapInWorld(SceneObject.Find(nameof(DailySupply))!);
        See(nameof(DailySupply_Popup));
        var before = Mails.Count;
        var steps = DataRepository.Instance.SupplyData.SupplyRewards;
        for (var step = 0; step < steps.Count; step++)
        {
            await Pass(1);
            await Server.Wait(steps[step].GetSec());
            TimeManager.Instance.SetTime(await Server.Time());
            Rest(2);
            if (step == 2) Picture("events 1 crates");
            Tap("ClaimBtn");
            Until(() => User.Me.DailyCount.SupplyProgress == step + 1, $"had crate {step + 1}");
            Rest(2);
        }
        Assert.Equal(before + steps.Count, Mails.Count);
        See("ClaimDoneText");
        Picture("events 2 all crates");
    }

    [Fact]
    public async Task A_contest_from_the_entry_to_the_podium()
    {
        await Begin();
        var monday = await Noon(() => TimeManager.CurrentTime.DayOfWeek == DayOfWeek.Monday);
        await GoTo(monday);
        TapInWorld(SceneObject.Find(nameof(Contest))!);
        Tap("ApplicationButton");
        See(nameof(UnitChoose_Popup));
        Rest();
        var banned = ContestWeek.BannedIn(ContestWeek.IdOf(monday));
        var beauty = User.Me.UnitDatas.Find(unit => ContestUtil.Check(unit.Status.Skin, banned).All(passes => passes))!;
        var rows = SceneObject.Find(nameof(UnitChoose_Popup))!.GetAllInChildren<UI_SlotBtn>();
        Tap(rows.Find(row => row.Object.GetAllInChildren<Label>().Exists(label => label.Text == beauty.Name))!.Object);
        See(nameof(Contest_Application_Popup));
        Rest();
        Picture("events 3 entry");
        Tap(In<Contest_Application_Popup>("YesBtn"));
        See("ProfileWait");
        Rest(3);
        Picture("events 4 entered");

        for (var day = 1; day <= 5; day++)
        {
            await GoTo(monday.AddDays(day));
            TapInWorld(SceneObject.Find(nameof(Contest))!);
            See("MainBody");
            Rest();
            if (Shown(nameof(Contest_Alert_Popup)) != null) Close("OKButton");
            Rest();
            Picture($"events 5 day {day}");
            Tap(In<Contest_Main_Popup>("VoteButton"));
            See(nameof(Contest_Vote_Popup));
            Until(() => In<Contest_Vote_Popup>("MainBody").IsActive, "saw the candidates");
            Rest();
            Tap(In<Contest_Vote_Popup>("Unit1"));
            Tap(In<Contest_Vote_Popup>("VoteButton"));
            Until(() => User.Me.Record.ContestVoteCount == day, "had voted");
            Rest(2);
            if (day == 1) Picture("events 6 thanks");
            if (day < 5) Tap("ContinueNoBtn");
            Rest();
        }
        await GoTo(monday.AddDays(6));
        TapInWorld(SceneObject.Find(nameof(Contest))!);
        See("ResultGoldName");
        Rest(2);
        Picture("events 7 podium");
    }

    /// <summary>Opens the screen by the calendar, ends the event, and finds the prize once on the screen and once in the mailbox.</summary>
    [Theory]
    [InlineData(EventType.BestHunter, "BestHunter_Main_Popup")]
    [InlineData(EventType.ResourceWeek, "ResourceWeek_Main_Popup")]
    [InlineData(EventType.TribalClash, "TribalClash_Popup")]
    public async Task A_ranking_is_won_shown_once_and_paid_once(EventType type, string screen)
    {
        await Begin();
        await GoTo(await Noon(() => DataRepository.Event.GetEventInOngoing(type) != null));
        var running = DataRepository.Event.GetEventInOngoing(type)!;
        Tap("EventScheduleBtn");
        See(nameof(Event_Schedule_Popup));
        Rest();
        Picture($"events 8 calendar {type}");
        Screens.CloseAllPopupUI();
        Visit();
        Picture($"events 9 {type}");
        await Change(player => ((IRankingModule)player.Notes.Events.GetUserEvent(type)!).Ranking.Score = 900_000);
        ReadNews();

        var before = Mails.Count;
        await Jump(running.EndDate.AddMinutes(5));
        Visit();
        Until(() =>
        {
            // It waits until nothing else is open.
            var hasCome = Shown(nameof(Event_Ranking_Claim_Popup)) != null;
            if (!hasCome) Screens.CloseAllPopupUI();
            return hasCome;
        }, "saw the prize");
        Rest(2);
        Picture($"events 10 prize {type}");
        ReadNews();
        Visit();
        Assert.False(Screens.IsShowPopup<Event_Ranking_Claim_Popup>());
        Assert.Equal(DataRepository.Event.GetRankReward(running.Id, 1)!.Rewards.Count(Goods.IsCountable), Mails.Count - before);

        void Visit()
        {
            MainThread.Post(() => Event_Schedule_Popup.ShowEventPopup(type));
            See(screen);
            Until(() => !NetworkManager.IsWaitingForResponse, "had the records");
            Rest(2);
        }
    }
}
