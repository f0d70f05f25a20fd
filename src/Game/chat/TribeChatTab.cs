using Zorvik.Chat.Methods;
using Zorvik.Chat.Models;

namespace Game;

/// <summary>What the members of the tribe say among themselves.</summary>
public class TribeChatTab : BaseChatTab
{
    protected override ChatType Type => ChatType.TRIBE;

    protected override (SubscribeMethod, InvokeMethod, InvokeMethod) Methods =>
        (Subscribe.OnTribeChatMessage, Invokeable.GetLatestTribeMessageWithTimestamp, Invokeable.SendTribeChatMessage);

    protected override Task<(bool, bool)> JoinChannel() =>
        Hub.InvokeMethodForResultAsync<bool, string>(Invokeable.ConnectToTribeChannel, Me.TribeId ?? "");
}

/// <summary>What everybody on the same tribe map says.</summary>
public class TribeServerChatTab : TribeChatTab
{
    /// <summary>The one that the player's field stands on.</summary>
    public static string ServerName =>
        Services.Tribe.CurrentServerInfo.ServerName is { Length: > 0 } name ? name : ServerInfo.ServerList.FirstOrDefault() ?? "001";

    protected override ChatType Type => ChatType.TRIBESERVER;

    protected override (SubscribeMethod, InvokeMethod, InvokeMethod) Methods =>
        (Subscribe.OnGlobalChatMessage, Invokeable.GetLatestGlobalMessagesWithTimestamp, Invokeable.SendGlobalChatMessage);

    protected override Task<(bool, bool)> JoinChannel() =>
        Hub.InvokeMethodForResultAsync<bool, string>(Invokeable.ConnectToTribeChannel, $"TribeServer-{ServerName}");

    /// <summary>Strangers talk here as in the global chat.</summary>
    protected override void Receive(ChatMessage chatMessage)
    {
        if (!Services.Chat.GlobalChat.IsBlocked(chatMessage)) base.Receive(chatMessage);
    }
}
