using Engine;

namespace Game.Tests;

public class UnitChoose_PopupTests : HomeTest
{
    /// <summary>In the sample home the first eight sit in nests, and those from 25 on are still growing.</summary>
    const int Nesting = 1, Favourite = 9, Free = 17, Baby = 26;

    static UnitChoose_Popup Pick(Define.ChooseType type, bool isMultiMode) => Open<UnitChoose_Popup>(picker =>
    {
        picker.SetChooseMode(isMultiMode);
        picker.SetChooseType(type);
    });

    /// <summary>The row of a creature, alone in the list, so that it is in sight.</summary>
    static SceneObject Row(UnitChoose_Popup picker, int id)
    {
        var rows = Part(picker, "Body").Get<RecyclingList>()!;
        rows.ScrollTo(Array.FindIndex(Game.Unit.GetUnits(false, false), unit => unit.UnitId == id));
        Loop.Advance(0.1);
        return rows.LiveRows.Single(row => row.Object.Get<UI_SlotBtn>()!.GetUnitId() == id).Object;
    }

    static void TapRow(UnitChoose_Popup picker, int id)
    {
        Row(picker, id).Get<Button>()!.Click();
        Loop.Advance(0.3);
    }

    static bool IsChosen(UnitChoose_Popup picker, int id) =>
        Part(Row(picker, id).Get<UI_SlotBtn>()!, "StateIcon") is { Active: true } icon && icon.Get<Image>()!.Sprite!.Name == "Check_Icon";

    [Theory]
    [InlineData(Free, Define.StateType.Idle, Define.ChooseType.Loot, null)]
    [InlineData(Free, Define.StateType.Hurt, Define.ChooseType.Loot, "noti_text_23")]
    [InlineData(Free, Define.StateType.Hunt, Define.ChooseType.Loot, "noti_text_10")]
    [InlineData(Free, Define.StateType.Loot, Define.ChooseType.Loot, "noti_text_10")]
    [InlineData(Baby, Define.StateType.Idle, Define.ChooseType.Loot, "noti_text_22")]
    [InlineData(Nesting, Define.StateType.Nest, Define.ChooseType.FreezeUnit, "noti_text_10")]
    public void Only_the_free_can_be_chosen(int id, Define.StateType state, Define.ChooseType type, string? refusal)
    {
        Creature(id).UnitState = state;
        var picker = Pick(type, isMultiMode: true);
        TapRow(picker, id);
        Assert.Equal(refusal == null ? null : Words(refusal), Toast);
        Assert.Equal(refusal == null, IsChosen(picker, id));
    }

    [Fact]
    public void A_second_tap_takes_it_back_and_a_favourite_needs_a_yes()
    {
        User.Me.FavoriteUnitList = [Favourite];
        var picker = Pick(Define.ChooseType.MutantBossRaid, isMultiMode: true);
        TapRow(picker, Free);
        TapRow(picker, Free);
        Assert.False(IsChosen(picker, Free));

        TapRow(picker, Favourite);
        Assert.False(IsChosen(picker, Favourite));
        Tap(UI.GetCurrentPopup<SelectQ_Popup>()!, "LeftBtn");
        Assert.True(IsChosen(picker, Favourite));

        Tap(picker, "ChooseBtn");
        Assert.Equal([Favourite], Game.MutantBoss.GetSelectUnits().Select(unit => unit.UnitId));
        Assert.False(UI.IsShowPopup<UnitChoose_Popup>());
    }

    [Fact]
    public void The_highest_are_picked_without_the_young_the_busy_and_the_loved()
    {
        User.Me.FavoriteUnitList = [Favourite];
        Creature(Free).UnitState = Define.StateType.Hunt;
        var picker = Pick(Define.ChooseType.MutantBossRaid, isMultiMode: true);
        Tap(picker, "ClearModeBtn");
        Tap(picker, "ChooseBtn");

        var picked = Game.MutantBoss.GetSelectUnits().Select(unit => unit.Info!).ToList();
        Assert.Equal(User.Me.UnitDatas.Select(unit => unit.Id).Where(id => id is > 8 and < 25 and not (Favourite or Free)).Order(),
            picked.Select(unit => unit.Id).Order());
        Assert.Equal(picked.Select(unit => unit.GetLevel()).OrderDescending(), picked.Select(unit => unit.GetLevel()));
    }

    [Fact]
    public void A_creature_moves_into_a_nest_through_the_picker()
    {
        const int emptyNest = 5;
        var nests = Util.DeepCopy(User.Me.NestDatas);
        nests.Find(nest => nest.Id == emptyNest)!.Slot2UnitId = Free;
        Server.Answer("user/nest-set", new { NestDatas = nests });

        Game.Breed.ShowNestPopup(Game.Breed.GetNestById(emptyNest));
        Loop.Advance(0.5);
        Tap(UI.Nest!, "Slot2Btn");
        TapRow(UI.UnitChoose!, Free);
        Tap(UI.GetCurrentPopup<SelectNestUnit_Popup>()!, "LeftBtn");

        Assert.Contains($"{Free}", Server.Asked.Single(a => a.Path == "user/nest-set").Body.ToString());
        Assert.Equal(Define.StateType.Nest, Creature(Free).UnitState);
        Assert.Equal((false, true), (UI.IsShowPopup<UnitChoose_Popup>(), UI.Nest != null));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Each_frozen_creature_gets_a_free_place(bool isGranted)
    {
        (User.Me.IceBoxCount, User.Me.IceUnitDatas) = (4, [null, new UnitInfo { Id = 900 }, null, new UnitInfo { Id = 901 }]);
        if (!isGranted) Server.Refuse("user/character-freeze");
        var picker = Pick(Define.ChooseType.FreezeUnit, isMultiMode: true);
        picker.forceExit = false;
        foreach (var id in new[] { Free, Free + 2, Free + 3 }) TapRow(picker, id);
        Assert.Equal(Words("freeze_max_noti"), Toast);

        Part(picker, "ChooseBtn").Get<Button>()!.Click();
        Loop.Advance(0.3);
        UI.GetCurrentPopup<SelectQ_Popup>()!.OnYes();
        Loop.Advance(0.5);

        Assert.Equal(isGranted ? [Free, 900, Free + 2, 901] : [null, 900, null, 901], User.Me.IceUnitDatas.Select(unit => unit?.Id));
        Assert.Equal(isGranted, Game.Unit.GetUnit(Free) == null);
        Assert.False(UI.IsShowPopup<UnitChoose_Popup>());
    }
}
