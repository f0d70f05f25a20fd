namespace Game;

/// <summary>A tile as it was dealt.</summary>
/// <param name="Layer">0 is the bottom.</param>
/// <param name="X">0 is the left.</param>
/// <param name="Y">0 is the top.</param>
public sealed record TileData(int Layer, int X, int Y)
{
    const int Step = 8, LayerStep = 128;

    /// <summary>Its number in the deal, and its picture. A shuffle changes both.</summary>
    public (int Id, string Picture) Item { get; set; }

    public int PosIndex => X + Y * Step;

    /// <summary>Higher layers lie over lower ones, and in a layer whatever stands lower.</summary>
    public int Order => GetOrder(Layer, PosIndex);

    public static int GetOrder(int layer, int index) => index + layer * LayerStep;

    /// <summary>Where tiles would lie on this one. Layers of the other kind are shifted by half a tile, so four of theirs touch it.</summary>
    public IEnumerable<(int Layer, int X, int Y)> GetPlacesAbove(int layers)
    {
        for (var above = Layer + 1; above < layers; above++)
        {
            if ((above - Layer) % 2 == 0)
            {
                yield return (above, X, Y);
                continue;
            }
            var left = above % 2 == 1 ? -1 : 0;
            for (var i = 0; i < 4; i++) yield return (above, X + left + i % 2, Y + left + i / 2);
        }
    }
}
