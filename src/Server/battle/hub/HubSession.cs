using System.Threading.Channels;
using Grpc.Core;
using MessagePack;

namespace Server;

/// <summary>A request that the hub cannot answer.</summary>
public sealed class HubFault(string why) : Exception(why);

/// <summary>One player's connection to one field. Requests are answered in their order, the time at once.</summary>
public sealed class HubSession(BattleServer battle, string user, int field)
{
    /// <summary>Whoever reads so slowly has to come anew. The longest answer has less than one million.</summary>
    const long MostUnread = 8 << 20;

    /// <summary>In bytes, of what is asked and of what is not read. A game that arrives asks for hundreds of names, and they are short.</summary>
    const long MostWaiting = 256 << 10, MostUnreadAnswers = 32 << 10;

    const int Order = 10, Arrival = 100;

    /// <summary>So long it may take to read that the map is closed.</summary>
    static readonly TimeSpan _farewell = TimeSpan.FromSeconds(10), _pause = TimeSpan.FromSeconds(0.1);

    /// <summary>
    /// Thousands of missed messages take a dozen megabytes until they are packed, and a full field some milliseconds in which nobody else has
    /// a turn. Many at once would hold up everybody.
    /// </summary>
    static readonly SemaphoreSlim _packing = new(1);

    static readonly Dictionary<HubMethod, Func<HubSession, int?, ReadOnlyMemory<byte>, Task<byte[]?>>> _methods = new()
    {
        [HubMethod.JoinAsync] = async (session, _, _) => HubBody.Write(await session.Battle.Join(session)),
        [HubMethod.LeaveAsync] = async (session, _, _) =>
        {
            (session.IsListening, session.HasJoined) = (false, false);
            await session.Battle.Leave(session);
            return HubBody.Write<object?>(null);
        },
        [HubMethod.GetFieldDetailsAsync] = (session, id, _) => session.Pack<byte[]?>(async () =>
        {
            await session.Battle.Show(session, id ?? 0);
            return null;
        }),
        [HubMethod.SendCommand] = async (session, _, body) =>
        {
            if (Read<CommandUnion?>(body) is { } command) await session.Battle.Do(session, command);
            return HubBody.Write<object?>(null);
        },
        [HubMethod.GetLatesteBroadcastables] = async (session, _, body) =>
        {
            var last = Read<ulong>(body);
            var (tribe, missed) = await session.Ask((map, field) =>
                (map.People.Find(session.User)?.Tribe, session.HasJoined ? field.Broadcasts.After(last) : null));
            if (missed is null) throw new HubFault("too far behind");
            return await session.Pack(() => Task.FromResult(WrittenMessages.WriteFor(tribe, missed)));
        },
        [HubMethod.RequestDataAsync] = async (session, _, body) =>
        {
            var request = Read<DataRequestUnion?>(body) ?? throw new HubFault("an unknown question");
            return await session.Ask((_, field) => HubBody.Write(FieldQueries.Answer(field, request)));
        },
        [HubMethod.GetPlayerAsync] = async (session, _, body) =>
        {
            var id = Read<string?>(body) ?? "";
            return await session.Ask((map, field) => HubBody.Write(map.People.Find(id) is null ? null : field.ShowPlayer(id)));
        },
        [HubMethod.GetTribeInfoAsync] = async (session, _, body) =>
        {
            var id = Read<string?>(body) ?? "";
            return await session.Ask((map, _) => HubBody.Write(map.People.FindClan(id)?.Info));
        },
        [HubMethod.GetEventUserAsync] = async (session, _, body) => HubBody.Write(await session.Battle.FindEventUser(HubBody.Read<string?>(body) ?? "")),
    };

    readonly Channel<byte[]> _answers = Channel.CreateUnbounded<byte[]>(new() { SingleReader = true });
    readonly Channel<HubFrame> _requests = Channel.CreateUnbounded<HubFrame>(new() { SingleReader = true });
    readonly CancellationTokenSource _end = new();
    long _unread, _waiting;
    bool _hasJoined, _isShut;

    static T Read<T>(ReadOnlyMemory<byte> body) => HubBody.Read<T>(body, BattleHub.LargestRequest);

    /// <summary>By the work that it makes. A field is full of names, and whoever comes asks for them all.</summary>
    static int PriceOf(HubMethod request) => request switch
    {
        HubMethod.RequestDataAsync or HubMethod.GetPlayerAsync or HubMethod.GetTribeInfoAsync or HubMethod.GetEventUserAsync => 1,
        HubMethod.JoinAsync or HubMethod.GetFieldDetailsAsync or HubMethod.GetLatesteBroadcastables => Arrival,
        _ => Order,
    };

    /// <summary>With what the server needs to keep it.</summary>
    static int SizeOf(HubFrame frame) => frame.Body.Length + 100;

    public BattleServer Battle => battle;
    public string User => user;
    public int Field => @field;

    /// <summary>Never again once the map was closed for it, though it may go on asking: the player may be on another field by then.</summary>
    public bool HasJoined { get => _hasJoined; set => _hasJoined = value && !_isShut; }

    /// <summary>From the first look at the field on, the player hears what happens there.</summary>
    public bool IsListening { get; set; }

    Task<T> Ask<T>(Func<TribeMap, Field, T> question) =>
        battle.Ask(map => question(map, map.Find(@field) ?? throw new HubFault("nobody can go there")));

    async Task<T> Pack<T>(Func<Task<T>> write)
    {
        await _packing.WaitAsync(_end.Token);
        try
        {
            return await write();
        }
        finally
        {
            _packing.Release();
        }
    }

    public void Send(byte[] frame)
    {
        if (Interlocked.Add(ref _unread, frame.Length) > MostUnread) _end.Cancel();
        else _answers.Writer.TryWrite(frame);
    }

    /// <summary>The game goes home and does not come back by itself.</summary>
    public void ShutDown()
    {
        _isShut = true;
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
        await battle.Wait(user, Order, end.Token);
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
            while (await requests.MoveNext(end)) Take(HubFrame.Read(requests.Current));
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

    /// <summary>The game takes the time for a sign of life, so it never waits for anything, and the line is read whatever else waits.</summary>
    void Take(HubFrame frame)
    {
        if (frame.Method == HubMethod.GetServerTimeAsync)
        {
            if (frame.MessageId is { } id) Send(HubFrame.Write(id, frame.Method, TimeManager.CurrentTime.ToUniversalTime()));
        }
        else if (Interlocked.Add(ref _waiting, SizeOf(frame)) > MostWaiting) _end.Cancel();
        else _requests.Writer.TryWrite(frame);
    }

    async Task Work(CancellationToken end)
    {
        try
        {
            await foreach (var frame in _requests.Reader.ReadAllAsync(end))
            {
                while (Interlocked.Read(ref _unread) > MostUnreadAnswers) await Task.Delay(_pause, end);
                await Answer(frame, end);
                Interlocked.Add(ref _waiting, -SizeOf(frame));
            }
        }
        catch (OperationCanceledException)
        {
            // The player has gone.
        }
    }

    async Task Answer(HubFrame frame, CancellationToken end)
    {
        try
        {
            await battle.Wait(user, PriceOf(frame.Method), end);
            var body = _methods.TryGetValue(frame.Method, out var method)
                ? await method(this, frame.MessageId, frame.Body)
                : throw new HubFault("no such request");
            if (body is not null && frame.MessageId is { } id) Send(HubFrame.Wrap(id, frame.Method, body));
        }
        // Whatever it was, the player hears that this request came to nothing, and can go on.
        catch (Exception fault) when (fault is not OperationCanceledException)
        {
            var status = fault is HubFault or MessagePackSerializationException ? StatusCode.InvalidArgument : StatusCode.Internal;
            if (status == StatusCode.Internal) battle.Note($"{frame.Method}", user, fault);
            if (frame.MessageId is { } id)
                Send(HubFrame.Write(id, new HubError((int)status, $"{status}", fault is HubFault ? fault.Message : "the request failed")));
        }
    }
}
