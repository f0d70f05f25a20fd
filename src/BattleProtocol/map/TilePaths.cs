using Zorvik.Tribe.Battle.Shared.Models;

namespace Zorvik.Tribe.Battle.Shared.Utils;

/// <summary>Finds ways over the field.</summary>
public static class TilePaths
{
    const int Unseen = -1, Detour = 10;

    /// <summary>What the last search on this thread noted: from which tile each was first reached.</summary>
    [ThreadStatic] static int[]? _from;

    /// <summary>
    /// The shortest way from one tile to another, both included; null when there is none. The target itself may be closed.
    /// </summary>
    /// <param name="isShunned">Open tiles that the way goes round, as long as that takes no more than <see cref="Detour"/> steps for each.</param>
    public static List<TilePosition>? Find(TilePosition start, TilePosition target, Func<TilePosition, bool> isOpen,
        Func<TilePosition, bool>? isShunned = null)
    {
        if (!start.IsOnField || !target.IsOnField) return null;
        if (start == target) return [start];
        var from = _from ??= new int[PositionExtension.Size * PositionExtension.Size];
        Array.Fill(from, Unseen);
        from[start.Index] = start.Index;
        // Each in the order of their steps, so that every tile is first reached from where the way is shortest.
        var (waiting, shunned) = (new Queue<(TilePosition Place, int Steps)>([(start, 0)]), new Queue<(TilePosition Place, int Steps)>());
        while (waiting.Count + shunned.Count > 0)
        {
            var isLate = shunned.TryPeek(out var late) && !(waiting.TryPeek(out var soon) && soon.Steps <= late.Steps);
            var (here, steps) = (isLate ? shunned : waiting).Dequeue();
            for (var direction = 0; direction < PositionExtension.Directions; direction++)
            {
                var next = here.GetDirectionPos(direction);
                if (!next.IsOnField || from[next.Index] != Unseen || next != target && !isOpen(next)) continue;
                from[next.Index] = here.Index;
                if (next == target) return Trace(from, target);
                if (isShunned?.Invoke(next) == true) shunned.Enqueue((next, steps + 1 + Detour));
                else waiting.Enqueue((next, steps + 1));
            }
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
