namespace Game;

/// <summary>Where the tiles of a board lie, layer upon layer.</summary>
public class AdventureTripleTileMapData
{
    /// <summary>"F" is the last board; the others are numbered from 0.</summary>
    public string Name { get; init; } = "";

    /// <summary>Bottom first.</summary>
    public AdventureTripleTileMapLayerData[] Layers
    {
        get;
        init
        {
            field = value;
            OnValidate();
        }
    } = [];

    public int Count { get; private set; }

    /// <summary>"A" when it can be played, "W" when triples would be left over, "N" when it is empty.</summary>
    public string Available { get; private set; } = "N";

    void OnValidate()
    {
        Count = Layers.Sum(layer => layer.TileDataArray.Count(isSet => isSet));
        Available = Count == 0 ? "N" : Count % 3 == 0 ? "A" : "W";
    }

    static AdventureTripleTileMapData() => DesignAssets.Register<AdventureTripleTileMapData>("tile-boards", map => $"MG_TT_{map.Name}");
}

/// <summary>One layer. Those with odd numbers lie half a tile farther right and down, over the corners of the others.</summary>
public class AdventureTripleTileMapLayerData
{
    const int Wide = 8, Narrow = 7;

    /// <summary>A line for each row, top first: # is a tile.</summary>
    public string[] Rows { get; init => (field, TileDataArray) = (value, [.. value.SelectMany(row => row).Select(cell => cell == '#')]); } = [];

    /// <summary>8 by 8 cells, or 7 by 7.</summary>
    public bool[] TileDataArray { get; private init; } = [];

    public List<(bool IsSet, int X, int Y)> GetTileData()
    {
        var width = TileDataArray.Length == Wide * Wide ? Wide : Narrow;
        return [.. TileDataArray.Select((isSet, i) => (isSet, i % width, i / width))];
    }
}
