using static Game.UI_GameScene_Home;

namespace Game;

/// <summary>The last lines of the chat, and the way to the others.</summary>
sealed class ChatButtons : HomeButtons
{
    static UI_GameScene_Home Hud => UI.GetSceneUI<UI_GameScene_Home>();

    public override HomeButton[] Rows =>
    [
        new(Buttons.ChatBtn, UserPlayPhase.AFTER_LEVEL50_TRIBE)
        {
            Press = () =>
            {
                if (Hud.IsChatOpen) Unlocked(Services.Chat.OpenChat);
            },
        },
        new(Buttons.ChatActiveBtn) { Press = () => Unlocked(() => Hud.ChatActiveBtn(isSaveState: true)) },
    ];

    static void Unlocked(Action open)
    {
        if (Settings.ParentalControl_Chat > 0) UI.ShowTextNotify("parental_control_chat");
        else open();
    }
}
