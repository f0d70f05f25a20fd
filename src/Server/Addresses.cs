using Newtonsoft.Json;

namespace Server;

/// <summary>Where the client finds each service, as printed when the server is ready.</summary>
public class Addresses(string root, string hub, string key, int? parent)
{
    [JsonProperty("pid")] public int ProcessId => Environment.ProcessId;

    /// <summary>The game with which the server ends.</summary>
    [JsonProperty("parent")] public int? Parent => parent;

    /// <summary>Takes version, configuration, announcements, runes, tribe servers and web pages.</summary>
    [JsonProperty("gateway")] public string Gateway => root + "/";

    [JsonProperty("api")] public string Api => root + "/api/";
    [JsonProperty("identity")] public string Identity => root + "/identity/";
    [JsonProperty("purchases")] public string Purchases => root + "/purchases/";
    [JsonProperty("reports")] public string Reports => root + "/reports";

    [JsonProperty("chat")] public string Chat => root + ChatDoor.Path;

    /// <summary>The live map of the tribes, and the pages about its fields.</summary>
    [JsonProperty("tribeHub")] public string TribeHub => hub;
    [JsonProperty("tribeWeb")] public string TribeWeb => root;

    /// <summary>The value of X-API-KEY.</summary>
    [JsonProperty("key")] public string Key => key;
}
