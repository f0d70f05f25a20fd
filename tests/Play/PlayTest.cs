using System.Diagnostics;
using Newtonsoft.Json;
using Server;

namespace Play;

/// <summary>
/// The whole game without a window, with a data folder and a device of its own. The tests of a class share a server, as players
/// do.
/// </summary>
public abstract class PlayTest : IAsyncLifetime
{
    readonly string _folder = TemporaryFolder.Make();

    static (TestServer Server, Type Owner)? _running;

    protected TestServer Server => _running!.Value.Server;

    protected List<string> Errors { get; } = [];

    public virtual async Task InitializeAsync()
    {
        if (_running?.Owner != GetType())
        {
            if (_running is { } other) await other.Server.DisposeAsync();
            else AppDomain.CurrentDomain.ProcessExit += (_, _) => _ = Server.DisposeAsync();
            _running = (new(), GetType());
            await Server.InitializeAsync();
        }
        StartGame();
    }

    /// <summary>As if the player opened the program.</summary>
    protected void StartGame()
    {
        Environment.SetEnvironmentVariable("ZORVIK_DATA", _folder);
        Loop.Reset();
        VersionValidate.Validation = null;
        UserEvent.Reset();
        User.Me.UserName = "";
        TestClock.Begin();
        Log.Written += line =>
        {
            if (line.Kind == LogKind.Error) lock (Errors) Errors.Add(line.Text);
        };
        Servers.Source = () => Task.FromResult(Addresses());
        Loop.Start();
        Startup.Run();
    }

    /// <summary>What the game is told about its servers.</summary>
    protected virtual string Addresses() => Server.Addresses.ToString(Formatting.None);

    /// <summary>Lets frames pass until it is so. Replies need real time, so a little of that passes with each frame.</summary>
    protected void Until(Func<bool> condition, string what, double seconds = 60)
    {
        var patience = Stopwatch.StartNew();
        var passed = 0d;
        // The first frame makes the scene belong to this thread, which may be another one since the last await.
        for (Loop.Step(1 / 30d); !condition(); passed += 1 / 30d)
        {
            Assert.True(passed < seconds || patience.Elapsed.TotalSeconds < 60,
                $"Never {what} in {Scenes.Current}, before {Managers.Game?.UI.GetCurrentPopup<UI_Popup>()}, but heard '{Said}'. {string.Join('\n', Errors.Take(5))}");
            Loop.Step(1 / 30d);
            Thread.Sleep(1);
        }
    }

    /// <summary>What the notice above everything says.</summary>
    protected static string Said => Notice.Instance is { popUp.IsActive: true } notice ? $"{notice.title.Text}|{notice.desc.Text}" : "";

    protected static SceneObject? Shown(string name) => SceneObject.Find(name) is { IsActive: true } found ? found : null;

    protected void See(string name) => Until(() => Shown(name) != null, $"saw {name}");

    protected void Tap(string name)
    {
        See(name);
        Until(() => Finger.Tap(name), $"reached {name}");
    }

    protected static string TextOf(string name) => Shown(name)?.GetInChildren<Label>()?.Text ?? "";

    /// <summary>The first start, up to the home. Most who play here know their way already.</summary>
    protected void SignUp(string name = "Rex", bool hasLearnt = true)
    {
        TypeName(name);
        // A hatchling's look decides when the game asks how it is liked.
        Prefs.SetInt("StoreReview", 1);
        if (hasLearnt)
        {
            Until(() => User.Me.UserName != "", "had an account");
            Api.TutorialClaim(4);
            User.Me.TutorialCount = Define.TutorialEndCount[2];
            var known = Managers.Global.LocalData;
            known.TutorialMap = known.TutorialHunting =
                known.TutorialMutantBoss = known.TutorialDeadUnit = known.HasSeenTribeGuide = known.HasSeenPheromone = true;
        }
        Until(() => Scenes.Current == "Game", "came home");
    }

    /// <summary>What takes weeks of play, given in a moment. Game and server start anew.</summary>
    /// <param name="day">When it goes on; otherwise at once.</param>
    protected Task Become(Action<User> grow, string? day = null) => Change(player => grow(player.Player), day);

    protected Task Change(Action<PlayerDocument> change, string? day = null) => ChangeRecords(desk => change(desk.Find(User.Me.Id)!), day);

    protected async Task ChangeRecords(Action<Desk> change, string? day = null)
    {
        var now = day ?? $"{await Server.Time():O}";
        Server.Kill();
        var database = new Database(Server.DataFile);
        await new Archive(database).Change(desk =>
        {
            change(desk);
            return true;
        });
        await database.DisposeAsync();
        await Server.Start(now);
        StartGame();
        Until(() => Scenes.Current == "Game" && !NetworkManager.IsWaitingForResponse, "came home");
    }

    /// <summary>The first noon on which it is so.</summary>
    protected async Task<DateTimeOffset> Noon(Func<bool> isSo)
    {
        var now = await Server.Time();
        var noon = Util.ZeroTime(now).AddHours(12);
        do TimeManager.Instance.SetTime(noon = noon.AddDays(1)); while (!isSo());
        TimeManager.Instance.SetTime(now);
        return noon;
    }

    protected void AgreeToTerms() => Tap("CloseBtn");

    protected void TypeName(string name)
    {
        See("NameInputField");
        SceneObject.Find("NameInputField")!.Get<TextInput>()!.Text = name;
        Tap("OkBtn");
    }

    public virtual Task DisposeAsync()
    {
        Loop.Reset();
        NetworkManager.Carrier = () => new HttpClientHandler();
        Assert.True(Errors.Count == 0, string.Join("\n", Errors));
        return Task.CompletedTask;
    }
}
