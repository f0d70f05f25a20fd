using Engine;

namespace Game.Tests;

public class HomeZorvikFilter_PopupTests : HomeTest
{
    [Fact]
    public void The_filter_hides_all_but_the_young_and_those_away()
    {
        Managers.Global.Config.Read("""{"configs":[{"key":"HomeZorvikFilter","value":true}]}""");
        var popup = Open<HomeZorvikFilter_Popup>();
        var (home, young) = (Game.Unit.GetFilterableUnitCount(), Game.Unit.GetBabyCount());
        Assert.Equal($"{home} / {home}", TextOf(popup, "FilteredCountText"));

        popup.Object.GetInChildren<UI_TagFilter>()!.SelectTag(Define.DefaultTagCount);
        Loop.Advance(0.5);
        Assert.Equal($"{young} / {home}", TextOf(popup, "FilteredCountText"));

        Tap(popup, "BabyZorvikBtn");
        Assert.Equal($"0 / {home}", TextOf(popup, "FilteredCountText"));
        Assert.DoesNotContain(Game.Unit.GetUnits(true, false), unit => unit.Body.Active);
    }
}
