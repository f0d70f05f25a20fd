using MessagePack;

namespace Zorvik.Tribe.Battle.Shared.Models.Commands;

/// <summary>Gives food to the tribe.</summary>
[MessagePackObject]
public class DonationCommand
{
    [Key(1)] public string? TribeId { get; set; }
    [Key(2)] public string? UserId { get; set; }
    [Key(3)] public int Food { get; set; }
}
