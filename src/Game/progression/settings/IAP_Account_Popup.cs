namespace Game;

/// <summary>Reminds a guest who has bought something to link an account.</summary>
public class IAP_Account_Popup : UI_Popup
{
    public enum Buttons { LinkBtn, BGExitBtn }
    public enum Images { TouchGuard }

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetButton(Buttons.LinkBtn).AddButtonEvent(Link);
    }

    public void Link()
    {
        UI.CloseAllPopupUI();
        UI.ShowPopupUI<Setting_Popup>();
    }
}
