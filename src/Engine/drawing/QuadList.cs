using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>All that one frame shows, from back to front.</summary>
public sealed class QuadList
{
    Quad[] _quads = new Quad[1024];
    Matrix4x4 _matrix;
    Box _view;
    float _fixedScale;
    Color _shade;
    bool _isShaded;

    /// <summary>What the ancestors of the drawn object impose.</summary>
    public Scope Scope = new();

    public int Count { get; private set; }

    public ReadOnlySpan<Quad> Quads => _quads.AsSpan(0, Count);

    internal Visual? Source;

    /// <summary>Leaves out the empty edges of textures: they would cost as much as what is seen.</summary>
    internal bool Trims { get; private set; }

    /// <summary>Real pixels for each pixel of the screen.</summary>
    float _realScale;

    /// <summary>Of the picture that this list fills, in its own pixels.</summary>
    internal Vector2 Size { get; private set; }

    /// <summary>What shows where nothing is drawn. Filling the view with a quad would take longer than all that stands before it.</summary>
    internal Color Background { get; set; }

    /// <summary>Screen pixels for a world unit at depth 1; 0 on a canvas.</summary>
    internal float Zoom;

    /// <param name="realScale">Real pixels for each pixel of the screen, if the list is to be shown and not only recorded.</param>
    internal void Clear(Vector2 size, float? realScale = null)
    {
        (Trims, _realScale) = (realScale != null, realScale ?? 1);
        Array.Clear(_quads, 0, Count);
        Count = 0;
        Size = size;
        Background = Color.Clear;
        Zoom = 0;
        Source = null;
        Scope = new();
    }

    /// <summary>The following quads belong to this component.</summary>
    internal void Begin(Visual? source, in Matrix4x4 toScreen, in Scope scope)
    {
        Source = source;
        _matrix = toScreen;
        Scope = scope;
        _shade = source?.Shade ?? Color.White;
        _isShaded = _shade != Color.White;
    }

    /// <summary>Cuts off what the component adds from now on outside a rectangle in its object's coordinates.</summary>
    public void Limit(Box place)
    {
        var (a, b) = (At(place.Min).Screen, At(place.Max).Screen);
        Scope.Clip = Scope.Clip.And(new Box(Vector2.Min(a, b), Vector2.Max(a, b)));
    }

    /// <summary>What can be seen at all. The one who draws may have narrowed the scope meanwhile.</summary>
    Box View => new Box(Vector2.Zero, Size).And(Scope.Clip);

    /// <summary>Whether any of this rectangle, in the coordinates of the object being drawn, would show.</summary>
    public bool Sees(Box place)
    {
        _view = View;
        if (Scope.Alpha <= 0 || _view.IsEmpty) return false;
        Span<Corner> corners = [At(place.Min), At(new Vector2(place.Min.X, place.Max.Y)), At(place.Max), At(new Vector2(place.Max.X, place.Min.Y))];
        return Meets(corners[0], corners[1], corners[2], corners[3], out _);
    }

    /// <summary>Shows the whole texture in a rectangle of the object being drawn.</summary>
    public void Add(Texture texture, Box place, in Corners colors) => Add(texture, place, Box.Unit, colors);

    /// <param name="part">The part of the texture to show, 0 to 1 from its lower left.</param>
    /// <param name="flat">Takes only the shape from the texture, not its colours.</param>
    public void Add(Texture texture, Box place, Box part, in Corners colors, bool flat = false)
    {
        Corner a = At(place.Min), c = At(place.Max);
        Corner b = At(new Vector2(place.Min.X, place.Max.Y)), d = At(new Vector2(place.Max.X, place.Min.Y));
        a.U = b.U = part.Min.X;
        c.U = d.U = part.Max.X;
        a.V = d.V = 1 - part.Min.Y;
        b.V = c.V = 1 - part.Max.Y;
        Add(texture, ref a, ref b, ref c, ref d, colors, flat);
    }

    /// <summary>Any four corners, from the lower left clockwise.</summary>
    public void Add(Texture texture, ReadOnlySpan<Vector2> places, ReadOnlySpan<Vector2> parts, in Corners colors, bool flat = false)
    {
        Corner a = At(places[0], parts[0]), b = At(places[1], parts[1]), c = At(places[2], parts[2]), d = At(places[3], parts[3]);
        Add(texture, ref a, ref b, ref c, ref d, colors, flat);
    }

    /// <summary>Stretches the middle of the sprite and keeps its borders, <paramref name="scale"/> units for each of its pixels.</summary>
    public void AddSliced(Sprite sprite, Box place, in Corners colors, float scale = 1)
    {
        var border = sprite.Border;
        if (sprite.Overhang is var over && over != default)
        {
            var per = border == default ? place.Size / (sprite.Size - new Vector2(over.Across, over.Upright)) : new(scale);
            place = new(place.Min - new Vector2(over.Left, over.Bottom) * per, place.Max + new Vector2(over.Right, over.Top) * per);
        }
        if (border == default)
        {
            Add(sprite, place, colors);
            return;
        }
        // A rectangle smaller than both borders squeezes them.
        var (size, room) = (sprite.Size, place.Size);
        scale = MathF.Min(scale, MathF.Min(room.X / MathF.Max(border.Across, 1e-3f), room.Y / MathF.Max(border.Upright, 1e-3f)));
        if (!(scale > 0)) return;
        Span<float> x = [place.Min.X, place.Min.X + border.Left * scale, place.Max.X - border.Right * scale, place.Max.X];
        Span<float> y = [place.Min.Y, place.Min.Y + border.Bottom * scale, place.Max.Y - border.Top * scale, place.Max.Y];
        Span<float> u = [0, border.Left / size.X, 1 - border.Right / size.X, 1];
        Span<float> v = [0, border.Bottom / size.Y, 1 - border.Top / size.Y, 1];
        _fixedScale = scale * MathF.Sqrt(_matrix.M11 * _matrix.M11 + _matrix.M12 * _matrix.M12) / MathF.Max(_matrix.M44, 1e-3f);
        for (var row = 0; row < 3; row++)
        for (var column = 0; column < 3; column++)
        {
            if (x[column + 1] - x[column] < 1e-3f || y[row + 1] - y[row] < 1e-3f) continue;
            var cell = new Box(x[column], y[row], x[column + 1], y[row + 1]);
            Add(sprite, cell, new Box(u[column], v[row], u[column + 1], v[row + 1]), Part(colors, place, cell));
        }
        _fixedScale = 0;
    }

    /// <summary>The sprite's shape in one colour, moved in eight directions: what a later, unmoved quad leaves of it is the outline.</summary>
    public void Outline(Texture texture, Box place, Box part, float width, Color color)
    {
        for (var i = 0; i < 8; i++)
        {
            var (y, x) = MathF.SinCos(i * MathF.PI / 4);
            var by = new Vector2(x, y) * width;
            Add(texture, new(place.Min + by, place.Max + by), part, color, true);
        }
    }

    /// <summary>A slanting band of light on the texture's shape, from -1 (not yet there) to 1 (gone again).</summary>
    public void Shine(Texture texture, Box place, Box part, float at, float alpha = 1)
    {
        const float half = 0.15f, slant = 0.2f;
        var (light, none) = (new Color(1, 1, 1, 0.7f * alpha), new Color(1, 1, 1, 0));
        var middle = 0.5f + at * (0.5f + half + slant);
        // The band is cut where it would leave the texture, which bends its lower or upper end a little.
        Span<float> low = [Share(middle - half - slant), Share(middle - slant), Share(middle + half - slant)];
        Span<float> high = [Share(middle - half + slant), Share(middle + slant), Share(middle + half + slant)];
        for (var i = 0; i < 2; i++)
        {
            var colors = i == 0 ? new Corners(none, none, light, light) : new Corners(light, light, none, none);
            Add(texture, [On(place, low[i], 0), On(place, high[i], 1), On(place, high[i + 1], 1), On(place, low[i + 1], 0)],
                [On(part, low[i], 0), On(part, high[i], 1), On(part, high[i + 1], 1), On(part, low[i + 1], 0)], colors, true);
        }

        static float Share(float x) => Math.Clamp(x, 0, 1);
        static Vector2 On(Box box, float x, float y) => box.Min + box.Size * new Vector2(x, y);
    }

    /// <summary>A sprite that starts at a corner and lies between two sides.</summary>
    internal void Add(Sprite sprite, Vector3 corner, Vector3 across, Vector3 upright, Color color)
    {
        var a = At(corner);
        Vector3 x = Along(across), y = Along(upright);
        Corner b = Moved(a, y), d = Moved(a, x), c = Moved(b, x);
        a.V = d.V = c.U = d.U = 1;
        Add(sprite, ref a, ref b, ref c, ref d, color, false);

        Vector3 Along(Vector3 v) => new(
            v.X * _matrix.M11 + v.Y * _matrix.M21 + v.Z * _matrix.M31,
            v.X * _matrix.M12 + v.Y * _matrix.M22 + v.Z * _matrix.M32,
            v.X * _matrix.M14 + v.Y * _matrix.M24 + v.Z * _matrix.M34);

        static Corner Moved(in Corner from, Vector3 by) => new() { X = from.X + by.X, Y = from.Y + by.Y, W = from.W + by.Z };
    }

    /// <summary>A rectangle in plain colours.</summary>
    public void Fill(Box place, in Corners colors) => Add(Region.White, place, colors);

    /// <summary>A band that always shows its full width, through points in the coordinates of the object being drawn.</summary>
    public void Line(ReadOnlySpan<Vector3> points, float width, Color color)
    {
        var half = width / 2 * (Zoom > 0 ? Zoom : 1);
        for (var i = 1; i < points.Length; i++)
        {
            Corner from = At(points[i - 1]), to = At(points[i]);
            if (from.W <= 0 || to.W <= 0) continue;
            var along = to.Screen - from.Screen;
            if (along.LengthSquared() < 1e-6f) continue;
            along = Vector2.Normalize(along) * half;
            var side = new Vector2(-along.Y, along.X);
            // The ends overlap by half the width, which closes the bends.
            Corner a = Moved(from, -along - side, 0, 1), b = Moved(from, -along + side, 0, 0);
            Corner c = Moved(to, along + side, 1, 0), d = Moved(to, along - side, 1, 1);
            Add(Region.White, ref a, ref b, ref c, ref d, color, false);
        }

        static Corner Moved(Corner corner, Vector2 by, float u, float v) =>
            corner with { X = corner.X + by.X, Y = corner.Y + by.Y, U = u, V = v };
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    Corner At(Vector2 p) => new()
    {
        X = p.X * _matrix.M11 + p.Y * _matrix.M21 + _matrix.M41,
        Y = p.X * _matrix.M12 + p.Y * _matrix.M22 + _matrix.M42,
        W = p.X * _matrix.M14 + p.Y * _matrix.M24 + _matrix.M44,
    };

    Corner At(Vector2 p, Vector2 part) => At(p) with { U = part.X, V = 1 - part.Y };

    Corner At(Vector3 p)
    {
        var v = Vector4.Transform(p, _matrix);
        return new() { X = v.X, Y = v.Y, W = v.W };
    }

    /// <summary>The colours that a cell has within a larger rectangle.</summary>
    static Corners Part(in Corners colors, Box whole, Box cell)
    {
        if (colors.IsEven) return colors;
        var (c, from, to) = (colors, (cell.Min - whole.Min) / whole.Size, (cell.Max - whole.Min) / whole.Size);
        return new(At(from.X, from.Y), At(from.X, to.Y), At(to.X, to.Y), At(to.X, from.Y));

        Color At(float x, float y) =>
            Color.Lerp(Color.Lerp(c.LowerLeft, c.LowerRight, x), Color.Lerp(c.UpperLeft, c.UpperRight, x), y);
    }

    void Add(Texture texture, ref Corner a, ref Corner b, ref Corner c, ref Corner d, in Corners colors, bool flat)
    {
        _view = View;
        if (_view.IsEmpty || !Meets(a, b, c, d, out var crossed)) return;
        a.Rgba = Paint(colors.LowerLeft);
        if (colors.IsEven) b.Rgba = c.Rgba = d.Rgba = a.Rgba;
        else (b.Rgba, c.Rgba, d.Rgba) = (Paint(colors.UpperLeft), Paint(colors.UpperRight), Paint(colors.LowerRight));
        if ((a.Rgba.A | b.Rgba.A | c.Rgba.A | d.Rgba.A) == 0) return;

        // Trimming would change what the scale is measured by.
        var scale = _fixedScale > 0 ? _fixedScale : texture is Region ? 1 : ScaleOf(texture, a, b, d);
        var region = Trims && texture is Sprite sprite ? sprite.At(scale * _realScale) : null;
        if (Trims && texture is Sprite && region == null) return;
        var content = Trims ? texture.Content : Box.Unit;
        var isAskew = false;
        if (content != Box.Unit && (!Cutter.Trim(content, ref a, ref b, ref c, ref d, out isAskew) || !Meets(a, b, c, d, out crossed))) return;

        if (Count == _quads.Length) Array.Resize(ref _quads, Count * 2);
        ref var quad = ref _quads[Count++];
        quad.A = a;
        quad.B = b;
        quad.C = c;
        quad.D = d;
        quad.Texture = texture;
        quad.Source = Source;
        quad.Scale = scale;
        quad.Saturation = (byte)(Math.Clamp(Scope.Saturation, 0, 1) * 255);
        quad.IsFlat = flat;
        quad.Mask = Scope.Mask;
        quad.Region = region;
        if (isAskew || (crossed & Behind) != 0 || crossed != 0 && Scope.Clip != Box.Everywhere) CutLast(isAskew ? content : Box.Unit);
    }

    /// <summary>Replaces the last quad by what is left of it within the view and the content of its texture.</summary>
    void CutLast(Box content)
    {
        var quad = _quads[--Count];
        Span<Corner> polygon = stackalloc Corner[16], other = stackalloc Corner[16];
        (polygon[0], polygon[1], polygon[2], polygon[3]) = (quad.A, quad.B, quad.C, quad.D);
        var count = Cutter.Cut(ref polygon, ref other, 4, new(0, 0, 1), default, -Camera.Near);
        if (Scope.Clip != Box.Everywhere)
        {
            count = Cutter.Cut(ref polygon, ref other, count, new(1, 0, -_view.Min.X), default, 0);
            count = Cutter.Cut(ref polygon, ref other, count, new(-1, 0, _view.Max.X), default, 0);
            count = Cutter.Cut(ref polygon, ref other, count, new(0, 1, -_view.Min.Y), default, 0);
            count = Cutter.Cut(ref polygon, ref other, count, new(0, -1, _view.Max.Y), default, 0);
        }
        if (content != Box.Unit)
        {
            count = Cutter.Cut(ref polygon, ref other, count, default, new(1, 0), -content.Min.X);
            count = Cutter.Cut(ref polygon, ref other, count, default, new(-1, 0), content.Max.X);
            count = Cutter.Cut(ref polygon, ref other, count, default, new(0, 1), content.Max.Y - 1);
            count = Cutter.Cut(ref polygon, ref other, count, default, new(0, -1), 1 - content.Min.Y);
        }
        for (var i = 2; i < count; i += 2)
        {
            (quad.A, quad.B, quad.C, quad.D) = (polygon[0], polygon[i - 1], polygon[i], polygon[Math.Min(i + 1, count - 1)]);
            if (Count == _quads.Length) Array.Resize(ref _quads, Count * 2);
            _quads[Count++] = quad;
        }
    }

    Rgba Paint(in Color color) => Rgba.From(_isShaded ? color * _shade : color, Scope.Alpha);

    const int Behind = 16, Beyond = 32;

    /// <param name="crossed">The edges of the view that cut through it.</param>
    bool Meets(in Corner a, in Corner b, in Corner c, in Corner d, out int crossed)
    {
        int oa = Outside(a), ob = Outside(b), oc = Outside(c), od = Outside(d);
        crossed = oa | ob | oc | od;
        return (oa & ob & oc & od) == 0;
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    int Outside(in Corner p) =>
        (p.X < _view.Min.X * p.W ? 1 : 0) | (p.X > _view.Max.X * p.W ? 2 : 0) |
        (p.Y < _view.Min.Y * p.W ? 4 : 0) | (p.Y > _view.Max.Y * p.W ? 8 : 0) | (p.W < Camera.Near ? Behind : 0) | (p.W > Camera.Far ? Beyond : 0);

    float ScaleOf(Texture texture, in Corner a, in Corner b, in Corner d)
    {
        if (a.W < Camera.Near || b.W < Camera.Near || d.W < Camera.Near) return ScaleBelow(texture, a, b, d);
        var size = texture.Size;
        var across = (d.Screen - a.Screen).Length() / MathF.Max(size.X * MathF.Max(MathF.Abs(d.U - a.U), MathF.Abs(d.V - a.V)), 1e-3f);
        var upright = (b.Screen - a.Screen).Length() / MathF.Max(size.Y * MathF.Max(MathF.Abs(b.V - a.V), MathF.Abs(b.U - a.U)), 1e-3f);
        return MathF.Max(across, upright);
    }

    /// <summary>A ground that goes on behind the camera is seen from nearest where it leaves the view below.</summary>
    float ScaleBelow(Texture texture, in Corner a, in Corner b, in Corner d)
    {
        var (low, high) = (a.Y - _view.Min.Y * a.W, b.Y - _view.Min.Y * b.W);
        var depth = a.W + (b.W - a.W) * Math.Clamp(low / (low - high), 0, 1);
        return depth >= Camera.Near ? new Vector2(d.X - a.X, d.Y - a.Y).Length() / depth / MathF.Max(texture.Size.X * MathF.Abs(d.U - a.U), 1e-3f) : 1;
    }
}
