/*
 * Names the tile sets an effect can reach; the number is no distance, as the random direction at
 * distance 1 is 3.
 */
namespace Zorvik.Tribe.Battle.Shared.Enums;

/// <summary>The tiles that an effect reaches.</summary>
public enum RuneTargetTileType
{
    None = 0,
    CurrentTile = 1,
    NearbyTile_Distance_1 = 2,
    CurrentTileAndRandomDirectionTile_Distance_1 = 3,
    CurrentTileAndRandomDirectionTile_Distance_2 = 4,
    CurrentTileAndRandomDirectionTile_Distance_3 = 5,
}
