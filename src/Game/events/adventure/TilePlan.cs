namespace Game;

/// <summary>
/// Looks for a way to clear a deal. What is in the tray follows from what has been taken, so the tiles that are left are the
/// whole state. Of all ways it follows only the most promising ones, tile by tile.
/// </summary>
public sealed class TilePlan
{
    readonly int[] _kinds;

    /// <summary>All that must go before a tile is free, as bits. Tiles with the same picture, by picture.</summary>
    readonly Bits[] _above;
    readonly int[][] _alike;

    /// <summary>One bit for each tile.</summary>
    readonly record struct Bits(ulong A, ulong B, ulong C)
    {
        public static Bits Of(int i) => i < 64 ? new(1UL << i, 0, 0) : i < 128 ? new(0, 1UL << i - 64, 0) : new(0, 0, 1UL << i - 128);

        public int Count => BitOperations.PopCount(A) + BitOperations.PopCount(B) + BitOperations.PopCount(C);
        public static Bits operator &(Bits x, Bits y) => new(x.A & y.A, x.B & y.B, x.C & y.C);
        public static Bits operator |(Bits x, Bits y) => new(x.A | y.A, x.B | y.B, x.C | y.C);
        public static Bits operator ^(Bits x, Bits y) => new(x.A ^ y.A, x.B ^ y.B, x.C ^ y.C);
        public bool Has(int i) => (this & Of(i)) != default;
    }

    public TilePlan(IReadOnlyList<TileData> tiles)
    {
        var layers = tiles.Max(tile => tile.Layer) + 1;
        var kinds = tiles.Select(tile => tile.Item.Picture).Distinct().ToList();
        var places = tiles.Index().ToDictionary(entry => (entry.Item.Layer, entry.Item.X, entry.Item.Y), entry => entry.Index);
        _kinds = [.. tiles.Select(tile => kinds.IndexOf(tile.Item.Picture))];
        _alike = [.. kinds.Select((_, kind) => Enumerable.Range(0, tiles.Count).Where(i => _kinds[i] == kind).ToArray())];
        _above = new Bits[tiles.Count];
        foreach (var (i, tile) in tiles.Index().OrderByDescending(entry => entry.Item.Layer))
            foreach (var place in tile.GetPlacesAbove(layers))
                if (places.TryGetValue(place, out var other)) _above[i] |= Bits.Of(other) | _above[other];
    }

    /// <summary>How far one way has come.</summary>
    sealed record Stand(Bits Left, Stand? Before, int Taken);

    /// <summary>The tiles in an order that clears the board, if it finds one.</summary>
    /// <param name="width">How many ways it follows at once. With one it plays like a careful person who never takes back a thought.</param>
    /// <param name="chance">Decides between moves that look alike.</param>
    public List<int>? Find(int width, Random chance)
    {
        List<Stand> stands = [new(Enumerable.Range(0, _kinds.Length).Aggregate(default(Bits), (all, i) => all | Bits.Of(i)), null, -1)];
        var moves = new List<(float Cost, Stand Stand)>();
        var seen = new HashSet<Bits>();
        for (var taken = 0; taken < _kinds.Length; taken++)
        {
            moves.Clear();
            seen.Clear();
            foreach (var stand in stands)
                for (var tile = 0; tile < _kinds.Length; tile++)
                {
                    if (!stand.Left.Has(tile) || (_above[tile] & stand.Left) != default) continue;
                    var left = stand.Left ^ Bits.Of(tile);
                    if (seen.Add(left) && Weigh(left) is { } cost) moves.Add((cost + chance.NextSingle() * 0.01f, new(left, stand, tile)));
                }
            if (moves.Count == 0) return null;
            if (moves.Count > width) moves.Sort((a, b) => a.Cost.CompareTo(b.Cost));
            stands = [.. moves.Take(width).Select(move => move.Stand)];
        }
        var way = new List<int>();
        for (var stand = stands[0]; stand.Before != null; stand = stand.Before) way.Insert(0, stand.Taken);
        return way;
    }

    /// <summary>How bad things look: what lies in the tray, and what buries its fellows. Null when the tray is full.</summary>
    float? Weigh(Bits left)
    {
        var (tray, cost) = (0, 0f);
        Span<int> depths = stackalloc int[_kinds.Length];
        foreach (var alike in _alike)
        {
            var count = 0;
            foreach (var tile in alike)
                if (left.Has(tile)) depths[count++] = (_above[tile] & left).Count;
            var missing = count % AdventureData.TilesOfGroup;
            if (missing == 0) continue;
            tray += AdventureData.TilesOfGroup - missing;
            if (tray >= AdventureTripleTile.SELECTED_SIZE) return null;
            depths[..count].Sort();
            for (var i = 0; i < missing; i++) cost += 0.5f + depths[i];
        }
        return cost + tray;
    }
}
