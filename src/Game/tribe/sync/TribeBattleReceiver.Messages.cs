using Zorvik.Tribe.Battle.Shared.Models.Unions;

namespace Game;

/// <summary>What each broadcast changes on the map.</summary>
public partial class TribeBattleReceiver
{
    /// <summary>Messages for another tribe change nothing here.</summary>
    public void ProcessMessage(BroadcastedMessageUnion message)
    {
        if (message.TribeId != null && message.TribeId != Me.TribeId) return;
    }
}
