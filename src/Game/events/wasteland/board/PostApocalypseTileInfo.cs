using static Game.PostApocalypseDefine;
using TileState = Game.PostApocalypseDefine.TileState;

namespace Game;

/// <summary>What the search for a way needs to know of a tile.</summary>
public class PostApocalypseTileInfo
{
    /// <summary>Cost of the way here, and a guess at the rest.</summary>
    public float g { get; set; }
    public float h { get; set; }
    public PostApocalypseTileInfo? parent { get; set; }

    public TileState state { get; init; }

    /// <summary>What stops everybody there.</summary>
    public ImpassableType impassableType { get; init; }

    /// <summary>Column and row. Odd columns lie half a tile lower.</summary>
    public (int X, int Y) Pos { get; init; }

    public float F => g + h;
}
