using Zorvik.Chat.Constants;

namespace Game;

/// <summary>The line to the chat server.</summary>
public class ChatHubConnector : HubConnector
{
    const int Authorised = 3;

    public void Init() { }

    /// <summary>The game starts anew and will call again.</summary>
    public void Clear() => Dispose();

    /// <summary>Once the platform services are ready.</summary>
    public void InitializeConnection()
    {
        if (!Velkard.isInitialized)
        {
            Velkard.onVelkardInitialized += InitializeConnection;
            return;
        }
        if (Servers.Chat == "") return;
        VelkardLogger.Info($"Initializing ChatHubConnector connection with userId: {Me.Id}");
        Initialize(Servers.Chat, new Dictionary<string, string>
        {
            [Headers.USER_ID] = Me.Id,
            [Headers.VERIFIED] = Settings.ATT_Autho == Authorised ? "true" : "false",
        }, AuthManager.GetUserToken);
        OnHubClosed -= RetryConnectionAsync;
        OnHubClosed += RetryConnectionAsync;
        RetryConnectionAsync();
    }
}
