using System.Collections.Concurrent;
using Grpc.Core;
using Grpc.Net.Client;
using Zorvik.Tribe.Battle;
using Zorvik.Tribe.Battle.Shared.Models;
using Zorvik.Tribe.Battle.Shared.Models.Unions;

namespace Server.Tests;

/// <summary>Somebody on a field over the real line, who asks what no game would ask.</summary>
sealed class FieldGuest : IAsyncDisposable
{
    static readonly Marshaller<byte[]> _raw = Marshallers.Create(bytes => bytes, bytes => bytes);
    static readonly Method<byte[], byte[]> _connect = new(MethodType.DuplexStreaming, "ITribeGameHubSender", "Connect", _raw, _raw);

    readonly GrpcChannel _channel;
    readonly AsyncDuplexStreamingCall<byte[], byte[]> _call;
    readonly ConcurrentDictionary<int, TaskCompletionSource<HubFrame>> _questions = [];
    readonly SemaphoreSlim _writing = new(1);
    int _last;

    /// <summary>All that came without a question.</summary>
    public ConcurrentQueue<HubFrame> Pushes { get; } = [];

    /// <summary>Ends with the line.</summary>
    public Task Reading { get; }

    public FieldGuest(TestServer server, string token, string field)
    {
        _channel = GrpcChannel.ForAddress((string)server.Addresses["tribeHub"]!, new() { MaxReceiveMessageSize = null });
        _call = _channel.CreateCallInvoker()
            .AsyncDuplexStreamingCall(_connect, null, new CallOptions(new Metadata { { "authorization", token }, { "fieldindex", field } }));
        Reading = Read();
    }

    public static async Task<FieldGuest> Join(TestServer server, TestPlayer player, int field)
    {
        var guest = new FieldGuest(server, player.Token, $"{field:00}");
        Assert.NotNull(await guest.Ask<FieldJoinResult?>(HubMethod.JoinAsync));
        return guest;
    }

    async Task Read()
    {
        try
        {
            while (await _call.ResponseStream.MoveNext(CancellationToken.None))
            {
                var frame = HubFrame.Read(_call.ResponseStream.Current);
                if (frame.MessageId is { } id) _questions[id].TrySetResult(frame);
                else Pushes.Enqueue(frame);
            }
        }
        finally
        {
            foreach (var question in _questions.Values) question.TrySetException(new IOException("the line has ended"));
        }
    }

    public async Task Send(byte[] message)
    {
        await _writing.WaitAsync();
        try
        {
            await _call.RequestStream.WriteAsync(message);
        }
        finally
        {
            _writing.Release();
        }
    }

    public async Task<HubFrame> Ask(HubMethod method, byte[] body)
    {
        var id = Interlocked.Increment(ref _last);
        var question = _questions[id] = new(TaskCreationOptions.RunContinuationsAsynchronously);
        await Send(HubFrame.Wrap(id, method, body));
        return await question.Task.WaitAsync(TimeSpan.FromMinutes(1));
    }

    public async Task<T> Ask<T>(HubMethod method, object? body = null) =>
        await Ask(method, HubBody.Write(body)) is { Error: null } frame ? HubBody.Read<T>(frame.Body) : throw new InvalidOperationException($"{method} failed");

    public async Task Do(CommandUnion command) => await Ask(HubMethod.SendCommand, HubBody.Write(command));

    public async ValueTask DisposeAsync()
    {
        _call.Dispose();
        _channel.Dispose();
        await Task.WhenAny(Reading);
    }
}
