using System.Collections;

namespace Game;

/// <summary>Shows the way out of home: the map.</summary>
public class MapTutorial_Popup : Tutorial_Popup_Base
{
    protected override float Tilt => -30;

    public static Button MapButton => UI.GetSceneUI<UI_GameScene_Home>().GetSceneButton(UI_GameScene_Home.Buttons.MapBtn);

    protected override IEnumerator Lesson()
    {
        Count();
        SetTitle("map");
        Explain("tutorial_map_desc");
        var isOpen = false;
        // What the button does then begins with nothing open.
        yield return Lead(() => isOpen, () => Control(MapButton.Object) is not { } button ? null : button with
        {
            Press = () =>
            {
                isOpen = true;
                ClosePopupUI();
                button.Press();
            },
        });
    }
}
