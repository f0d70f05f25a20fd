using Zorvik.Tribe.Battle.Shared.Models.Event;
using Zorvik.Tribe.Battle.Shared.Models.Unions;
using Zorvik.Tribe.Battle.Shared.Models.V2.Messages;

namespace Game;

/// <summary>What a battle server tells the game.</summary>
public interface ITribeGameHubReceiver
{
    /// <summary>Its game has not started anew. The line ends a little later, and then speaks to nobody.</summary>
    bool IsThere => true;

    void OnInitialize(ulong lastBroadcastedId);
    void OnLeave(Player? player);
    void OnErrorMessage(UserErrorMessage? errorMessage);
    void OnFieldInboxMessage(FieldInboxMessage? message);
    void OnBaseKickMessage(PlayerBaseKickMessage? message);
    void OnUserInventoryUpdateMessage(UserInventoryUpdateMessage? message);
    void OnBroadcastMessages(BroadcastedMessageUnion?[]? message);
    void OnEventUserUpdateMessage(EventUserUpdateMessage? message);
    void OnServerShutdown();
}
