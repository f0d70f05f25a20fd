using System.Collections;

namespace Game;

/// <summary>One film at the advertising service, and what showing it brings in.</summary>
public record AdInfo(string UnitId, string Format, double Revenue);

/// <summary>
/// The advertising service. There is nobody here who pays: it shows short films about the game itself, with the same
/// notices as any other. Another service takes the place of this class and of nothing else.
/// </summary>
public static class AdService
{
    const float LoadSeconds = 0.5f;

    static readonly HashSet<string> _loaded = [];
    static SceneObject? _strip;

    /// <summary>Another service may say so from a thread of its own.</summary>
    public static event Action? Ready;

    public static event Action<AdInfo>? Loaded;
    public static event Action<AdInfo>? LoadFailed;
    public static event Action<AdInfo>? Rewarded;

    /// <summary>The film is over, or the player has closed it.</summary>
    public static event Action<AdInfo>? Hidden;
    public static event Action<AdInfo>? RevenuePaid;

    public static bool HasUserConsent { get; set; }
    public static bool DoNotSell { get; set; }
    public static string UserId { get; set; } = "";

    /// <summary>Ready at once: the store opens after this, and whoever is home expects it open.</summary>
    public static void Start() => Ready?.Invoke();

    public static bool IsReady(string unit) => _loaded.Contains(unit);

    public static void Load(string unit) => MainThreadDispatcher.Instance.StartRoutine(LoadFilm(unit));

    /// <summary>Nobody will see this one any more.</summary>
    public static void Unload(string unit) => _loaded.Remove(unit);

    static IEnumerator LoadFilm(string unit)
    {
        yield return Wait.RealSeconds(LoadSeconds);
        var ad = new AdInfo(unit, "", 0);
        if (!Assets.HasTemplate(nameof(AdFilm))) LoadFailed?.Invoke(ad);
        else if (_loaded.Add(unit)) Loaded?.Invoke(ad);
    }

    public static void Show(string unit, bool isRewarded)
    {
        if (!_loaded.Remove(unit)) return;
        var ad = new AdInfo(unit, isRewarded ? "REWARDED" : "INTER", 0);
        RevenuePaid?.Invoke(ad);
        Pictures.Instantiate(nameof(AdFilm))!.Get<AdFilm>()!.Play(hasEnded =>
        {
            if (hasEnded && isRewarded) Rewarded?.Invoke(ad);
            Hidden?.Invoke(ad);
        });
    }

    /// <summary>Answers whether the strip is there now.</summary>
    public static bool SetBanner(bool isShown)
    {
        if (_strip is not { IsAlive: true })
        {
            if (!isShown) return false;
            _strip = Pictures.Instantiate("AdBanner");
            if (_strip != null) Scenes.Keep(_strip);
        }
        _strip?.Active = isShown;
        return isShown && _strip != null;
    }
}
