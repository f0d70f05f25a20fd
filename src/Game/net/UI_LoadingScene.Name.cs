using System.Collections;

namespace Game;

/// <summary>The first start: the player picks a name and signs up.</summary>
public partial class UI_LoadingScene
{
    public SceneObject _nameInputFieldBG { get; set; } = null!;
    public TextInput _nameInputField { get; set; } = null!;
    public Label _warningText { get; set; } = null!;
    public Button _okBtn { get; set; } = null!;

    public void ShowUserNameInputField()
    {
        SettingAccountSystem();
        _okBtn.AddButtonEvent(CheckName);
        _nameInputFieldBG.Active = true;
        Grow(_nameInputFieldBG.Child(0)!).OnComplete(() =>
        {
            if (!_linkAccountSet.Active) _nameInputField.Edit();
        });
        _nameInputField.Changed += _ => Warn("");
        _nameInputField.TakeNames(Warn);
        // The field lets go of the focus first; a name that won't do takes it back.
        _nameInputField.Submitted += _ => MainThread.Post(CheckName);
        // There is nothing else to type into.
        _nameInputField.Ended += _ => MainThread.Post(() =>
        {
            if (_nameInputFieldBG.Active && _okBtn.Interactable && !_linkAccountSet.Active) _nameInputField.Edit();
        });
    }

    void CheckName()
    {
        if (!_okBtn.Interactable) return;
        var name = _nameInputField.Text;
        Warn(name.Length < Define.ShortestPlayerName ? Words.GetText("name_too_short")
            : !TextUtils.CheckBanWord(name) ? Words.GetText("name_invalid") : "");
        if (_warningText.Text != "")
        {
            _nameInputField.Edit();
            return;
        }

        _okBtn.Interactable = false;
        Shrink(_nameInputFieldBG.Child(0)!).OnComplete(() => _nameInputFieldBG.Active = false);
        StartRoutine(SignUp(name));
    }

    void Warn(string text)
    {
        _warningText.SayWords(text);
        _nameInputField.Get<Image>()!.Sprite = Assets.Sprite(text == "" ? "field" : "field-wrong");
    }

    IEnumerator SignUp(string name)
    {
        yield return AuthManager.LoginWithIdentityOrGuest();
        if (AuthManager.GetCurrentUser() == null) yield break;
        yield return Api.SignUp(name).OnResult((ok, _) =>
        {
            if (!ok) return;
            User.IsNewUser = true;
            AuthManager.AuthInfo.UserId = Me.Id;
            if (NetworkOverride.LoginId == "") Prefs.SetString("UserId", Me.Id);
            Velkard.SetUserId(Me.Id);
            IsComplete = true;
        });
    }
}
