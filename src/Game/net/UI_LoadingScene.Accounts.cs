using System.Collections;

namespace Game;

/// <summary>Players who have an account already take it over here, or prove that it is theirs.</summary>
public partial class UI_LoadingScene
{
    public Button _accountBtn { get; set; } = null!;

    public SceneObject _linkAccountSet { get; set; } = null!;
    public Button _linkAccountBG { get; set; } = null!;
    public SceneObject _linkAccountPanel { get; set; } = null!;
    public Button _signGoogleBtn { get; set; } = null!;
    public Button _signAppleBtn { get; set; } = null!;

    public SceneObject _checkAccountSet { get; set; } = null!;
    public SceneObject _checkAccountPanel { get; set; } = null!;
    public Label _userNameText { get; set; } = null!;
    public Label _userLevelText { get; set; } = null!;
    public UI_UnitImage _userUnitImage { get; set; } = null!;
    public Button _checkAccountOkBtn { get; set; } = null!;
    public Button _checkAccountCancelBtn { get; set; } = null!;

    public SceneObject _newAccountSet { get; set; } = null!;
    public SceneObject _newAccountPanel { get; set; } = null!;
    public Button _newAccountOkBtn { get; set; } = null!;

    public SceneObject _reAuthorizationSet { get; set; } = null!;
    public Label _reAuthorizationMailText { get; set; } = null!;
    public Label _reAuthorizationText { get; set; } = null!;
    public Button _reAuthorizationGoogleBtn { get; set; } = null!;
    public Button _reAuthorizationAppleBtn { get; set; } = null!;

    void SettingAccountSystem()
    {
        _accountBtn.AddButtonEvent(ShowLinkAccountSet);
        _accountBtn.Object.Active = true;
        AuthManager.OnCheckAccount += OnCheckAccount;
        if (!Prefs.Has("ACCOUNT_DUPLICATE_FORCE_RESTART")) return;
        Prefs.Delete("ACCOUNT_DUPLICATE_FORCE_RESTART");
        Prefs.Save();
        ShowLinkAccountSet();
    }

    // --- Which provider?

    void ShowLinkAccountSet()
    {
        _linkAccountSet.Active = true;
        var background = _linkAccountBG.Get<Image>()!;
        background.SetAlpha(0);
        background.FadeTo(0.7f, PanelSeconds).Ease(Ease.OutQuint).Real();
        Grow(_linkAccountPanel).OnComplete(() =>
        {
            _linkAccountBG.AddButtonEvent(() => CloseLinkAccountSet(false));
            _signGoogleBtn.AddButtonEvent(() => AuthManager.LoginGoogle());
            _signAppleBtn.AddButtonEvent(() =>
            {
                _touchGuard.Active = true;
                AuthManager.LoginApple();
            });
        });
    }

    protected override void OnUpdate()
    {
        if (Input.KeyDown(Key.Escape) && _linkAccountSet.Active && !_checkAccountSet.Active && !_newAccountSet.Active) _linkAccountBG.Click();
    }

    void CloseLinkAccountSet(bool force)
    {
        if (force)
        {
            _linkAccountSet.Active = false;
            return;
        }
        foreach (var button in new[] { _signGoogleBtn, _signAppleBtn, _linkAccountBG }) button.ClearListeners();
        Shrink(_linkAccountPanel);
        _linkAccountBG.Get<Image>()!.FadeTo(0, PanelSeconds).Real().OnComplete(() =>
        {
            _linkAccountSet.Active = false;
            _nameInputField.Edit();
        });
    }

    void OnCheckAccount(User? user, AuthInfo info)
    {
        if (user != null) ShowCheckAccountSet(user, info);
        else
        {
            AuthManager.SaveAuthInfo(info);
            ShowNewAccountSet();
        }
    }

    // --- Nobody knows this identity: the name entry goes on with it

    void ShowNewAccountSet()
    {
        _newAccountSet.Active = true;
        Grow(_newAccountPanel).OnComplete(() => _newAccountOkBtn.AddButtonEvent(() =>
        {
            _newAccountOkBtn.ClearListeners();
            _accountBtn.Object.Active = false;
            CloseLinkAccountSet(false);
            Shrink(_newAccountPanel).OnComplete(() => _newAccountSet.Active = false);
        }));
    }

    // --- An account has been found

    void ShowCheckAccountSet(User user, AuthInfo info)
    {
        _checkAccountSet.Active = true;
        _userNameText.SayWords(Words.Line("name_l", user.UserName));
        _userLevelText.SayWords(Words.Line("best_zorvik_level", user.Record.BestLevel));
        _userUnitImage.SetUnitInfo(user.GetMyZorvik()?.Status.Skin);
        Grow(_checkAccountPanel).OnComplete(() =>
        {
            _checkAccountOkBtn.AddButtonEvent(() =>
            {
                _checkAccountOkBtn.ClearListeners();
                StartRoutine(TakeOver(user, info));
            });
            _checkAccountCancelBtn.AddButtonEvent(CloseCheckAccountSet);
        });
    }

    IEnumerator TakeOver(User user, AuthInfo info)
    {
        info.UserId = user.Id;
        AuthManager.SaveAuthInfo(info);
        _nameInputFieldBG.Active = _linkAccountSet.Active = _checkAccountSet.Active = false;
        yield return AuthManager.SignInWithAPI();
        if (!NetworkManager.IsStopped) IsComplete = true;
    }

    void CloseCheckAccountSet()
    {
        AuthManager.SignOut();
        _checkAccountOkBtn.ClearListeners();
        _checkAccountCancelBtn.ClearListeners();
        Shrink(_checkAccountPanel).OnComplete(() => _checkAccountSet.Active = false);
    }

    // --- The account is known here, but nobody is signed in

    public void ShowReAuthorize()
    {
        _reAuthorizationSet.Active = _touchGuard.Active = true;
        Grow(_reAuthorizationSet.Part("Panel")).OnComplete(LiftGuard);
        _reAuthorizationMailText.Text = AuthManager.AuthInfo.Email ?? "";
        _reAuthorizationGoogleBtn.AddButtonEvent(() => Prove(AuthManager.LoginGoogle));
        _reAuthorizationAppleBtn.AddButtonEvent(() => Prove(AuthManager.LoginApple));
    }

    void Prove(Action<Action?> login)
    {
        _touchGuard.Active = true;
        login(OnReAuthorize);
    }

    void OnReAuthorize()
    {
        LiftGuard();
        if (AuthManager.GetCurrentUser()?.Email != AuthManager.AuthInfo.Email)
        {
            // Or the next start would go on with somebody whose account this is not.
            AuthManager.SignOut();
            _reAuthorizationText.Say("token_reauthorize_notmatch");
            return;
        }
        _reAuthorizationSet.Active = false;
        IsComplete = true;
    }
}
