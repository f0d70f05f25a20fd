namespace Engine;

/// <summary>What the graphics card draws on before anybody sees it.</summary>
sealed unsafe class Sheet : IDisposable
{
    readonly uint _id, _pixels;

    internal Sheet(int width, int height)
    {
        (Width, Height) = (width, height);
        uint id, pixels;
        Gl.GenRenderbuffers(1, &pixels);
        Gl.BindRenderbuffer(Gl.Renderbuffer, pixels);
        Gl.RenderbufferStorage(Gl.Renderbuffer, Gl.Rgba8, width, height);
        Gl.GenFramebuffers(1, &id);
        Gl.BindFramebuffer(Gl.Framebuffer, id);
        Gl.FramebufferRenderbuffer(Gl.Framebuffer, Gl.FirstColor, Gl.Renderbuffer, pixels);
        (_id, _pixels) = (id, pixels);
    }

    internal int Width { get; }

    internal int Height { get; }

    /// <param name="use">To draw on it, or only to read from it.</param>
    internal void Bind(uint use = Gl.Framebuffer) => Gl.BindFramebuffer(use, _id);

    /// <summary>Four bytes for each pixel, row by row from above.</summary>
    internal byte[] Read()
    {
        var bytes = new byte[4 * Width * Height];
        Bind();
        fixed (byte* start = bytes)
            for (var row = 0; row < Height; row++)
                Gl.ReadPixels(0, Height - 1 - row, Width, 1, Gl.Rgba, Gl.UnsignedByte, start + 4 * Width * row);
        Gl.BindFramebuffer(Gl.Framebuffer, 0);
        return bytes;
    }

    public void Dispose()
    {
        var (id, pixels) = (_id, _pixels);
        Gl.DeleteFramebuffers(1, &id);
        Gl.DeleteRenderbuffers(1, &pixels);
    }
}
