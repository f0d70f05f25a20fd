namespace Game;

/// <summary>The event is over, and a pass bought now fills no further.</summary>
public class Event_PassWarn_Popup : UI_Popup
{
    public enum Buttons { Background, YesBtn, NoBtn }
    public enum Images { TouchGuard }

    protected override SceneObject Panel => Part("Panel");

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetButton(Buttons.Background).AddButtonEvent(Exit);
        GetButton(Buttons.NoBtn).AddButtonEvent(Exit);
    }

    public void SetAction(Action onYes) => GetButton(Buttons.YesBtn).AddButtonEvent(() =>
    {
        ClosePopupUI();
        onYes();
    });
}
