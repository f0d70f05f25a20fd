namespace Game;

/// <summary>What the chat asks of those who want to talk: a level of 50 and a linked account.</summary>
public class Tip_Chat_Popup() : Tip_Popup(17)
{
    public new enum Buttons { EmailConnectBtn, ActivateBtn }
    public new enum Images { LvCheck, EmailCheck }
    public enum Texts { MyBestLvText }

    /// <summary>The screen that has opened this page.</summary>
    public Chat_Popup? ChatPopup { get; set; }

    static bool IsGrown => Me.PlayPhase >= UserPlayPhase.AFTER_LEVEL50_TRIBE;

    static bool IsMailLinked => !string.IsNullOrEmpty(AuthManager.AuthInfo.Email);

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetButton(Buttons.EmailConnectBtn).AddButtonEvent(EmailConnectBtn);
        GetButton(Buttons.ActivateBtn).AddButtonEvent(ActivateBtn);
    }

    public override void Init()
    {
        base.Init();
        GetTextMesh(Texts.MyBestLvText).SayWords($"<size=70%>{Words.GetText("best_lv")}</size>\n{Words.Embed($"{Me.Record.BestLevel}")}");
        GetTextMesh(Texts.MyBestLvText).Object.Active = !IsGrown;
        GetImage(Images.LvCheck).Object.Active = IsGrown;
        GetButton(Buttons.EmailConnectBtn).Object.Active = !IsMailLinked;
        GetImage(Images.EmailCheck).Object.Active = IsMailLinked;
        GetButton(Buttons.ActivateBtn).Object.Active = IsGrown && IsMailLinked;
    }

    protected override void OnRewarded() => ChatPopup?.CheckTipReddot();

    /// <summary>Accounts are linked in the settings.</summary>
    public void EmailConnectBtn()
    {
        ClosePopupUI();
        UI.ShowPopupUI<Setting_Popup>().SelectTab(Setting_Popup.TabType.GameSetting);
    }

    public void ActivateBtn()
    {
        if (!IsGrown || !IsMailLinked) return;
        Settings.IsActiveChat = 1;
        Services.Chat.IsActiveChat = true;
        ChatPopup?.ActiveTipBtn();
        Exit(ActiveEffect);
    }

    static void ActiveEffect() => UI.ShowPopupUI<Chat_Effect>();
}
