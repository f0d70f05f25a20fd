using Engine;

namespace Game.Tests;

public class UI_UnitSortTests : HomeTest
{
    static UnitChoose_Popup OpenPicker() => Open<UnitChoose_Popup>(picker => picker.SetChooseType(Define.ChooseType.MyZorvik));

    static int[] Levels => [.. Game.Unit.GetUnits(false, false).Select(unit => unit.Info!.GetLevel())];

    [Fact]
    public void A_new_key_begins_with_the_greatest_and_the_arrow_turns_it_round()
    {
        var picker = OpenPicker();
        Assert.Equal(Words("name"), TextOf(picker, "SortBtn"));

        Tap(picker, "SortBtn");
        Tap(picker, "LevelSortBtn");
        Assert.Equal(Words("level"), TextOf(picker, "SortBtn"));
        Assert.Equal(Levels.OrderDescending(), Levels);

        Tap(picker, "AscendingBtn");
        Assert.Equal(Levels.Order(), Levels);
        Assert.Equal("AscendingImage", Part(picker, "AscendingBtn").Get<Overlay>()!.Sprite!.Name);

        // The key that is in force already changes nothing.
        Tap(picker, "SortBtn");
        Tap(picker, "LevelSortBtn");
        Assert.Equal(Levels.Order(), Levels);
    }

    [Fact]
    public void A_tap_beside_the_open_list_or_on_its_own_button_only_closes_it()
    {
        var picker = OpenPicker();
        // The second half of a double tap means nothing.
        var place = Finger.PointOf(Part(picker, "SortBtn"));
        Finger.Tap(place);
        Finger.Tap(place);
        Assert.True(Part(picker, "SortBtnSet").Active);
        Loop.Advance(0.5);
        Finger.Tap(place);
        Assert.False(Part(picker, "SortBtnSet").Active);
        Loop.Advance(0.5);
        Finger.Tap(place);
        Finger.Tap(Finger.PointOf(Part(picker, "BGExitBtn")));
        Loop.Advance(0.5);
        Assert.False(Part(picker, "SortBtnSet").Active);
        Assert.True(UI.IsShowPopup<UnitChoose_Popup>());
    }
}
