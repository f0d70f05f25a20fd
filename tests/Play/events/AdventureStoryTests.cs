namespace Play;

/// <summary>Three games of tiles and a walk round the dice board, on a line that loses everything once.</summary>
public class AdventureStoryTests : StoryTest
{
    const string AdventureWeek = "2026-12-23T12:00:00Z", BoardWeek = "2026-12-30T12:00:00Z";

    static Managers.GameManagers World => Managers.Game!;

    static AdventureTripleTile Tiles => World.Adventure.GetGame<AdventureTripleTile>();

    static AdventureUser Adventure => UserEvent.Instance.Adventure!;

    static BoardRewardUser Board => UserEvent.Instance.BoardReward!;

    async Task Begin(string day)
    {
        ConsentFlow.SaveVersion();
        SignUp("Ada");
        await Become(player =>
        {
            player.Record.BestLevel = 60;
            player.UnitDatas = [.. Enumerable.Range(1, 60)
                .Select(id => new UnitInfo { Id = id, Growth = null, Status = { Hp = 2500, Damage = 60, Speed = 20 } })];
            player.Inventory[Define.ItemType.MiniGameCoin] = 3;
            player.Inventory[Define.ItemType.MiniGameTripleTileAuto] = 3;
            player.Inventory[Define.ItemType.MiniGameTripleTileShuffle] = 3;
            player.Inventory[Define.ItemType.MiniGameTripleTileUndo] = 3;
        }, day);
        ReadNews();
        NetworkManager.Carrier = () => new BadLine();
        NetworkManager.CreateClient();
    }

    [Fact]
    public async Task A_board_is_cleared_one_fills_the_tray_and_one_takes_too_long()
    {
        await Begin(AdventureWeek);
        Rest();
        EventDoors.Open(DataRepository.Event.GetEventInValid(EventType.Adventure)!);
        Rest(2);
        Picture("adventure camp");

        Enter();
        Picture("adventure board");
        UseHelpers();
        ClearBoard();
        await Submit("cleared", diesFirst: true);
        Assert.Equal((1, 450.0), (Adventure.Stage, Adventure.Ranking.Score));

        Enter();
        UseHelpers();
        var seen = new HashSet<string>();
        while (World.Adventure.State == MiniGameState.PLAY) Take(Tiles.Tiles.First(tile => tile.Active && seen.Add(tile.Data.Item.Picture)));
        var score = Tiles.Score;
        await Submit("full tray");
        Assert.Equal((1, score), (Adventure.Stage, Adventure.MaxScore));

        Enter();
        UseHelpers();
        // The player was away for a while, with the game open.
        TimeManager.Instance.SetTime(TimeManager.CurrentTime.AddSeconds(215));
        Until(() => World.Adventure.State == MiniGameState.DEATH, "ran out of time");
        await Submit("too late");
        Assert.Equal((1, 0), (Adventure.Stage, User.Me.GetItem(Define.ItemType.MiniGameCoin)));
        Until(() => TextOf("DailyRewardValueText") == "3/3", "played three games");
        Tap("DailyRewardBtn");
        Until(() => Adventure.Milestone.DailyQuest!.Exists(quest => quest.IsClaim), "had the gift of the day");
    }

    void Enter()
    {
        Tap("PlayBtn");
        Until(() => World.Game is { PlayType: Define.PlayType.Adventure, IsSceneLoading: false }, "entered the adventure");
        Rest(2);
        World.UI.CloseAllPopupUI();
        Rest();
    }

    void Take(TileObject tile)
    {
        Finger.Tap(Finger.PointOf(tile.Button.Object));
        Rest(0.1);
    }

    /// <summary>One tile taken back, three found, the rest mixed.</summary>
    void UseHelpers()
    {
        Take(Tiles.Tiles.Last(tile => tile.Active));
        Tap("ItemUndoBtn");
        Rest(0.5);
        Tap("ItemAutoBtn");
        Rest(0.5);
        Tap("ItemShuffleBtn");
        Until(() => !NetworkManager.IsWaitingForResponse, "heard of the helpers");
        Rest();
    }

    void ClearBoard()
    {
        var tiles = Tiles.Tiles.ToList();
        var way = new TilePlan([.. tiles.Select(tile => tile.Data)]).Find(200, new Random(1))!;
        foreach (var tile in way) Take(tiles[tile]);
        Assert.Equal(MiniGameState.END, World.Adventure.State);
    }

    async Task Submit(string name, bool diesFirst = false)
    {
        Rest(4);
        Picture($"adventure {name}");
        if (diesFirst)
        {
            var now = await Server.Time();
            Server.Kill();
            Tap("SubmitBtn");
            Rest();
            await Server.Start($"{now:O}");
        }
        else Tap("SubmitBtn");
        Until(() => World.Game is { PlayType: Define.PlayType.Home, IsSceneLoading: false }, "came home");
        See("PlayBtn");
        Rest(0.8);
        Picture($"adventure after {name}");
        Rest(2);
    }

    [Fact]
    public async Task The_creature_goes_round_the_board()
    {
        await Begin(BoardWeek);
        // So near the end that the lowest throws lead there.
        await Change(player => player.Notes.Events.BoardReward!.CurrentPosition =
            DataRepository.Event.BoardRewardData.BoardEventTileDatas.Count - player.Notes.Events.BoardReward.Dice);
        Rest();
        EventDoors.Open(DataRepository.Event.GetEventInValid(EventType.BoardReward)!);
        See("NormalRollBtn");
        Rest(2);
        Picture("board start");
        for (var roll = 1; Board.Dice > 0; roll++)
        {
            var (dice, lap) = (Board.Dice, Board.Lap);
            Tap("NormalRollBtn");
            Until(() => Board.Dice - (Board.Lap - lap) < dice, "rolled");
            Rest(roll == 3 ? 0.4 : 2.4);
            if (roll == 3) Picture("board throw");
            Rest(1.5);
            if (roll == 5) Picture("board gain");
            Until(() => !Shown("NormalRollBtn")!.GetInParent<BoardReward_Board>()!.IsRolling, "came to rest");
        }
        Picture("board end");
        Assert.Equal(0, Board.Dice);
        Assert.True(Board.Lap >= 1);
    }
}
