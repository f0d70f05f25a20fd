using System.Globalization;

namespace Game;

public enum FetchStatus { NotStarted, Pending, Success, Failure }

/// <summary>The switches that come with the platform services. Until they have been fetched, the built-in values count.</summary>
public static class RemoteConfig
{
    static readonly Dictionary<string, object> DefaultValues = new()
    {
        ["MutationRateHigh"] = false,
        ["MutationRateFever"] = false,
        ["MutationRateFeverType3"] = 0,
        ["HuntUnitGroupCountLimit"] = true,
        ["SendErrorLog"] = true,
    };

    static Dictionary<string, string> _fetched = [];
    static FetchStatus _fetchStatus;

    public static Action? OnFetchSuccess { get; set; }

    public static bool IsFetched => _fetchStatus == FetchStatus.Success;

    public static void AfterSceneLoad()
    {
        if (Velkard.isInitialized) _fetchStatus = FetchStatus.NotStarted;
        else Velkard.onVelkardInitialized += AfterSceneLoad;
    }

    /// <summary>Fetches the values, unless that is under way or done. After a failure it can be tried again.</summary>
    public static async Task FetchDataAsync()
    {
        if (_fetchStatus is FetchStatus.Pending or FetchStatus.Success)
        {
            VelkardLogger.Info($"RemoteConfig: FetchDataAsync is already {_fetchStatus}");
            return;
        }
        _fetchStatus = FetchStatus.Pending;
        if (await RemoteConfigService.Fetch() is not { } values)
        {
            VelkardLogger.Warn("FetchComplete was unsuccessful");
            _fetchStatus = FetchStatus.Failure;
            return;
        }
        _fetched = values;
        _fetchStatus = FetchStatus.Success;
        VelkardLogger.Info("Remote data loaded and ready for use.");
        OnFetchSuccess?.Invoke();
    }

    public static bool GetBool(string key) => Get<bool>(key);

    public static int GetInt(string key) => Get<int>(key);

    public static float GetFloat(string key) => Get<float>(key);

    public static string? GetString(string key) => Get<string>(key);

    static T? Get<T>(string key)
    {
        if (IsFetched && _fetched.TryGetValue(key, out var text) && TryRead(text, out T? fetched)) return fetched;
        if (!IsFetched) VelkardLogger.Warn($"The remote values are not fetched yet: {key}");
        if (DefaultValues.GetValueOrDefault(key) is T value) return value;
        VelkardLogger.Error(DefaultValues.ContainsKey(key)
            ? $"You are trying to get a value for ${key} which is not {typeof(T).Name}!"
            : $"You are trying to get a value for ${key} which is not in the default values!");
        return default;
    }

    /// <summary>Operators can mistype a value; the game then plays by the built-in one.</summary>
    static bool TryRead<T>(string text, out T? value)
    {
        try
        {
            value = (T)Convert.ChangeType(text, typeof(T), CultureInfo.InvariantCulture);
            return true;
        }
        catch (Exception broken) when (broken is FormatException or OverflowException)
        {
            VelkardLogger.Error($"'{text}' is not {typeof(T).Name}");
            value = default;
            return false;
        }
    }
}
