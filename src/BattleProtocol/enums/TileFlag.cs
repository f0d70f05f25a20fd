namespace Zorvik.Tribe.Battle.Shared.Enums;

/// <summary>What a tile allows.</summary>
[Flags]
public enum TileFlag
{
    None = 0,
    Walkable = 1,
    Occupiable = 4,
    SafeZone = 8,
}
