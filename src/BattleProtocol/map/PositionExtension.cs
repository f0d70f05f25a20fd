using Zorvik.Tribe.Battle.Shared.Models;

namespace Zorvik.Tribe.Battle.Shared.Utils;

/// <summary>Where tiles lie to each other: hexagons in columns, odd columns half a row lower.</summary>
public static class PositionExtension
{
    /// <summary>A field has so many columns, and as many rows.</summary>
    public const int Size = 100;

    /// <summary>Clockwise from the one above.</summary>
    public const int Directions = 6;

    static readonly (int X, int Y)[] _even = [(0, -1), (1, -1), (1, 0), (0, 1), (-1, 0), (-1, -1)];
    static readonly (int X, int Y)[] _odd = [(0, -1), (1, 0), (1, 1), (0, 1), (-1, 1), (-1, 0)];

    extension(TilePosition position)
    {
        public int Index => position.X + position.Y * Size;
        public bool IsOnField => position is { X: >= 0 and < Size, Y: >= 0 and < Size };

        /// <summary>The next tile in that direction, which may lie off the field.</summary>
        public TilePosition GetDirectionPos(int direction)
        {
            if (direction is < 0 or >= Directions) return position;
            var (x, y) = ((position.X & 1) == 0 ? _even : _odd)[direction];
            return new(position.X + x, position.Y + y);
        }

        /// <summary>The tiles beside this one, in the order of the directions.</summary>
        public IEnumerable<TilePosition> Neighbours() =>
            Enumerable.Range(0, Directions).Select(direction => position.GetDirectionPos(direction)).Where(next => next.IsOnField);

        /// <summary>All tiles within so many steps, this one too.</summary>
        public IEnumerable<TilePosition> Within(int range)
        {
            var (column, row) = (position.X, position.Y - (position.X >> 1));
            for (var x = -range; x <= range; x++)
                for (var s = Math.Max(-range, -x - range); s <= Math.Min(range, -x + range); s++)
                {
                    var found = new TilePosition(column + x, row - x - s + ((column + x) >> 1));
                    if (found.IsOnField) yield return found;
                }
        }

        /// <summary>Steps from one tile to the other, whatever lies between.</summary>
        public int DistanceTo(TilePosition other)
        {
            var x = other.X - position.X;
            var y = other.Y - (other.X >> 1) - position.Y + (position.X >> 1);
            return Math.Max(Math.Abs(x), Math.Max(Math.Abs(y), Math.Abs(x + y)));
        }
    }

    public static TilePosition At(int index) => new(index % Size, index / Size);
}
