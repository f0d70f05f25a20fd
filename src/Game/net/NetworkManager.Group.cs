using System.Collections;

namespace Game;

/// <summary>Requests that come in quick bursts travel as one, once there has been half a second of quiet or something else is asked.</summary>
public partial class NetworkManager
{
    const float Quiet = 0.5f;

    readonly Dictionary<string, Queue<(RequestQueue Entry, IWaitingResponse Owner)>> _groups = [];

    /// <summary>Those that wait for quiet. After a new start of the game nobody does, and groups wait until somebody has signed in.</summary>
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
        _groupRoutines[path] = StartRoutine(SendAfterQuiet(path));
        return entry.Packet;
    }

    IEnumerator SendAfterQuiet(string path)
    {
        yield return Wait.RealSeconds(Quiet);
        _groupRoutines.Remove(path);
        SendGroup(path);
    }

    /// <summary>Whatever is asked next was tapped later, and may depend on it.</summary>
    void SendWaitingGroups()
    {
        var waiting = _groupRoutines.ToList();
        // Sending one is a request too.
        _groupRoutines.Clear();
        foreach (var (path, running) in waiting)
        {
            running.Stop();
            SendGroup(path);
        }
    }

    /// <summary>Sends what was parked when the game started again. A refusal then is no news to anybody.</summary>
    public static IEnumerator SendParked()
    {
        foreach (var path in Instance._groups.Where(group => group.Value.Count > 0).Select(group => group.Key).ToList())
            yield return Instance.SendGroup(path).OnSuppress(_ => true);
    }

    /// <summary>Somebody else plays from now on.</summary>
    public static void ForgetParked() => Instance._groups.Clear();

    /// <summary>Each key of the common request holds the list of its members' values.</summary>
    NetworkRequest SendGroup(string path)
    {
        var group = _groups[path];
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
                // The game may have started again since: nobody is there any more.
                if (owner is Component { IsAlive: false }) return;
                if (ok)
                {
                    owner.IsWaiting = false;
                    owner.OnResponse();
                }
                entry.Packet.onResult?.Invoke(ok, text);
            });
            common.onWaiting += value => entry.Packet.IsWaiting = value;
        }
        return common;
    }
}
