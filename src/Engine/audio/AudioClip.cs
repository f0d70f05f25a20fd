using System.Buffers.Binary;

namespace Engine;

/// <summary>A sound that the game knows by name.</summary>
public sealed class AudioClip
{
    /// <summary>What lasts longer is read while it plays.</summary>
    const float LongestEffect = 15;

    static AudioClip() => Assets.Register("sounds", "ogg", file => new AudioClip(file.Name, file.Path));

    AudioClip(string name, string path)
    {
        Name = name;
        Path = path;
        Seconds = Length(path);
    }

    public string Name { get; }

    public double Seconds { get; }

    internal string Path { get; }

    internal bool IsStreamed => Seconds > LongestEffect;

    /// <summary>The whole file, at a place where it stays. Raylib cannot open it itself where Windows lacks a letter of its folder.</summary>
    internal byte[] Read()
    {
        using var file = File.OpenRead(Path);
        var bytes = GC.AllocateUninitializedArray<byte>((int)file.Length, pinned: true);
        file.ReadExactly(bytes);
        return bytes;
    }

    /// <summary>The first page of a Vorbis file tells the samples in a second, the last one how many there are.</summary>
    static double Length(string path)
    {
        using var file = File.OpenRead(path);
        var head = new byte[64];
        file.ReadExactly(head);
        var samples = BinaryPrimitives.ReadInt32LittleEndian(head.AsSpan(40));
        var tail = new byte[Math.Min(file.Length, 65536)];
        file.Seek(-tail.Length, SeekOrigin.End);
        file.ReadExactly(tail);
        var last = tail.AsSpan().LastIndexOf("OggS"u8);
        if (!head.AsSpan(29).StartsWith("vorbis"u8) || samples <= 0 || last < 0) throw new InvalidDataException($"{path} is no Vorbis sound");
        return BinaryPrimitives.ReadInt64LittleEndian(tail.AsSpan(last + 6)) / (double)samples;
    }
}
