namespace Engine.Tests;

public class DeviceTests : LoopTest
{
    [Fact]
    public void Preferences_survive_a_restart_by_key_and_kind()
    {
        Prefs.SetInt("Push", 3);
        Prefs.SetString("Push", "1,2");
        Prefs.SetFloat("Volume", 0.5f);
        Prefs.SetString("Left out", null);
        Prefs.SetString("Gone", "x");
        Prefs.Delete("Gone");
        Loop.Step(0);
        Restart();

        Assert.Equal((3, "1,2", 0.5f), (Prefs.GetInt("Push"), Prefs.GetString("Push"), Prefs.GetFloat("Volume")));
        Assert.Equal((7, false), (Prefs.GetInt("Volume", 7), Prefs.Has("Gone")));

        Prefs.SetInt("Late", 1);
        Prefs.DeleteAll();
        Loop.Step(0);
        Restart();
        Assert.False(Prefs.Has("Late") || Prefs.Has("Push"));
    }

    [Theory]
    [InlineData("{ \"Numbers\": {")]
    [InlineData("null")]
    [InlineData("{ \"Texts\": null }")]
    [InlineData("{ \"Numbers\": { \"a\": 99999999999 } }")]
    public void A_broken_preference_file_is_kept_aside(string content)
    {
        Directory.CreateDirectory(DataFolder);
        var file = Path.Combine(DataFolder, "preferences.json");
        File.WriteAllText(file, content);
        Restart();

        Assert.Contains(file, Assert.Single(Errors));
        Errors.Clear();
        Assert.Equal(content, File.ReadAllText(file + ".broken"));
        Prefs.SetInt("a", 1);
        Loop.Step(0);
        Restart();
        Assert.Equal(1, Prefs.GetInt("a"));
    }

    [Fact]
    public void The_last_good_copy_takes_over_for_a_file_that_is_gone_or_broken()
    {
        var file = Path.Combine(DataFolder, "files", "ReadIds.json");
        Device.Files.Write("ReadIds.json", "[1]");
        Device.Files.Write("ReadIds.json", "[2]");
        File.WriteAllText(file, File.ReadAllText(file).Replace('2', '3'));
        Assert.Equal("[2]", Device.Files.Read("ReadIds.json"));
        Assert.Single(Errors);
        Errors.Clear();

        File.Delete(file);
        Assert.Equal("[2]", Device.Files.Read("ReadIds.json"));
        File.WriteAllText(file, "[4]");
        Assert.Equal("[4]", Device.Files.Read("ReadIds.json"));

        Device.Files.Delete("ReadIds.json");
        Assert.Empty(Directory.GetFiles(Path.GetDirectoryName(file)!));
    }

    [Fact]
    public void A_file_that_could_not_be_read_is_not_written_over()
    {
        var file = Path.Combine(DataFolder, "files", "ReadIds.json");
        Directory.CreateDirectory(file);
        Assert.Null(Device.Files.Read("ReadIds.json"));
        Directory.Delete(file);
        File.WriteAllText(file, "[1]");
        Device.Files.Write("ReadIds.json", "[2]");
        Assert.Equal((file, "[1]"), (Device.Files.Unreadable, File.ReadAllText(file)));
        Device.Files.TryAgain();
        Assert.Null(Device.Files.Unreadable);
        Errors.Clear();
    }

    [Fact]
    public void A_second_game_on_the_same_folder_calls_the_first_one()
    {
        var calls = 0;
        var first = OneGame.Begin(() => calls++);
        for (var i = 1; i <= 2; i++)
        {
            Assert.Null(OneGame.Begin(() => { }));
            Assert.True(SpinWait.SpinUntil(() => { Loop.Step(0); return calls == i; }, 5000));
        }
        first!.Dispose();
        using var next = OneGame.Begin(() => { });
        Assert.NotNull(next);
    }

    [Fact]
    public void Where_no_file_can_be_made_the_game_starts_all_the_same()
    {
        File.WriteAllText(DataFolder, "");
        using var game = OneGame.Begin(() => { });
        Assert.NotNull(game);
    }

    [Fact]
    public void The_games_files_stay_in_their_folder()
    {
        Device.Files.Write("ReadIds.json", "[1]");
        Assert.Equal("[1]", Device.Files.Read("ReadIds.json"));
        Assert.Null(Device.Files.Read("Other.json"));
        Assert.Throws<ArgumentException>(() => Device.Files.Write("../preferences.json", ""));
    }

    [Theory]
    [InlineData("https://example.org/a?b=c", true)]
    [InlineData("http://example.org", true)]
    [InlineData("file:///etc/passwd", false)]
    [InlineData("javascript:alert(1)", false)]
    [InlineData("calc.exe", false)]
    public void Only_web_pages_are_opened(string url, bool opens)
    {
        Assert.Equal(opens, Device.OpenPage(url));
        Assert.Equal(opens ? [url] : [], Device.OpenedPages);
    }

    [Fact]
    public void Notifications_appear_in_time_while_the_player_looks_elsewhere()
    {
        var clock = new HandClock();
        Device.Clock = clock;
        var shown = new List<string>();
        Device.Notifications.Shown += n => shown.Add(n.Title);
        Device.Notifications.Schedule("late", "", 20);
        var cancelled = Device.Notifications.Schedule("cancelled", "", 5);
        Device.Notifications.Schedule("early", "", 10);
        Device.Notifications.Cancel(cancelled);

        Device.Notifications.Schedule("in front", "", 15);

        Loop.Focus(false);
        clock.Now += TimeSpan.FromSeconds(10);
        Loop.Step(0);
        Assert.Equal(["early"], shown);
        Loop.Focus(true);
        clock.Now += TimeSpan.FromSeconds(5);
        Loop.Step(0);
        Loop.Focus(false);
        clock.Now += TimeSpan.FromSeconds(5);
        Loop.Step(0);
        Assert.Equal(["early", "late"], shown);
    }

    sealed class HandClock : TimeProvider
    {
        internal DateTimeOffset Now = DateTimeOffset.UnixEpoch;

        public override DateTimeOffset GetUtcNow() => Now;
    }

    [Fact]
    public void A_quick_click_is_down_and_up_in_one_frame_and_gone_in_the_next()
    {
        Input.Press(new(10, 20));
        Input.Release();
        Loop.Step(0);
        Assert.Equal((true, false, true, 1), (Input.Down, Input.Held, Input.Up, Input.TouchCount));
        Loop.Step(0);
        Assert.Equal((false, false, false, 0), (Input.Down, Input.Held, Input.Up, Input.TouchCount));
    }

    [Fact]
    public void The_wheel_pinches_while_a_finger_drags()
    {
        Input.Press(new(10, 10));
        Loop.Step(0);
        Input.Move(new(15, 30));
        Input.Scroll(-2);
        Loop.Step(0);
        Assert.Equal((-120, new Vector2(5, 20), true), (Input.Pinch, Input.Touches[0].Delta, Input.Held));
        Loop.Step(0);
        Assert.Equal((0, Vector2.Zero, true), (Input.Pinch, Input.Touches[0].Delta, Input.Held));
    }

    /// <summary>Otherwise the player would be lost as soon as the game is started from somewhere else.</summary>
    [Fact]
    public void On_a_new_machine_the_data_folder_is_not_where_the_game_was_started()
    {
        var usual = Environment.GetEnvironmentVariable("XDG_DATA_HOME");
        Environment.SetEnvironmentVariable("ZORVIK_DATA", null);
        Environment.SetEnvironmentVariable("XDG_DATA_HOME", Path.Combine(DataFolder, "missing"));
        Assert.True(Path.IsPathRooted(Device.DataFolder));
        Environment.SetEnvironmentVariable("XDG_DATA_HOME", usual);
    }
}
