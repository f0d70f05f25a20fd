using System.Collections.Concurrent;
using Zorvik.Tribe.Battle;
using Zorvik.Tribe.Battle.Shared.Models.Event;
using Zorvik.Tribe.Battle.Shared.Models.Unions;
using Zorvik.Tribe.Battle.Shared.Models.V2.Messages;

namespace Game;

/// <summary>
/// One connection to a battle server. Messages are decoded on the thread that reads the line; what the server tells reaches
/// the receiver in its order and on the thread that has connected.
/// </summary>
public sealed class TribeGameHubSenderClient : HubCalls
{
    static readonly Dictionary<HubMethod, Func<ReadOnlyMemory<byte>, Action<ITribeGameHubReceiver>>> Pushes = new()
    {
        [HubMethod.OnInitialize] = Push<ulong>((receiver, id) => receiver.OnInitialize(id)),
        [HubMethod.OnLeave] = Push<Player?>((receiver, player) => receiver.OnLeave(player)),
        [HubMethod.OnErrorMessage] = Push<UserErrorMessage?>((receiver, error) => receiver.OnErrorMessage(error)),
        [HubMethod.OnFieldInboxMessage] = Push<FieldInboxMessage?>((receiver, report) => receiver.OnFieldInboxMessage(report)),
        [HubMethod.OnBaseKickMessage] = Push<PlayerBaseKickMessage?>((receiver, move) => receiver.OnBaseKickMessage(move)),
        [HubMethod.OnUserInventoryUpdateMessage] = Push<UserInventoryUpdateMessage?>((receiver, goods) => receiver.OnUserInventoryUpdateMessage(goods)),
        [HubMethod.OnBroadcastMessages] = Push<BroadcastedMessageUnion?[]?>((receiver, messages) => receiver.OnBroadcastMessages(messages)),
        [HubMethod.OnEventUserUpdateMessage] = Push<EventUserUpdateMessage?>((receiver, points) => receiver.OnEventUserUpdateMessage(points)),
        [HubMethod.OnServerShutdown] = Push<object?>((receiver, _) => receiver.OnServerShutdown()),
    };

    readonly IHubLine _line;
    readonly ITribeGameHubReceiver _receiver;
    readonly SynchronizationContext _home = SynchronizationContext.Current ?? throw new InvalidOperationException("Nobody is there to hear the server.");
    readonly ConcurrentDictionary<int, IQuestion> _questions = [];
    readonly Task _reading;
    int _lastQuestion;

    /// <summary>Why there will be no more answers.</summary>
    volatile Exception? _end;

    public TribeGameHubSenderClient(IHubLine line, ITribeGameHubReceiver receiver)
    {
        (_line, _receiver) = (line, receiver);
        _reading = Task.Run(ReadAll);
    }

    static Func<ReadOnlyMemory<byte>, Action<ITribeGameHubReceiver>> Push<T>(Action<ITribeGameHubReceiver, T> tell) => body =>
    {
        var message = HubBody.Read<T>(body);
        return receiver => tell(receiver, message);
    };

    // --- Questions

    interface IQuestion
    {
        void OnResponseEvent(HubFrame frame);
        void Fail(Exception why);
    }

    sealed class Question<T>(HubMethod method) : IQuestion
    {
        readonly TaskCompletionSource<T> _answer = new(TaskCreationOptions.RunContinuationsAsynchronously);

        public Task<T> Task => _answer.Task;

        public void OnResponseEvent(HubFrame frame)
        {
            if (frame.Error is { } error)
                Fail(new HubException(error.Status, string.IsNullOrWhiteSpace(error.Message) ? error.Detail : $"{error.Detail}\n{error.Message}"));
            else if (frame.Method != method) Fail(new InvalidDataException($"{method} was answered as {frame.Method}"));
            else _answer.TrySetResult(HubBody.Read<T>(frame.Body));
        }

        public void Fail(Exception why) => _answer.TrySetException(why);
    }

    protected override async Task<TAnswer> Ask<TQuestion, TAnswer>(HubMethod method, TQuestion body, TimeSpan patience)
    {
        var question = new Question<TAnswer>(method);
        var id = Interlocked.Increment(ref _lastQuestion);
        // Known before it leaves, or the answer could be quicker.
        _questions[id] = question;
        try
        {
            if (_end is { } end) throw new IOException("The line to the battle server has ended.", end);
            await _line.Send(HubFrame.Write(id, method, body)).WaitAsync(patience);
            return await question.Task.WaitAsync(patience);
        }
        finally
        {
            _questions.TryRemove(id, out _);
        }
    }

    public override ITribeGameHubSender FireAndForget() => new FireAndForgetClient(this);

    /// <summary>The same line for those who wait for no answer.</summary>
    sealed class FireAndForgetClient(TribeGameHubSenderClient parent) : HubCalls
    {
        protected override async Task<TAnswer> Ask<TQuestion, TAnswer>(HubMethod method, TQuestion body, TimeSpan patience)
        {
            await parent._line.Send(HubFrame.Write(null, method, body));
            return default!;
        }

        public override ITribeGameHubSender FireAndForget() => this;

        public override Task WaitForDisconnect() => throw new NotSupportedException("Only the connection itself can be watched.");

        public override ValueTask DisposeAsync() => throw new NotSupportedException("Only the connection itself can be closed.");
    }

    // --- What comes

    async Task ReadAll()
    {
        Exception end = new EndOfStreamException("The battle server has ended the line.");
        try
        {
            while (await _line.Read() is { } message) Take(message);
        }
        catch (Exception failure) when (failure is IOException or Grpc.Core.RpcException or ObjectDisposedException or OperationCanceledException)
        {
            end = failure;
        }
        _end = end;
        foreach (var question in _questions.Values) question.Fail(end);
    }

    /// <summary>A message that cannot be read is passed over: the line itself is sound.</summary>
    void Take(byte[] message)
    {
        IQuestion? question = null;
        HubFrame frame = default;
        try
        {
            frame = HubFrame.Read(message);
            if (frame.MessageId is { } id)
            {
                if (_questions.TryGetValue(id, out question)) question.OnResponseEvent(frame);
            }
            else OnBroadcastEvent(frame);
        }
        // There are as many ways to fail as kinds of values, and none of them is worth the line.
        catch (Exception failure)
        {
            Log.Warning($"The battle server sent something unreadable: {failure.GetBaseException().Message}");
            if (question != null) question.Fail(new IOException("The answer could not be read.", failure));
            else if (frame.Method == HubMethod.OnBroadcastMessages) Tell(receiver => receiver.OnBroadcastMessages(null));
        }
    }

    void OnBroadcastEvent(HubFrame frame)
    {
        if (Pushes.TryGetValue(frame.Method, out var read)) Tell(read(frame.Body));
    }

    void Tell(Action<ITribeGameHubReceiver> news) => _home.Post(_ =>
    {
        if (_receiver.IsThere) news(_receiver);
    }, null);

    public override async Task WaitForDisconnect() => await _reading;

    public override async ValueTask DisposeAsync()
    {
        await _line.DisposeAsync();
        await _reading;
    }
}

/// <summary>The battle server could not answer.</summary>
public sealed class HubException(int status, string text) : Exception(text)
{
    public int Status { get; } = status;
}
