using System.Collections;
using Newtonsoft.Json;

namespace Game;

/// <summary>The services that every feature reaches: those of the whole run, and those of the game scene.</summary>
public partial class Managers : SingletonStatic<Managers>
{
    /// <summary>Poses a second, unless a crowded mode asks for fewer.</summary>
    const float AnimationRate = 60;

    public static GlobalManagers Global { get; private set; } = null!;

    /// <summary>None until the game scene opens, and again after a restart.</summary>
    public static GameManagers? Game { get => field is { Root.IsAlive: true } ? field : null; private set; }

    static Managers() => ListenToStore();

    /// <summary>Called when the program loads, before the first scene.</summary>
    public static void LoadInit() => _ = Instance;

    protected override void OnCreate()
    {
        Log.Enabled = false;
        (DataLog.Error, DataLog.Info) = (Log.Error, Log.Info);
        Game = null;
        Global = new GlobalManagers();
        Global.Init();
        // Whatever else has a layer takes its number.
        Layers.Declare("Default", "UI", "TribeLayer2", "TribeLayer3", "TribeLayer4");
        ChangeGraphicQuality();
        Animator.MaxRate = AnimationRate;
        JsonConvert.DefaultSettings = () => new JsonSerializerSettings();
        ListenToBus();
        StartRoutine(CheckAndDependenciesAsync());
    }

    protected override void OnUpdate() => LocalDataSave();

    void ListenToBus()
    {
        this.SetListener(GameObserverType.Game.GRAPHIC_QUALITY, ChangeGraphicQuality);
        this.SetListener(GameObserverType.Data.IapCounter, Global.Event.SendAttributionEventFirstPurchase);
    }

    static IEnumerator CheckAndDependenciesAsync()
    {
        while (!EventTracker.IsInitialized || Scenes.Current != nameof(Define.Scene.Game)) yield return null;
        if (Global.Config.GetConfig<bool>("OnDeviceConversion") && Prefs.GetString("AuthEmail") is { Length: > 0 } mail)
            EventTracker.InitiateOnDeviceConversion(mail);
    }

    public static void ChangeGraphicQuality() =>
        Time.TargetRate = Global.LocalData.GraphicQuality switch { 2 => 60, 1 => 50, _ => 40 };

    public static void LocalDataSave()
    {
        if (!Global.LocalData.IsSave) return;
        Prefs.Save();
        Global.LocalData.IsSave = false;
    }

    public static void CreateGameManagers()
    {
        if (Game != null) return;
        var managers = new GameManagers();
        Game = managers;
        managers.Init();
        managers.Game.Mode.ShowHud();
    }

    /// <summary>Starts the game again in the same process, from the splash on.</summary>
    public static void GameRestart()
    {
        Scenes.Load(0);
        Scenes.Freeze();
        Global.Clear();
        Game?.Destroy();
        Game = null;
        GameObserver.Clear();
        // The bus is empty now, and the services of the run still want to hear.
        Instance.ListenToBus();
        Animator.MaxRate = AnimationRate;
        TimeManager.Resume();
        NetworkLoading.CloseConnectionPopup();
        NetworkLoading.Hide();
        NetworkLoading.HideTribe();
        NetworkLoading.HideNormal();
        NetworkManager.Clear();
        AuthManager.ResetEvent();
        UserEvent.Reset();
    }
}
