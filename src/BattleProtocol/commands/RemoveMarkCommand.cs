using MessagePack;

namespace Zorvik.Tribe.Battle.Shared.Models.Commands;

/// <summary>Takes a mark away.</summary>
[MessagePackObject]
public class RemoveMarkCommand
{
    [Key(0)] public string? MarkId { get; set; }
}
