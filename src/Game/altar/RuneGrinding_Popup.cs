using System.Collections;

namespace Game;

/// <summary>Grinds runes to powder. Nobody gets them back, so the last button waits for three seconds.</summary>
public abstract class RuneGrinding_Popup : RuneList_Popup
{
    public new enum Buttons { CheckPopup }
    public enum Images { TouchGuard }
    public enum Texts { PowderCountText, NoticeText, GrindDelayText }

    const int Delay = 3;

    Routine? _countdown;

    /// <summary>The button that grinds.</summary>
    protected abstract Button ConfirmBtn { get; }

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetButton(Buttons.CheckPopup).AddButtonEvent(CloseInner);
    }

    /// <summary>Counts from the beginning each time.</summary>
    protected void OpenCheckPopup()
    {
        StopRoutine(_countdown);
        _countdown = StartRoutine(GrindButtonDelayCo());
        OpenInner(GetButton(Buttons.CheckPopup));
    }

    IEnumerator GrindButtonDelayCo()
    {
        var text = GetTextMesh(Texts.GrindDelayText);
        ConfirmBtn.Interactable = false;
        text.Object.Active = true;
        for (var left = Delay; left > 0; left--)
        {
            text.Text = $"({left})";
            yield return Util.GetWait(1);
        }
        text.Object.Active = false;
        ConfirmBtn.Interactable = true;
    }

    /// <summary>Both dialogs are done with, whatever the answer; powder flies only when there is some.</summary>
    protected void SendGrind(NetworkRequest request) => Ask(request, (ok, _) =>
    {
        GetButton(Buttons.CheckPopup).Object.Active = false;
        ClosePopupUI();
        UI.RuneGrind?.ClosePopupUI();
        if (ok) UI.StartDirectEffect(Define.ItemType.RunePowder);
    });
}
