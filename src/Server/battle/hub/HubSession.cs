using System.Threading.Channels;
using Grpc.Core;
using MessagePack;

namespace Server;

/// <summary>A request that the hub cannot answer.</summary>
public sealed class HubFault(string why) : Exception(why);

/// <summary>One player's connection to one field. Requests are answered in their order, the time at once.</summary>
public sealed class HubSession(BattleServer battle, string user, int field)
{
    /// <summary>Whoever reads so slowly has to come anew.</summary>
    const long MostUnread = 64 << 20;
    const int MostRequests = 200;

    static readonly Dictionary<HubMethod, Func<HubSession, int?, ReadOnlyMemory<byte>, Task<byte[]?>>> _methods = new()
    {
        [HubMethod.JoinAsync] = async (session, _, _) => HubBody.Write(await session.Battle.Join(session)),
        [HubMethod.LeaveAsync] = async (session, _, _) =>
        {
            (session.IsListening, session.HasJoined) = (false, false);
            await session.Battle.Leave(session);
            return HubBody.Write<object?>(null);
        },
        [HubMethod.GetFieldDetailsAsync] = async (session, id, _) =>
        {
            await session.Battle.Show(session, id ?? 0);
            return null;
        },
        [HubMethod.SendCommand] = async (session, _, body) =>
        {
            if (HubBody.Read<CommandUnion?>(body) is { } command) await session.Battle.Do(session, command);
            return HubBody.Write<object?>(null);
        },
        [HubMethod.GetLatesteBroadcastables] = async (session, _, body) =>
        {
            var last = HubBody.Read<ulong>(body);
            return await session.Ask((_, field) => WrittenMessages.Write(field.Broadcasts.After(last) ?? throw new HubFault("too far behind")));
        },
        [HubMethod.RequestDataAsync] = async (session, _, body) =>
        {
            var request = HubBody.Read<DataRequestUnion?>(body) ?? throw new HubFault("an unknown question");
            return await session.Ask((_, field) => HubBody.Write(FieldQueries.Answer(field, request)));
        },
        [HubMethod.GetPlayerAsync] = async (session, _, body) =>
        {
            var id = HubBody.Read<string?>(body) ?? "";
            return await session.Ask((map, field) => HubBody.Write(map.People.Find(id) is null ? null : field.ShowPlayer(id)));
        },
        [HubMethod.GetTribeInfoAsync] = async (session, _, body) =>
        {
            var id = HubBody.Read<string?>(body) ?? "";
            return await session.Ask((map, _) => HubBody.Write(map.People.FindClan(id)?.Info));
        },
        [HubMethod.GetEventUserAsync] = async (session, _, body) => HubBody.Write(await session.Battle.FindEventUser(HubBody.Read<string?>(body) ?? "")),
    };

    readonly Channel<byte[]> _answers = Channel.CreateUnbounded<byte[]>(new() { SingleReader = true });
    readonly Channel<HubFrame> _requests = Channel.CreateBounded<HubFrame>(MostRequests);
    readonly CancellationTokenSource _end = new();
    long _unread;

    public BattleServer Battle => battle;
    public string User => user;
    public int Field => @field;
    public bool HasJoined { get; set; }

    /// <summary>From the first look at the field on, the player hears what happens there.</summary>
    public bool IsListening { get; set; }

    Task<T> Ask<T>(Func<TribeMap, Field, T> question) =>
        battle.Ask(map => TribeFields.IsOpen(@field) ? question(map, map[@field]) : throw new HubFault("nobody can go there"));

    public void Send(byte[] frame)
    {
        if (Interlocked.Add(ref _unread, frame.Length) > MostUnread) _end.Cancel();
        else _answers.Writer.TryWrite(frame);
    }

    /// <summary>The game goes home and does not come back by itself.</summary>
    public void ShutDown()
    {
        IsListening = HasJoined = false;
        Send(HubFrame.Write<object?>(null, HubMethod.OnServerShutdown, null));
        _answers.Writer.TryComplete();
    }

    /// <summary>The game comes back by itself.</summary>
    public void Break()
    {
        IsListening = HasJoined = false;
        _end.Cancel();
    }

    public async Task Run(IAsyncStreamReader<byte[]> requests, IServerStreamWriter<byte[]> answers, CancellationToken aborted)
    {
        using var end = CancellationTokenSource.CreateLinkedTokenSource(aborted, _end.Token);
        await battle.Enter(this);
        var reading = Read(requests, end.Token);
        var working = Work(end.Token);
        try
        {
            await Write(answers, end.Token);
        }
        finally
        {
            await _end.CancelAsync();
            try
            {
                await Task.WhenAll(reading, working);
            }
            finally
            {
                // However it ended: nobody stays behind on the field.
                await battle.Leave(this);
            }
        }
    }

    async Task Write(IServerStreamWriter<byte[]> answers, CancellationToken end)
    {
        try
        {
            await foreach (var frame in _answers.Reader.ReadAllAsync(end))
            {
                await answers.WriteAsync(frame, end);
                Interlocked.Add(ref _unread, -frame.Length);
            }
        }
        // The player has gone.
        catch (Exception fault) when (fault is OperationCanceledException or IOException or InvalidOperationException)
        {
        }
    }

    async Task Read(IAsyncStreamReader<byte[]> requests, CancellationToken end)
    {
        try
        {
            while (await requests.MoveNext(end)) await Take(HubFrame.Read(requests.Current), end);
        }
        // The player has gone, or sends what is no message at all.
        catch (Exception fault) when (fault is OperationCanceledException or IOException or InvalidOperationException
            or MessagePackSerializationException or EndOfStreamException or OverflowException or RpcException)
        {
        }
        finally
        {
            _answers.Writer.TryComplete();
        }
    }

    /// <summary>The game takes the answer for a sign of life, so it never waits for anything.</summary>
    async Task Take(HubFrame frame, CancellationToken end)
    {
        if (frame.Method != HubMethod.GetServerTimeAsync) await _requests.Writer.WriteAsync(frame, end);
        else if (frame.MessageId is { } id) Send(HubFrame.Write(id, frame.Method, TimeManager.CurrentTime.ToUniversalTime()));
    }

    async Task Work(CancellationToken end)
    {
        try
        {
            await foreach (var frame in _requests.Reader.ReadAllAsync(end)) await Answer(frame);
        }
        catch (OperationCanceledException)
        {
            // The player has gone.
        }
    }

    async Task Answer(HubFrame frame)
    {
        try
        {
            var body = _methods.TryGetValue(frame.Method, out var method)
                ? await method(this, frame.MessageId, frame.Body)
                : throw new HubFault("no such request");
            if (body is not null && frame.MessageId is { } id) Send(HubFrame.Wrap(id, frame.Method, body));
        }
        // Whatever it was, the player hears that this request came to nothing, and can go on.
        catch (Exception fault) when (fault is not OperationCanceledException)
        {
            var status = fault is HubFault or MessagePackSerializationException ? StatusCode.InvalidArgument : StatusCode.Internal;
            if (status == StatusCode.Internal) battle.Note(frame.Method, fault);
            if (frame.MessageId is { } id)
                Send(HubFrame.Write(id, new HubError((int)status, $"{status}", fault is HubFault ? fault.Message : "the request failed")));
        }
    }
}
