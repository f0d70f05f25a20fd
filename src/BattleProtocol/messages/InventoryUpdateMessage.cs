using MessagePack;
using Zorvik.Tribe.Battle.Shared.Models.Unions;

namespace Zorvik.Tribe.Battle.Shared.Models.V2.Messages;

/// <summary>The tribe's stock has changed.</summary>
[MessagePackObject]
public class InventoryUpdateMessage : BroadcastedMessageUnion;
