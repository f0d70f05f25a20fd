using MessagePack;

namespace Zorvik.Tribe.Battle.Shared.Models.Commands;

/// <summary>Takes a job out of a crafting line.</summary>
[MessagePackObject]
public class CancelCraftingCommand
{
    [Key(0)] public int QueueId { get; set; }
    [Key(1)] public int QueueIndex { get; set; }
}
