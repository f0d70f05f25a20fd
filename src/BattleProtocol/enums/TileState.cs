namespace Zorvik.Tribe.Battle.Shared.Enums;

/// <summary>The ground of a tile.</summary>
public enum TileState
{
    Grass,
    Sand,
    Tree,
    Stone,
    TempleStone,
    Water,
}
