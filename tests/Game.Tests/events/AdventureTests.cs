using Engine;
using Server;

namespace Game.Tests;

/// <summary>The game of tiles with fingers on it, and the game's own server behind it.</summary>
public class AdventureTests : HomeTest
{
    static AdventureManager Adventure => Game.Adventure;

    static AdventureTripleTile Tiles => Adventure.GetGame<AdventureTripleTile>();

    static UI_GameScene_Adventure Hud => UI.GetSceneUI<UI_GameScene_Adventure>();

    AdventureUser Record => Server.Notes.Events.Adventure!;

    static Adventure_Event_Popup Camp => UI.GetCurrentPopup<Adventure_Event_Popup>()!;

    /// <summary>Puts the player before the event, with coins in hand.</summary>
    void Arrive(int stage, int helpers, int coins = 1)
    {
        Game.Input.MainCamTr = new SceneObject("MainCam") { Position = AdventureManager.BASE_POS };
        Game.Input.MainCamTr.Add<Camera>().Order = -1;
        Define.ItemType[] kinds =
            [Define.ItemType.MiniGameTripleTileUndo, Define.ItemType.MiniGameTripleTileAuto, Define.ItemType.MiniGameTripleTileShuffle];
        foreach (var item in kinds) User.Me.Inventory[item] = helpers;
        User.Me.Inventory[Define.ItemType.MiniGameCoin] = coins;
        Server.KeepPlayer();
        EventRecords.BringUpToNow(Server.Player, Server.Notes);
        Record.Stage = stage;
        Assert.True(Asks(UserEvent.GetUserEvent(ignoreTime: true)));
    }

    void Enter(int stage = 0, int helpers = 0)
    {
        Arrive(stage, helpers);
        var start = Api.MiniGameStart(stage);
        Assert.True(Comes(() => !start.IsWaiting) && start.IsSuccess);
        UI.ShowSceneUI<UI_GameScene_Adventure>();
        Loop.Advance(0.1);
    }

    static bool Asks(System.Collections.IEnumerator routine)
    {
        var isOver = false;
        System.Collections.IEnumerator Run()
        {
            yield return routine;
            isOver = true;
        }
        Managers.Instance.StartRoutine(Run());
        return Comes(() => isOver);
    }

    static void Take(TileObject tile) => Tap(tile.Button.Object.Position);

    static void Tap(Vector3 place)
    {
        Input.Press(Game.Input.MainCamTr.Get<Camera>()!.WorldToScreen(place));
        Loop.Step(1 / 60d);
        Input.Release();
        Loop.Step(1 / 60d);
    }

    static void Clear()
    {
        var tiles = Tiles.Tiles.ToList();
        foreach (var tile in new TilePlan([.. tiles.Select(tile => tile.Data)]).Find(40, new Random(1))!) Take(tiles[tile]);
    }

    /// <summary>The first answer is lost on the way, and the button is pressed more than once.</summary>
    [Fact]
    public void A_cleared_board_counts_once_and_leads_to_the_next()
    {
        Enter();
        Assert.Equal(("03:30", "0", 45), (TextOf(Hud, "TimeText"), TextOf(Hud, "ScoreText"), Tiles.Tiles.Count));
        Clear();
        Loop.Advance(4);
        Assert.Equal((MiniGameState.END, 450, Words("event_minigame_stageclear")), (Adventure.State, Tiles.Score, TextOf(Hud, "ResultClearText")));
        Assert.Equal("450", TextOf(Hud, "ResultTotalScoreText"));

        var submit = Part(Hud, "SubmitBtn").Get<Button>()!;
        submit.Click();
        submit.Click();
        Assert.True(Comes(() => Record.Stage == 1));
        Assert.Equal((450.0, 0), (Record.Ranking.Score, Record.MaxScore));
        Assert.Single(Server.Asked, asked => asked.Path == "event/minigame-claim");
        Assert.Equal(45, Tiles.GetRecord().Count);
    }

    static void Press(UI_Base screen, string button) => Part(screen, button).Get<Button>()!.Click();

    void OpenCamp()
    {
        var popup = Open<Adventure_Event_Popup>();
        Assert.True(Comes(() => !Part(popup, "LoadingImage").Active && !Part(popup, "TouchGuard").Active));
    }

    static void AssertPlaying() => Assert.True(Comes(() => Game.Game.Mode.Type == Define.PlayType.Adventure && Adventure.State == MiniGameState.READY));

    /// <summary>Gives up after one tile, and is back at the event's screen.</summary>
    static void Lose()
    {
        Loop.Advance(3);
        Take(Tiles.Tiles.First(tile => tile.Active));
        Adventure.ChangeState(MiniGameState.DEATH);
        Loop.Advance(3);
        Press(Hud, "SubmitBtn");
        Assert.True(Comes(() => UI.GetCurrentPopup<Adventure_Event_Popup>() is { } popup && !Part(popup, "TouchGuard").Active));
    }

    /// <summary>From the event's screen into the game, home again, and the game has counted.</summary>
    [Fact]
    public void A_coin_leads_into_a_game_and_back()
    {
        Arrive(0, 0);
        OpenCamp();
        var play = Part(Camp, "PlayBtn").Get<Button>()!;
        play.Click();
        play.Click();
        AssertPlaying();
        Assert.Equal((0, 1), (User.Me.GetItem(Define.ItemType.MiniGameCoin), Server.Asked.Count(asked => asked.Path == "event/minigame-start")));
        Lose();
        Assert.True(Comes(() => TextOf(Camp, "DailyRewardValueText") == "1/3"));
    }

    [Fact]
    public void Whoever_leaves_the_event_is_home()
    {
        Arrive(0, 0);
        Open<Event_Schedule_Popup>();
        OpenCamp();
        Press(Camp, "ExitBtn");
        Assert.True(Comes(() => !UI.IsShowPopup()));
    }

    /// <summary>Nobody pays for a game that can bring nothing.</summary>
    [Fact]
    public void Who_has_cleared_every_board_is_told_so()
    {
        var rules = DataRepository.Event.MiniGameData;
        Arrive(rules.TripleTileMaxStage, 0, coins: 9);
        Record.MaxScore = UserEvent.Instance.Adventure!.MaxScore = rules.FullScore(rules.TripleTileMaxStage);
        OpenCamp();
        Assert.Equal((Words("noti_text_4"), false), (TextOf(Camp, "PlayText"), Part(Camp, "PlayReddot").Active));
        Press(Camp, "PlayBtn");
        Assert.Equal(Words("event_minigame_allclear"), Toast);
        Api.MiniGameStart(rules.TripleTileMaxStage).OnSuppress(_ => true);
        Loop.Advance(0.5);
        Assert.Equal(9, Server.Player.GetItem(Define.ItemType.MiniGameCoin));
    }

    [Fact]
    public void The_sixth_try_at_the_last_board_is_dear_and_asked_for()
    {
        Arrive(DataRepository.Event.MiniGameData.TripleTileMaxStage, 0, coins: 6);
        Record.FinalTry = UserEvent.Instance.Adventure!.FinalTry = 4;
        OpenCamp();
        Assert.Equal(("4/5", false), (TextOf(Camp, "PlayCountText"), Part(Camp, "MoreCoin").Active));
        Press(Camp, "PlayBtn");
        AssertPlaying();
        Lose();

        Assert.Equal(("5/5", true), (TextOf(Camp, "PlayCountText"), Part(Camp, "MoreCoin").Active));
        foreach (var answer in new[] { "RightBtn", "LeftBtn" })
        {
            Press(Camp, "PlayBtn");
            Loop.Advance(0.5);
            var question = UI.GetCurrentPopup<Adventure_FinalTry_Popup>()!;
            Assert.Equal(("5", 5), (TextOf(question, "CoinText"), Server.Player.GetItem(Define.ItemType.MiniGameCoin)));
            Press(question, answer);
            Loop.Advance(0.5);
        }
        AssertPlaying();
        Assert.Equal((6, 0), (Record.FinalTry, Server.Player.GetItem(Define.ItemType.MiniGameCoin)));
    }

    [Fact]
    public void Seven_that_differ_end_the_game()
    {
        Enter(stage: 12);
        var seen = new HashSet<string>();
        while (Adventure.State != MiniGameState.DEATH) Take(Tiles.Tiles.First(tile => tile.Active && seen.Add(tile.Data.Item.Picture)));
        Assert.Equal(7, seen.Count);
        Loop.Advance(2);
        Assert.Equal(Words("event_minigame_stagefailure"), TextOf(Hud, "ResultClearText"));
        var left = Tiles.Tiles.Count;
        Take(Tiles.Tiles.First(tile => tile.Active));
        Assert.Equal(left, Tiles.Tiles.Count);
    }

    [Fact]
    public void A_double_tap_leaves_what_it_has_uncovered()
    {
        Enter();
        var places = Tiles.Tiles.ToDictionary(tile => (tile.Data.Layer, tile.Data.X, tile.Data.Y));
        var (covered, above) = places.Values
            .Select(tile => (Tile: tile, Above: tile.Data.GetPlacesAbove(10).Where(places.ContainsKey).Select(place => places[place]).ToList()))
            .Where(pair => pair.Above is [{ Active: true }]).Select(pair => (pair.Tile, pair.Above[0])).First();
        var onBoth = (covered.Button.Object.Position + above.Button.Object.Position) / 2;
        Tap(onBoth);
        Tap(onBoth);
        Assert.Equal((44, true), (Tiles.Tiles.Count, covered.Active));
        Loop.Advance(0.3);
        Tap(onBoth);
        Assert.DoesNotContain(covered, Tiles.Tiles);
    }

    [Fact]
    public void The_clock_starts_with_the_first_tile()
    {
        Enter();
        Advance(30);
        Assert.Equal(210, Adventure.RemainTime);
        Take(Tiles.Tiles.First(tile => tile.Active));
        Advance(209);
        Assert.Equal(MiniGameState.PLAY, Adventure.State);
        Advance(2);
        Assert.Equal((MiniGameState.DEATH, 0), (Adventure.State, Adventure.RemainTime));
    }

    [Fact]
    public void Helpers_help_as_often_as_there_are_some()
    {
        Enter(helpers: 2);
        var undo = Part(Hud, "ItemUndoBtn").Get<Button>()!;
        undo.Click();
        Assert.Equal("2/4", TextOf(Hud, "UndoText"));
        var first = Tiles.Tiles.First(tile => tile.Active);
        Take(first);
        undo.Click();
        Assert.Contains(first, Tiles.Tiles);
        undo.Click();
        Assert.Equal("1/4", TextOf(Hud, "UndoText"));

        Loop.Advance(0.3);
        Take(first);
        Part(Hud, "ItemAutoBtn").Get<Button>()!.Click();
        Assert.Equal((30, 42), (Tiles.Score, Tiles.Tiles.Count));
        var pictures = Tiles.Tiles.Select(tile => tile.Data.Item.Picture).Order().ToList();
        var shuffle = Part(Hud, "ItemShuffleBtn").Get<Button>()!;
        for (var i = 0; i < 3; i++) shuffle.Click();
        Assert.Equal(Words("noti_text_7"), Toast);
        Assert.Equal(pictures, Tiles.Tiles.Select(tile => tile.Data.Item.Picture).Order());
        Assert.Equal([first.Data.Item.Id, 1001, first.Data.Item.Id, 1003, 1002, 1002], Tiles.GetRecord());
        Assert.True(Comes(() => Server.Player.GetItem(Define.ItemType.MiniGameTripleTileShuffle) == 0));
        Assert.Equal((1, 1), (Server.Player.GetItem(Define.ItemType.MiniGameTripleTileUndo), Server.Player.GetItem(Define.ItemType.MiniGameTripleTileAuto)));
    }

    /// <summary>When the hammer finds the last three, they count.</summary>
    [Fact]
    public void The_last_tiles_may_come_by_themselves()
    {
        Enter(helpers: 4);
        var tiles = Tiles.Tiles.ToList();
        var way = new TilePlan([.. tiles.Select(tile => tile.Data)]).Find(40, new Random(1))!;
        foreach (var tile in way.SkipLast(1)) Take(tiles[tile]);
        Part(Hud, "ItemAutoBtn").Get<Button>()!.Click();
        Assert.Equal((MiniGameState.END, 450), (Adventure.State, Tiles.Score));
    }

    [Fact]
    public void One_of_the_three_packs_is_enough_and_the_offer_ends_in_its_time()
    {
        Arrive(0, 0);
        var packs = Open<Adventure_TimePack_Popup>();
        Press(packs, "PurchaseBtn2");
        Assert.True(Part(packs, "OnlyOnePurchasePanel").Active);
        Press(packs, "OnlyOnePurchaseCancelBtn");
        Assert.False(Part(packs, "OnlyOnePurchasePanel").Active);
        GameObserver.Call(GameObserverType.Game.ON_PURCHASE_EVENT);
        Advance(1);
        Assert.True(UI.IsShowPopup<Adventure_TimePack_Popup>());
        UserEvent.Instance.Adventure!.IapHistory = new() { ["zorvik_event_mini_triple_timepack_2"] = 1 };
        GameObserver.Call(GameObserverType.Game.ON_PURCHASE_EVENT);
        Advance(1);
        Assert.False(UI.IsShowPopup());

        Managers.Global.LocalData.EventPromotionStart[EventType.Adventure] = TimeManager.CurrentTime.AddDays(-3).AddSeconds(3);
        Open<Adventure_TimePack_Popup>();
        Advance(5);
        Assert.False(UI.IsShowPopup());

        // Nothing is for sale beyond the event itself.
        Clock.Set($"{DataRepository.Event.GetEventInOngoing(EventType.Adventure)!.EndDate.AddHours(-2):O}");
        Managers.Global.LocalData.EventPromotionStart[EventType.Adventure] = TimeManager.CurrentTime;
        Assert.Equal("02:00:00", TextOf(Open<Adventure_TimePack_Popup>(), "TimerText"));
    }

    /// <summary>The server plays a game again from its seed.</summary>
    [Fact]
    public void The_same_seed_deals_the_same_pictures()
    {
        static List<string> Deal() => [.. TileDeal.Generate(Assets.Get<AdventureTripleTileMapData>("MG_TT_29")!, 89, new Random(int.MinValue))
            .SelectMany(layer => layer).OrderBy(tile => tile.Item.Id).Select(tile => tile.Item.Picture)];
        Assert.Equal(Deal(), Deal());
        // The first draws of seed 1, as any player of the record must get them.
        var seeded = new Random(1);
        Assert.Equal([24, 11, 46, 77, 65], Enumerable.Range(0, 5).Select(_ => seeded.Next(0, 100)));
    }

    /// <summary>As many tiles as the server counts.</summary>
    [Fact]
    public void Every_stage_has_its_board()
    {
        var rules = DataRepository.Event.MiniGameData;
        Assert.All(rules.TripleTileMaxTiles.Index(), stage =>
        {
            var name = stage.Index == rules.TripleTileMaxStage ? "MG_TT_F" : $"MG_TT_{stage.Index % AdventureTripleTile.MAP_COUNT}";
            var map = Assets.Get<AdventureTripleTileMapData>(name)!;
            Assert.Equal(("A", stage.Item), (map.Available, map.Count));
        });
    }

    [Theory]
    [InlineData("MG_TT_9", 39), InlineData("MG_TT_29", 89), InlineData("MG_TT_F", 120)]
    public void Whatever_is_dealt_can_be_cleared(string map, int stage)
    {
        var tiles = TileDeal.Generate(Assets.Get<AdventureTripleTileMapData>(map)!, stage, new Random(stage)).SelectMany(layer => layer).ToList();
        var plan = new TilePlan(tiles);
        Assert.NotNull(plan.Find(60, new Random(stage)) ?? plan.Find(600, new Random(stage)));
    }
}
