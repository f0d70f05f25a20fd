using System.Globalization;
using Grpc.Core;
using Grpc.Net.Client;

namespace Game;

/// <summary>A line to a battle server: one call that stays open, over HTTP/2.</summary>
public sealed class GrpcHubLine : IHubLine
{
    static readonly Marshaller<byte[]> Raw = Marshallers.Create(bytes => bytes, bytes => bytes);
    static readonly Method<byte[], byte[]> Connect = new(MethodType.DuplexStreaming, nameof(ITribeGameHubSender), "Connect", Raw, Raw);

    /// <summary>How long a refusal may take to follow an opened call.</summary>
    static readonly TimeSpan RefusalDelay = TimeSpan.FromSeconds(1);

    /// <summary>A frozen server takes a call and says nothing.</summary>
    static readonly TimeSpan Patience = TimeSpan.FromSeconds(6);

    readonly GrpcChannel _channel;
    readonly AsyncDuplexStreamingCall<byte[], byte[]> _call;
    readonly SemaphoreSlim _writing = new(1);

    GrpcHubLine(GrpcChannel channel, AsyncDuplexStreamingCall<byte[], byte[]> call) => (_channel, _call) = (channel, call);

    /// <summary>The token goes as it is, without a word in front.</summary>
    public static async Task<IHubLine> Open(ServerInfo server, string? token)
    {
        var channel = GrpcChannel.ForAddress(server.GrpcUrl!, new GrpcChannelOptions
        {
            HttpHandler = new SocketsHttpHandler { ConnectCallback = Servers.Dial, UseProxy = false },
            DisposeHttpClient = true,
            MaxReceiveMessageSize = null,
        });
        var headers = new Metadata
        {
            { "Authorization", token ?? "" },
            { "FieldIndex", server.FieldIndex.ToString("00", CultureInfo.InvariantCulture) },
        };
        using var silence = new CancellationTokenSource(Patience);
        var call = channel.CreateCallInvoker().AsyncDuplexStreamingCall(Connect, null, new CallOptions(headers, cancellationToken: silence.Token));
        var line = new GrpcHubLine(channel, call);
        try
        {
            var answer = await call.ResponseHeadersAsync;
            silence.CancelAfter(Timeout.InfiniteTimeSpan);
            if (answer.GetValue("hub") == null) await line.ThrowIfRefused();
            return line;
        }
        catch
        {
            await line.DisposeAsync();
            throw;
        }
    }

    /// <summary>A refused call opens like any other and says so a moment later.</summary>
    async Task ThrowIfRefused()
    {
        for (var waited = TimeSpan.Zero; waited < RefusalDelay; waited += TimeSpan.FromMilliseconds(50))
        {
            await Task.Delay(50);
            Grpc.Core.Status status;
            try
            {
                status = _call.GetStatus();
            }
            catch (InvalidOperationException)
            {
                // There is none yet.
                continue;
            }
            throw new RpcException(status);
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

    public async Task<byte[]?> Read() => await _call.ResponseStream.MoveNext(CancellationToken.None) ? _call.ResponseStream.Current : null;

    public ValueTask DisposeAsync()
    {
        _call.Dispose();
        _channel.Dispose();
        return ValueTask.CompletedTask;
    }
}
