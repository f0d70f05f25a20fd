namespace Game;

/// <summary>What happens by itself when the program starts, before and right after its first scene.</summary>
public static class Startup
{
    public static void Run()
    {
        Scenes.Declare("Splash", nameof(Define.Scene.Loading), nameof(Define.Scene.Game));
        Managers.LoadInit();
        GameObserver.LoadInit();
        Velkard.LoadInit();
        Scenes.Load(0);
        MainThread.Post(AfterFirstScene);
    }

    /// <summary>
    /// What reads records is slow the first time, and the replies that bring the game home are the first. Another thread gets it
    /// ready while the window opens.
    /// </summary>
    public static void Prepare()
    {
        typeof(Startup).Assembly.GetTypes();
        var sheets = Path.Combine(Assets.Root, "data");
        new DataRepository().Apply(SheetFiles.Read(sheets));
        RuneTables.ReadFolder(Path.Combine(sheets, "runes"));
        Json.Populate([], new User());
    }

    static void AfterFirstScene()
    {
        MainThreadDispatcher.InitializeInstance();
        AuthManager.LoadInit();
        IAPManager.AfterSceneLoad();
        EventTracker.AfterSceneLoad();
        RemoteConfig.AfterSceneLoad();
    }
}
