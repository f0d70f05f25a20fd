using Zorvik.Chat.Constants;
using Zorvik.Chat.Methods;

namespace Game;

/// <summary>The line to the chat server.</summary>
public class ChatHubConnector : HubConnector
{
    const int Authorised = 3;

    static string Address => VersionValidate.Validation?.server == "dev" ? Servers.DevelopmentChat : Servers.Chat;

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
        if (Address == "") return;
        VelkardLogger.Info($"Initializing ChatHubConnector connection with userId: {Me.Id}");
        Initialize(Address, new Dictionary<string, string>
        {
            [Headers.USER_ID] = Me.Id,
            [Headers.VERIFIED] = Settings.ATT_Autho == Authorised ? "true" : "false",
        }, AuthManager.GetUserToken);
        SubscribeMethod<RemoteMessage>(Subscribe.OnRemoteMessage, MessageService.Deliver);
        OnHubClosed -= RetryConnectionAsync;
        OnHubClosed += RetryConnectionAsync;
        RetryConnectionAsync();
    }
}
