using MessagePack;
using Zorvik.Tribe.Battle.Shared.Enums;

namespace Zorvik.Tribe.Battle.Shared.Models;

/// <summary>One tile of a field.</summary>
[MessagePackObject]
public class TileInfo
{
    [Key(0)] public TilePosition Pos { get; set; } = new(1, 1);
    [Key(1)] public TileState TileState { get; set; }
    [Key(2)] public TileFlag Flag { get; set; }

    /// <summary>Empty where nobody holds it.</summary>
    [Key(3)] public string? OccupyingTribeID { get; set; } = "";

    // What a path search notes on its way.
    [IgnoreMember] public TileInfo? Parent { get; set; }
    [IgnoreMember] public float G { get; set; }
    [IgnoreMember] public float H { get; set; }
    [IgnoreMember] public float F => G + H;

    [IgnoreMember] public bool IsOccupied => !string.IsNullOrEmpty(OccupyingTribeID);
}
