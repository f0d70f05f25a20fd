namespace Engine;

/// <summary>Finds room for pictures on the pages of one texture array, so that a single call can draw them all.</summary>
sealed unsafe class Atlas
{
    internal const int PageSide = 2048;

    /// <summary>Room for the edge that keeps neighbours from shining through.</summary>
    internal const int LargestSide = PageSide - 2;

    const int MostPages = 16;

    readonly List<Shelf> _shelves = [];
    readonly uint _texture;
    byte[] _padded = [];
    int _pages, _used;

    /// <summary>Another one whenever all pictures have lost their places.</summary>
    internal int Age { get; private set; }

    /// <summary>A row of pictures of about the same height.</summary>
    sealed class Shelf
    {
        internal int Page, Top, Height, Right;
    }

    internal Atlas()
    {
        uint texture;
        Gl.GenTextures(1, &texture);
        _texture = texture;
        Grow();
    }

    internal void Bind() => Gl.BindTexture(Gl.TextureArray, _texture);

    /// <summary>Makes sure that the picture is on a page. False when none has room; what was placed before may then have moved.</summary>
    internal bool Place(Region region)
    {
        if (region.Age == Age) return true;
        var (width, height) = (region.Crop.Width + 2, region.Crop.Height + 2);
        if (FindShelf(width, height) is not { } shelf)
        {
            Grow();
            return false;
        }
        (region.Age, region.Page, region.X, region.Y) = (Age, shelf.Page, shelf.Right + 1 - region.Crop.Left, shelf.Top + 1 - region.Crop.Top);
        shelf.Right += width;
        if (region.HasPixels) Upload(region, shelf.Right - width, shelf.Top, width, height);
        return true;
    }

    Shelf? FindShelf(int width, int height)
    {
        Shelf? best = null;
        foreach (var shelf in _shelves)
            if (shelf.Height >= height && shelf.Right + width <= PageSide && (best == null || shelf.Height < best.Height)) best = shelf;
        // A much higher shelf is left to higher pictures, while there is room for a new one.
        if (best != null && best.Height <= height + height / 4 + 4) return best;

        var last = _shelves.Count > 0 ? _shelves[^1] : null;
        var top = last == null ? 0 : last.Top + last.Height;
        if (last == null || top + height > PageSide)
        {
            if (_used == _pages) return best;
            _used++;
            top = 0;
        }
        var made = new Shelf { Page = _used - 1, Top = top, Height = Math.Min((height + 7) / 8 * 8, PageSide - top) };
        _shelves.Add(made);
        return made;
    }

    /// <summary>Starts anew with more pages, as far as that goes. What is still shown comes back from memory.</summary>
    void Grow()
    {
        Age = ++Ages;
        _used = 0;
        _shelves.Clear();
        if (_pages == MostPages) return;
        _pages = Math.Clamp(_pages * 2, 4, MostPages);
        Bind();
        Gl.TexImage3D(Gl.TextureArray, 0, (int)Gl.Rgba8, PageSide, PageSide, _pages, 0, Gl.Rgba, Gl.UnsignedByte, null);
        Gl.TexParameter(Gl.TextureArray, Gl.MinFilter, (int)Gl.Linear);
        Gl.TexParameter(Gl.TextureArray, Gl.MagFilter, (int)Gl.Linear);
        Gl.TexParameter(Gl.TextureArray, Gl.WrapS, (int)Gl.ClampToEdge);
        Gl.TexParameter(Gl.TextureArray, Gl.WrapT, (int)Gl.ClampToEdge);
    }

    /// <summary>Never repeats, so that a region cannot mistake a new atlas for its old one.</summary>
    static int Ages;

    void Upload(Region region, int left, int top, int width, int height)
    {
        var pixels = region.Image.PeekPixels();
        var source = (byte*)pixels.GetPixels(region.Crop.Left, region.Crop.Top);
        if (_padded.Length < width * height * 4) _padded = new byte[width * height * 4];
        fixed (byte* target = _padded)
        {
            for (var y = 0; y < height; y++)
            {
                // The edge pixels are repeated once around the picture.
                var from = (uint*)(source + (long)Math.Clamp(y - 1, 0, height - 3) * pixels.RowBytes);
                var to = (uint*)target + (long)y * width;
                Buffer.MemoryCopy(from, to + 1, (width - 2) * 4, (width - 2) * 4);
                to[0] = from[0];
                to[width - 1] = from[width - 3];
            }
            Bind();
            Gl.TexSubImage3D(Gl.TextureArray, 0, left, top, region.Page, width, height, 1, Gl.Rgba, Gl.UnsignedByte, target);
        }
    }
}
