using MessagePack;
using Zorvik.Tribe.Battle.Shared.Models.Unions;

namespace Zorvik.Tribe.Battle.Shared.Models.V2.Messages;

/// <summary>The crafting lines of a warehouse.</summary>
[MessagePackObject]
public class WarehouseCraftUpdateMessage : BroadcastedMessageUnion
{
    [Key(2)] public int TargetEntityId { get; set; }
    [Key(3)] public Dictionary<int, List<CraftingInfo>>? Craft { get; set; }
}
