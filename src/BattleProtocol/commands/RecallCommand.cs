using MessagePack;

namespace Zorvik.Tribe.Battle.Shared.Models.Commands;

/// <summary>Calls a group home.</summary>
[MessagePackObject]
public class RecallCommand
{
    [Key(0)] public int EntityId { get; set; }
}
