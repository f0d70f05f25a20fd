using System.Globalization;
using Grpc.AspNetCore.Server.Model;
using Grpc.Core;
using Microsoft.Extensions.DependencyInjection;

namespace Server;

/// <summary>Where the game's connections to the tribe map arrive: one call for each, with plain bytes in both directions.</summary>
public sealed class BattleHub(BattleServer battle, Archive archive, Tokens tokens)
{
    /// <summary>A notice has four thousand bytes, and is the longest that a game sends.</summary>
    const int LargestRequest = 1 << 14;

    static readonly Marshaller<byte[]> _raw = Marshallers.Create(bytes => bytes, bytes => bytes);

    public static void AddTo(IServiceCollection services, Func<BattleHub> hub)
    {
        services.AddSingleton(_ => hub());
        services.AddGrpc(options => (options.MaxReceiveMessageSize, options.MaxSendMessageSize) = (LargestRequest, null));
        services.AddSingleton<IServiceMethodProvider<BattleHub>, Methods>();
    }

    sealed class Methods : IServiceMethodProvider<BattleHub>
    {
        public void OnServiceMethodDiscovery(ServiceMethodProviderContext<BattleHub> context) => context.AddDuplexStreamingMethod(
            new Method<byte[], byte[]>(MethodType.DuplexStreaming, "ITribeGameHubSender", "Connect", _raw, _raw), [],
            (hub, requests, answers, call) => hub.Connect(requests, answers, call));
    }

    async Task Connect(IAsyncStreamReader<byte[]> requests, IServerStreamWriter<byte[]> answers, ServerCallContext call)
    {
        var identity = tokens.Check($"Bearer {call.RequestHeaders.GetValue("authorization")}");
        if (identity is null || archive.Players.FindOf(identity) is not { Ban: 0 } player)
            throw new RpcException(new(StatusCode.Unauthenticated, "no such player"));
        if (!int.TryParse(call.RequestHeaders.GetValue("fieldindex"), NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var field))
            throw new RpcException(new(StatusCode.InvalidArgument, "no such field"));
        // The game knows by this that it has been let in.
        await call.WriteResponseHeadersAsync(new() { { "hub", "1" } });
        await new HubSession(battle, player.Player.Id, field).Run(requests, answers, call.CancellationToken);
    }
}
