namespace Zorvik.Tribe.Battle.Shared.Models;

/// <summary>The column and row of a tile.</summary>
public readonly record struct TilePosition(int X, int Y)
{
    public override string ToString() => $"{X},{Y}";
}
