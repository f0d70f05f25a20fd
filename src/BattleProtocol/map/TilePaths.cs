using Zorvik.Tribe.Battle.Shared.Models;

namespace Zorvik.Tribe.Battle.Shared.Utils;

/// <summary>Finds ways over the field.</summary>
public static class TilePaths
{
    const int Unseen = -1;

    /// <summary>What the last search on this thread noted: from which tile each was first reached.</summary>
    [ThreadStatic] static int[]? _from;

    /// <summary>
    /// The shortest way from one tile to another, both included; null when there is none. The target itself may be closed.
    /// </summary>
    public static List<TilePosition>? Find(TilePosition start, TilePosition target, Func<TilePosition, bool> isOpen)
    {
        if (!start.IsOnField || !target.IsOnField) return null;
        if (start == target) return [start];
        var from = _from ??= new int[PositionExtension.Size * PositionExtension.Size];
        Array.Fill(from, Unseen);
        from[start.Index] = start.Index;
        var waiting = new Queue<TilePosition>([start]);
        while (waiting.TryDequeue(out var here))
            for (var direction = 0; direction < PositionExtension.Directions; direction++)
            {
                var next = here.GetDirectionPos(direction);
                if (!next.IsOnField || from[next.Index] != Unseen || next != target && !isOpen(next)) continue;
                from[next.Index] = here.Index;
                if (next == target) return Trace(from, target);
                waiting.Enqueue(next);
            }
        return null;
    }

    static List<TilePosition> Trace(int[] from, TilePosition target)
    {
        var path = new List<TilePosition>();
        for (var at = target.Index; ; at = from[at])
        {
            path.Add(PositionExtension.At(at));
            if (from[at] == at) break;
        }
        path.Reverse();
        return path;
    }
}
