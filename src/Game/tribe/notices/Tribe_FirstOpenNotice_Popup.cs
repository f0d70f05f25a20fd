using System.Collections;

namespace Game;

/// <summary>Greets whoever opens the map of the tribes for the first time.</summary>
public class Tribe_FirstOpenNotice_Popup : UI_Popup
{
    public enum Buttons { OkBtn }
    public enum Images { TouchGuard }
    public enum Texts { InfoText }

    /// <summary>Seconds to read it.</summary>
    const float Pause = 3;

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetButton(Buttons.OkBtn).AddButtonEvent(Exit);
        GetTextMesh(Texts.InfoText).Say("tribe_firstopen_notice");
        StartRoutine(OkButtonDelayCo());
    }

    IEnumerator OkButtonDelayCo()
    {
        GetButton(Buttons.OkBtn).Interactable = false;
        yield return Util.GetWait(Pause);
        GetButton(Buttons.OkBtn).Interactable = true;
    }
}
