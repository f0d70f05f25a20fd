using Engine;

namespace Game.Tests;

/// <summary>A sheet takes a fifth of a second to grow or to shrink. A hand that knows it is quicker.</summary>
public class QuickTapTests : HomeTest
{
    [Fact]
    public void What_one_taps_while_a_sheet_grows_or_shrinks_is_what_lies_there_afterwards()
    {
        var list = Open<NestOverview_Popup>();
        var gear = Finger.PointOf(Part(list, "AutoFillSettingBtn"));
        var tick = Finger.PointOf(Part(Open<NestAutoFillSetting_Popup>(), "AvailableFillCheck"));

        // Out of the sheet beside it, in again, to the tick, and the second half of a double tap on the way.
        foreach (var place in new[] { new Vector2(40), gear, gear, tick })
        {
            Loop.Advance(0.08);
            Finger.Tap(place);
        }
        Loop.Advance(1);
        Assert.Equal((true, true, 2), (UI.IsShowPopup<NestAutoFillSetting_Popup>(), Managers.Global.LocalData.NestOverViewAvailableOnlyCheck, UI.GetPopupCount()));
    }

    [Theory]
    [InlineData(null)]          // by the Escape key
    [InlineData("RightBtn")]
    public void Whoever_has_left_a_question_need_not_wait_for_it_to_shrink(string? no)
    {
        var list = Open<NestOverview_Popup>();
        Part(list, "ClearZorvikBtn").Get<Button>()!.AddButtonEvent(() => UI.ShowPopupUI<SelectQ_Popup>().SetType(Define.ChooseType.AutoFillWarning));
        Tap(list, "ClearZorvikBtn");
        var question = UI.GetCurrentPopup<SelectQ_Popup>()!;
        if (no == null) Input.Strike(Key.Escape);
        else Finger.Tap(Part(question, no));
        Loop.Advance(0.05);
        Finger.Tap(Part(list, "AutoFillSettingBtn"));
        Loop.Advance(1);
        Assert.True(UI.IsShowPopup<NestAutoFillSetting_Popup>());
    }

    /// <summary>The gifts of the day come up where the button was.</summary>
    [Fact]
    public void A_double_tap_on_the_way_to_something_new_takes_nothing_there()
    {
        Server.KeepPlayer();
        var look = Finger.PointOf(Part(Open<DailySupplyOpen_Popup>(), "ClaimBtn"));
        Finger.Tap(look);
        Loop.Advance(0.25);
        Finger.Tap(look);
        Loop.Advance(1);
        Assert.True(UI.IsShowPopup<DailySupply_Popup>());
        Assert.Empty(Server.Asked);
    }

    [Fact]
    public void A_sheet_that_is_stopped_while_it_moves_holds_no_finger()
    {
        var list = UI.ShowPopupUI<NestOverview_Popup>();
        Loop.Advance(0.1);
        Tweens.KillAll();
        Assert.False(list.IsGuarded);
        list.Exit();
        Loop.Advance(1);
        Assert.False(UI.IsShowPopup());
    }
}
