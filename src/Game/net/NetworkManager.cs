using System.Collections;
using System.Net;

namespace Game;

/// <summary>
/// The one line to the game server. Requests wait in a queue and travel one at a time, so the player's record changes
/// in the order in which things were asked for. A failure stops the queue until the game starts again.
/// </summary>
public partial class NetworkManager : Component
{
    const float RetryPause = 3;

    static readonly TimeSpan Patience = TimeSpan.FromSeconds(20);

    static NetworkManager? instance;
    static HttpClient? client;

    readonly Queue<RequestQueue> _requests = [];
    RequestQueue? _current;
    double _sentAt;
    int _retries;

    /// <summary>
    /// The server numbers the states of the player. This is the last one of which nothing is missing here. It goes along with each request,
    /// so that the server knows when another window, or the tribe map, has done more.
    /// </summary>
    string? _state;

    /// <summary>Counts the restarts of the game. An answer from before belongs to nobody.</summary>
    int _session;

    /// <summary>A request with everything that it needs on its way. The key tells the server that a second try is no second request.</summary>
    public record RequestQueue(NetworkRequest Packet, string Method)
    {
        public string IdempotencyKey { get; } = Guid.NewGuid().ToString();
    }

    public static NetworkManager Instance
    {
        get
        {
            if (instance is { IsAlive: true }) return instance;
            var line = new SceneObject(nameof(NetworkManager));
            Scenes.Keep(line);
            instance = line.Add<NetworkManager>();
            Pictures.Instantiate("Network UI", line);
            return instance;
        }
    }

    /// <summary>What carries requests to the server and answers back.</summary>
    public static Func<HttpMessageHandler> Carrier { get; set; } = () => new HttpClientHandler();

    public static bool IsWaitingForResponse { get; private set; }

    /// <summary>A failure that the player has been told of holds everything back until the game starts again.</summary>
    public static bool IsStopped => Instance._current != null && !IsWaitingForResponse;

    public static string APIHost => NetworkOverride.Host;

    public static int QueueCount => Instance._requests.Count;

    /// <summary>Creatures that have grown or recovered here, which the server has not heard of yet.</summary>
    public List<int> UpdateUnitIdList { get; private set; } = [];

    /// <summary>What was answered last, for reports of errors.</summary>
    public static string PrevURL { get; private set; } = "";

    /// <summary>Sends the next request to the address that holds now.</summary>
    public static void CreateClient()
    {
        client?.Dispose();
        client = new HttpClient(Carrier()) { BaseAddress = new Uri(APIHost), Timeout = Patience };
    }

    /// <summary>Forgets all requests, the one under way too. What is parked waits until somebody has signed in again.</summary>
    public static void Clear()
    {
        var line = Instance;
        foreach (var routine in line._groupRoutines.Values) routine.Stop();
        line._groupRoutines.Clear();
        line.UpdateUnitIdList.Clear();
        line._requests.Clear();
        line._current = null;
        line._session++;
        IsWaitingForResponse = false;
    }

    public static NetworkRequest Request(string path, Request request, bool ignoreTouchGuard = false)
    {
        Instance.SendWaitingGroups();
        Instance.CheckInsertUpdateUnit();
        var packet = new NetworkRequest(path, request) { IgnoreTouchGuard = ignoreTouchGuard };
        if (path == "") Instance.StartRoutine(SucceedByItself(packet));
        else
        {
            request.Stamp();
            Instance._requests.Enqueue(new RequestQueue(packet, "PUT"));
        }
        return packet;
    }

    /// <summary>Whether the same question is on its way already.</summary>
    public static bool IsAsked(string path, Request request) => Instance._requests.Append(Instance._current)
        .Any(entry => entry?.Packet.Url == path && entry.Packet.Request?.HasSameBody(request) == true);

    public static NetworkRequest Get(string path)
    {
        var packet = new NetworkRequest(path, null);
        Instance._requests.Enqueue(new RequestQueue(packet, "GET"));
        return packet;
    }

    /// <summary>There is nobody to ask yet.</summary>
    static IEnumerator SucceedByItself(NetworkRequest packet)
    {
        yield return Wait.RealSeconds(0.1);
        packet.IsWaiting = false;
        packet.Succeed("");
    }

    /// <summary>Tells the server first who has grown or recovered meanwhile, since the next request may depend on it.</summary>
    /// <returns>Null when there is nothing to tell.</returns>
    public NetworkRequest? CheckInsertUpdateUnit()
    {
        if (UpdateUnitIdList.Count == 0) return null;
        var ids = UpdateUnitIdList;
        UpdateUnitIdList = [];
        var session = _session;
        return Request("user/character-update", new UserRequest { Body = { ["ids"] = ids } }).OnResult((ok, _) =>
        {
            if (!ok && session == _session) UpdateUnitIdList = ids;
        });
    }

    protected override void OnLateUpdate()
    {
        if (_current != null || IsWaitingForResponse || !_requests.TryDequeue(out var next)) return;
        _current = next;
        _sentAt = Time.RealNow;
        _retries = 0;
        StartRoutine(Send(next));
    }

    IEnumerator Send(RequestQueue entry)
    {
        var session = _session;
        IsWaitingForResponse = true;
        NetworkLoading.Show(entry.Packet.IgnoreTouchGuard);
        // The clock was put back, and what seemed due may not be so any more.
        if (TimeManager.CurrentTime < TimeManager.Instance.syncTime) _state = "outdated";
        var json = entry.Packet.Request?.ToSerialize() ?? "";
        Say($"Send Api: {entry.Packet.Url} {json}");
        if (client == null) CreateClient();
        while (true)
        {
            var attempt = Attempt.Send(client!, entry, json, _state);
            yield return attempt;
            if (session != _session) yield break;

            if (attempt.Fault is not { } fault) TakeReply(entry.Packet, attempt);
            // A line that breaks while somebody vouches for the player is tried again like any other.
            else if (attempt.HasNoToken && fault is not HttpRequestException { StatusCode: null }) MissToken(entry.Packet, fault);
            else if (fault is OperationCanceledException) GiveUp(entry.Packet, "Canceled");
            else if (_retries < Managers.Global.Config.GetConfig<int>("RetryCount"))
            {
                _retries++;
                Say($"Result Api :{entry.Packet.Url} Retry-{_retries} \n {Messages(fault)}");
                yield return Wait.RealSeconds(RetryPause);
                if (session != _session) yield break;
                CreateClient();
                continue;
            }
            else
            {
                Managers.ReportFailure("O", Messages(fault), PlaceOf(entry.Packet), BodyOf(entry.Packet));
                GiveUp(entry.Packet, fault.ToString());
            }
            yield break;
        }
    }

    void MissToken(NetworkRequest packet, Exception fault)
    {
        Say($"No token: {Messages(fault)}");
        if (fault is HttpRequestException { StatusCode: HttpStatusCode.Unauthorized }) AuthManager.DropRefusedProof();
        packet.IsWaiting = false;
        IsWaitingForResponse = false;
        NetworkLoading.Hide();
        Notice.Show("server_error", Words.GetText("token_error"), NoticeButtonType.Restart);
    }

    /// <summary>The request stays the current one, so nothing follows it until the player starts again.</summary>
    void GiveUp(NetworkRequest packet, string reason)
    {
        Say($"Result Api :{packet.Url} {reason}");
        packet.Fail(0, reason);
        packet.IsWaiting = false;
        IsWaitingForResponse = false;
        NetworkLoading.ShowConnectionPopup();
    }

    static string Messages(Exception fault)
    {
        var text = fault.Message + "\n";
        for (var inner = fault.InnerException; inner != null; inner = inner.InnerException) text += inner.Message + "\n";
        return text;
    }
}
