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

    static void AfterFirstScene()
    {
        MainThreadDispatcher.InitializeInstance();
        AuthManager.LoadInit();
        IAPManager.AfterSceneLoad();
        EventTracker.AfterSceneLoad();
        RemoteConfig.AfterSceneLoad();
    }
}
