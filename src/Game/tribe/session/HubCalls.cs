using Zorvik.Tribe.Battle;
using Zorvik.Tribe.Battle.Shared.Models.Unions;

namespace Game;

/// <summary>Puts what the game asks into the words of a battle server. How it gets there, others decide.</summary>
public abstract class HubCalls : ITribeGameHubSender
{
    /// <summary>A server that no longer answers holds nobody.</summary>
    static readonly TimeSpan Patience = TimeSpan.FromSeconds(30), LeavingPatience = TimeSpan.FromSeconds(3);

    protected abstract Task<TAnswer> Ask<TQuestion, TAnswer>(HubMethod method, TQuestion body, TimeSpan patience);

    public abstract ITribeGameHubSender FireAndForget();

    public abstract Task WaitForDisconnect();

    public abstract ValueTask DisposeAsync();

    Task<TAnswer> Ask<TAnswer>(HubMethod method) => Ask<object?, TAnswer>(method, null, Patience);

    Task<TAnswer> Ask<TQuestion, TAnswer>(HubMethod method, TQuestion body) => Ask<TQuestion, TAnswer>(method, body, Patience);

    public Task<FieldJoinResult?> JoinAsync() => Ask<FieldJoinResult?>(HubMethod.JoinAsync);
    public Task LeaveAsync() => Ask<object?, object?>(HubMethod.LeaveAsync, null, LeavingPatience);
    public Task<FieldDetails?> GetFieldDetailsAsync() => Ask<FieldDetails?>(HubMethod.GetFieldDetailsAsync);
    public Task<TribeInfo?> GetTribeInfoAsync(string tribeId) => Ask<string, TribeInfo?>(HubMethod.GetTribeInfoAsync, tribeId);
    public Task<Player?> GetPlayerAsync(string userId) => Ask<string, Player?>(HubMethod.GetPlayerAsync, userId);
    public Task<DataResponseUnion?> RequestDataAsync(DataRequestUnion request) =>
        Ask<DataRequestUnion, DataResponseUnion?>(HubMethod.RequestDataAsync, request);
    public Task<List<BroadcastedMessageUnion?>?> GetLatesteBroadcastables(ulong lastMessageId) =>
        Ask<ulong, List<BroadcastedMessageUnion?>?>(HubMethod.GetLatesteBroadcastables, lastMessageId);
    public Task SendCommand(CommandUnion command) => Ask<CommandUnion, object?>(HubMethod.SendCommand, command);
    public Task<DateTimeOffset> GetServerTimeAsync() => Ask<DateTimeOffset>(HubMethod.GetServerTimeAsync);
    public Task<EventUserUnion?> GetEventUserAsync(string userId) => Ask<string, EventUserUnion?>(HubMethod.GetEventUserAsync, userId);
}
