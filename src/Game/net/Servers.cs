using Newtonsoft.Json.Linq;

namespace Game;

/// <summary>Where the game's servers are. All of it is a setting, in the form in which the local server prints it.</summary>
public static class Servers
{
    /// <summary>Versions, configuration, news and web pages. Without a slash at its end, unlike the others.</summary>
    public static string Gateway { get; private set; } = "";

    public static string Api { get; private set; } = "";
    public static string StagingApi { get; private set; } = "";
    public static string DevelopmentApi { get; private set; } = "";
    public static string Identity { get; private set; } = "";
    public static string Purchases { get; private set; } = "";

    /// <summary>Opens the game API to this game.</summary>
    public static string ApiKey { get; private set; } = "";

    public static void Read(string settings)
    {
        var addresses = Json.ReadObject(settings);
        string Address(string name, string otherwise = "") => (string?)addresses[name] ?? otherwise;

        Gateway = Address("gateway").TrimEnd('/');
        Api = Address("api");
        StagingApi = Address("staging", Api);
        DevelopmentApi = Address("development", Api);
        Identity = Address("identity");
        Purchases = Address("purchases");
        ApiKey = Address("key");
        Define.ClientUrl = Address("reports");
    }
}
