namespace Game;

/// <summary>By what address the player is known, and the way out.</summary>
public partial class Setting_Popup
{
    void BindAccount()
    {
        GetButton(Buttons.GoogleSigninBtn).AddButtonEvent(() => Link(AuthManager.LinkGoogle));
        GetButton(Buttons.AppleSigninBtn).AddButtonEvent(() => Link(AuthManager.LinkApple));
        GetButton(Buttons.EmailClipboardBtn).AddButtonEvent(() => Copy(AuthManager.AuthInfo.Email ?? ""));
        GetButton(Buttons.UserAccountDeleteBtn).AddButtonEvent(() => UI.ShowPopupUI<AccountDeleteCheck_Popup>());
        GetButton(Buttons.RestoreBtn).AddButtonEvent(IAPManager.RestorePurchase);
        SigninCheck();
    }

    static void Link(Action link) => UnlessTooEarly(Me.IsNestLessonOver, link);

    public void SigninCheck()
    {
        var isLinked = AuthManager.AuthInfo.Type != AuthType.NONE;
        GetButton(Buttons.GoogleSigninBtn).Object.Active = !isLinked;
        GetButton(Buttons.AppleSigninBtn).Object.Active = false;
        GetObject(Transforms.AccountInfo).Active = isLinked;
        GetTextMesh(Texts.UserEmailText).Text = AuthManager.AuthInfo.Email ?? "";
    }
}
