using Engine;
using Server;

namespace Game.Tests;

/// <summary>The dice board with the game's own server behind it.</summary>
public class BoardTests : HomeTest
{
    BoardRewardUser Record => Server.Notes.Events.BoardReward!;

    static BoardReward_Main_Popup Popup => UI.GetCurrentPopup<BoardReward_Main_Popup>()!;

    static UI_Board Board => Popup.GetPanel<BoardReward_Board>()!.Object.GetInChildren<UI_Board>()!;

    static UITabController Tabs => Popup.Object.GetInChildren<UITabController>(inactive: true)!;

    void Arrive(int dice, int goldDice = 0)
    {
        Clock.Advance(new DateTimeOffset(2026, 12, 30, 12, 0, 0, TimeSpan.Zero) - TimeManager.CurrentTime);
        TimeManager.Instance.SetTime(new(2026, 12, 30, 12, 0, 0, TimeSpan.Zero));
        Server.KeepPlayer();
        EventRecords.BringUpToNow(Server.Player, Server.Notes);
        (Record.Dice, Record.GoldDice) = (dice, goldDice);
        UI.ShowPopupUI<BoardReward_Main_Popup>();
        Assert.True(Comes(() => Popup.GetPanel<BoardReward_Board>() != null));
        Loop.Advance(0.5);
    }

    static void Press(string name) => Part(Popup, name).Get<Button>()!.Click();

    void AssertAgreed()
    {
        var mine = UserEvent.Instance.BoardReward!;
        Assert.Equal((Record.CurrentPosition, Record.Dice, Record.ShopPoint, Record.Bank, Record.Lap),
            (mine.CurrentPosition, mine.Dice, mine.ShopPoint, mine.Bank, mine.Lap));
        Assert.Equal(($"{Record.Dice}", $"{Record.ShopPoint}"), (TextOf(Popup, "DiceCountText"), TextOf(Popup, "CoinCount")));
        Assert.Equal(Board.GetTile(Record.CurrentPosition).Rect!.AnchoredPosition + Board.UnitOffset, Part(Board, "UnitImage").Rect!.AnchoredPosition);
    }

    static bool Stands() => Comes(() => !Popup.GetPanel<BoardReward_Board>()!.IsRolling);

    /// <summary>Sometimes the player looks at another page in the middle of a roll.</summary>
    [Fact]
    public void Figure_numbers_and_server_agree_after_each_roll()
    {
        const int Rolls = 1000;
        Arrive(dice: Rolls);
        for (var roll = 1; roll <= Rolls; roll++)
        {
            Press("NormalRollBtn");
            Press("NormalRollBtn");
            Assert.True(Comes(() => Server.Asked.Count(asked => asked.Path == "event/board-reward") == roll));
            if (roll % 20 == 0)
            {
                Loop.Advance(0.7);
                Tabs.Action("CoinShopBtn");
                Loop.Advance(0.2);
                Tabs.Action("BoardBtn");
                Loop.Advance(0.1);
            }
            else
            {
                Loop.Advance(2.5);
                Assert.True(Stands());
            }
            AssertAgreed();
        }
        Assert.True(Record.Lap > 10 && Record.ShopPoint > 1000);
        Assert.Equal(Record.ShopPoint, Record.Ranking.Score);
    }

    /// <summary>Its creature walks after the one that was thrown before, and the face is the one that was chosen.</summary>
    [Fact]
    public void A_golden_die_shows_what_the_player_wants()
    {
        Arrive(dice: 1, goldDice: 1);
        Press("NormalRollBtn");
        Press("FixedRollBtn");
        Loop.Advance(0.3);
        var chooser = UI.GetCurrentPopup<BoardReward_GoldSelect_Popup>()!;
        Part(chooser, "PrevBtn").Get<Button>()!.Click();
        Part(chooser, "Roll").Get<Button>()!.Click();
        Part(chooser, "Roll").Get<Button>()!.Click();
        Assert.True(Comes(() => Record.GoldDice == 0));
        Loop.Advance(6);
        Assert.Equal([0, 6], Server.Asked.Where(asked => asked.Path == "event/board-reward").Select(asked => (int)asked.Body["fixedMove"]!));
        AssertAgreed();

        Press("FixedRollBtn");
        Assert.Equal(Words("boardreward_notice_empty_roll"), Toast);
    }

    [Fact]
    public void A_bubble_tells_of_a_stone_until_the_next_tap()
    {
        Arrive(dice: 1);
        var stone = Finger.PointOf(Board.GetTile(0));
        foreach (var isShown in new[] { true, false, true })
        {
            Finger.Tap(stone);
            Loop.Advance(0.6);
            Assert.Equal(isShown, UI.IsShowPopup<BoardReward_TileInfo_Popup>());
        }
    }

    [Fact]
    public void After_the_last_day_the_pass_is_not_sold_without_a_word()
    {
        Arrive(dice: 0);
        Clock.Set("2027-01-04T12:00:00Z");
        Tabs.Action("PassBtn");
        Loop.Advance(0.3);
        Part(Popup.GetPanel<BoardReward_Pass>()!, "PassBtn").Get<Button>()!.Click();
        Assert.True(UI.IsShowPopup<Event_PassWarn_Popup>());
    }

    [Fact]
    public void A_refused_roll_can_be_tried_again()
    {
        Arrive(dice: 3);
        Server.Refuse("event/board-reward");
        Press("NormalRollBtn");
        Assert.True(Comes(() => Server.Asked.Exists(asked => asked.Path == "event/board-reward")));
        Assert.True(Stands());
        Assert.Equal(0, UserEvent.Instance.BoardReward!.CurrentPosition);
        Assert.False(Part(Board, "Dice").Active);
    }
}
