namespace Server;

/// <summary>The ground of a field. It is the same for ever, whatever happens on it.</summary>
public static class Terrain
{
    public const int SafeRadius = 4;
    const int Tiles = PositionExtension.Size * PositionExtension.Size, Closed = Tiles * 15 / 100, Sand = Tiles / 10;

    /// <summary>Between the four corners of the world, where nobody settles.</summary>
    public static TilePosition Centre { get; } = new(PositionExtension.Size / 2, PositionExtension.Size / 2);

    static readonly (TileState State, int Weight, int Largest)[] _obstacles =
        [(TileState.Tree, 10, 9), (TileState.Stone, 5, 5), (TileState.Water, 3, 12), (TileState.TempleStone, 2, 3)];

    public static TileInfo[] Make(int field)
    {
        var chance = new Random(field * 7919);
        var states = new TileState[Tiles];
        for (var left = Closed; left > 0;)
        {
            var (state, _, largest) = Pick(chance);
            left -= Grow(states, state, Math.Min(left, 1 + chance.Next(largest)), chance);
        }
        for (var left = Sand; left > 0;) left -= Grow(states, TileState.Sand, Math.Min(left, 10 + chance.Next(30)), chance);
        foreach (var place in Centre.Within(SafeRadius)) states[place.Index] = TileState.Grass;
        CloseWhatNobodyReaches(states);
        return [.. states.Select((state, index) => MakeTile(PositionExtension.At(index), state))];
    }

    static (TileState State, int Weight, int Largest) Pick(Random chance)
    {
        var lot = chance.Next(_obstacles.Sum(kind => kind.Weight));
        return Array.Find(_obstacles, kind => (lot -= kind.Weight) < 0);
    }

    /// <summary>A patch around a free tile. Says how many tiles it took.</summary>
    static int Grow(TileState[] states, TileState state, int size, Random chance)
    {
        var patch = new List<TilePosition> { PositionExtension.At(chance.Next(Tiles)) };
        if (states[patch[0].Index] != TileState.Grass) return 0;
        states[patch[0].Index] = state;
        for (var tries = 0; patch.Count < size && tries < 4 * size; tries++)
        {
            var next = patch[chance.Next(patch.Count)].GetDirectionPos(chance.Next(PositionExtension.Directions));
            if (!next.IsOnField || states[next.Index] != TileState.Grass) continue;
            states[next.Index] = state;
            patch.Add(next);
        }
        return patch.Count;
    }

    static bool IsOpen(TileState state) => state is TileState.Grass or TileState.Sand;

    static void CloseWhatNobodyReaches(TileState[] states)
    {
        var reached = new bool[Tiles];
        reached[Centre.Index] = true;
        var waiting = new Queue<TilePosition>([Centre]);
        while (waiting.TryDequeue(out var here))
            foreach (var next in here.Neighbours())
            {
                if (reached[next.Index] || !IsOpen(states[next.Index])) continue;
                reached[next.Index] = true;
                waiting.Enqueue(next);
            }
        for (var i = 0; i < Tiles; i++)
            if (!reached[i] && IsOpen(states[i])) states[i] = TileState.Tree;
    }

    static TileInfo MakeTile(TilePosition place, TileState state) => new()
    {
        Pos = place,
        TileState = state,
        Flag = place.DistanceTo(Centre) <= SafeRadius ? TileFlag.Walkable | TileFlag.SafeZone
            : state == TileState.Grass ? TileFlag.Walkable | TileFlag.Occupiable
            : state == TileState.Sand ? TileFlag.Walkable : TileFlag.None,
    };
}
