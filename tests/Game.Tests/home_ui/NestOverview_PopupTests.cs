using Engine;

namespace Game.Tests;

public class NestOverview_PopupTests : HomeTest
{
    public NestOverview_PopupTests() => Server.KeepPlayer();

    static User Me => User.Me;

    static UI_NestOverviewItem Row(NestOverview_Popup list, int nestId) =>
        list.Object.GetAllInChildren<UI_NestOverviewItem>().Single(row => row.GetNest()!.NestId == nestId);

    static string Pairs => string.Join(' ', Me.NestDatas.Select(nest => $"{nest.Slot1UnitId}/{nest.Slot2UnitId}"));

    static string Seated => string.Join(' ', Game.Breed.GetNests().Select(nest => $"{nest.GetSlotUnit(1)?.UnitId ?? 0}/{nest.GetSlotUnit(2)?.UnitId ?? 0}"));

    /// <summary>Each creature's level follows its id, and only the first so many can be dealt out.</summary>
    static void Rank(int herd)
    {
        foreach (var unit in Me.UnitDatas.ToList())
        {
            unit.Status.Damage = 1000 * (30 - unit.Id);
            if (unit.Id > herd) unit.Growth = new Growth { FeedingTime = TimeManager.CurrentTime };
        }
    }

    [Theory]
    [InlineData(0, 1)]
    [InlineData(1, 4)]
    public void Help_explains_only_the_tools_that_are_there(int incubator, int lines)
    {
        Me.IncubatorLevel = incubator;
        Assert.Equal(lines, Part(Open<Tip_NestOverview_Popup>(), "Lines").Children.Count(line => line.Active));
    }

    [Fact]
    public void All_eggs_go_into_the_incubator_except_those_behind_a_lock()
    {
        Managers.Global.LocalData.NestAscendingSort = 0;
        var list = Open<NestOverview_Popup>();
        Assert.StartsWith("2 ", TextOf(list, "EggCountText"));
        Tap(Row(list, 1), "Lock_ClaimEggBtn");
        Assert.Equal((NestLock.Egg, false), (Server.Player.GetNest(1)!.LockState, Part(Row(list, 1), "Lock_ClaimEggCheckImage").Active));
        Assert.StartsWith("1 ", TextOf(list, "EggCountText"));

        Tap(list, "GetAllEggBtn");
        Assert.Equal(Managers.Global.Text.GetDynamicText("nest_overview_get_all_eggs_completed", "1"), Toast);
        UI.ClosePopupsExcept(1);
        // A second tap finds that egg on its way.
        Tap(list, "GetAllEggBtn");
        Assert.Equal(Words("nest_overview_get_all_eggs_failed"), Toast);
        Advance(2);
        Assert.Equal(6, Server.Player.EggDatas.Count);
    }

    /// <summary>The words on the eggs are not in the way, and a double tap does not say at once that there are none.</summary>
    [Fact]
    public void A_quick_hand_picks_up_all_eggs_then_fills_the_nests_and_leaves()
    {
        Managers.Global.LocalData.NestOverviewAutoFillWarning = 1;
        // No pair is about to lay another.
        foreach (var unit in Me.UnitDatas) unit.CanActionTime = TimeManager.CurrentTime.AddMinutes(5);
        Rank(6);
        Server.KeepPlayer();
        var list = Open<NestOverview_Popup>();
        var pickUp = Finger.PointOf(Part(list, "GetAllEggBtn"));
        Finger.Tap(pickUp);
        Finger.Tap(pickUp);
        Assert.Equal(Managers.Global.Text.GetDynamicText("nest_overview_get_all_eggs_completed", "2"), Toast);
        Finger.Tap(Part(list, "AutoZorvikFillBtn"));
        Finger.Tap(new Vector2(40));
        Assert.True(Comes(() => Server.Asked.Exists(asked => asked.Path == "user/nest-set")));
    }

    [Theory]
    [InlineData(0.4, false)]
    [InlineData(0.7, true)]
    public void A_double_tap_takes_the_egg_and_opens_no_nest(double pause, bool isOpen)
    {
        Managers.Global.LocalData.NestAscendingSort = 0;
        var list = Open<NestOverview_Popup>();
        Loop.Advance(1);
        var egg = Part(Row(list, 1), "EggBtn");
        var place = Finger.PointOf(egg) + new Vector2(40, 0);
        Finger.Tap(place);
        Loop.Advance(pause);
        Finger.Tap(place);
        Advance(2);
        Assert.Equal((6, isOpen), (Server.Player.EggDatas.Count, UI.IsShowPopup<Nest_Popup>()));
    }

    [Fact]
    public void A_refused_lock_turns_back()
    {
        Server.Refuse("user/nest-lock");
        var list = Open<NestOverview_Popup>();
        Tap(Row(list, 3), "Lock_AutoFillBtn");
        Assert.Equal((NestLock.None, true), (Me.GetNest(3)!.LockState, Part(Row(list, 3), "Lock_AutoFillCheckImage").Active));
    }

    [Theory]
    [InlineData(5, 2, 0)]
    [InlineData(1, 1, 1)]
    [InlineData(0, 0, 2)]
    public void Pheromone_goes_to_the_first_nests_of_the_list(int owned, int given, int left)
    {
        Me.Inventory[Define.ItemType.Pheromone] = owned;
        Server.KeepPlayer();
        var list = Open<NestOverview_Popup>();
        Tap(list, "Pheromone_Btn");
        UI.ClosePopupsExcept(1);
        Assert.Equal(owned - given, Server.Player.GetItem(Define.ItemType.Pheromone));
        // The best nest comes first.
        Assert.Equal(given > 0, list.IsUsePheromone(Me.GetNest(4)!));
        Assert.Contains($"{left}", TextOf(list, "PheromoneCountText"));
    }

    [Theory]
    [InlineData(Define.NestAutoFillSort.HighLevel, "0/0 0/0 0/0 5/6 3/4 1/2")]
    [InlineData(Define.NestAutoFillSort.LowLevel, "0/0 0/0 0/0 2/1 4/3 6/5")]
    public void The_best_nests_are_filled_first(Define.NestAutoFillSort order, string pairs)
    {
        Rank(6);
        Me.NestDatas[3].Slot1UnitId = Me.NestDatas[3].Slot2UnitId = 0;
        DataRepository.Instance.ConstantsData.NestOverviewAutoFillSettingAvailable = 0;
        Managers.Global.LocalData.NestAutoFillSort = (int)order;
        foreach (var nest in Me.NestDatas) nest.EggStatus = null;
        Server.KeepPlayer();
        var list = Open<NestOverview_Popup>();
        Tap(list, "AutoZorvikFillBtn");
        UI.SelectQ!.OnYes();
        Loop.Advance(0.5);
        Assert.Equal((pairs, pairs), (Pairs, Seated));
        UI.ClosePopupsExcept(1);
        // By then the new pairs have laid their eggs.
        Advance(4);
        Tap(list, "AutoZorvikFillBtn");
        Assert.Equal(Words("nest_overview_auto_fill_failed"), Toast);
    }

    [Fact]
    public void Locked_nests_keep_their_pairs_and_who_still_rests_is_left_out()
    {
        DataRepository.Instance.ConstantsData.NestOverviewAutoFillSettingAvailable = 0;
        (Managers.Global.LocalData.NestOverviewAutoFillWarning, Managers.Global.LocalData.NestOverViewAvailableOnlyCheck) = (1, true);
        Rank(10);
        Me.GetUnit(9)!.CanActionTime = TimeManager.CurrentTime.AddMinutes(5);
        Me.GetUnit(10)!.CanActionTime = TimeManager.CurrentTime;
        foreach (var nest in Me.NestDatas.Take(4)) nest.LockState = NestLock.Zorvik;
        Server.KeepPlayer();
        Tap(Open<NestOverview_Popup>(), "AutoZorvikFillBtn");
        Assert.Equal("1/2 3/4 5/6 7/8 0/0 10/0", Pairs);
    }

    [Fact]
    public void Only_a_yes_takes_a_boost_away()
    {
        var pair = Me.GetNest(4)!;
        foreach (var id in new[] { pair.Slot1UnitId, pair.Slot2UnitId })
            (Me.GetUnit(id)!.FeverEffect, Me.GetUnit(id)!.CanActionTime) = (FeverEffectType.Mutation_Nest, TimeManager.CurrentTime);
        Server.KeepPlayer();
        Tap(Open<NestOverview_Popup>(), "ClearZorvikBtn");
        Assert.False(Server.Player.GetNest(1)!.IsEmptyBothUnits());
        UI.SelectQ!.OnYes();
        Loop.Advance(0.5);
        Assert.All(Server.Player.NestDatas, nest => Assert.True(nest.IsEmptyBothUnits()));
    }

    [Fact]
    public void The_order_and_the_group_are_those_of_the_list()
    {
        Me.NestDatas[0].Tag = Me.NestDatas[4].Tag = 3;
        var list = Open<NestOverview_Popup>();
        list.Object.GetInChildren<UI_TagFilter>()!.SelectTag(3);
        Assert.Equal("2 / 6", TextOf(list, "NestCountText"));
        Tap(list, "AscendingBtn");
        Assert.Equal([1, 5], list.Object.GetAllInChildren<UI_NestOverviewItem>().Select(row => row.GetNest()!.NestId));
    }

    [Fact]
    public void A_creature_is_chosen_for_a_free_place_and_all_can_be_sent_out()
    {
        var list = Open<NestOverview_Popup>();
        Row(list, 6).Object.GetInChildren<UI_NestOverviewUnitStatus>()!.Object.Part<Button>("ZorvikAddBtn").Click();
        UI.UnitChoose!.Object.GetAllInChildren<UI_SlotBtn>().First(row => Creature(row.GetUnitId()).IsAtHome && row.GetUnitId() < 25).Get<Button>()!.Click();
        UI.SelectQ!.OnYes();
        Loop.Advance(0.5);
        Assert.True(Server.Player.GetNest(6)!.Slot1UnitId > 0);
        Assert.True(Part(Row(list, 6).Object.GetInChildren<UI_NestOverviewUnitStatus>()!, "ActiveParent").Active);

        Tap(list, "ClearZorvikBtn");
        Assert.All(Server.Player.NestDatas, nest => Assert.True(nest.IsEmptyBothUnits()));
    }
}
