namespace Play;

/// <summary>The start of the game when something is wrong. It always ends in words, and trying again works.</summary>
public class BootTroubleTests : TroubledTest
{
    string? _settings;

    protected override string Addresses() => _settings ?? base.Addresses();

    void Hear(string key)
    {
        Until(() => Said != "", "said anything");
        Assert.Contains(Managers.Global.Text.GetText(key), Said);
    }

    [Fact]
    public void A_slow_server_shows_ever_heavier_signs_of_waiting()
    {
        var answer = new TaskCompletionSource();
        Line.Troubles["data/get-static-data"] = async reply =>
        {
            await answer.Task;
            return reply;
        };
        See("Touch");
        Loop.Advance(0.1);
        Assert.Null(Shown("Soft"));
        Loop.Advance(0.4);
        Assert.NotNull(Shown("Soft"));
        Loop.Advance(3);
        Assert.NotNull(Shown("Hard"));
        Loop.Advance(2);
        Assert.NotNull(Shown("ConnectionPopup"));

        answer.SetResult();
        SignUp();
        Until(() => Shown("Touch") == null, "could touch again");
    }

    [Theory]
    [InlineData("user/sign-up", 417, "10500", "server_error")]
    [InlineData("user/sign-up", 507, "", "disk_full")]
    [InlineData("user/sign-up", 200, "no record", "error_popup_desc")]
    [InlineData("version-validate", 200, """{"require_update":true}""", "please_update")]
    [InlineData("get-static-data", 200, """{"quest":{"Key":"quest","Version":1,"RawData":"{}"}}""", "error_popup_desc")]   // sheets are missing
    public void A_refusal_says_why_and_the_next_start_works(string path, int status, string text, string words)
    {
        Trouble(path, status, text);
        if (path == "user/sign-up") TypeName("Rex");
        Hear(words);
        Errors.Clear();

        // Whose sign-up the server has heard of has an account already.
        Line.Troubles.Clear();
        StartGame();
        if (path == "user/sign-up") Until(() => Scenes.Current == "Game", "came home");
        else SignUp();
        Assert.Equal("Rex", User.Me.UserName);
    }

    [Theory]
    [InlineData("no settings", "server_unavailable_desc")]
    [InlineData("{}", "server_unavailable_desc")]
    [InlineData("""{"gateway":["http://127.0.0.1:9"]}""", "server_unavailable_desc")]
    [InlineData("""{"gateway":"http://127.0.0.1:9"}""", "server_unavailable_desc")]
    [InlineData("""{"trouble":""}""", "server_unavailable_desc")]
    [InlineData("""{"trouble":"disk_full"}""", "disk_full")]   // waiting would not help
    [InlineData("""{"trouble":"please_update"}""", "please_update")]
    public void Without_an_address_the_player_is_told_what_helps_and_can_try_again(string settings, string words)
    {
        _settings = settings;
        StartGame();
        Hear(words);
        _settings = null;
        Tap("RestartBtn");
        See("NameInputField");
    }

    [Fact]
    public void Garbled_settings_and_news_do_not_keep_the_player_out()
    {
        Trouble("fetch-configs", 200, "<html>");
        Trouble("fetch-announcement", 200, """{"announcements":[{"ID":"?"}]}""");
        SignUp();
        Assert.Equal(3, Line.Requests.Count(request => request.Path.EndsWith("fetch-configs", StringComparison.Ordinal)));
        Errors.Clear();
    }

    [Fact]
    public void A_download_that_fails_is_offered_again()
    {
        (Bundles.FeignedSize, Bundles.FeignsFailure) = (5 << 20, true);
        TypeName("Rex");
        AgreeToTerms();
        Accept();
        Until(() => Shown("DownloadAlert") == null, "began to download");
        Accept();
        Bundles.FeignsFailure = false;
        Until(() => Scenes.Current == "Game", "came home");

        void Accept()
        {
            // It takes no tap while it grows.
            Until(() => Shown("DownloadPopup") is { LocalScale.X: 1 }, "was asked");
            Tap("DownloadOkBtn");
        }
    }

    [Fact]
    public void A_reply_that_breaks_off_is_asked_for_again_under_the_same_key()
    {
        Cut("user/sign-up", times: 2);
        SignUp("Rex");
        Assert.Equal("Rex", User.Me.UserName);
        var keys = Line.Requests.Where(request => request.Path.EndsWith("user/sign-up", StringComparison.Ordinal)).Select(request => request.Key).ToList();
        Assert.Equal(3, keys.Count);
        Assert.Single(keys.Distinct());
    }

    [Fact]
    public void Guests_whose_identity_is_lost_begin_anew()
    {
        SignUp();
        Device.Files.Write("identity.json", "{\"Id\":");
        StartGame();
        SignUp("Mira");
        Assert.Equal("Mira", User.Me.UserName);
        Errors.Clear();
    }

    [Fact]
    public void On_another_device_the_player_is_asked_and_plays_on_there()
    {
        SignUp();
        foreach (var file in Directory.GetFiles(Device.DataFolder, "device*")) File.Delete(file);
        StartGame();
        AgreeToTerms();
        Tap("ChooseDeviceBtn");
        Until(() => Scenes.Current == "Game", "came home");
        Assert.Equal(Device.Id, User.Me.DeviceId);
    }

    [Fact]
    public void An_egg_that_was_tapped_just_before_a_restart_still_reaches_the_server()
    {
        SignUp();
        var egg = new SceneObject("Tapped").Add<Egg>();
        new SceneObject("Glow", egg.Object).Add<SpriteView>();
        new SceneObject("Shell", egg.Object).Add<SpriteView>();
        egg.SetEggStatus(new EggStatus { Id = 9 });
        Api.EggMoveToIncubator(1, egg).OnResult((_, _) => Assert.True(egg.IsAlive));
        Loop.Advance(0.1);

        Managers.GameRestart();
        Until(() => Scenes.Current == "Loading", "started again");
        Until(() => Scenes.Current == "Game", "came home again");
        Assert.Single(Line.Requests, request => request.Path.EndsWith("user/egg-save", StringComparison.Ordinal));
    }
}
