using Engine;

namespace Game.Tests;

/// <summary>From the ticket that is thrown to the runes on the board.</summary>
public class RuneCallTests : HomeTest
{
    const int Normal = 4, Rare = 3, Epic = 15, Legendary = 1;

    static int Tickets { set => User.Me.Inventory[Define.ItemType.RuneSummonTicket] = value; }

    static RuneGachaAction_Popup Reveal(params int[] runes)
    {
        var reveal = UI.ShowPopupUI<RuneGachaAction_Popup>();
        reveal.SetRuneIdsAndStartAction([.. runes]);
        return reveal;
    }

    static bool IsShown(Component of, string name) => Part(of, name).IsActive;

    /// <summary>Taps on the screen, or only waits, until the last buttons are there.</summary>
    static void Finish(RuneGachaAction_Popup reveal, bool isHasty)
    {
        for (var patience = 0; !IsShown(reveal, "OkBtn"); patience++)
        {
            Assert.True(patience < 400, "the call never ends");
            Loop.Advance(isHasty ? 0.1 : 1.5);
            // Nothing but these two waits for the player.
            foreach (var button in isHasty || IsShown(reveal, "RuneMainSet") ? new[] { "ActionBtn", "NextResultBtn" } : ["NextResultBtn"])
                if (IsShown(reveal, button)) Finger.Tap(Part(reveal, button));
        }
        Loop.Advance(1);
    }

    [Theory]
    [InlineData(1, 1, "x 1", null)]
    [InlineData(1, 0, null, null)]
    [InlineData(10, 37, "x 10", "x 37")]
    [InlineData(10, 10, "x 10", null)]
    [InlineData(10, 5, null, "x 5")]
    [InlineData(37, 500, null, null)]
    [InlineData(100, 150, "x 10", "x 100")]
    public void Afterwards_the_tickets_say_what_can_be_called_next(int count, int tickets, string? more, string? all)
    {
        Tickets = tickets;
        int[] kinds = [Normal, Rare, Epic, 5, 6, 7, Legendary];
        foreach (var isHasty in new[] { true, false })
        {
            var reveal = Reveal([.. Enumerable.Range(0, count).Select(i => kinds[i % kinds.Length])]);
            Finish(reveal, isHasty);
            var slots = Part(reveal, "RuneSlotLayoutGroup").Children.Where(slot => slot.IsActive).ToList();
            Assert.Equal((Math.Min(count, kinds.Length), count), (slots.Count, slots.Sum(slot => int.Parse(slot.Part<Label>("CountText").Text))));
            Assert.All(slots, slot => Assert.Equal(1, slot.LocalScale.X, 0.01));
            Assert.Equal((more, all), (Offer("OnemoreGacha"), Offer("AllGacha")));
            Tap(reveal, "OkBtn");
            Assert.Equal(0, UI.GetPopupCount());

            string? Offer(string button) => IsShown(reveal, button + "Btn") ? TextOf(reveal, button + "CountText") : null;
        }
    }

    [Theory]
    [InlineData(Rare, "BG_Normal", true)]
    [InlineData(Epic, "BG_Unique", false)]
    [InlineData(Legendary, "BG_Legendary", false)]
    public void The_hall_tells_beforehand_what_has_come(int best, string hall, bool canTapAtOnce)
    {
        var reveal = Reveal(Normal, best, Normal);
        Assert.Equal(canTapAtOnce, IsShown(reveal, "ActionBtn"));
        Loop.Advance(1.1);
        Assert.True(IsShown(reveal, "ActionBtn"));
        Assert.Equal([hall], new[] { "BG_Normal", "BG_Unique", "BG_Legendary" }.Where(name => Part(reveal, name).Get<Image>()!.Color.A > 0.5f));
        Tap(reveal, "ActionBtn");
        Loop.Advance(1.5);
        Assert.True(IsShown(reveal, "Detail" + hall));
    }

    [Fact]
    public void Only_what_nobody_had_before_is_new()
    {
        User.Me.Runes = new() { [Normal] = new() { Level = -1, Count = 2 }, [Rare] = new() { Level = -1, Count = 2 }, [Epic] = new() { Level = 0, Count = 1 } };
        var reveal = Reveal(Normal, Normal, Rare, Epic);
        Finish(reveal, isHasty: true);
        Assert.Equal([true, false, false], Part(reveal, "RuneSlotLayoutGroup").Children.Where(slot => slot.IsActive).Select(slot => slot.Children[^1].Active));
    }

    [Fact]
    public void A_rune_on_the_board_explains_itself_until_the_next_tap()
    {
        var reveal = Reveal(Normal);
        Finish(reveal, isHasty: true);
        Assert.True(Finger.Tap(Part(reveal, "RuneSlotLayoutGroup").Child(0)!));
        Loop.Advance(0.1);
        Assert.EndsWith(Words("rune_vigour"), SceneObject.Find("UI_RuneInfoSmallPanel")!.Part<Label>("RuneNameText").Text);
        Finger.Tap(Part(reveal, "RewardTitleBG"));
        Loop.Advance(0.1);
        Assert.Null(SceneObject.Find("UI_RuneInfoSmallPanel"));
    }

    [Fact]
    public void Each_ticket_calls_one_rune_however_often_one_taps()
    {
        (Tickets, User.Me.Runes) = (12, []);
        Server.KeepPlayer();
        var host = Open<Altar_Base_Popup>();
        Tap(host, "RuneSummonBtn");
        var shop = UI.GetCurrentPopup<Altar_RuneShop_Popup>()!;
        // Whoever thinks again is asked about the new number. A tap on the question itself means nothing.
        Tap(shop, "Gacha10Btn");
        Loop.Advance(0.3);
        Finger.Tap(Part(shop, "GachaCheckPopup").Part("Paper"));
        Loop.Advance(0.3);
        Tap(shop, "Check_CancelBtn");
        Tap(shop, "Gacha1Btn");
        Finger.Tap(Part(shop, "Check_OkBtn"));
        Finger.Tap(Part(shop, "Check_OkBtn"));
        Loop.Advance(0.5);
        var reveal = UI.GetCurrentPopup<RuneGachaAction_Popup>()!;
        Assert.Equal((11, 1), (User.Me.GetItem(Define.ItemType.RuneSummonTicket), User.Me.Runes.Values.Sum(rune => rune.Count)));

        Finish(reveal, isHasty: true);
        Tap(reveal, "AllGachaBtn");
        Finger.Tap(Part(reveal, "OnemoreCheckBtn"));
        Finger.Tap(Part(reveal, "OnemoreCheckBtn"));
        Loop.Advance(0.5);
        reveal = UI.GetCurrentPopup<RuneGachaAction_Popup>()!;
        Finish(reveal, isHasty: false);
        Assert.Equal((0, 12, 3), (User.Me.GetItem(Define.ItemType.RuneSummonTicket), User.Me.Runes.Values.Sum(rune => rune.Count), UI.GetPopupCount()));
        Tap(reveal, "OkBtn");

        Tap(shop, "Gacha1Btn");
        Assert.Equal(Words("noti_text_7"), Toast);
    }

    [Fact]
    public void A_call_that_fails_can_be_made_again()
    {
        Tickets = 1;
        Server.Refuse("user/rune-gacha", 10500);
        Tap(Open<Altar_Base_Popup>(), "RuneSummonBtn");
        var shop = UI.GetCurrentPopup<Altar_RuneShop_Popup>()!;
        Tap(shop, "Gacha1Btn");
        Tap(shop, "Check_OkBtn");
        Loop.Advance(0.5);
        Assert.Equal((true, false, false), (IsShown(shop, "GachaCheckPopup"), IsShown(shop, "TouchGuard"), UI.IsShowPopup<RuneGachaAction_Popup>()));
    }

    [Fact]
    public void An_answer_without_runes_still_ends()
    {
        var reveal = Reveal();
        Finish(reveal, isHasty: true);
        Assert.True(IsShown(reveal, "OkBtn"));
    }
}
