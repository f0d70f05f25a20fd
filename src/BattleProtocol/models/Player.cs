using MessagePack;

namespace Zorvik.Tribe.Battle.Shared.Models;

/// <summary>Somebody on the field.</summary>
[MessagePackObject]
public class Player
{
    [Key(0)] public string? UserId { get; set; }
    [Key(1)] public string? TribeId { get; set; }
    [Key(2)] public string? Name { get; set; }
}
