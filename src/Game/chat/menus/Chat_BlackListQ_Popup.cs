namespace Game;

/// <summary>Asks before somebody is not heard any more.</summary>
public class Chat_BlackListQ_Popup : UI_Popup
{
    public enum Buttons { BGExitBtn, YesBtn, NoBtn }

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetButton(Buttons.YesBtn).AddButtonEvent(() =>
        {
            Services.Chat.GlobalChat.AddBlackList();
            Exit();
        });
        GetButton(Buttons.NoBtn).AddButtonEvent(Exit);
    }
}
