using MessagePack;

namespace Zorvik.Tribe.Battle.Shared.Models.Commands;

/// <summary>Writes on the tribe's board.</summary>
[MessagePackObject]
public class NoticeBoardCommand
{
    [Key(0)] public int TargetEntityId { get; set; }
    [Key(1)] public string? Content { get; set; }
}
