using Engine;

namespace Game.Tests;

public class BreedingTutorial_PopupTests : HomeTest
{
    [Fact]
    public void Lists_look_as_the_player_likes_them_when_the_lesson_is_over()
    {
        Assets.Instantiate("Game");
        var settings = Managers.Global.LocalData;
        (settings.UnitTagFilter, settings.UnitAscendingSort) = (2, 0);
        Game.Unit.SortUnitList(Define.SortType.Name, isAscending: true);
        var lesson = Open<BreedingTutorial_Popup>();
        Assert.Equal(-1, settings.UnitTagFilter);
        Game.Unit.SetUnitAvailable(true);
        settings.UnitAscendingSort = 1;
        lesson.ClosePopupUI();
        Assert.Equal((2, false, 0), (settings.UnitTagFilter, Game.Unit.IsUnitAvailable, settings.UnitAscendingSort));
    }
}
