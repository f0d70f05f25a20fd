using Engine;

namespace Game.Tests;

public class MapTutorial_PopupTests : HomeTest
{
    [Fact]
    public void The_way_out_is_shown_once_and_only_when_there_is_one()
    {
        var settings = Managers.Global.LocalData;
        (settings.TutorialMap, settings.TutorialHunting) = (false, false);
        var hud = UI.ShowSceneUI<UI_GameScene_Home>();
        var (map, isOpen) = (hud.GetSceneButton(UI_GameScene_Home.Buttons.MapBtn), false);
        map.AddButtonEvent(() => isOpen = !UI.IsShowPopup());
        map.Object.Active = false;
        Game.Game.StartMapTutorial();
        Loop.Advance(1);
        Assert.False(settings.TutorialMap);

        map.Object.Active = true;
        Assert.True(Comes(() => SceneObject.Find("TutoHand") != null));
        Assert.True(settings.TutorialMap);
        Assert.True(Finger.Tap("TutoHand"));
        Assert.True(isOpen);
    }
}
