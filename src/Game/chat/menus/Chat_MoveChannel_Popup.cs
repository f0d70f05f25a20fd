namespace Game;

/// <summary>The player is in another channel now.</summary>
public class Chat_MoveChannel_Popup : UI_Popup
{
    public enum Buttons { BGExitBtn, YesBtn }

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetButton(Buttons.YesBtn).AddButtonEvent(Exit);
    }
}
