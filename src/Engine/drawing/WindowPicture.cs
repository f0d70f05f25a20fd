using SkiaSharp;
using static SDL.SDL3;

namespace Engine;

/// <summary>What the window shows. It is drawn on a sheet first, and there only where something has changed.</summary>
static unsafe class WindowPicture
{
    /// <summary>Of the window's real pixels in each direction, by the quality that the player chose. The rest is stretched.</summary>
    static readonly float[] Shares = [0.65f, 0.82f, 1];

    static readonly Changes Changes = new();
    static Renderer? _renderer;
    static Dictionary<Picture, Sheet> _targets = [];
    static Sheet? _sheet;
    static double _shownAt;

    internal static void Open()
    {
        Gl.Load();
        _renderer = new Renderer();
    }

    internal static void Close() => (_renderer, _targets, _sheet) = (null, [], null);

    static (int Width, int Height) SheetSize
    {
        get
        {
            var share = Shares[Math.Clamp(Device.Quality, 0, 2)];
            return ((int)(Window.Size.Across * share), (int)(Window.ShownHeight(Window.Size) * share));
        }
    }

    /// <summary>Drawn pixels for each pixel of the screen.</summary>
    internal static float Scale => SheetSize.Height / Screen.Height;

    /// <summary>
    /// Shows the list, after the pictures that cameras draw beside it. A cover that is not empty hides it. What looks as in
    /// the last frame stays as it is.
    /// </summary>
    internal static void Draw(QuadList list, IReadOnlyList<Picture> pictures, QuadList cover)
    {
        Draw(pictures);
        var (width, height) = SheetSize;
        if (_sheet?.Width != width || _sheet.Height != height)
        {
            _sheet?.Dispose();
            _sheet = new Sheet(width, height);
            Changes.Forget();
        }
        var parts = Changes.Find(list, width, height);
        if (parts.Count > 0 || cover.Count > 0) Paint(_sheet, list, cover, parts);
        // The system may have lost what the window showed, for instance below another one.
        else if (Time.RealNow - _shownAt < 0.5) return;

        // Asking the graphics card takes time, and the colour is seen for a moment only.
        if ((int)(Time.RealNow * 2) != (int)(_shownAt * 2)) Surround.Follow(_sheet);
        _shownAt = Time.RealNow;
        Show(_sheet);
    }

    static void Show(Sheet sheet)
    {
        var ((across, upright), shown) = (Window.Size, Window.ShownHeight(Window.Size));
        var bottom = (upright - shown) / 2;
        if (shown < upright) Clear(Color.Black);
        sheet.Bind(Gl.ReadFramebuffer);
        Gl.BlitFramebuffer(0, 0, sheet.Width, sheet.Height, 0, bottom, across, bottom + shown, Gl.ColorBit,
            sheet.Height == shown ? Gl.Nearest : Gl.Linear);
        Gl.BindFramebuffer(Gl.Framebuffer, 0);
        SDL_GL_SwapWindow(Window.Handle);
    }

    static void Clear(Color color)
    {
        Gl.ClearColor(color.R, color.G, color.B, 1);
        Gl.Clear(Gl.ColorBit);
    }

    static void Draw(IReadOnlyList<Picture> pictures)
    {
        if (_targets.Count > pictures.Count)
            foreach (var gone in _targets.Keys.Except(pictures).ToList())
                if (_targets.Remove(gone, out var target)) target.Dispose();
        foreach (var picture in pictures)
        {
            if (!_targets.TryGetValue(picture, out var target)) _targets[picture] = target = new Sheet(picture.Width, picture.Height);
            _renderer!.Draw(picture, target);
        }
    }

    static void Paint(Sheet sheet, QuadList list, QuadList cover, IReadOnlyList<Changes.Area> parts)
    {
        sheet.Bind();
        Gl.Enable(Gl.ScissorTest);
        foreach (var part in parts) Fill(sheet, list, part);
        Gl.Disable(Gl.ScissorTest);
        if (cover.Count > 0)
        {
            Fill(sheet, cover, null);
            Changes.Forget();
        }
        Gl.BindFramebuffer(Gl.Framebuffer, 0);
    }

    static void Fill(Sheet sheet, QuadList list, Changes.Area? part)
    {
        var place = Box.Everywhere;
        if (part is { } area)
        {
            Gl.Scissor(area.Left, area.Bottom, area.Right - area.Left, area.Top - area.Bottom);
            place = new(new Vector2(area.Left, area.Bottom) / Scale, new Vector2(area.Right, area.Top) / Scale);
        }
        Clear(list.Background);
        _renderer!.Draw(list, sheet.Width, sheet.Height, place);
    }

    /// <summary>Saves what the player sees as a PNG.</summary>
    internal static void Save(string file)
    {
        var look = new SKImageInfo(_sheet!.Width, _sheet.Height, SKColorType.Rgba8888, SKAlphaType.Opaque);
        using var picture = SKImage.FromPixelCopy(look, _sheet.Read());
        Drawing.SavePng(picture, file);
    }
}
