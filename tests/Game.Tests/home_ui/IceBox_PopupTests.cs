using Engine;

namespace Game.Tests;

public class IceBox_PopupTests : HomeTest
{
    const int FirstSleeper = 900, Places = 5, Sleepers = 2;

    public IceBox_PopupTests()
    {
        User.Me.IceBoxCount = Places;
        User.Me.IceUnitDatas = [null, Sleeper(0, "Zoe", 3), null, Sleeper(1, "Abe", 4), null];
    }

    static UnitInfo Sleeper(int number, string name, int tag) => new() { Id = FirstSleeper + number, Name = name, Tag = tag, Growth = null };

    static List<UI_IceBoxSlot> Cells(IceBox_Popup box) =>
        [.. box.Object.GetAllInChildren<RecyclingList>().Single().LiveRows.Select(row => row.Object.Get<UI_IceBoxSlot>()!)];

    /// <summary>The sleepers' names, "-" for a free place and "+" for the one on offer.</summary>
    static string Look(IceBox_Popup box) => string.Join(' ', Cells(box).Select(cell =>
        Part(cell, "Lock").Active ? "+" : Part(cell, "Empty").Active ? "-" : TextOf(cell, "NameText")));

    static void TapCell(IceBox_Popup box, int index)
    {
        Cells(box)[index].Get<Button>()!.Click();
        Loop.Advance(0.3);
    }

    [Fact]
    public void Places_follow_order_and_group()
    {
        var box = Open<IceBox_Popup>();
        Assert.Equal(("- Zoe - Abe - +", "2 / 5"), (Look(box), TextOf(box, "IceBoxCountText")));
        Tap(box, "AscendingBtn");
        Assert.Equal("- Abe - Zoe - +", Look(box));

        Tap(box, "SortBtn");
        Tap(box, "NameSortBtn");
        Assert.Equal("Abe Zoe - - - +", Look(box));
        // In a sorted list the first free place is meant, wherever the finger was.
        TapCell(box, 4);
        Assert.Equal((0, true), (Game.Unit.IceboxIndex, UI.IsShowPopup<UnitChoose_Popup>()));
        UI.ClosePopupUI();

        box.Object.GetInChildren<UI_TagFilter>()!.SelectTag(4);
        Assert.Equal(("Abe - - - +", "1 / 4"), (Look(box), TextOf(box, "IceBoxCountText")));
    }

    [Theory]
    [InlineData(2, "Zoe Abe")]
    [InlineData(1, "Zoe")]
    [InlineData(0, "")]
    public void As_many_wake_up_as_home_has_room_for(int room, string woken)
    {
        FillHome(room);
        var box = Open<IceBox_Popup>();
        Tap(box, "MeltBtn");
        Tap(box, "AutoSelectBtn");
        var toasts = UI.GetPopupCount() - 1;
        var words = room == 0 ? Words("auto_melt_select_max") : Managers.Global.Text.GetDynamicText("auto_melt_select_success", $"{room}");
        Assert.Equal((1, words), (toasts, Toast));
        UI.ClosePopupsExcept(1);
        if (room == 1)
        {
            TapCell(box, 3);
            Assert.Equal(Words("auto_melt_select_max"), Toast);
            UI.ClosePopupsExcept(1);
        }

        Tap(box, "MeltConfirmBtn");
        UI.SelectQ?.OnYes();
        Loop.Advance(0.5);
        var awake = Enumerable.Range(FirstSleeper, Sleepers).Select(Game.Unit.GetUnit).OfType<Unit>().ToList();
        Assert.Equal(woken, string.Join(' ', awake.Select(unit => unit.Info!.Name)));
        // Nobody stands inside somebody else.
        Assert.Equal(room, awake.Select(unit => unit.Object.Position).Distinct().Count());
        Assert.Equal((Sleepers - room, false), (User.Me.IceUnitDatas.Count(unit => unit != null), Part(box, "MeltConfirmBtn").Active));
    }

    void FillHome(int room)
    {
        while (Game.Unit.GetUnitCount() < Game.Unit.MaxUnitCount - room)
        {
            var id = 2000 + User.Me.UnitDatas.Count;
            User.Me.UnitDatas.Add(new UnitInfo { Id = id, Growth = null });
            Game.Unit.Ice_SpawnUnit([id]);
        }
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void One_by_one_they_lie_down_and_wake_up(bool isGranted)
    {
        if (!isGranted)
            foreach (var request in new[] { "user/character-freeze", "user/character-melt" }) Server.Refuse(request);
        var box = Open<IceBox_Popup>();
        TapCell(box, 2);
        UI.UnitChoose!.Object.GetAllInChildren<UI_SlotBtn>().First(row => Creature(row.GetUnitId()).IsAtHome && row.GetUnitId() < 25).Get<Button>()!.Click();
        UI.SelectQ!.OnYes();
        Loop.Advance(0.5);
        Assert.Equal(isGranted, User.Me.IceUnitDatas[2] != null);
        UI.ClosePopupsExcept(1);

        TapCell(box, 1);
        Assert.Equal("Zoe", TextOf(UI.SelectQ!, "SubjectName"));
        UI.SelectQ!.OnYes();
        Loop.Advance(0.5);
        Assert.Equal((isGranted, isGranted), (User.Me.IceUnitDatas[1] == null, Game.Unit.GetUnit(FirstSleeper) != null));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Nobody_is_asked_about_nobody(bool isFull)
    {
        if (isFull) User.Me.IceUnitDatas = [.. Enumerable.Range(0, Places).Select(i => Sleeper(i, "Zoe", 0))];
        Tap(Open<IceBox_Popup>(), "MultiFreezeBtn");
        Assert.Equal((!isFull, isFull ? Words("freeze_max_noti") : null), (UI.IsShowPopup<UnitChoose_Popup>(), Toast));
        if (isFull) return;
        Tap(UI.UnitChoose!, "ChooseBtn");
        Assert.Equal((false, false), (UI.IsShowPopup<UnitChoose_Popup>(), UI.IsShowPopup<SelectQ_Popup>()));
    }

    [Theory]
    [InlineData(1, 6)]
    [InlineData(0, 5)]
    public void An_ice_box_from_the_bag_is_another_place(int held, int places)
    {
        User.Me.Inventory[Define.ItemType.IceBox] = held;
        Server.Answer("user/inventory-use", new { IceBoxCount = Places + 1 });
        var box = Open<IceBox_Popup>();
        TapCell(box, Places);
        Loop.Advance(0.3);
        Assert.Equal((places, held == 0 ? Words("noti_text_7") : null), (User.Me.IceUnitDatas.Count, Toast));
    }
}
