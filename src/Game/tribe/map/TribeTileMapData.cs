namespace Game;

/// <summary>The ground of a field that somebody has drawn, kept as a file in the folder "tribe-maps".</summary>
public class TribeTileMapData
{
    static TribeTileMapData() => Assets.Register("tribe-maps", "json", file => Json.Read<TribeTileMapData>(File.ReadAllText(file.Path)));

    public int width { get; set; }

    public int height { get; set; }

    // Row after row.
    public int[] tileIndices { get; set; } = [];
    public TileState[] tileStates { get; set; } = [];
    public TileFlag[] tileFlags { get; set; } = [];

    public void Initialize(int width, int height)
    {
        (this.width, this.height) = (width, height);
        (tileIndices, tileStates, tileFlags) = (new int[width * height], new TileState[width * height], new TileFlag[width * height]);
    }

    bool Has(int x, int y) => x >= 0 && x < width && y >= 0 && y < height;

    public void SetTileIndex(int x, int y, int index)
    {
        if (Has(x, y)) tileIndices[x + y * width] = index;
    }

    public int GetTileIndex(int x, int y) => Has(x, y) ? tileIndices[x + y * width] : -1;

    public void SetTileStateAndFlag(int x, int y, TileState state, TileFlag flag)
    {
        if (Has(x, y)) (tileStates[x + y * width], tileFlags[x + y * width]) = (state, flag);
    }

    /// <summary>Beyond its edges there is meadow.</summary>
    public (TileState State, TileFlag Flag) GetTileStateAndFlag(int x, int y) =>
        Has(x, y) ? (tileStates[x + y * width], tileFlags[x + y * width]) : (TileState.Grass, TileFlag.Walkable);
}
