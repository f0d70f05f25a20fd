using Engine;

namespace Game.Tests;

public class GameManagerTests : HomeTest
{
    static GameManager Flow => Game.Game;

    public GameManagerTests()
    {
        Assets.Instantiate("Game");
        Loop.Advance(0.1);
    }

    [Fact]
    public void A_listener_that_fails_is_not_called_again_and_holds_nobody_up()
    {
        var (failing, healthy) = (0, 0);
        Flow.AddTimerListener(() =>
        {
            if (++failing == 3) throw new InvalidOperationException("third tick");
        });
        void Count() => healthy++;
        Flow.AddTimerListener(Count);
        Flow.AddTimerListener(Count);

        Loop.Advance(5.5);

        Assert.Equal((3, 5), (failing, healthy));
        Assert.Contains("third tick", Assert.Single(Errors));
        Errors.Clear();
    }

    [Fact]
    public void A_screen_that_fails_every_second_does_not_stop_the_clock()
    {
        var ticks = 0;
        Flow.AddTimerListener(() => ticks++);
        Flow.SetListener(GameObserverType.Game.TIMER, () => throw new InvalidOperationException("broken screen"));

        Loop.Advance(3.5);

        Assert.Equal(3, ticks);
        Assert.Contains("broken screen", Assert.Single(Errors));
        Errors.Clear();
    }

    [Fact]
    public void Nobody_misses_the_services_in_the_frame_in_which_the_game_starts_again()
    {
        Scenes.Declare("Splash");
        var ticks = 0;
        Flow.AddTimerListener(() => ticks++);
        Comes(() => ticks > 0);
        for (var frame = 1; frame < 60; frame++) Loop.Step(1 / 60d);
        MainThread.Post(Managers.GameRestart);
        Loop.Step(1 / 60d);
        Assert.Equal(1, ticks);
    }

    [Theory]
    [InlineData("2026-12-22T23:59:57Z", true)]
    [InlineData("2026-12-22T12:00:00Z", false)]
    public void A_new_day_begins_at_midnight_of_the_server(string now, bool isNewDay)
    {
        Clock.Set(now);
        Advance(1);
        Server.Asked.Clear();
        var isAnnounced = false;
        Flow.SetListener(GameObserverType.Game.DAILY, () => isAnnounced = Server.Asked.Exists(asked => asked.Path == "event/userevent-get"));

        Advance(4);
        if (isNewDay) Comes(() => isAnnounced);
        // A reply was under way at midnight.
        if (isNewDay) Clock.Set("2026-12-22T23:59:58Z");
        Advance(4);

        Assert.Equal(isNewDay, isAnnounced);
        Assert.Equal(isNewDay ? 1 : 0, Server.Asked.Count(asked => asked.Path == "user/refresh"));
    }

    [Theory]
    [InlineData(30, 0, true)]
    [InlineData(30, 1, false)]
    public void Who_was_away_for_half_an_hour_at_most_goes_on_where_they_were(int minutes, int seconds, bool goesOn)
    {
        Scenes.Declare("Splash");
        var away = 0;
        Flow.PauseTimerEvent += () => away = Flow.PauseTimeValue;
        var before = Game;

        Loop.Pause(true);
        Clock.Advance(new TimeSpan(0, minutes, seconds));
        Loop.Pause(false);
        Comes(() => away > 0 || Managers.Game != before);

        Assert.Equal(goesOn ? minutes * 60 : 0, away);
        Assert.Equal(goesOn, Managers.Game == before);
        Assert.Equal(goesOn, Server.Asked.Exists(asked => asked.Path == "user/resume-game"));
        Assert.Equal(1, Time.Scale);
    }

    [Fact]
    public void Clouds_hide_the_change_and_the_camera_comes_closer_when_they_part()
    {
        var arrived = 0;
        Flow.SetOnChangePlayModeCompleted(() => arrived++);
        Flow.ChangePlayMode(Define.PlayType.Home);
        // Home is found again as it was left.
        var left = new Vector3(5, 20, -20);
        Game.Input.MainCamTr.Position = left;
        Assert.True(Flow.IsSceneLoading);

        Loop.Advance(0.9);
        Assert.Equal(left, Game.Input.MainCamTr.Position);
        Assert.Equal(0, arrived);
        Loop.Advance(0.2);
        Assert.InRange(Game.Input.MainCamTr.Position.Z, -53, -21);

        Loop.Advance(0.6);
        Assert.Equal((1, false, false), (arrived, Flow.IsSceneLoading, UI.IsShowPopup()));
        Assert.Equal(left, Game.Input.MainCamTr.Position);

        Flow.ChangePlayMode(Define.PlayType.Home);
        Loop.Advance(2);
        Assert.Equal(1, arrived);
    }

    [Fact]
    public void News_that_closes_every_popup_leaves_the_clouds_their_work()
    {
        Flow.ChangePlayMode(Define.PlayType.Home);
        Loop.Advance(0.3);
        UI.CloseAllPopupUI();
        Loop.Advance(2);
        Assert.Equal((false, false), (Flow.IsSceneLoading, UI.IsShowPopup()));
    }

    [Theory]
    [InlineData("1004:3 1003:1", 1007)]
    [InlineData("1004:4 1003:1 1002:1 1007:2 1010:1", 1001)]
    [InlineData("1000:1 1001:1 1002:4 1003:1 1004:4 1007:2 1008:1 1010:4", 1013)]    // the account comes before second steps
    [InlineData("1000:4 1001:1 1002:4 1003:1 1004:4 1007:2 1008:4 1010:4 1013:claimed", null)]
    public void The_recommended_quest_is_the_next_step_of_the_way(string levels, int? recommended)
    {
        User.Me.Quests.Main = [.. new[] { 1000, 1001, 1002, 1003, 1004, 1007, 1008, 1010, 1013 }.Select(id => new QuestItem { Id = id })];
        foreach (var entry in levels.Split(' ').Select(text => text.Split(':')))
        {
            var quest = User.Me.Quests.FindQuestId(int.Parse(entry[0]))!;
            if (entry[1] == "claimed") quest.IsClaim = true;
            else quest.Level = int.Parse(entry[1]);
        }
        Assert.Equal(recommended, Flow.GetRecommendQuest()?.Id);
    }
}
