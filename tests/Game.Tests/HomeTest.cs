using System.Diagnostics;
using Engine;

namespace Game.Tests;

/// <summary>Plays in the sample home, with a server that answers as the test wants.</summary>
public abstract class HomeTest : LoopTest
{
    protected CannedServer Server { get; } = new();

    protected TestClock Clock { get; } = new();

    protected static Managers.GameManagers Game => Managers.Game!;

    protected static UIManager UI => Game.UI;

    protected HomeTest()
    {
        Device.Clock = Clock;
        NetworkManager.Carrier = () => Server;
        Servers.Source = () => Task.FromResult("""{"api":"http://game.test/"}""");
        SampleHome.Boot();
        Managers.Instance.StartRoutine(Servers.Find());
        Loop.Step(1 / 60d);
        NetworkManager.CreateClient();
        SampleHome.Open(BeAtEase);
        Loop.Advance(0.1);
        // Every start asks for the player's tribe.
        Server.Asked.Clear();
    }

    /// <summary>Nobody is hurt, the last four are just beginning to grow, and the first eight sit in the nests.</summary>
    static void BeAtEase(User player)
    {
        SeeWhatIsOn();
        foreach (var unit in player.UnitDatas)
        {
            unit.Status.Hurt = 0;
            unit.Growth = unit.Id <= 24 ? null : new Growth { LastFeeding = 60, FeedingTime = TimeManager.CurrentTime };
        }
    }

    /// <summary>No event of the day comes between.</summary>
    static void SeeWhatIsOn()
    {
        var global = Managers.Global;
        foreach (var running in DataRepository.Event.GetEventsInOngoing())
        {
            global.LocalData.SetCloseEventFace(running.Type, running.Id);
            global.LocalData.EventPromotionStart[running.Type] = TimeManager.CurrentTime;
            global.LocalData.EventPromotionShow[running.Type] = TimeZoneInfo.ConvertTime(TimeManager.CurrentTime, Device.TimeZone).Day;
        }
        global.LocalData.HasSeenPheromone = true;
        foreach (var offer in new[] { "FoodFever", "ResourceFever", nameof(Contest_Text_Popup) }) global.Session.WriteData(offer, true);
    }

    public override void Dispose()
    {
        Scenes.Declare("Splash");
        Managers.GameRestart();
        // Films outlive a restart, and the next test begins without any.
        AdService.Unload(VelkardSettings.AdSettings.AOS_RV_AdUnitID);
        AdService.Unload(VelkardSettings.AdSettings.AOS_IS_AdUnitID);
        Clock.Dispose();
        base.Dispose();
    }

    /// <summary>Lets time pass, on the calendar too.</summary>
    protected void Advance(int seconds)
    {
        for (; seconds > 0; seconds--)
        {
            Clock.Advance(TimeSpan.FromSeconds(1));
            Loop.Advance(1);
        }
    }

    /// <summary>Lets frames pass until it is so. The platform answers from other threads.</summary>
    protected static bool Comes(Func<bool> condition)
    {
        for (var patience = Stopwatch.StartNew(); !condition() && patience.Elapsed.TotalSeconds < 10;) Loop.Step(1 / 60d);
        return condition();
    }

    protected static Unit Creature(int id) => Game.Unit.GetUnit(id)!;

    /// <summary>Opens a popup and waits until it takes touches.</summary>
    protected static T Open<T>(Action<T>? fill = null) where T : UI_Popup
    {
        var popup = UI.ShowPopupUI<T>();
        fill?.Invoke(popup);
        Loop.Advance(0.4);
        return popup;
    }

    protected static SceneObject Part(Component of, string name) => of.Object.Part(name);

    protected static string TextOf(Component of, string name) => Part(of, name).GetInChildren<Label>(true)!.Text;

    protected static void Tap(Component of, string name)
    {
        Assert.True(Finger.Tap(Part(of, name)), $"{name} cannot be reached");
        Loop.Advance(0.4);
    }

    /// <summary>The words of the toast that lies on top.</summary>
    protected static string? Toast => UI.GetCurrentPopup<TextNoti_Popup>() is { } toast ? TextOf(toast, "NotiText") : null;

    protected static string Words(string key) => Managers.Global.Text.GetText(key);
}
