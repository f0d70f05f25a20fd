using MessagePack;

namespace Zorvik.Tribe.Battle.Shared.Models.V2.Messages;

/// <summary>Tells a player what their goods have gained or lost.</summary>
[MessagePackObject]
public class UserInventoryUpdateMessage
{
    [Key(0)] public string? TargetId { get; set; }

    /// <summary>Changes, by the player's own item types.</summary>
    [Key(1)] public Dictionary<int, int>? InventoryAdd { get; set; }

    /// <summary>Free base moves used today.</summary>
    [Key(2)] public int? FreeMove { get; set; }
}
