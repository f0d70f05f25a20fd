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
}
