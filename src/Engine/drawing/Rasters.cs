using System.Diagnostics;
using System.IO.Compression;
using System.Security.Cryptography;
using System.Text;
using SkiaSharp;
using Svg.Skia;

namespace Engine;

/// <summary>
/// The pixels of one vector picture, for each size in which it was shown. Sizes differ by two, or small pictures would shimmer
/// while they grow.
/// </summary>
sealed class Rasters(string origin, Vector2 size, Func<string> readSvg)
{
    const int Smallest = -5, Largest = 2;

    /// <summary>Pictures that were quicker to draw than to read again stay out of the cache.</summary>
    const double WorthKeeping = 0.004;

    /// <summary>A breathing creature must not change between two pictures with each breath, so the sharper one stays a little longer.</summary>
    const float Loyalty = 1.12f;

    /// <summary>Drawing must not take the processor from the frame.</summary>
    static readonly TaskFactory Workers = new(new ConcurrentExclusiveSchedulerPair(TaskScheduler.Default,
        Math.Clamp(Environment.ProcessorCount / 2, 1, 4)).ConcurrentScheduler);

    /// <summary>Of bytes. While a camera comes closer, pictures are made that it has passed when they are ready.</summary>
    const long MostUnseen = 8 << 20;

    /// <summary>Made, and not yet in the atlas.</summary>
    static readonly List<Region> Unseen = [];

    /// <summary>Seconds that a frame may spend on pictures.</summary>
    const double MostInFrame = 0.004;

    static int _open, _frame;
    static double _spent;

    /// <summary>The very first picture takes many times as long, so it never holds up a frame.</summary>
    static bool _isWarm;

    /// <summary>What the frame may show, and what has been drawn so far by any thread.</summary>
    readonly Region?[] _sizes = new Region?[Largest - Smallest + 1], _made = new Region?[Largest - Smallest + 1];
    readonly bool[] _asked = new bool[Largest - Smallest + 1];
    readonly Lock _lock = new();
    SKPicture? _drawing;
    Box? _measured;

    /// <summary>Finished pixels are kept here, named by their content. Null keeps none.</summary>
    internal static string? CacheFolder { get; set; }

    /// <summary>Pictures still being drawn.</summary>
    internal static int Open => Math.Max(0, _open);

    /// <summary>What is not empty, known since the picture was first drawn.</summary>
    internal Box Content { get; private set; } = Box.Unit;

    internal Region? At(float scale)
    {
        var step = StepFor(scale);
        if ((Ready(StepFor(scale * Loyalty)) ?? Ready(step)) is { } ready) return ready;
        // Without a window nobody waits for a frame, and a picture is to be complete.
        if (!Loop.HasWindow) return Publish(step, Make(step));
        // Another size stands in until this one is ready: a larger one if there is any, since a smaller one is blurred.
        var other = Next(1);
        if (_asked[step - Smallest]) return other ?? Next(-1);
        if (other == null && IsQuick(step)) return MakeNow(step);
        Ask(step);
        return other ?? Next(-1);

        Region? Next(int way)
        {
            for (var at = step + way; at is >= Smallest and <= Largest; at += way)
                if (Ready(at) is { } found) return found;
            return null;
        }
    }

    Region? Ready(int step)
    {
        ref var region = ref _sizes[step - Smallest];
        if (region is { IsLost: true }) (region, _asked[step - Smallest]) = (null, false);
        region?.Seen = Time.Frame;
        return region;
    }

    internal void Prepare(float scale)
    {
        if (StepFor(scale) is var step && !_asked[step - Smallest] && _sizes[step - Smallest] == null) Ask(step);
    }

    void Ask(int step)
    {
        _asked[step - Smallest] = true;
        _open++;
        _ = Workers.StartNew(() =>
        {
            var made = Make(step);
            // A frame must not see it come while it is being put together.
            MainThread.Post(() =>
            {
                Publish(step, made);
                Tidy(made);
                _open--;
                _isWarm = true;
            });
        });
    }

    /// <summary>
    /// Small pictures are drawn in the frame that first shows them, or a new screen would appear piece by piece and a new face
    /// blurred.
    /// </summary>
    bool IsQuick(int step)
    {
        if (_frame != Time.Frame) (_frame, _spent) = (Time.Frame, 0);
        return _isWarm && _spent < MostInFrame && size.X * size.Y * MathF.Pow(4, step) <= 260 * 260;
    }

    Region MakeNow(int step)
    {
        var started = Stopwatch.GetTimestamp();
        var made = Publish(step, Make(step));
        _spent += Stopwatch.GetElapsedTime(started).TotalSeconds;
        return made;
    }

    /// <summary>Lets go of what nobody has come to see, the largest first: a few grounds make up most of it.</summary>
    static void Tidy(Region made)
    {
        const int patience = 60;
        made.Seen = Time.Frame;
        Unseen.RemoveAll(region => !region.HasPixels);
        Unseen.Add(made);
        for (var excess = Unseen.Sum(region => region.Bytes) - MostUnseen; excess > 0;)
        {
            if (Unseen.Where(region => region.Seen < Time.Frame - patience).MaxBy(region => region.Bytes) is not { } largest) return;
            excess -= largest.Bytes;
            largest.HandOver();
            Unseen.Remove(largest);
        }
    }

    internal static void Reset()
    {
        Unseen.Clear();
        _open = 0;
    }

    Region Publish(int step, Region region)
    {
        Content = _measured!.Value;
        return _sizes[step - Smallest] = region;
    }

    int StepFor(float scale)
    {
        var step = Math.Clamp((int)MathF.Ceiling(MathF.Log2(MathF.Max(scale, 1e-3f)) - 0.05f), Smallest, Largest);
        // Beyond the largest picture that the atlas takes, more pixels would not help.
        while (step > Smallest && MathF.Max(size.X, size.Y) * MathF.Pow(2, step - 1) >= Atlas.LargestSide) step--;
        return step;
    }

    internal Region Make(int step)
    {
        lock (_lock)
        {
            if (_made[step - Smallest] is { HasPixels: true } made) return made;
            var picture = Read(step);
            return _made[step - Smallest] = new Region(picture, _measured ??= Measure(picture)) { CanBeMadeAgain = true };
        }
    }

    /// <summary>The part with visible pixels, and one more around it for the softer edges of other sizes.</summary>
    static unsafe Box Measure(SKImage picture)
    {
        var pixels = picture.PeekPixels();
        int left = picture.Width, top = picture.Height, right = -1, bottom = -1;
        for (var y = 0; y < picture.Height; y++)
        {
            var row = new ReadOnlySpan<uint>((byte*)pixels.GetPixels() + (long)y * pixels.RowBytes, picture.Width);
            var first = row.IndexOfAnyExcept(0u);
            if (first < 0) continue;
            (left, right) = (Math.Min(left, first), Math.Max(right, row.LastIndexOfAnyExcept(0u)));
            (top, bottom) = (Math.Min(top, y), y);
        }
        if (right < 0) return default;
        var size = new Vector2(picture.Width, picture.Height);
        return Box.Unit.And(new(new Vector2(left - 1, picture.Height - bottom - 2) / size, new Vector2(right + 2, picture.Height - top + 1) / size));
    }

    SKImage Read(int step)
    {
        var factor = MathF.Min(MathF.Pow(2, step), Atlas.LargestSide / MathF.Max(size.X, size.Y));
        var info = new SKImageInfo(Pixels(size.X * factor), Pixels(size.Y * factor), SKColorType.Rgba8888, SKAlphaType.Premul);
        try
        {
            var svg = readSvg();
            // Asked once: the window may close meanwhile.
            var file = CacheFolder is { } folder
                ? Path.Combine(folder, $"{Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(svg)))[..32]}.{info.Width}x{info.Height}") : null;
            if (file != null && PixelFile.Read(file, info) is { } kept) return kept;

            var started = Stopwatch.GetTimestamp();
            var picture = Draw(svg, info);
            if (file != null && Stopwatch.GetElapsedTime(started).TotalSeconds > WorthKeeping) PixelFile.Write(file, picture);
            return picture;
        }
        catch (Exception failure)
        {
            // A broken source can fail anywhere in the library that draws it. It must not end the game; the log names it.
            Log.Error($"{origin}: {failure.Message}");
            using var empty = new SKBitmap(info);
            return SKImage.FromBitmap(empty);
        }
    }

    static int Pixels(float length) => Math.Max(1, (int)MathF.Ceiling(length - 0.01f));

    SKImage Draw(string source, SKImageInfo info)
    {
        // What is kept for other sizes is the drawing alone: the tree that it was read from takes forty times as much.
        _drawing ??= new SKSvg().FromSvg(source) ?? throw new FormatException("is no SVG picture");
        using var surface = SKSurface.Create(info);
        surface.Canvas.Clear();
        surface.Canvas.Scale(info.Width / size.X, info.Height / size.Y);
        surface.Canvas.DrawPicture(_drawing);
        return surface.Snapshot();
    }
}

/// <summary>Raw pixels on disk, lightly packed: quicker to read than a PNG.</summary>
static class PixelFile
{
    internal static SKImage? Read(string file, SKImageInfo info)
    {
        if (!File.Exists(file)) return null;
        try
        {
            using var packed = new DeflateStream(File.OpenRead(file), CompressionMode.Decompress);
            using var pixels = new SKBitmap(info);
            packed.ReadExactly(pixels.GetPixelSpan());
            pixels.SetImmutable();
            return SKImage.FromBitmap(pixels);
        }
        catch (Exception broken) when (broken is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            // The cache is only a help: the picture is drawn again.
            return null;
        }
    }

    internal static void Write(string file, SKImage picture)
    {
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            var part = $"{file}.{Guid.NewGuid():n}";
            using (var packed = new DeflateStream(File.Create(part), CompressionLevel.Fastest))
                packed.Write(picture.PeekPixels().GetPixelSpan());
            File.Move(part, file, true);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"A drawn picture could not be kept: {failure.Message}");
        }
    }
}
