namespace Game;

/// <summary>Which of the game's servers this version plays on.</summary>
public class NetworkOverride : Component
{
    static NetworkOverride? instance;

    /// <summary>A fixed test account. With one, the player that signs up is not remembered.</summary>
    public string loginId { get; set; } = "";

    public static string LoginId => instance is { IsAlive: true } ? instance.loginId : "";

    public static string Host => VersionValidate.Validation?.server switch
    {
        "dev" => Servers.DevelopmentApi,
        "staging" => Servers.StagingApi,
        _ => Servers.Api,
    };

    public static bool IsLiveHost => Host == Servers.Api;

    protected override void OnCreate()
    {
        if (instance is { IsAlive: true })
        {
            Object.Destroy();
            return;
        }
        instance = this;
        Scenes.Keep(Object);
    }
}
