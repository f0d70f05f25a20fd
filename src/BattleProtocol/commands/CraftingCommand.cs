using MessagePack;
using Zorvik.Tribe.Battle.Shared.Enums;

namespace Zorvik.Tribe.Battle.Shared.Models.Commands;

/// <summary>Puts a job into a crafting line.</summary>
[MessagePackObject]
public class CraftingCommand
{
    [Key(0)] public int QueueId { get; set; }
    [Key(1)] public TribeItemType ItemType { get; set; }
}
