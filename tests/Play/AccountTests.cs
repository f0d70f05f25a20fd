using Server;

namespace Play;

public class AccountTests : TroubledTest
{
    /// <summary>The other tests have players on the same server.</summary>
    readonly string _mail = $"{Guid.NewGuid():n}@cave.org";

    static SceneObject Sheet => Shown("ProviderSheet")!;

    /// <summary>Panels take touches once they have grown.</summary>
    void TapGrown(string name)
    {
        See(name);
        Loop.Advance(0.4);
        Tap(name);
    }

    void ChooseProvider()
    {
        TapGrown("AccountBtn");
        TapGrown("SignGoogleBtn");
    }

    void SignIn(string password, string? mail = null)
    {
        See("ProviderSheet");
        Sheet.Part<TextInput>("MailInput").Text = mail ?? _mail;
        Sheet.Part<TextInput>("PasswordInput").Text = password;
        Until(() => Finger.Tap(Sheet.Part("OkBtn")), "sent the password");
        Until(() => Shown("ProviderSheet") == null, "was answered");
    }

    [Fact]
    public void A_linked_account_comes_back_after_the_device_has_forgotten_everything()
    {
        ChooseProvider();
        // Or the password would go on in the open, behind the address.
        See("ProviderSheet");
        Input.Strike(Key.Tab);
        Until(() => Sheet.Part<TextInput>("PasswordInput").IsEditing, "moved on to the password");
        SignIn("stone");
        TapGrown("NewAccountOkBtn");
        Until(() => SceneObject.Find("NameInputField")!.Get<TextInput>()!.IsEditing, "could type the name");
        SignUp("Rex");
        var id = User.Me.Id;

        foreach (var file in Directory.GetFiles(Device.DataFolder, "preferences*")) File.Delete(file);
        Directory.Delete(Path.Combine(Device.DataFolder, "files"), recursive: true);
        StartGame();
        ChooseProvider();
        SignIn("wood");
        See("WrongText");
        SignIn("stone");
        See("UserNameText");
        Assert.Contains("Rex", TextOf("UserNameText"));
        TapGrown("CheckAccountOkBtn");
        Assert.Null(Shown("CheckAccountSet"));
        Until(() => Scenes.Current == "Game", "came home");
        Assert.Equal(id, User.Me.Id);
    }

    [Fact]
    public void Another_account_is_no_proof_and_locks_nobody_out()
    {
        ChooseProvider();
        SignIn("stone");
        TapGrown("NewAccountOkBtn");
        SignUp("Rex");
        var id = User.Me.Id;

        Device.Files.Delete("identity.json");
        StartGame();
        TapGrown("ReAuthorizationGoogleBtn");
        SignIn("wood", "mira@cave.org");
        Until(() => TextOf("ReAuthorizationText") != "", "heard that it is another account");

        StartGame();
        TapGrown("ReAuthorizationGoogleBtn");
        SignIn("stone");
        Until(() => Scenes.Current == "Game", "came home");
        Assert.Equal(id, User.Me.Id);
    }

    [Fact]
    public void A_proof_that_is_no_longer_taken_can_be_given_anew()
    {
        ChooseProvider();
        SignIn("stone");
        TapGrown("NewAccountOkBtn");
        SignUp("Rex");
        var id = User.Me.Id;

        Trouble("identity/token", 401, "");
        StartGame();
        Until(() => Said != "", "heard of it");
        Line.Troubles.Clear();
        Tap("RestartBtn");
        TapGrown("ReAuthorizationGoogleBtn");
        SignIn("stone");
        Until(() => Scenes.Current == "Game", "came home");
        Assert.Equal(id, User.Me.Id);
    }

    [Fact]
    public void A_guest_keeps_the_only_proof_there_is_even_when_it_is_refused()
    {
        SignUp();
        var id = User.Me.Id;
        foreach (var file in Directory.GetFiles(Device.DataFolder, "preferences*")) File.Delete(file);
        Trouble("identity/token", 401, "");
        StartGame();
        Until(() => Said != "", "heard of it");
        Line.Troubles.Clear();
        Tap("RestartBtn");
        Until(() => Scenes.Current == "Game", "came home");
        Assert.Equal(id, User.Me.Id);
    }

    [Fact]
    public void Somebody_new_who_got_no_further_than_an_identity_can_still_sign_up()
    {
        SignUp();
        var rex = AuthManager.GetCurrentUser();
        MainThread.Post(() => AuthManager.Instance.StartRoutine(AuthManager.LoginGuest()));
        Until(() => AuthManager.GetCurrentUser() != rex, "was somebody else");
        StartGame();
        SignUp("Mira");
        Assert.Equal("Mira", User.Me.UserName);
    }

    [Theory]
    [InlineData(409, "AccountDuplicate_Popup", "ConnectionRetryBtn")]
    [InlineData(500, "ConnectionRetryBtn", "AccountDuplicate_Popup")]
    public void Only_an_address_that_is_taken_is_said_to_be(int answer, string seen, string unseen)
    {
        SignUp();
        Trouble("identity/link", answer, "");
        MainThread.Post(AuthManager.LinkGoogle);
        SignIn("stone");
        See(seen);
        Assert.Null(Shown(unseen));
    }

    [Fact]
    public void An_address_that_has_a_game_leads_straight_to_it()
    {
        ChooseProvider();
        SignIn("stone");
        TapGrown("NewAccountOkBtn");
        SignUp("Rex");
        var id = User.Me.Id;
        foreach (var file in Directory.GetFiles(Device.DataFolder, "preferences*")) File.Delete(file);
        Directory.Delete(Path.Combine(Device.DataFolder, "files"), recursive: true);
        StartGame();
        SignUp("Mira");
        AgreeToTerms();

        MainThread.Post(AuthManager.LinkGoogle);
        SignIn("wood");
        See("AccountDuplicate_Popup");
        Until(() => Shown("RestartBtn")!.Get<Button>()!.Interactable, "had thought about it");
        Tap("RestartBtn");
        TapGrown("Check_RestartBtn");
        TapGrown("SignGoogleBtn");
        SignIn("stone");
        TapGrown("CheckAccountOkBtn");
        Until(() => Scenes.Current == "Game", "came home");
        Assert.Equal(id, User.Me.Id);
    }

    [Fact]
    public void Linking_over_a_bad_line_can_be_tried_again_without_leaving_the_game()
    {
        SignUp();
        AgreeToTerms();
        var home = Managers.Game;
        Trouble("identity/link", 500, "");
        MainThread.Post(AuthManager.LinkGoogle);
        SignIn("stone");
        See("ConnectionRetryBtn");
        Line.Troubles.Clear();
        // Whoever looks after the line meanwhile, and comes back, still has the question.
        var back = Api.ResumeGame();
        Until(() => !back.IsWaiting, "was back");
        Tap("ConnectionRetryBtn");
        See("ProviderSheet");
        Assert.Equal(_mail, Sheet.Part<TextInput>("MailInput").Text);
        Tap("OkBtn");
        Until(() => AuthManager.AuthInfo.Type == AuthType.GOOGLE, "was linked");
        Assert.Same(home, Managers.Game);
    }

    /// <summary>Otherwise home would look as ever, and nothing there would be answered again.</summary>
    [Fact]
    public void Whoever_links_while_the_game_has_lost_its_line_starts_it_anew()
    {
        SignUp();
        AgreeToTerms();
        MainThread.Post(AuthManager.LinkGoogle);
        See("ProviderSheet");
        Cut("resume-game");
        Trouble("identity/link", 500, "");
        Api.ResumeGame();
        Until(() => NetworkManager.IsStopped, "lost the line");
        SignIn("stone");
        Until(() => Shown("Normal") == null, "heard that it failed");
        Tap("ConnectionRetryBtn");
        Until(() => Scenes.Current != "Game", "began anew");
    }

    /// <summary>Otherwise somebody new would stand at home, whom nobody has asked for a name.</summary>
    [Fact]
    public void Whoever_did_not_hear_that_the_account_is_gone_hears_it_at_the_next_start()
    {
        SignUp();
        AgreeToTerms();
        var id = User.Me.Id;
        // The game ends before the server hears of it.
        AuthManager.IsLeaving = true;
        StartGame();
        Until(() => Scenes.Current == "Game", "came home");
        Assert.Equal((id, false), (User.Me.Id, AuthManager.IsLeaving));

        Cut("api/user/account-delete-user");
        DeleteAccount();
        See("ConnectionRetryBtn");
        StartGame();
        Until(() => Said != "", "heard the last words");
        Assert.Contains(Managers.Global.Text.GetText("delete_done"), Said);
        StartGame();
        See("NameInputField");
    }

    [Fact]
    public void Whoever_is_gone_with_the_file_of_the_server_begins_anew()
    {
        SignUp();
        var id = User.Me.Id;
        using (var file = Server.OpenFile()) file.Execute("DELETE FROM player WHERE id = $1", id);
        StartGame();
        Until(() => Scenes.Current == "Game" && User.Me.Id != id, "came home as somebody new");
        var request = Api.TimeDay();
        Until(() => request.IsSuccess, "went on");
    }

    void DeleteAccount()
    {
        MainThread.Post(() => Managers.Game!.UI.ShowPopupUI<AccountDeleteCheck_Popup>());
        See("YesBtn");
        Until(() => Shown("YesBtn")!.Get<Button>()!.Interactable, "had thought about it");
        Tap("YesBtn");
    }

    [Fact]
    public void Nobody_goes_back_to_the_home_of_a_deleted_account()
    {
        SignUp();
        AgreeToTerms();
        DeleteAccount();
        See("RestartBtn");
        Input.Strike(Key.Escape);
        Finger.Tap(new Vector2(20));
        Loop.Advance(1);
        Assert.NotNull(Shown("RestartBtn"));
        Assert.False(Shown("AccountDeleteCheck_Popup")!.Part("BGExitBtn").IsActive);
    }
}
