using System.Diagnostics;
using System.IO.Compression;
using System.Security.Cryptography;
using System.Text;
using System.Xml;
using SkiaSharp;
using Svg.Skia;

namespace Engine;

/// <summary>The pixels of one vector picture, for each size in which it was shown. Sizes differ by two, or small pictures would shimmer while they grow.</summary>
sealed class Rasters(string name, Vector2 size, Func<string> readSvg)
{
    const int Smallest = -5, Largest = 2;

    /// <summary>Pictures that were quicker to draw than to read again stay out of the cache.</summary>
    const double WorthKeeping = 0.004;

    /// <summary>Drawing must not take the processor from the frame.</summary>
    static readonly TaskFactory Workers = new(new ConcurrentExclusiveSchedulerPair(TaskScheduler.Default,
        Math.Clamp(Environment.ProcessorCount / 2, 1, 4)).ConcurrentScheduler);

    static int _open;

    readonly Region?[] _sizes = new Region?[Largest - Smallest + 1];
    readonly bool[] _asked = new bool[Largest - Smallest + 1];
    readonly Lock _lock = new();
    SKSvg? _svg;

    /// <summary>Finished pixels are kept here, named by their content. Null keeps none.</summary>
    internal static string? CacheFolder { get; set; }

    /// <summary>Draws at once instead of on other threads, so that a picture is complete.</summary>
    internal static bool Waits { get; set; } = true;

    /// <summary>Pictures still being drawn.</summary>
    internal static int Open => _open;

    internal Region? At(float scale)
    {
        var step = StepFor(scale);
        ref var ready = ref _sizes[step - Smallest];
        if (ready != null) return ready;
        if (Waits) return Make(step);
        if (!_asked[step - Smallest])
        {
            _asked[step - Smallest] = true;
            Interlocked.Increment(ref _open);
            _ = Workers.StartNew(() =>
            {
                Make(step);
                Interlocked.Decrement(ref _open);
            });
        }
        // Until then the nearest other size stands in.
        for (var distance = 1; distance < _sizes.Length; distance++)
        {
            if (At(step + distance) is { } larger) return larger;
            if (At(step - distance) is { } smaller) return smaller;
        }
        return null;

        Region? At(int other) => other is >= Smallest and <= Largest ? _sizes[other - Smallest] : null;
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
        lock (_lock) return _sizes[step - Smallest] ??= new Region(Read(step));
    }

    SKImage Read(int step)
    {
        var factor = MathF.Min(MathF.Pow(2, step), Atlas.LargestSide / MathF.Max(size.X, size.Y));
        var info = new SKImageInfo(Pixels(size.X * factor), Pixels(size.Y * factor), SKColorType.Rgba8888, SKAlphaType.Premul);
        try
        {
            var svg = readSvg();
            var file = CacheFolder == null ? null : Path.Combine(CacheFolder, $"{Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(svg)))[..32]}.{info.Width}x{info.Height}");
            if (file != null && PixelFile.Read(file, info) is { } kept) return kept;

            var started = Stopwatch.GetTimestamp();
            var picture = Draw(svg, info);
            if (file != null && Stopwatch.GetElapsedTime(started).TotalSeconds > WorthKeeping) PixelFile.Write(file, picture);
            return picture;
        }
        catch (Exception failure) when (failure is XmlException or IOException or InvalidOperationException or FormatException or ArgumentException)
        {
            // One broken picture must not end the game; the log names it.
            Log.Error($"{name}: {failure.Message}");
            using var empty = new SKBitmap(info);
            return SKImage.FromBitmap(empty);
        }
    }

    static int Pixels(float length) => Math.Max(1, (int)MathF.Ceiling(length - 0.01f));

    SKImage Draw(string source, SKImageInfo info)
    {
        if (_svg == null)
        {
            _svg = new SKSvg();
            if (_svg.FromSvg(source) == null) throw new FormatException("is no SVG picture");
        }
        using var surface = SKSurface.Create(info);
        surface.Canvas.Clear();
        surface.Canvas.Scale(info.Width / size.X, info.Height / size.Y);
        surface.Canvas.DrawPicture(_svg.Picture);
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
            var pixels = new byte[info.BytesSize];
            packed.ReadExactly(pixels);
            return SKImage.FromPixelCopy(info, pixels);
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
