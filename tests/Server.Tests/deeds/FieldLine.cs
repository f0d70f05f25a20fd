using System.Collections.Concurrent;
using System.Threading.Channels;
using Grpc.Core;

namespace Server.Tests;

/// <summary>Somebody's line to a field, without a network. What is told there is followed from the first look on.</summary>
sealed class FieldLine : IAsyncStreamReader<byte[]>, IServerStreamWriter<byte[]>
{
    const int Remembered = 60;

    readonly Channel<byte[]> _requests = Channel.CreateUnbounded<byte[]>();
    readonly ConcurrentDictionary<int, TaskCompletionSource<HubFrame>> _questions = [];
    readonly Queue<BroadcastedMessageUnion?> _heard = [];
    readonly Task _running;
    Onlooker? _onlooker;
    string? _fault, _difference;
    UserErrorType? _refusal;
    int _last;

    public int Field { get; }

    /// <summary>A report has come.</summary>
    public event Action? Reported;

    /// <summary>The server has sent the player home.</summary>
    public bool IsOver { get; private set; }

    FieldLine(BattleServer battle, string user, int field)
    {
        Field = field;
        _running = new HubSession(battle, user, field).Run(this, this, default);
    }

    public static async Task<FieldLine> Join(BattleServer battle, string user, int field)
    {
        var line = new FieldLine(battle, user, field);
        await line.Ask(HubMethod.JoinAsync, HubBody.Write<object?>(null));
        await line.Look();
        return line;
    }

    // --- What the server sees of it

    public byte[] Current { get; private set; } = [];

    public WriteOptions? WriteOptions { get; set; }

    public async Task<bool> MoveNext(CancellationToken end)
    {
        if (!await _requests.Reader.WaitToReadAsync(end) || !_requests.Reader.TryRead(out var request)) return false;
        Current = request;
        return true;
    }

    public Task WriteAsync(byte[] message, CancellationToken end) => WriteAsync(message);

    public Task WriteAsync(byte[] message)
    {
        var frame = HubFrame.Read(message);
        if (frame.MessageId is { } id)
        {
            if (frame is { Method: HubMethod.GetFieldDetailsAsync, Error: null }) See(HubBody.Read<FieldDetails>(frame.Body));
            if (_questions.Remove(id, out var question)) question.SetResult(frame);
        }
        else if (frame.Method == HubMethod.OnServerShutdown) IsOver = true;
        else if (frame.Method == HubMethod.OnErrorMessage) _refusal = HubBody.Read<UserErrorMessage>(frame.Body).ErrorType;
        else if (frame.Method == HubMethod.OnFieldInboxMessage) Reported?.Invoke();
        else if (frame.Method == HubMethod.OnBroadcastMessages) Hear(HubBody.Read<BroadcastedMessageUnion?[]>(frame.Body));
        return Task.CompletedTask;
    }

    void Hear(BroadcastedMessageUnion?[] news)
    {
        foreach (var message in news) _heard.Enqueue(message);
        while (_heard.Count > Remembered) _heard.Dequeue();
        Note(() => _onlooker?.Hear(news));
    }

    /// <summary>At once, since the next news may follow before whoever asked goes on.</summary>
    void See(FieldDetails field) => Note(() =>
    {
        _difference = _onlooker?.Compare(field);
        _onlooker = new(field);
    });

    /// <summary>The server would only think that the line has broken.</summary>
    void Note(Action act)
    {
        if (_fault is not null) return;
        try
        {
            act();
        }
        catch (Exception fault)
        {
            _fault = fault.Message;
        }
    }

    // --- What the player does

    /// <summary>Empty when the line has ended.</summary>
    async Task<ReadOnlyMemory<byte>> Ask(HubMethod method, byte[] body)
    {
        var question = _questions[++_last] = new(TaskCreationOptions.RunContinuationsAsynchronously);
        _requests.Writer.TryWrite(HubFrame.Wrap(_last, method, body));
        if (await Task.WhenAny(question.Task, _running) == question.Task)
            return await question.Task is { Error: null } frame ? frame.Body : throw new InvalidOperationException($"{method}: {(await question.Task).Error}");
        await _running;
        IsOver = true;
        return default;
    }

    /// <summary>Says why it was refused; null when it was carried out.</summary>
    public async Task<UserErrorType?> Do(CommandUnion command)
    {
        _refusal = null;
        await Ask(HubMethod.SendCommand, HubBody.Write(command));
        return _refusal;
    }

    /// <summary>The first difference between the field and what was heard of it.</summary>
    public async Task<string?> Look()
    {
        await Ask(HubMethod.GetFieldDetailsAsync, HubBody.Write<object?>(null));
        var difference = _fault ?? _difference;
        return difference is null ? null : $"{difference}\n{string.Join('\n', _heard.Select(message => Ideas.Describe(message!)))}";
    }

    public async Task Leave()
    {
        _requests.Writer.Complete();
        await _running;
    }
}
