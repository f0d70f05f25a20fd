namespace Game;

/// <summary>
/// How a board is dealt. Which pictures come, and in which order, follows from the seed of the game, which the server is
/// told; in which cell of its layer a tile lies does not.
/// </summary>
public static class TileDeal
{
    const int Pictures = 20;

    /// <summary>How many ways are followed before a deal counts as hopeless. Most need few.</summary>
    const int Glance = 4, Patience = 40;

    const int MostDeals = 20;
    const float MostMixed = 0.75f;

    /// <summary>
    /// From which stage on: rounds of mixing, chance in percent that a tile changes places with one of the next group, and how
    /// much of that holds within the group.
    /// </summary>
    static readonly (int Stage, int Rounds, int Chance, float Factor)[] _mixing =
        [(120, 25, 50, 0.75f), (40, 10, 30, 0.35f), (30, 10, 30, 0.3f), (20, 10, 25, 0.25f), (10, 10, 25, 0.2f), (5, 10, 20, 0.15f), (0, 10, 20, 0.1f)];

    static readonly int[] _hardStages = [52, 84, 116];

    static int LastStage => DataRepository.Event.MiniGameData.TripleTileMaxStage;

    /// <summary>The tiles of each layer, bottom first. They can all be taken.</summary>
    public static List<List<TileData>> Generate(AdventureTripleTileMapData map, int stage, Random seeded)
    {
        var pictures = GetTileType(seeded);
        var pairs = Enumerable.Range(0, map.Count).Select(id => (id, pictures[id / AdventureData.TilesOfGroup % Pictures])).ToList();
        SwapShuffle(pairs, stage, seeded);

        for (var deal = 1; ; deal++)
        {
            var layers = Place(map, pairs);
            if (deal == MostDeals || IsClearable([.. layers.SelectMany(layer => layer)])) return layers;
        }
    }

    static bool IsClearable(List<TileData> tiles)
    {
        var plan = new TilePlan(tiles);
        return (plan.Find(Glance, Device.Random) ?? plan.Find(Patience, Device.Random)) != null;
    }

    static List<List<TileData>> Place(AdventureTripleTileMapData map, List<(int, string)> pairs)
    {
        var next = 0;
        return [.. map.Layers.Select((layer, number) =>
        {
            var cells = Util.Shuffle(layer.GetTileData()).Where(cell => cell.IsSet);
            return cells.Select(cell => new TileData(number, cell.X, cell.Y) { Item = pairs[next++] }).ToList();
        })];
    }

    public static List<string> GetTileType(Random seeded) => ShuffleList([.. Enumerable.Range(1, Pictures).Select(number => $"TT_Icon-{number}")], seeded);

    /// <summary>As many rounds as there are elements; each moves the first one somewhere and any one to the end.</summary>
    public static List<T> ShuffleList<T>(List<T> list, Random seeded)
    {
        for (var round = 0; round < list.Count; round++)
        {
            list.Insert(seeded.Next(0, list.Count), list[0]);
            list.RemoveAt(0);
            var from = seeded.Next(0, list.Count);
            list.Add(list[from]);
            list.RemoveAt(from);
        }
        return list;
    }

    /// <summary>Moves things a little way from where they were, farther in later stages.</summary>
    public static void SwapShuffle<T>(List<T> list, int stage, Random seeded)
    {
        var (_, rounds, chance, factor) = Array.Find(_mixing, mix => stage >= mix.Stage);
        if (stage > 0 && stage % 5 == 0 && stage < LastStage) factor = Math.Min(1.5f * factor, MostMixed);
        if (_hardStages.Contains(stage)) (rounds, factor) = (rounds + 5, Math.Min(1.5f * factor, MostMixed));
        var within = chance * factor;
        for (var round = 0; round < rounds; round++)
        {
            for (var i = 0; i < list.Count - AdventureData.TilesOfGroup; i++)
            {
                Swap(i, 3, chance);
                Swap(i, 2, within);
                Swap(i, 1, within);
            }
        }

        void Swap(int i, int step, float percent)
        {
            if (seeded.Next(0, 100) < percent) (list[i], list[i + step]) = (list[i + step], list[i]);
        }
    }
}
