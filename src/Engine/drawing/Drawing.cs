using SkiaSharp;

namespace Engine;

/// <summary>Turns the visible scene into one list of quads and hands it to the window, if there is one.</summary>
public static partial class Drawing
{
    /// <summary>Seconds in which a new scene may prepare itself unseen.</summary>
    const double LeastCover = 0.1, MostCover = 1;

    static readonly World World = new();
    static QuadList List = new();
    static bool _stale = true, _hasTheme;

    /// <summary>What the scene before showed last. It stays until the new one has its pictures, or that would appear piece by piece.</summary>
    static QuadList _cover = new();
    static string _scene = "";
    static double _sceneSince;

    /// <summary>What the last frame shows, from back to front. Without a window it is put together only when asked for.</summary>
    public static ReadOnlySpan<Quad> Quads
    {
        get
        {
            if (_stale) Collect();
            return List.Quads;
        }
    }

    /// <summary>Saves what the scene shows now as a PNG, with or without a window.</summary>
    /// <param name="height">Of the picture in pixels; its width follows the screen.</param>
    public static void SavePicture(string file, int height = (int)Screen.Height)
    {
        if (Loop.HasWindow)
        {
            // This frame may be one of those that nobody was to see.
            Show();
            WindowPicture.Save(file);
            return;
        }
        Layout.Step();
        // Once drawn, the sprites know how much of them is empty.
        Collect();
        Painter.Prepare(List.Quads, height / Screen.Height);
        Collect(height / Screen.Height);
        _stale = true;
        using var picture = Painter.Paint(List, height / Screen.Height);
        SavePng(picture, file);
    }

    internal static void SavePng(SKImage picture, string file)
    {
        if (Path.GetDirectoryName(file) is { Length: > 0 } folder) Directory.CreateDirectory(folder);
        using var stream = File.Create(file);
        // The strongest compression takes ten times as long and saves little.
        using var png = picture.PeekPixels().Encode(new SKPngEncoderOptions(SKPngEncoderFilterFlags.Sub, 3));
        png!.SaveTo(stream);
    }

    internal static void Step()
    {
        _stale = true;
        if (Loop.HasWindow && Window.IsDrawn) Show();
    }

    static void Show()
    {
        if (_scene != Scenes.Current) (_scene, _sceneSince, List, _cover) = (Scenes.Current, Time.RealNow, _cover, List);
        else if (_cover.Count > 0 && Time.RealNow - _sceneSince is > LeastCover and var passed && (Rasters.Open == 0 || passed > MostCover))
            _cover.Clear(Screen.Size);
        Collect(WindowPicture.Scale);
        if (!_hasTheme && Rasters.Open == 0 && Time.Frame > 1) PrepareTheme();
        WindowPicture.Draw(List, Camera.Sorted.Select(c => c.Target).OfType<Picture>().ToList(), _cover);
    }

    /// <summary>Panels and buttons must be there when a screen opens. While the first one is being read, nobody needs the processor.</summary>
    static void PrepareTheme()
    {
        _hasTheme = true;
        foreach (var file in Assets.Files.Where(file => file.Extension == "svg" && file.IsBelow("theme")))
            Assets.Find<Sprite>(file.Name)?.Prepare(WindowPicture.Scale);
    }

    internal static void Draw(Visual visual, QuadList quads)
    {
        try
        {
            visual.Draw(quads);
        }
        catch (Exception failure)
        {
            Log.Exception(failure, visual);
        }
    }

    /// <param name="scale">Real pixels for each pixel of the screen; null when the list is only read.</param>
    static void Collect(float? scale = null)
    {
        foreach (var camera in Camera.Sorted)
            if (camera.Target is { } target)
            {
                target.Quads.Clear(target.Size, scale == null ? null : 1);
                World.Draw(camera, target.Quads);
            }
        List.Clear(Screen.Size, scale);
        foreach (var camera in Camera.Sorted)
            if (camera.Target == null) World.Draw(camera, List);
        Canvases.Draw(List);
        _stale = false;
    }

    internal static void Reset()
    {
        List.Clear(Screen.Size);
        _cover.Clear(Screen.Size);
        _scene = "";
        _hasTheme = false;
        Camera.Reset();
        Rasters.Reset();
        Collider.All.Clear();
        _stale = true;
    }
}
