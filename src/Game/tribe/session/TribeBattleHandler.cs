namespace Game;

/// <summary>The one connection to a battle server, made anew for each field.</summary>
public class TribeBattleHandler
{
    CancellationTokenSource? _cancellationTokenSource;

    /// <summary>Opens the line to a field, with the proof of who asks.</summary>
    public static Func<ServerInfo, string?, Task<IHubLine>> OpenLine { get; set; } = GrpcHubLine.Open;

    public bool IsConnected { get; private set; }

    public TribeBattleReceiver Receiver { get; } = new();

    /// <summary>Stays when the connection has ended; then every question fails.</summary>
    public ITribeGameHubSender? Sender { get; private set; }

    public async Task<bool> ConnectToServerAsync(ServerInfo serverInfo)
    {
        if (IsConnected)
        {
            VelkardLogger.Warn("HubClient is not null! Are you already connected to server?");
            return false;
        }
        try
        {
            var line = await OpenLine(serverInfo, await AuthManager.GetUserToken());
            Sender = new TribeGameHubSenderClient(line, Receiver);
            _cancellationTokenSource = new CancellationTokenSource();
            // Before the watch begins, or a line that has ended already would leave it set for ever.
            IsConnected = true;
            RegisterReconnection(Sender, _cancellationTokenSource.Token).Forget();
            return IsConnected;
        }
        catch (Exception failure)
        {
            VelkardLogger.Warn("Failed to connect to server. " + failure.Message);
            Managers.ThrowSlackError(failure.ToString(), nameof(TribeBattleHandler), nameof(ConnectToServerAsync), "", Define.TribeUrl);
            return false;
        }
    }

    /// <summary>Cleans up after a server that has dropped the line. The heartbeat notices, and connects again.</summary>
    async Task RegisterReconnection(ITribeGameHubSender connection, CancellationToken closedHere)
    {
        await connection.WaitForDisconnect();
        if (!closedHere.IsCancellationRequested && connection == Sender) await DisconnectFromServerAsync();
    }

    public async Task DisconnectFromServerAsync()
    {
        if (!IsConnected)
        {
            VelkardLogger.Info("Are you already disconnected from server?");
            return;
        }
        // At once, so that a second call has nothing left to do.
        IsConnected = false;
        Receiver.OnLeave(null);
        _cancellationTokenSource?.Cancel();
        _cancellationTokenSource?.Dispose();
        _cancellationTokenSource = null;
        var connection = Sender!;
        try
        {
            await connection.LeaveAsync();
        }
        catch (Exception failure) when (failure is IOException or TimeoutException or HubException or Grpc.Core.RpcException or InvalidOperationException)
        {
            VelkardLogger.Warn("Failed to disconnect from server. " + failure.Message);
        }
        finally
        {
            await connection.DisposeAsync();
        }
        VelkardLogger.Info("Disconnected from tribe battle server");
    }
}
