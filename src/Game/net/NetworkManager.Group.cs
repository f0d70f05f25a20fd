using System.Collections;

namespace Game;

/// <summary>Requests that come in quick bursts travel as one, once there has been half a second of quiet.</summary>
public partial class NetworkManager
{
    const float Quiet = 0.5f;

    readonly Dictionary<string, Queue<(RequestQueue Entry, IWaitingResponse Owner)>> _groups = [];
    readonly Dictionary<string, Routine> _groupRoutines = [];

    public static int GetGroupQueueCount(string path) => Instance._groups.TryGetValue(path, out var group) ? group.Count : 0;

    public static NetworkRequest RequestGroup(string path, UserRequest request, IWaitingResponse owner) => Instance.Park(path, request, owner);

    NetworkRequest Park(string path, UserRequest request, IWaitingResponse owner)
    {
        owner.IsWaiting = true;
        owner.OnWaitingResponse();
        var entry = new RequestQueue(new NetworkRequest(path, request), "PUT");
        if (!_groups.TryGetValue(path, out var group)) _groups[path] = group = [];
        group.Enqueue((entry, owner));

        if (_groupRoutines.TryGetValue(path, out var running)) running.Stop();
        _groupRoutines[path] = StartRoutine(SendGroup(path, group));
        return entry.Packet;
    }

    /// <summary>Each key of the common request holds the list of its members' values.</summary>
    IEnumerator SendGroup(string path, Queue<(RequestQueue Entry, IWaitingResponse Owner)> group)
    {
        yield return Wait.RealSeconds(Quiet);
        var request = new UserRequest();
        var members = group.ToList();
        group.Clear();
        foreach (var (key, value) in members.SelectMany(member => member.Entry.Packet.Request!.Body))
        {
            if (!request.Body.TryGetValue(key, out var values)) request.Body[key] = values = new List<object?>();
            ((List<object?>)values!).Add(value);
        }
        var common = Request(path, request);
        foreach (var (entry, owner) in members)
        {
            common.AddResult((ok, text) =>
            {
                if (ok)
                {
                    owner.IsWaiting = false;
                    owner.OnResponse();
                }
                entry.Packet.onResult?.Invoke(ok, text);
            });
            common.onWaiting += value => entry.Packet.IsWaiting = value;
        }
    }
}
