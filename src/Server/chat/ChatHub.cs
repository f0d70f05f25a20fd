using Microsoft.AspNetCore.SignalR;
using Zorvik.Chat.Models;

namespace Server;

/// <summary>What players ask of the chat. Each connection has one place among the whole world and one in its tribe.</summary>
public class ChatHub(ChatHall hall, Notices notices) : Hub
{
    /// <summary>Everybody on the tribe map.</summary>
    const string MapChannel = $"TribeServer-{BattleAddress.ServerName}";

    string Player => Context.UserIdentifier!;

    public override Task OnConnectedAsync()
    {
        hall.Welcome(Context.ConnectionId, Player, Context.Abort);
        return Task.CompletedTask;
    }

    public override Task OnDisconnectedAsync(Exception? exception)
    {
        hall.Leave(Context.ConnectionId);
        return Task.CompletedTask;
    }

    public bool ChangeGlobalChannel(int channel) => hall.Join(Context.ConnectionId, ChatSlot.Global,
        Enum.IsDefined((Define.ChatChannelType)channel) ? $"{channel}" : null);

    public bool ConnectToTribeChannel(string? name) => name == MapChannel
        ? hall.Join(Context.ConnectionId, ChatSlot.Global, name)
        : hall.Join(Context.ConnectionId, ChatSlot.Tribe, name is not null && hall.CardOf(Player)?.Tribe?.Id == name ? name : null);

    public Task GetLatestGlobalMessagesWithTimestamp(DateTimeOffset since) => hall.Recall(Context.ConnectionId, ChatSlot.Global, since);

    public Task GetLatestTribeMessageWithTimestamp(DateTimeOffset since) => hall.Recall(Context.ConnectionId, ChatSlot.Tribe, since);

    public Task SendGlobalChatMessage(ChatMessage line) => hall.Say(Context.ConnectionId, ChatSlot.Global, line);

    public Task SendTribeChatMessage(ChatMessage line) => hall.Say(Context.ConnectionId, ChatSlot.Tribe, line);

    public Task<bool> ReportUser(ChatReport report) => hall.Report(Player, report);

    public Task CheckMaintenanceSchedule() => notices.TellOfMaintenance(Context.ConnectionId);
}

/// <summary>The two places of a connection.</summary>
public enum ChatSlot
{
    Global, Tribe,
}
