using System.Text;
using Newtonsoft.Json;

namespace Game;

/// <summary>How failures reach the player, as a short code, and the developers, as a message in their team chat.</summary>
public partial class Managers
{
    const int LongestError = 500;

    static readonly JsonSerializerSettings WithoutNulls = new() { NullValueHandling = NullValueHandling.Ignore };

    public class SlackMessage(params List<SlackBlock> blocks)
    {
        public string channel { get; } = "zorvik_client_error";
        public string username { get; } = "Zorvik-Client-Bot";
        public string text { get; } = "Client Error";
        public List<SlackBlock> blocks { get; } = blocks;
    }

    public class SlackBlock
    {
        public string type { get; init; } = "divider";
        public SlackText? text { get; init; }

        public static SlackBlock Section(string content) => new() { type = "section", text = new SlackText { text = content } };
    }

    public class SlackText
    {
        public string type { get; } = "mrkdwn";
        public string text { get; init; } = "";
    }

    static string Sender => $"*UserId* - {AuthManager.AuthInfo.UserId} *Name* - {Me.UserName} *Version* - {Define.VersionCode}";

    /// <summary>Reports a failure, shows its code and lets the player start again.</summary>
    public static void FailWithCode(string area, string error, string place = "", string body = "") =>
        Notice.Show("error", "Code - " + ReportFailure(area, error, place, body), NoticeButtonType.Restart);

    /// <summary>Reports a failure under a code, which begins with the letter of its area.</summary>
    public static string ReportFailure(string area, string error, string place, string body = "")
    {
        var code = area + Util.GenerateRandomString(6);
        ThrowSlackError(error, place, body, code, Define.ClientUrl);
        return code;
    }

    /// <summary>Sends a report and forgets it. No text may hold a token, a password or a key.</summary>
    public static void ThrowSlackError(string error, string url, string body, string code, string webhook)
    {
        if (error.Length > LongestError) error = error[..LongestError] + "\n...(truncated)";
        Report(webhook, () => new SlackMessage(
            SlackBlock.Section("*Client Error* - " + code), SlackBlock.Section(Sender), new SlackBlock(),
            SlackBlock.Section("*URL* - " + url), SlackBlock.Section("*Body* - " + body), new SlackBlock(),
            SlackBlock.Section($"```{error}```")));
    }

    public static void ThrowSlackLog(string log) =>
        Report(Define.ClientUrl, () => new SlackMessage(SlackBlock.Section(Sender), SlackBlock.Section($"```{log}```")));

    static void Report(string webhook, Func<SlackMessage> message)
    {
        if (webhook == "" || !RemoteConfig.GetBool("SendErrorLog")) return;
        Send(webhook, message).Forget();
    }

    static async Task Send(string webhook, Func<SlackMessage> message)
    {
        var json = JsonConvert.SerializeObject(message(), WithoutNulls);
        Log.Info(json);
        using var client = new HttpClient(new HttpClientHandler { UseProxy = false });
        try
        {
            using var reply = await client.PostAsync(webhook, new StringContent(json, Encoding.UTF8, "application/json"));
            if (!reply.IsSuccessStatusCode)
                VelkardLogger.Info($"Failed to send slack notice: {reply.StatusCode}, {await reply.Content.ReadAsStringAsync()}");
        }
        catch (Exception failure) when (failure is HttpRequestException or OperationCanceledException)
        {
            VelkardLogger.Info($"Failed to send slack notice: {failure.Message}");
        }
    }
}
