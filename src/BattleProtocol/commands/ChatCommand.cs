using MessagePack;

namespace Zorvik.Tribe.Battle.Shared.Models.Commands;

/// <summary>A line for those on the field.</summary>
[MessagePackObject]
public class ChatCommand
{
    [Key(0)] public string? UserId { get; set; }
    [Key(1)] public string? TribeId { get; set; }
    [Key(3)] public string? ChatMessage { get; set; }
}
