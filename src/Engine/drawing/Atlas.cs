namespace Engine;

/// <summary>Finds room for pictures on the pages of one texture array, so that a single call can draw them all.</summary>
sealed unsafe class Atlas
{
    internal const int PageSide = 2048;

    /// <summary>Room for the edge that keeps neighbours from shining through.</summary>
    internal const int LargestSide = PageSide - 2;

    const int FewestPages = 2, MostPages = 16;

    /// <summary>Pages for each that the present frame fills. With fewer the atlas would run full again at once.</summary>
    const float Spare = 1.5f;

    /// <summary>Columns are taken in strips of this width.</summary>
    const int Strip = 8;

    /// <summary>Rows that are handed over at once.</summary>
    const int Band = 64;

    readonly byte[] _padded = new byte[PageSide * Band * 4];
    readonly uint _source;
    uint _texture;

    /// <summary>For each page how far down its strips are taken.</summary>
    readonly List<int[]> _pages = [];
    readonly List<Region> _placed = [];

    /// <summary>Another one whenever pictures have moved. Never repeats, so that a region cannot mistake a new atlas for its old one.</summary>
    internal static int Age { get; private set; }

    internal Atlas()
    {
        uint source;
        Gl.GenFramebuffers(1, &source);
        _source = source;
        Renew();
    }

    internal void Bind() => Gl.BindTexture(Gl.TextureArray, _texture);

    /// <summary>Makes sure that the picture is on a page. False when none has room; what was placed before may then have moved.</summary>
    internal bool Place(Region region)
    {
        region.Seen = Time.Frame;
        if (region.Age == Age) return true;
        if (region.IsLost) return false;
        var hasRoom = Settle(region);
        if (!hasRoom) Renew(region);
        if (region.HasPixels) Upload(region);
        return hasRoom;
    }

    bool Settle(Region region)
    {
        if (FindRoom(region.Crop.Width + 2, region.Crop.Height + 2) is not var (page, left, top)) return false;
        (region.Age, region.Page, region.X, region.Y) = (Age, page, left + 1 - region.Crop.Left, top + 1 - region.Crop.Top);
        _placed.Add(region);
        return true;
    }

    /// <summary>The highest place that is wide enough.</summary>
    (int Page, int Left, int Top)? FindRoom(int width, int height)
    {
        var strips = (width + Strip - 1) / Strip;
        var (page, left, top) = (-1, 0, PageSide - height + 1);
        // A large picture needs an empty page, so the next one is begun only when nothing is left on those before.
        for (var i = 0; i < _pages.Count && page < 0; i++)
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

    /// <summary>Begins new pages, as many as the present frame needs. What it shows moves there, and all else makes room.</summary>
    /// <param name="wanted">Found no room on the old ones.</param>
    void Renew(Region? wanted = null)
    {
        // What stands still was last placed long ago, and yet is looked for in each frame.
        var seen = _placed.Where(region => region.Seen >= Time.Frame - 1).OrderByDescending(region => region.Crop.Height)
            .Select(region => (Region: region, Place: PlaceOf(region))).ToList();
        var old = _texture;
        _pages.Clear();
        _placed.Clear();
        Age++;
        if (wanted != null) Fit(wanted);
        foreach (var (region, _) in seen) Fit(region);
        // Large pictures leave much of a page empty, so how much they cover says too little.
        var full = MathF.Max(_pages.Count - 1, _placed.Sum(region => (region.Crop.Width + 2f) * (region.Crop.Height + 2)) / (PageSide * PageSide));
        while (_pages.Count < Math.Clamp(full * Spare, FewestPages, MostPages)) AddPage();
        _texture = Begin(_pages.Count);
        Gl.BindFramebuffer(Gl.ReadFramebuffer, _source);
        foreach (var (region, from) in seen.Where(moved => moved.Region.Age == Age))
        {
            var to = PlaceOf(region);
            Gl.FramebufferTextureLayer(Gl.ReadFramebuffer, Gl.FirstColor, old, 0, from.Page);
            Gl.CopyTexSubImage3D(Gl.TextureArray, 0, to.Left, to.Top, to.Page, from.Left, from.Top, region.Crop.Width + 2, region.Crop.Height + 2);
        }
        // A texture lives on for as long as anything can be read from it.
        Gl.FramebufferTextureLayer(Gl.ReadFramebuffer, Gl.FirstColor, 0, 0, 0);
        Gl.BindFramebuffer(Gl.ReadFramebuffer, 0);
        Gl.DeleteTextures(1, &old);
    }

    /// <summary>Takes another page when those so far have no room.</summary>
    void Fit(Region region)
    {
        while (!Settle(region) && _pages.Count < MostPages) AddPage();
    }

    void AddPage() => _pages.Add(new int[PageSide / Strip]);

    /// <summary>Its upper left corner, with the edge around it.</summary>
    static (int Page, int Left, int Top) PlaceOf(Region region) => (region.Page, region.X + region.Crop.Left - 1, region.Y + region.Crop.Top - 1);

    static uint Begin(int pages)
    {
        uint texture;
        Gl.GenTextures(1, &texture);
        Gl.BindTexture(Gl.TextureArray, texture);
        Gl.TexImage3D(Gl.TextureArray, 0, (int)Gl.Rgba8, PageSide, PageSide, pages, 0, Gl.Rgba, Gl.UnsignedByte, null);
        Gl.TexParameteri(Gl.TextureArray, Gl.MinFilter, (int)Gl.Linear);
        Gl.TexParameteri(Gl.TextureArray, Gl.MagFilter, (int)Gl.Linear);
        Gl.TexParameteri(Gl.TextureArray, Gl.WrapS, (int)Gl.ClampToEdge);
        Gl.TexParameteri(Gl.TextureArray, Gl.WrapT, (int)Gl.ClampToEdge);
        return texture;
    }

    void Upload(Region region)
    {
        var (page, left, top) = PlaceOf(region);
        var (width, height) = (region.Crop.Width + 2, region.Crop.Height + 2);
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
            Gl.TexSubImage3D(Gl.TextureArray, 0, left, top + first, page, width, rows, 1, Gl.Rgba, Gl.UnsignedByte, target);
        }
        region.HandOver();
    }
}
