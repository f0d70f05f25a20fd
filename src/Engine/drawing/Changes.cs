using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// Finds the parts of the window that look different from the last frame. At rest that is a few creatures, and drawing only
/// those saves most of the work: a processor that has to stand in for a graphics card feels every pixel.
/// </summary>
sealed class Changes
{
    /// <summary>In real pixels. The window is compared cell by cell.</summary>
    const int Cell = 32;

    /// <summary>Every part is a call of its own, and each looks through all quads.</summary>
    const int MostParts = 8;

    readonly List<Area> _parts = [];
    ulong[] _now = [], _before = [];
    int _columns, _rows;

    /// <summary>Real pixels, or cells; the lower left corner, and the first one beyond the upper right.</summary>
    internal readonly record struct Area(int Left, int Bottom, int Right, int Top)
    {
        internal int Size => (Right - Left) * (Top - Bottom);

        internal Area With(Area other) =>
            new(Math.Min(Left, other.Left), Math.Min(Bottom, other.Bottom), Math.Max(Right, other.Right), Math.Max(Top, other.Top));
    }

    /// <summary>The next frame counts as new everywhere.</summary>
    internal void Forget() => _columns = 0;

    /// <param name="height">Of the window in real pixels.</param>
    internal IReadOnlyList<Area> Find(QuadList list, int width, int height)
    {
        _parts.Clear();
        var (columns, rows) = ((width + Cell - 1) / Cell, (height + Cell - 1) / Cell);
        var isNew = (columns, rows) != (_columns, _rows);
        if (isNew) (_columns, _rows, _now, _before) = (columns, rows, new ulong[columns * rows], new ulong[columns * rows]);
        (_now, _before) = (_before, _now);
        Look(list, height / list.Size.Y);

        if (isNew) _parts.Add(new(0, 0, columns, rows));
        else
        {
            for (var row = 0; row < rows; row++) FindIn(row);
            Join();
        }
        for (var i = 0; i < _parts.Count; i++)
        {
            var part = _parts[i];
            _parts[i] = new(part.Left * Cell, part.Bottom * Cell, Math.Min(width, part.Right * Cell), Math.Min(height, part.Top * Cell));
        }
        return _parts;
    }

    /// <summary>Writes down for each cell what lies on it, from back to front.</summary>
    void Look(QuadList list, float scale)
    {
        Array.Fill(_now, BitConverter.SingleToUInt32Bits(list.Background.R + 3 * list.Background.G + 7 * list.Background.B));
        foreach (ref readonly var quad in list.Quads)
        {
            var look = LookOf(quad, scale);
            var (min, max) = BoundsOf(quad);
            // A pixel more, since edges are soft.
            int left = Column(min.X * scale - 1), right = Column(max.X * scale + 1), top = Row(max.Y * scale + 1);
            for (var row = Row(min.Y * scale - 1); row <= top; row++)
            for (var cell = row * _columns + left; cell <= row * _columns + right; cell++)
                _now[cell] = Mix(_now[cell], look);
        }
    }

    int Column(float x) => (int)Math.Clamp(x / Cell, 0, _columns - 1);

    int Row(float y) => (int)Math.Clamp(y / Cell, 0, _rows - 1);

    internal static (Vector2 Min, Vector2 Max) BoundsOf(in Quad quad)
    {
        Vector2 a = quad.A.Screen, b = quad.B.Screen, c = quad.C.Screen, d = quad.D.Screen;
        return (Vector2.Min(Vector2.Min(a, b), Vector2.Min(c, d)), Vector2.Max(Vector2.Max(a, b), Vector2.Max(c, d)));
    }

    /// <summary>Two lists that show the same have the same number.</summary>
    /// <param name="scale">Drawn pixels for each of the list's own.</param>
    internal static ulong LookOf(QuadList list, float scale)
    {
        ulong look = 0;
        foreach (ref readonly var quad in list.Quads) look = Mix(look, LookOf(quad, scale));
        return look;
    }

    static ulong LookOf(in Quad quad, float scale)
    {
        var look = Mix(Mix(Mix(LookOf(quad.A), LookOf(quad.B)), LookOf(quad.C)), LookOf(quad.D));
        look = Mix(look, quad.Texture is Picture picture ? picture.Look : (ulong)RuntimeHelpers.GetHashCode((object?)quad.Region ?? quad.Texture));
        look = Mix(look, quad.Saturation + (quad.IsFlat ? 256ul : 0) + ((ulong)BitConverter.SingleToUInt32Bits(quad.Scale) << 32));
        // A mask whose pixels are still being drawn hides nothing yet.
        if (quad.Mask is { } mask)
            look = Mix(Mix(look, (ulong)mask.FromScreen.GetHashCode()), (ulong)RuntimeHelpers.GetHashCode(mask.Texture.At(mask.Scale * scale)));
        return look;
    }

    static ulong LookOf(in Corner corner)
    {
        var words = MemoryMarshal.Cast<Corner, ulong>(MemoryMarshal.CreateReadOnlySpan(in corner, 1));
        return Mix(Mix(words[0], words[1]), words[2]);
    }

    static ulong Mix(ulong a, ulong b)
    {
        a = (a ^ b) * 0x9E3779B97F4A7C15;
        return a ^ a >> 29;
    }

    /// <summary>Puts neighbours in a row together, and rows that changed alike.</summary>
    void FindIn(int row)
    {
        for (var column = 0; column < _columns; column++)
        {
            var first = column;
            while (column < _columns && _now[row * _columns + column] != _before[row * _columns + column]) column++;
            if (column > first) _parts.Add(new(first, row, column, row + 1));
        }
    }

    /// <summary>Two parts become one where that adds little, and in any case until they are few.</summary>
    void Join()
    {
        for (var slack = 2; ; slack *= 2)
        {
            for (var i = 0; i < _parts.Count; i++)
            for (var k = i + 1; k < _parts.Count; k++)
            {
                var both = _parts[i].With(_parts[k]);
                if (both.Size > _parts[i].Size + _parts[k].Size + slack) continue;
                _parts[i] = both;
                _parts.RemoveAt(k);
                k = i;
            }
            if (_parts.Count <= MostParts) return;
        }
    }
}
