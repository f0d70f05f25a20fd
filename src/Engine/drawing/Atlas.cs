namespace Engine;

/// <summary>Finds room for pictures on the pages of one texture array, so that a single call can draw them all.</summary>
sealed unsafe class Atlas
{
    internal const int PageSide = 2048;

    /// <summary>Room for the edge that keeps neighbours from shining through.</summary>
    internal const int LargestSide = PageSide - 2;

    const int FirstPages = 2, MostPages = 16;

    /// <summary>Columns are taken in strips of this width.</summary>
    const int Strip = 8;

    /// <summary>Seconds in which pages that run full have been too few. Later, most of what lies on them is no longer shown.</summary>
    const double Soon = 2;

    /// <summary>Rows that are handed over at once.</summary>
    const int Band = 64;

    readonly uint _texture;
    readonly byte[] _padded = new byte[PageSide * Band * 4];

    /// <summary>For each page how far down its strips are taken.</summary>
    int[][] _pages = [];
    double _begun;

    /// <summary>Another one whenever all pictures have lost their places.</summary>
    internal int Age { get; private set; }

    internal Atlas()
    {
        uint texture;
        Gl.GenTextures(1, &texture);
        _texture = texture;
        Clear();
    }

    internal void Bind() => Gl.BindTexture(Gl.TextureArray, _texture);

    /// <summary>Makes sure that the picture is on a page. False when none has room; what was placed before may then have moved.</summary>
    internal bool Place(Region region)
    {
        if (region.Age == Age) return true;
        var (width, height) = (region.Crop.Width + 2, region.Crop.Height + 2);
        if (FindRoom(width, height) is not var (page, left, top))
        {
            Clear();
            return false;
        }
        (region.Age, region.Page, region.X, region.Y) = (Age, page, left + 1 - region.Crop.Left, top + 1 - region.Crop.Top);
        if (region.HasPixels) Upload(region, left, top, width, height);
        return true;
    }

    /// <summary>The highest place that is wide enough.</summary>
    (int Page, int Left, int Top)? FindRoom(int width, int height)
    {
        var strips = (width + Strip - 1) / Strip;
        var (page, left, top) = (-1, 0, PageSide - height + 1);
        // A large picture needs an empty page, so the next one is begun only when nothing is left on those before.
        for (var i = 0; i < _pages.Length && page < 0; i++)
        {
            var taken = _pages[i];
            for (var from = 0; from + strips <= taken.Length; from++)
            {
                var (lowest, at) = (0, from + strips - 1);
                while (at >= from && taken[at] < top) lowest = Math.Max(lowest, taken[at--]);
                if (at < from) (page, left, top) = (i, from, lowest);
                // What reaches across a strip that is taken so far down can only be worse.
                else from = at;
            }
        }
        if (page < 0) return null;
        _pages[page].AsSpan(left, strips).Fill(top + height);
        return (page, left * Strip, top);
    }

    /// <summary>Starts anew, with more pages if they were too few. What is still shown comes back from memory.</summary>
    void Clear()
    {
        Age = ++Ages;
        foreach (var page in _pages) Array.Clear(page);
        var isSoon = Time.RealNow - _begun < Soon;
        _begun = Time.RealNow;
        if (_pages.Length == MostPages || _pages.Length > 0 && !isSoon) return;
        _pages = [.. Enumerable.Range(0, Math.Max(FirstPages, _pages.Length * 2)).Select(_ => new int[PageSide / Strip])];
        Bind();
        Gl.TexImage3D(Gl.TextureArray, 0, (int)Gl.Rgba8, PageSide, PageSide, _pages.Length, 0, Gl.Rgba, Gl.UnsignedByte, null);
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
        Bind();
        fixed (byte* target = _padded)
        for (var first = 0; first < height; first += Band)
        {
            var rows = Math.Min(Band, height - first);
            for (var y = 0; y < rows; y++)
            {
                // The edge pixels are repeated once around the picture.
                var from = (uint*)(source + (long)Math.Clamp(first + y - 1, 0, height - 3) * pixels.RowBytes);
                var to = (uint*)target + (long)y * width;
                Buffer.MemoryCopy(from, to + 1, (width - 2) * 4, (width - 2) * 4);
                to[0] = from[0];
                to[width - 1] = from[width - 3];
            }
            Gl.TexSubImage3D(Gl.TextureArray, 0, left, top + first, region.Page, width, rows, 1, Gl.Rgba, Gl.UnsignedByte, target);
        }
    }
}
