using System.Collections;
using System.Net.Sockets;
using Newtonsoft.Json;

namespace Game;

/// <summary>Where the game's servers are. All of it is a setting.</summary>
public static class Servers
{
    /// <summary>Says where they are, in the form in which the local server prints it. Asked at each start of the game.</summary>
    public static Func<Task<string>> Source { get; set; } = () => Task.FromResult("{}");

    public static bool IsKnown => IsAddress(Gateway) && IsAddress(Api);

    static bool IsAddress(string text) => Uri.IsWellFormedUriString(text, UriKind.Absolute);

    /// <summary>Versions, configuration, news and web pages. Without a slash at its end, unlike the others.</summary>
    public static string Gateway { get; private set; } = "";

    public static string Api { get; private set; } = "";
    public static string StagingApi { get; private set; } = "";
    public static string DevelopmentApi { get; private set; } = "";

    /// <summary>Where the rune tables come from, and where those do that are still being worked on.</summary>
    public static string Runes { get; private set; } = "";
    public static string DevelopmentRunes { get; private set; } = "";
    public static string Identity { get; private set; } = "";
    public static string Purchases { get; private set; } = "";

    /// <summary>The chat, or nothing where there is none. A game that is still being worked on may have its own.</summary>
    public static string Chat { get; private set; } = "";
    public static string DevelopmentChat { get; private set; } = "";

    /// <summary>How the hosts of the battle servers end. No other host does: they are found by the two addresses below.</summary>
    public static string TribeHostSuffix { get; private set; } = ".zz";

    const int TribeHubPort = 6000;
    static Uri? _tribeHub, _tribeWeb;

    /// <summary>The page that offers new versions. The local server needs none.</summary>
    public static string Store { get; private set; } = "";

    /// <summary>Where the films of the guide to the tribe map are, or nothing as long as there are none.</summary>
    public static string Films { get; private set; } = "";

    /// <summary>The text that says why there is none, where the server of this machine knows what helps.</summary>
    public static string Trouble { get; private set; } = "";

    /// <summary>Opens the game API to this game.</summary>
    public static string ApiKey { get; private set; } = "";

    /// <summary>Afterwards the addresses are known, unless there is no server.</summary>
    public static IEnumerator Find()
    {
        var search = Source();
        yield return search;
        try
        {
            Read(search.GetAwaiter().GetResult());
        }
        catch (Exception failure) when (failure is JsonException or IOException or InvalidOperationException or ArgumentException)
        {
            Log.Warning($"No server: {failure.Message}");
            Gateway = Trouble = "";
        }
    }

    static void Read(string settings)
    {
        var addresses = Json.ReadObject(settings);
        string Address(string name, string otherwise = "") => (string?)addresses[name] ?? otherwise;

        Trouble = Address("trouble");
        if (Address("why") is { Length: > 0 } why) Log.Warning($"No server: {why}");
        Gateway = Address("gateway").TrimEnd('/');
        Api = Address("api");
        StagingApi = Address("staging", Api);
        DevelopmentApi = Address("development", Api);
        Runes = Address("runes", Gateway).TrimEnd('/');
        DevelopmentRunes = Address("developmentRunes", Runes).TrimEnd('/');
        Identity = Address("identity");
        Purchases = Address("purchases");
        Chat = Address("chat");
        DevelopmentChat = Address("developmentChat", Chat);
        Store = Address("store");
        Films = Address("films").TrimEnd('/');
        ApiKey = Address("key");
        TribeHostSuffix = Address("tribeSuffix", TribeHostSuffix);
        _tribeHub = Find("tribeHub");
        _tribeWeb = Find("tribeWeb");

        Uri? Find(string name) => Uri.TryCreate(Address(name), UriKind.Absolute, out var found) ? found : null;
        Define.ClientUrl = Address("reports");
        Define.TribeUrl = Address("tribeReports", Define.ClientUrl);
    }

    /// <summary>Whether a host is one of the battle servers, which no name service knows.</summary>
    public static bool IsTribeServer(string host) => host.EndsWith(TribeHostSuffix, StringComparison.Ordinal);

    /// <summary>Opens the way to a host. A battle server has one port for its fields' life and one for questions.</summary>
    public static async ValueTask<Stream> Dial(SocketsHttpConnectionContext context, CancellationToken cancel)
    {
        var (host, port) = (context.DnsEndPoint.Host, context.DnsEndPoint.Port);
        if (IsTribeServer(host) && (port == TribeHubPort ? _tribeHub : _tribeWeb) is { } address) (host, port) = (address.Host, address.Port);
        var socket = new Socket(SocketType.Stream, ProtocolType.Tcp) { NoDelay = true };
        try
        {
            await socket.ConnectAsync(host, port, cancel);
            return new NetworkStream(socket, ownsSocket: true);
        }
        catch
        {
            socket.Dispose();
            throw;
        }
    }
}
