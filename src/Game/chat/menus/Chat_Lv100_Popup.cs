namespace Game;

/// <summary>From what level on the chat is open.</summary>
public class Chat_Lv100_Popup : UI_Popup
{
    public enum Buttons { BGExitBtn, OkBtn }

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetButton(Buttons.OkBtn).AddButtonEvent(Exit);
    }
}
