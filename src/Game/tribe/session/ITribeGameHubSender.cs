using Zorvik.Tribe.Battle.Shared.Models.Unions;

namespace Game;

/// <summary>What the game asks of a battle server. The names travel as numbers made of them, so they stay as they are.</summary>
public interface ITribeGameHubSender : IAsyncDisposable
{
    /// <summary>Null when the field does not take the player.</summary>
    Task<FieldJoinResult?> JoinAsync();
    Task LeaveAsync();
    Task<FieldDetails?> GetFieldDetailsAsync();
    Task<TribeInfo?> GetTribeInfoAsync(string tribeId);
    Task<Player?> GetPlayerAsync(string userId);
    Task<DataResponseUnion?> RequestDataAsync(DataRequestUnion request);

    /// <summary>All that was broadcast after the message with this id.</summary>
    Task<List<BroadcastedMessageUnion?>?> GetLatesteBroadcastables(ulong lastMessageId);

    /// <summary>A refusal comes as a message of its own.</summary>
    Task SendCommand(CommandUnion command);
    Task<DateTimeOffset> GetServerTimeAsync();
    Task<EventUserUnion?> GetEventUserAsync(string userId);

    /// <summary>The same requests for those who wait for no answer.</summary>
    ITribeGameHubSender FireAndForget();

    /// <summary>Ends with the connection, whoever ended it.</summary>
    Task WaitForDisconnect();
}
