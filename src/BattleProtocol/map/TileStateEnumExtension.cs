using Zorvik.Tribe.Battle.Shared.Enums;
using Zorvik.Tribe.Battle.Shared.Models;

namespace Zorvik.Tribe.Battle.Shared.Utils;

/// <summary>What may happen on a tile.</summary>
public static class TileStateEnumExtension
{
    public static bool IsWalkable(this TileFlag flag) => flag.HasFlag(TileFlag.Walkable);
    public static bool IsBuildable(this TileFlag flag) => flag.HasFlag(TileFlag.Occupiable);
    public static bool IsSafeZone(this TileFlag flag) => flag.HasFlag(TileFlag.SafeZone);

    public static bool IsWalkable(this TileInfo tile) => tile.Flag.IsWalkable();
    public static bool IsBuildable(this TileInfo tile) => tile.Flag.IsBuildable();
    public static bool IsSafeZone(this TileInfo tile) => tile.Flag.IsSafeZone();

    /// <summary>Groups pass over free ground and that of their own tribe.</summary>
    public static bool IsTileWalkableForMyTribe(this TileInfo tile, string? tribeId) =>
        tile.IsWalkable() && (!tile.IsOccupied || tile.OccupyingTribeID == tribeId);
}
