using System.Collections;

namespace Game;

/// <summary>Takes work from other threads to the one that owns the game, and outlives every scene.</summary>
public class MainThreadDispatcher : Component
{
    static MainThreadDispatcher? _instance;

    public static MainThreadDispatcher Instance
    {
        get
        {
            if (_instance is { IsAlive: true }) return _instance;
            var host = new SceneObject("QuorvaneMainThreadDispatcher");
            Scenes.Keep(host);
            return host.Add<MainThreadDispatcher>();
        }
    }

    /// <summary>Hears when the game goes to the background, and when it comes back.</summary>
    public Action<bool>? OnApplicationPauseCallback { get; set; }

    /// <summary>Called once the first scene is there.</summary>
    public static void InitializeInstance() => _ = Instance;

    protected override void OnCreate()
    {
        if (_instance is { IsAlive: true }) Object.Destroy();
        else _instance = this;
    }

    protected override void OnPause(bool paused) => OnApplicationPauseCallback?.Invoke(paused);

    public static void Enqueue(Action action) => MainThread.Post(action);

    /// <summary>The routine goes on when the scene changes.</summary>
    public static void EnqueueCoroutine(IEnumerator routine) => MainThread.Post(() => Instance.StartRoutine(routine));

    /// <summary>Ends when the action has run, with its failure if there was one.</summary>
    public static Task EnqueueAsync(Action action) => MainThread.PostAsync(action);
}
