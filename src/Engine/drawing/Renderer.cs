using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Draws lists of quads with the graphics card: all vertices in one buffer, all pictures in one texture, one call.</summary>
sealed unsafe class Renderer
{
    [StructLayout(LayoutKind.Sequential, Pack = 1)]
    struct Vertex
    {
        internal float X, Y, W;
        internal ushort U, V;
        internal Rgba Color;
        internal byte Page, Saturation, Flat, Unused;
    }

    readonly Atlas _atlas = new();
    readonly SpriteShader _plain = new(), _colored = new("COLORED"), _masked = new("COLORED", "MASKED");
    readonly uint _array, _vertexBuffer, _indexBuffer;
    readonly List<int> _picked = [];
    Vertex[] _vertices = [];
    int _indexedQuads;

    /// <summary>Some picture is shown grey or as a mere shape.</summary>
    bool _isColored;

    internal Renderer()
    {
        uint array;
        Gl.GenVertexArrays(1, &array);
        _array = array;
        var buffers = stackalloc uint[2];
        Gl.GenBuffers(2, buffers);
        (_vertexBuffer, _indexBuffer) = (buffers[0], buffers[1]);

        Gl.BindVertexArray(_array);
        Gl.BindBuffer(Gl.ArrayBuffer, _vertexBuffer);
        Gl.BindBuffer(Gl.ElementBuffer, _indexBuffer);
        Attribute(0, 3, Gl.Float, 0);
        Attribute(1, 2, Gl.UnsignedShort, 12);
        Attribute(2, 4, Gl.UnsignedByte, 16);
        Attribute(3, 4, Gl.UnsignedByte, 20);
        Gl.BindVertexArray(0);

        static void Attribute(uint index, int count, uint type, nint offset)
        {
            Gl.EnableVertexAttribArray(index);
            Gl.VertexAttribPointer(index, count, type, 1, sizeof(Vertex), (void*)offset);
        }
    }

    /// <summary>Fills the current target, whose size is given in its real pixels.</summary>
    /// <param name="part">All that needs drawing, in the list's own pixels.</param>
    /// <param name="turned">Draws upside down, as pictures lie in the atlas.</param>
    internal void Draw(QuadList list, int width, int height, Box part, bool turned = false)
    {
        var quads = list.Quads;
        Gl.ActiveTexture(Gl.Texture0);
        Gl.Viewport(0, 0, width, height);
        Pick(quads, part);
        if (_picked.Count == 0) return;
        var scale = height / list.Size.Y;
        // When the atlas runs full its pictures move, and the places written down here are no longer true.
        for (var tries = 0; tries < 5 && !Write(quads, scale); tries++) { }

        Gl.Disable(Gl.DepthTest);
        Gl.Disable(Gl.CullFace);
        Gl.Enable(Gl.Blend);
        Gl.BlendFunc(Gl.One, Gl.OneMinusAlpha);
        _atlas.Bind();
        Gl.BindVertexArray(_array);
        Gl.BindBuffer(Gl.ArrayBuffer, _vertexBuffer);
        fixed (Vertex* vertices = _vertices) Gl.BufferData(Gl.ArrayBuffer, (nint)_picked.Count * 4 * sizeof(Vertex), vertices, Gl.StreamDraw);
        Index(_picked.Count);

        for (int from = 0, to; from < _picked.Count; from = to)
        {
            var mask = quads[_picked[from]].Mask;
            for (to = from + 1; to < _picked.Count && quads[_picked[to]].Mask == mask;) to++;
            if (mask?.Texture.At(mask.Scale * scale) is { } shape) _masked.Use(list.Size, turned, mask, shape, scale);
            else (_isColored ? _colored : _plain).Use(list.Size, turned);
            Gl.DrawElements(Gl.Triangles, (to - from) * 6, Gl.UnsignedInt, (void*)((nint)from * 6 * sizeof(uint)));
        }
        Gl.BindVertexArray(0);
        Gl.BindTexture(Gl.TextureArray, 0);
        Gl.UseProgram(0);
    }

    void Pick(ReadOnlySpan<Quad> quads, Box part)
    {
        _picked.Clear();
        _isColored = false;
        for (var i = 0; i < quads.Length; i++)
        {
            if (part != Box.Everywhere && Changes.BoundsOf(quads[i]) is var (min, max)
                && (max.X < part.Min.X || min.X > part.Max.X || max.Y < part.Min.Y || min.Y > part.Max.Y)) continue;
            _picked.Add(i);
            _isColored |= quads[i].Saturation < 255 || quads[i].IsFlat;
        }
    }

    bool Write(ReadOnlySpan<Quad> quads, float scale)
    {
        if (_vertices.Length < _picked.Count * 4) _vertices = new Vertex[(int)BitOperations.RoundUpToPowerOf2((uint)_picked.Count * 4)];
        var complete = true;
        Region? last = null;
        var placed = false;
        for (var i = 0; i < _picked.Count; i++)
        {
            ref readonly var quad = ref quads[_picked[i]];
            var region = quad.Region ?? quad.Texture as Region ?? quad.Texture.At(quad.Scale * scale);
            if (region != last || region == null)
            {
                last = region;
                placed = region != null && _atlas.Place(region);
                complete &= placed || region == null;
            }
            var corners = _vertices.AsSpan(i * 4, 4);
            if (!placed)
            {
                corners.Clear();
                continue;
            }
            Put(ref corners[0], quad.A, quad, region!);
            Put(ref corners[1], quad.B, quad, region!);
            Put(ref corners[2], quad.C, quad, region!);
            Put(ref corners[3], quad.D, quad, region!);
            if (quad.Mask?.Texture.At(quad.Mask.Scale * scale) is { } shape) complete &= _atlas.Place(shape);
        }
        return complete;
    }

    static void Put(ref Vertex vertex, in Corner corner, in Quad quad, Region region)
    {
        const float step = 65535f / Atlas.PageSide;
        vertex.X = corner.X;
        vertex.Y = corner.Y;
        vertex.W = corner.W;
        vertex.U = (ushort)((region.X + corner.U * region.Width) * step + 0.5f);
        vertex.V = (ushort)((region.Y + corner.V * region.Height) * step + 0.5f);
        vertex.Color = corner.Rgba;
        vertex.Page = (byte)region.Page;
        vertex.Saturation = quad.Saturation;
        vertex.Flat = quad.IsFlat ? (byte)255 : (byte)0;
    }

    /// <summary>Two triangles for each quad; the same numbers serve every frame.</summary>
    void Index(int quads)
    {
        if (quads <= _indexedQuads) return;
        _indexedQuads = (int)BitOperations.RoundUpToPowerOf2((uint)quads);
        var indices = new uint[_indexedQuads * 6];
        ReadOnlySpan<uint> pattern = [0, 1, 2, 0, 2, 3];
        for (var i = 0; i < indices.Length; i++) indices[i] = (uint)(i / 6 * 4) + pattern[i % 6];
        fixed (uint* data = indices) Gl.BufferData(Gl.ElementBuffer, (nint)indices.Length * sizeof(uint), data, Gl.StaticDraw);
    }

    /// <summary>
    /// Draws a camera's picture and copies it into the atlas, where the next list finds it. One that looks as before is there
    /// already.
    /// </summary>
    internal void Draw(Picture picture, Sheet sheet)
    {
        var (width, height) = picture.DrawnSize;
        var look = Changes.LookOf(picture.Quads, 1) + (ulong)width;
        picture.Pixels?.Seen = Time.Frame;
        if (picture.Look == look && picture.Pixels?.Age == Atlas.Age) return;
        picture.Look = look;
        if (picture.Pixels?.Width != width) picture.Pixels = new Region(width, height);
        while (!_atlas.Place(picture.Pixels)) { }
        sheet.Bind();
        var background = picture.Quads.Background;
        Gl.ClearColor(background.R, background.G, background.B, background.A);
        Gl.Clear(Gl.ColorBit);
        Draw(picture.Quads, width, height, Box.Everywhere, true);
        // Drawing may have moved it to another place.
        while (!_atlas.Place(picture.Pixels)) { }
        _atlas.Bind();
        sheet.Bind(Gl.ReadFramebuffer);
        Gl.CopyTexSubImage3D(Gl.TextureArray, 0, picture.Pixels.X, picture.Pixels.Y, picture.Pixels.Page, 0, 0, width, height);
        Gl.BindFramebuffer(Gl.Framebuffer, 0);
    }
}
