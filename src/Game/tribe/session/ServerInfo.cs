using System.Globalization;
using Newtonsoft.Json;

namespace Game;

/// <summary>The battle servers, and where one of them keeps one of its fields.</summary>
public class ServerInfo
{
    const string FieldMark = "field-";

    /// <summary>Names, as the server gave them.</summary>
    public static List<string> ServerList { get; private set; } = [];

    /// <summary>An address with {0} in place of the server's name.</summary>
    public static string BaseUrlTemplate { get; private set; } = "";

    /// <summary>For everything that lives on the field.</summary>
    public string? GrpcUrl { get; private set; }

    /// <summary>For questions about the field.</summary>
    public string? HttpUrl { get; private set; }

    public string ServerName { get; private set; } = "";

    /// <summary>-1 for none.</summary>
    public int FieldIndex { get; private set; } = -1;

    /// <summary>Afterwards the list is known; after a failure what was known before still holds.</summary>
    public static async Task FetchServerList()
    {
        var request = await WebRequest.GetAsync($"{Servers.Gateway}/zorvik/GetTribeServeList");
        if (!request.IsSuccess)
        {
            Log.Warning("[FetchServerList] - Failed to fetch server list.");
            return;
        }
        try
        {
            Read(request.Text);
        }
        catch (Exception failure) when (failure is JsonException or ArgumentException or InvalidCastException)
        {
            Log.Warning("[FetchServerList] - Error occurred while fetching server list: " + failure.Message);
        }
    }

    /// <summary>The list comes as a text inside the reply.</summary>
    public static void Read(string reply)
    {
        var body = Json.ReadObject((string?)Json.ReadObject(reply)["body"] ?? throw new JsonException("There is no body."));
        if ((string?)body["ServerUrlTemplate"] is not { } template || body["ServerList"] is not { } names)
        {
            Log.Warning("[FetchServerList] - Invalid server list format.");
            return;
        }
        ServerList = Json.Read<List<string>>(names.ToString())!;
        // Paths behind the host belong to somebody else.
        var end = template.IndexOf(Servers.TribeHostSuffix, StringComparison.Ordinal);
        BaseUrlTemplate = end < 0 ? template : template[..(end + Servers.TribeHostSuffix.Length)];
        Log.Info($"[FetchServerList] - Fetched server list: {string.Join(", ", ServerList)} and base URL: {BaseUrlTemplate}");
    }

    static string Host(string serverName) => string.Format(CultureInfo.InvariantCulture, BaseUrlTemplate, serverName);

    public void SetUrlsFromServerFieldIndex(string serverName, int fieldIndex)
    {
        (ServerName, FieldIndex) = (serverName, fieldIndex);
        GrpcUrl = Host(serverName) + ":6000";
        HttpUrl = Host(serverName) + string.Create(CultureInfo.InvariantCulture, $":7000/{FieldMark}{fieldIndex:00}");
    }

    /// <summary>The field's address also says whose field it is: …-server.host/field-number.</summary>
    public void SetUrlsFromTargetUrl(string targetHttpUrl)
    {
        ServerName = targetHttpUrl.Split('.')[0].Split('-')[^1];
        var mark = targetHttpUrl.IndexOf(FieldMark, StringComparison.OrdinalIgnoreCase);
        if (mark >= 0)
            FieldIndex = int.TryParse(targetHttpUrl.Substring(mark + FieldMark.Length, 2), CultureInfo.InvariantCulture, out var index) ? index : -1;
        HttpUrl = targetHttpUrl;
        GrpcUrl = Host(ServerName) + ":6000";
    }
}
