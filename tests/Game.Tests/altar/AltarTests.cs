using Engine;
using Zorvik.Tribe.Battle.Shared.Enums;

namespace Game.Tests;

/// <summary>The altar's pages and dialogs, with the game's own server behind them.</summary>
public class AltarTests : HomeTest
{
    static readonly int[][] _noSlot = [.. Enumerable.Repeat(new[] { -1, -1, -1, -1, -1 }, 5)];

    public AltarTests()
    {
        User.Me.Record.BestLevel = 50;
        User.Me.Runes = [];
        User.Me.RuneSlots = [.. _noSlot.Select(slots => new RuneSlot { Slots = [.. slots] })];
        foreach (var type in new[] { Define.ItemType.RunePowder, Define.ItemType.RuneSummonTicket, Define.ItemType.Heart, Define.ItemType.HeartShard })
            User.Me.Inventory[type] = 0;
    }

    Altar_Base_Popup Enter(Action? before = null)
    {
        before?.Invoke();
        Server.KeepPlayer();
        return Open<Altar_Base_Popup>();
    }

    static T Top<T>() where T : UI_Popup => UI.GetCurrentPopup<T>() ?? throw new InvalidOperationException($"{typeof(T).Name} is not on top");

    /// <summary>Taps a rune in the list of a page.</summary>
    static void TapRune(Component page, int id)
    {
        var list = Part(page, "RuneScroll").Get<RecyclingList>()!;
        var cell = list.LiveRows.First(row => row.Object.Part<Image>("RuneIcon").Sprite == Managers.Global.Resource.GetRuneSprite(id)).Object;
        Assert.True(Finger.Tap(cell.GetInChildren<UI_RuneSlot>(true)!.Object), $"rune {id} cannot be reached");
        Loop.Advance(0.3);
    }

    /// <summary>Sees the toast on its way.</summary>
    static string? Hear()
    {
        Loop.Advance(0.3);
        var text = Toast;
        UI.GetCurrentPopup<TextNoti_Popup>()?.Exit();
        Loop.Advance(0.3);
        return text;
    }

    int Sent(string path) => Server.Asked.Count(request => request.Path == path);

    static void Have(int id, int level, int count, bool isLocked = false) => User.Me.Runes[id] = new Rune { Level = level, Count = count, IsLock = isLocked };

    static void OpenSlots(int count)
    {
        foreach (var set in User.Me.RuneSlots) set.Slots = [.. Enumerable.Range(0, 5).Select(slot => slot < count ? 0 : -1)];
    }

    [Fact]
    public void The_host_keeps_one_page_above_it_and_takes_it_along()
    {
        var host = Enter();
        Tap(host, "HeartBtn");
        Tap(host, "HeartBtn");
        Tap(host, "MainBtn");
        Assert.Equal((2, true), (UI.GetPopupCount(), UI.IsShowPopup<Altar_Main_Popup>()));
        Top<Altar_Main_Popup>().OnEscape();
        Assert.Equal(0, UI.GetPopupCount());
    }

    [Fact]
    public void A_slot_opens_with_its_level_and_brings_tickets()
    {
        var host = Enter();
        var main = Top<Altar_Main_Popup>();
        Tap(main, "RuneSlot2Btn");
        Assert.EndsWith("Lv60</color>", Hear());
        Tap(main, "RuneSlot1Btn");
        Tap(Top<Altar_RuneSlotUnlock_Popup>(), "UnlockBtn");
        Loop.Advance(1);
        Assert.All(User.Me.RuneSlots, set => Assert.Equal([0, -1, -1, -1, -1], set.Slots));
        Assert.Equal(("5", false), (TextOf(host, "RuneSummonTicketText"), UI.IsShowPopup<Altar_RuneSlotUnlock_Popup>()));
        Assert.NotEqual(Words("rune_first_ticket"), Part(main, "NoRunes").GetInChildren<Label>(inactive: true)!.Text);
    }

    [Fact]
    public void Slots_open_in_order()
    {
        User.Me.Record.BestLevel = 70;
        Enter();
        Tap(Top<Altar_Main_Popup>(), "RuneSlot3Btn");
        Tap(Top<Altar_RuneSlotUnlock_Popup>(), "UnlockBtn");
        Assert.Equal((Words("rune_slot_unlock_fail"), 0), (Toast, Sent("user/rune-slot-unlock")));
    }

    [Fact]
    public void Runes_go_into_the_chosen_set_and_out_again()
    {
        var host = Enter(() =>
        {
            OpenSlots(1);
            foreach (var id in new[] { 4, 20, 21 }) Have(id, 0, 0);
        });
        var main = Top<Altar_Main_Popup>();
        TapRune(main, 4);
        Tap(Top<Altar_RuneInfo_Popup>(), "EquipBtn");
        Loop.Advance(0.5);
        TapRune(main, 20);
        Tap(Top<Altar_RuneInfo_Popup>(), "EquipBtn");
        Assert.Equal(Words("rune_full_slot"), Hear());

        Tap(main, "Preset2Btn");
        TapRune(main, 20);
        Tap(Top<Altar_RuneInfo_Popup>(), "EquipBtn");
        Loop.Advance(0.5);
        Assert.Equal([4, 20, 0, 0, 0], User.Me.RuneSlots.Select(set => set.Slots[0]));

        Tap(main, "RuneSlot1Btn");
        Tap(Top<Altar_RuneInfo_Popup>(), "UnEquipBtn");
        Loop.Advance(0.5);
        Assert.Equal([4, 0, 0, 0, 0], User.Me.RuneSlots.Select(set => set.Slots[0]));

        TapRune(main, 21);
        Tap(Top<Altar_RuneInfo_Popup>(), "ManageBtn");
        Assert.Equal((2, Words("rune_pebble")), (UI.GetPopupCount(), TextOf(Top<Altar_RuneManagement_Popup>(), "RuneNameText").Split("> ")[^1]));
        Assert.True(host.IsAlive);
    }

    [Fact]
    public void Twenty_and_twenty_one_never_meet()
    {
        Enter(() =>
        {
            OpenSlots(2);
            foreach (var id in new[] { 20, 21 }) Have(id, 0, 0);
            User.Me.RuneSlots[0].Slots[0] = 20;
        });
        TapRune(Top<Altar_Main_Popup>(), 21);
        Tap(Top<Altar_RuneInfo_Popup>(), "EquipBtn");
        Assert.Equal((Words("rune_pair_noti"), 0), (Toast, Sent("user/rune-equip")));
    }

    [Fact]
    public void A_refused_rune_can_be_tried_again()
    {
        Server.Refuse("user/rune-equip", 10500);
        Enter(() =>
        {
            OpenSlots(1);
            Have(4, 0, 0);
        });
        TapRune(Top<Altar_Main_Popup>(), 4);
        var info = UI.GetCurrentPopup<Altar_RuneInfo_Popup>()!;
        Tap(info, "EquipBtn");
        Loop.Advance(1);
        Assert.True(info.IsAlive);
        Assert.False(Part(info, "TouchGuard").Active);
    }

    [Fact]
    public void A_rune_wakes_rises_into_a_new_tier_and_ends_at_the_last_level()
    {
        var host = Enter(() =>
        {
            Have(5, -1, 9);
            (User.Me.Inventory[Define.ItemType.RunePowder], User.Me.Inventory[Define.ItemType.Heart]) = (100_000, 100);
        });
        Tap(host, "ManagementBtn");
        var page = Top<Altar_RuneManagement_Popup>();
        page.QuickShow(5);
        Assert.True(Part(host, "ManagementReddot").Active);
        Tap(page, "ActiveBtn");
        Tap(page, "InnerActiveBtn");
        Loop.Advance(0.5);
        Assert.Equal((0, 8, false), (User.Me.Runes[5].Level, User.Me.Runes[5].Count, Part(page, "ActiveBtn").Active));

        Tap(page, "UpgradeBtn");
        var upgrade = Top<Altar_RuneUpgrade_Popup>();
        for (var level = 0; level < 5; level++)
        {
            Assert.Equal(($"{level + 1}", level == 4), (TextOf(upgrade, "CurrentLevelText"), Part(upgrade, "UpgradeArrow").Active));
            Tap(upgrade, "UpgradeBtn");
            Tap(Top<Altar_RuneUpgradeCheck_Popup>(), "UpgradeBtn");
            Loop.Advance(1);
        }
        Assert.Equal((5, "6", Words("rune_fang")), (User.Me.Runes[5].Level, TextOf(upgrade, "CurrentLevelText"), TextOf(upgrade, "RuneNameText")));

        Server.Player.Runes[5].Level = User.Me.Runes[5].Level = 29;
        Server.Player.Runes[5].Count = User.Me.Runes[5].Count = 99;
        upgrade.SetRuneInfo(5, 29);
        Tap(upgrade, "UpgradeBtn");
        Tap(Top<Altar_RuneUpgradeCheck_Popup>(), "UpgradeBtn");
        Loop.Advance(1);
        Assert.Equal((30, 2), (User.Me.Runes[5].Level, UI.GetPopupCount()));
        Assert.False(Part(page, "UpgradeBtn").Get<Button>()!.Interactable);
    }

    /// <summary>The first hearts are due one level later.</summary>
    [Theory]
    [InlineData(24, 2)]
    [InlineData(25, 3)]
    public void Only_what_was_paid_flies_into_the_rune(int level, int goods)
    {
        var host = Enter(() =>
        {
            Have(5, level, 99);
            (User.Me.Inventory[Define.ItemType.RunePowder], User.Me.Inventory[Define.ItemType.Heart]) = (100_000, 100);
        });
        Tap(host, "ManagementBtn");
        var page = Top<Altar_RuneManagement_Popup>();
        page.QuickShow(5);
        Tap(page, "UpgradeBtn");
        var upgrade = Top<Altar_RuneUpgrade_Popup>();
        Tap(upgrade, "UpgradeBtn");
        Tap(Top<Altar_RuneUpgradeCheck_Popup>(), "UpgradeBtn");
        Assert.Equal((level + 1, goods), (User.Me.Runes[5].Level, Part(upgrade, "UI_RuneSlot").Parent!.Children.Count(part => part.Name == "Flying")));
    }

    [Fact]
    public void Powder_becomes_runes_and_locked_ones_stay()
    {
        var host = Enter(() =>
        {
            Have(4, 0, 0);
            User.Me.Inventory[Define.ItemType.RunePowder] = Runes.CreateCost(4) * 7 + 1;
        });
        Tap(host, "ManagementBtn");
        var page = Top<Altar_RuneManagement_Popup>();
        page.QuickShow(4);
        Tap(page, "CreateBtn");
        var create = Top<Altar_RuneCreate_Popup>();
        var input = Part(create, "CountInput").Get<TextInput>()!;
        foreach (var (typed, count) in new[] { ("0", 1), ("a3b", 3), ("", 1), ("25", 7) })
        {
            input.Text = typed;
            Assert.Equal(($"{count}", $"{count * Runes.CreateCost(4)}"), (input.Text, TextOf(create, "PowderCountText")));
        }
        Tap(create, "CreateBtn");
        Tap(Top<Altar_RuneCreateCheck_Popup>(), "CreateBtn");
        Loop.Advance(0.5);
        Assert.Equal((7, "1", 2), (User.Me.Runes[4].Count, TextOf(host, "RunePowderText"), UI.GetPopupCount()));

        Tap(page, "LockBtn");
        Assert.Equal(Words("rune_lock_q"), TextOf(page, "LockCheckText"));
        Tap(page, "InnerLockBtn");
        Loop.Advance(0.5);
        Tap(page, "GrindBtn");
        Assert.Equal((true, Words("rune_locked")), (User.Me.Runes[4].IsLock, Toast));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Grinding_waits_three_seconds_and_powder_flies_only_when_there_is_some(bool isAccepted)
    {
        if (!isAccepted) Server.Refuse("user/rune-grind", 10500);
        var host = Enter(() => Have(4, 0, 5));
        Tap(host, "ManagementBtn");
        var page = Top<Altar_RuneManagement_Popup>();
        page.QuickShow(4);
        Tap(page, "GrindBtn");
        var grind = Top<Altar_RuneGrind_Popup>();
        Tap(grind, "PlusBtn");
        Tap(grind, "PlusBtn");
        Assert.Equal($"{3 * Runes.GrindValue(4)}", TextOf(grind, "PowderCountText"));
        Tap(grind, "GrindBtn");
        // Other runes may come while it is being asked about.
        GameObserver.Call(GameObserverType.Data.Inventory);
        Loop.Advance(1.5);
        Finger.Tap(Part(grind, "CheckGrindBtn"));
        Assert.Equal(("(2)", 0), (TextOf(grind, "GrindDelayText"), Sent("user/rune-grind")));
        Loop.Advance(1.5);
        Finger.Tap(Part(grind, "CheckGrindBtn"));
        Finger.Tap(Part(grind, "CheckGrindBtn"));
        Loop.Advance(0.5);
        Assert.Equal((1, false), (Sent("user/rune-grind"), grind.IsAlive));
        Assert.Equal(isAccepted ? 3 * Runes.GrindValue(4) : 0, User.Me.GetItem(Define.ItemType.RunePowder));
        Assert.Equal(isAccepted, SceneObject.Find("UI_ItemEffect")?.Get<UI_ItemEffect>()!._effectCount == 1);
    }

    [Fact]
    public void Whole_grades_go_to_powder_but_for_the_locked_ones()
    {
        var host = Enter(() =>
        {
            Have(4, 0, 2);
            Have(5, -1, 1);
            Have(7, 0, 3, isLocked: true);
            Have(3, 0, 2);
        });
        Tap(host, "ManagementBtn");
        var page = Top<Altar_RuneManagement_Popup>();
        page.QuickShow(4);
        Tap(page, "GrindBtn");
        Tap(Top<Altar_RuneGrind_Popup>(), "MassGrindBtn");
        var mass = Top<Altar_MassRuneGrind_Popup>();
        Assert.False(Part(mass, "MassGrindBtn").Get<Button>()!.Interactable);
        Tap(mass, "RareBtn");
        Tap(mass, "NormalBtn");
        Tap(mass, "RareBtn");
        Assert.Equal(($"{3 * Runes.GrindValue(4)}", true), (TextOf(mass, "PowderCountText"), Part(mass, "NoticeText").Active));
        Tap(mass, "MassGrindBtn");
        Loop.Advance(3);
        Tap(mass, "InnerMassGrindBtn");
        Loop.Advance(0.5);
        Assert.Equal((2, 0, 0, 3, 2), (UI.GetPopupCount(), User.Me.Runes[4].Count, User.Me.Runes[5].Count, User.Me.Runes[7].Count, User.Me.Runes[3].Count));
    }

    [Fact]
    public void Shards_become_hearts_and_hearts_runes()
    {
        var host = Enter(() => User.Me.Inventory[Define.ItemType.HeartShard] = 185);
        Tap(host, "HeartBtn");
        var page = Top<Altar_HeartManagement_Popup>();
        Tap(page, "UniqueExchangeBtn");
        Assert.Equal(Words("noti_text_7"), Hear());
        Part(page, "CountInput").Get<TextInput>()!.Text = "9";
        Assert.Equal("180", TextOf(page, "NeedHeartShardCountText"));
        // A double click makes them once.
        Part(page, "CountInput").Get<TextInput>()!.Text = "3";
        Finger.Tap(Part(page, "CreateBtn"));
        Loop.Advance(0.1);
        Finger.Tap(Part(page, "CreateBtn"));
        Loop.Advance(3);
        Assert.Equal("3", TextOf(page, "HeartCountText"));
        Part(page, "CountInput").Get<TextInput>()!.Text = "9";
        Tap(page, "CreateBtn");
        Loop.Advance(3);
        Assert.Equal(("6", "5", "30"), (TextOf(page, "HeartCountText"), TextOf(page, "HeartShardCountText"), TextOf(page, "NeedHeartShardCountText")));
        Tap(page, "LegendaryExchangeBtn");
        Tap(page, "InnerOkBtn");
        Loop.Advance(2);
        Assert.Equal((RuneGrade.Legendary, "1", true),
            (Runes.GradeOf(Assert.Single(User.Me.Runes).Key), TextOf(page, "HeartCountText"), Part(page, "LegendaryRuneEffectImage").Active));
    }
}
