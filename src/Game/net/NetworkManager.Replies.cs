using System.Globalization;
using System.Net;
using System.Text;
using System.Text.RegularExpressions;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Game;

/// <summary>What an answer does: it changes the player's record, tells the caller, or ends in a notice.</summary>
public partial class NetworkManager
{
    const HttpStatusCode Refused = HttpStatusCode.ExpectationFailed;

    /// <summary>In an answer that has changed the player's record, perhaps, but holds nothing of what was asked for.</summary>
    const string GaveNothing = "\"GaveNothing\":true";

    [GeneratedRegex("(\"(?:\\w*token|email)\"\\s*:\\s*)\"[^\"]*\"", RegexOptions.IgnoreCase)]
    private static partial Regex Secrets { get; }

    void TakeReply(NetworkRequest packet, Attempt reply)
    {
        try
        {
            var text = reply.Content is [0x1f, 0x8b, _, ..] ? Util.GzipParse(reply.Content) : Encoding.UTF8.GetString(reply.Content);
            if (reply.Status == HttpStatusCode.OK) Take(packet, text, reply);
            else Refuse(packet, text, reply);
        }
        // Merging, listeners and callers all run in here. What fails in any of them leaves a record nobody can trust.
        catch (Exception failure)
        {
            UpdateUnitIdList.Clear();
            Log.Exception(failure);
            Managers.FailWithCode("I", failure.ToString(), PlaceOf(packet), BodyOf(packet));
        }
        packet.IsWaiting = false;
        IsWaitingForResponse = false;
        PrevURL = packet.Url;
        NetworkLoading.Hide();
    }

    void Take(NetworkRequest packet, string text, Attempt reply)
    {
        Say($"Result Api({reply.Content.Length}byte): {packet.Url} \n {text}");
        // What has changed may be due at this very moment, and whoever hears of it looks at the time.
        if (reply.Date is { } date) TimeManager.Instance.Synchronization(date);
        _state = reply.State;
        var isTooLate = text.Contains(GaveNothing, StringComparison.Ordinal);
        // Whoever has shown too much takes it back before the reply shows how things stand.
        if (isTooLate) packet.MissOut();
        if (text != "")
        {
            Me.Apply(text);
            UserEvent.Instance.Apply(text);
        }
        if (isTooLate) Managers.Game?.UI.ShowTextNotify("just_changed");
        else packet.Succeed(text);
        _current = null;
        Log.Info($"<color=cyan>Process Ping {(Time.RealNow - _sentAt) * 1000:F0}ms</color>");
        Managers.Global.Event.SendEvent_API(packet.Url);
    }

    void Refuse(NetworkRequest packet, string text, Attempt reply)
    {
        var status = reply.Status;
        Say($"Result Api :{packet.Url}\n{(int)status} {status}\n{text}");
        switch (status)
        {
            case HttpStatusCode.Unauthorized:
                Managers.ThrowSlackLog("Auth Error");
                Notice.Show("sign_error", Words.GetText("token_failure"), NoticeButtonType.Quit);
                break;
            case HttpStatusCode.ServiceUnavailable when EndOfMaintenance(text) is { } end:
                Notice.ShowMaintenance(end);
                break;
            case HttpStatusCode.BadGateway or HttpStatusCode.ServiceUnavailable:
                Notice.Show("maintenance",
                    $"{Words.GetText("server_unavailable_title")}\n\n\n{Words.GetText("server_unavailable_desc")}", NoticeButtonType.Quit);
                break;
            case HttpStatusCode.InsufficientStorage:
                packet.Fail(0, text);
                Notice.Show("server_error", Words.GetText("disk_full"), NoticeButtonType.Restart);
                break;
            case Refused:
                // The server's calendar may be ahead: then the screens of what has ended close by themselves.
                if (reply.Date is { } date) TimeManager.Instance.Synchronization(date);
                TakeRefusal(packet, text);
                break;
            default:
                packet.Fail(0, text);
                Notice.Show("server_error", $"{(int)status} {status}", NoticeButtonType.Quit);
                break;
        }
    }

    static DateTimeOffset? EndOfMaintenance(string text)
    {
        try
        {
            return Json.ReadObject(text)["endTime"] is { Type: JTokenType.String } end
                && DateTimeOffset.TryParse((string?)end, CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal, out var time)
                    ? time
                    : null;
        }
        catch (JsonException)
        {
            // Not our server speaks but something in front of it: closed without a date.
            return null;
        }
    }

    /// <summary>The text is a code, at times followed by a dash and an argument.</summary>
    void TakeRefusal(NetworkRequest packet, string text)
    {
        var parts = text.Split('-');
        var isCode = int.TryParse(parts[0], CultureInfo.InvariantCulture, out var code);
        if (isCode) packet.Fail(code, parts[0]);
        if (packet.onSuppress?.Invoke(code) == true || SayIfOver((NetworkErrorCode)code))
        {
            _current = null;
            if (packet.Url.Contains("hunt")) Managers.ThrowSlackError("Hunt Error", packet.Url, parts[0], "", Define.ClientUrl);
            return;
        }
        if (_retries > 0)
            Managers.ThrowSlackError("Retry Conflict\n" + parts[0], PlaceOf(packet), BodyOf(packet), "", Define.ClientUrl);
        ShowRefusal((NetworkErrorCode)code, parts[0], parts.ElementAtOrDefault(1) ?? "");
    }

    /// <summary>What was asked for in the last second of its event needs a word, and no new start of the game.</summary>
    static bool SayIfOver(NetworkErrorCode code)
    {
        if (code != NetworkErrorCode.InvalidEvent) return false;
        UI.ShowTextNotify("event_period_expired");
        return true;
    }

    static void ShowRefusal(NetworkErrorCode code, string text, string argument)
    {
        var (title, desc, button) = code switch
        {
            NetworkErrorCode.UserNotFound when NetworkOverride.IsLiveHost =>
                ("error", $"Cannot found User: {AuthManager.AuthInfo.UserId}", NoticeButtonType.Quit),
            NetworkErrorCode.UserNotFound or NetworkErrorCode.VersionNotMatched =>
                ("new_version", Words.GetText("please_update"), NoticeButtonType.Store),
            NetworkErrorCode.DuplicateLogin => ("duplicate_login", Words.GetText("duplicate_login_desc"), NoticeButtonType.Quit),
            NetworkErrorCode.BannedUser => ("", Words.GetDynamicText("banned_user", argument), NoticeButtonType.Quit),
            NetworkErrorCode.DataVersionNotMathced => ("new_version", Words.GetText("data_update"), NoticeButtonType.Restart),
            _ => ("server_error", text, NoticeButtonType.Restart),
        };
        Notice.Show(title, desc, button);
    }

    static string PlaceOf(NetworkRequest packet) => $"Prev : {PrevURL}, Cur : {packet.Url}";

    static string BodyOf(NetworkRequest packet) => WithoutSecrets(packet.Request?.ToSerialize() ?? "");

    static string WithoutSecrets(string json) => Secrets.Replace(json, "$1null");

    static void Say(string text)
    {
        if (Log.Enabled) Log.Info("[Network] " + WithoutSecrets(text));
    }
}
