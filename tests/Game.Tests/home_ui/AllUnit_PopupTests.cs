using Engine;

namespace Game.Tests;

public class AllUnit_PopupTests : HomeTest
{
    /// <summary>In the sample home the first eight sit in nests, and those from 25 on are still growing.</summary>
    const int Favourite = 9, Free = 17, Baby = 26;

    static void TapRow(AllUnit_Popup list, int id)
    {
        var rows = Part(list, "Body").Get<RecyclingList>()!;
        rows.ScrollTo(Array.FindIndex(Game.Unit.GetUnits(false, true), unit => unit.UnitId == id));
        Loop.Advance(0.1);
        rows.LiveRows.Single(row => row.Object.Get<UI_SlotBtn>()!.GetUnitId() == id).Object.Get<Button>()!.Click();
        Loop.Advance(0.3);
    }

    static IEnumerable<int> Listed(AllUnit_Popup list) =>
        Part(list, "Body").Get<RecyclingList>()!.LiveRows.Select(row => row.Object.Get<UI_SlotBtn>()!.GetUnitId());

    static void Confirm()
    {
        UI.SelectQ!.OnYes();
        Loop.Advance(0.3);
    }

    [Fact]
    public void The_marked_leave_together_and_nobody_who_was_let_go_again()
    {
        User.Me.FavoriteUnitList = [Favourite];
        User.Me.GetUnit(Free)!.Name = "";
        Server.Answer("user/character-remove", new { ConsumedFood = 0 });
        var list = Open<AllUnit_Popup>();
        Tap(list, "BanishModeBtn");
        foreach (var id in new[] { Free, Free + 1, Baby }) TapRow(list, id);
        TapRow(list, Favourite);
        var question = UI.SelectQ!;
        question.OnYes();
        // A second yes to the same question, and then the player thinks better of it.
        list.AddBanishUnit_FavoriteCheck(Favourite);
        TapRow(list, Favourite);

        // A filter hides them, and they leave all the same.
        list.Object.GetInChildren<UI_TagFilter>()!.SelectTag(3);
        Tap(list, "BanishBtn");
        Assert.StartsWith("3 ", TextOf(UI.SelectQ!, "Q_Text"));
        Assert.Equal(string.Join(", ", new[] { Free + 1, Baby }.Select(id => User.Me.GetUnit(id)!.Name)), TextOf(UI.SelectQ!, "SubjectName"));
        Confirm();
        Loop.Advance(0.5);

        var sent = Server.Asked.Single(request => request.Path == "user/character-remove").Body;
        Assert.Equal([Free, Free + 1, Baby], sent["ids"]!.Values<int>());
        Assert.Equal([false, false, true], new[] { Free, Baby, Favourite }.Select(id => Game.Unit.GetUnit(id) != null));
        Assert.False(Part(list, "BanishBtn").Active);
    }

    [Fact]
    public void A_grown_pair_has_to_stay()
    {
        var list = Open<AllUnit_Popup>();
        Tap(list, "BanishModeBtn");
        foreach (var unit in User.Me.UnitDatas.Where(unit => unit.IsGrowthCompleted).Skip(2)) list.AddBanishUnit_FavoriteCheck(unit.Id);
        list.AddBanishUnit_FavoriteCheck(Baby);
        Tap(list, "BanishBtn");
        Assert.NotNull(UI.SelectQ);
        UI.ClosePopupUI(UI.SelectQ!);

        list.AddBanishUnit_FavoriteCheck(User.Me.UnitDatas.First(unit => unit.IsGrowthCompleted).Id);
        Tap(list, "BanishBtn");
        Assert.Equal((null, Words("warning_all_zorvik_dead")), (UI.SelectQ, Toast));
    }

    [Fact]
    public void The_tallies_count_the_whole_herd_whatever_the_list_leaves_out()
    {
        Creature(Free).UnitState = Define.StateType.Hurt;
        Game.Unit.SetUnitAvailable(true);
        var list = Open<AllUnit_Popup>();
        Assert.Equal(("1", "8", false), (TextOf(list, "StateHurt"), TextOf(list, "StateNest"), Part(list, "StateRaid").Active));
        Assert.DoesNotContain(Listed(list), id => id is Baby or 1);

        list.Object.GetInChildren<UI_TagFilter>()!.SelectTag(3);
        Assert.All(Listed(list), id => Assert.Equal(3, User.Me.GetUnit(id)!.Tag));
        Assert.Equal("8", TextOf(list, "StateNest"));
    }
}
