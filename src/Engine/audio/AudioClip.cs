using NVorbis;
using SDL;

namespace Engine;

/// <summary>A sound that the game knows by name.</summary>
public sealed class AudioClip
{
    /// <summary>What lasts longer is read while it plays.</summary>
    const float LongestEffect = 15;

    readonly string _path;

    static AudioClip() => Assets.Register("sounds", "ogg", file => new AudioClip(file.Name, file.Path));

    AudioClip(string name, string path)
    {
        (Name, _path) = (name, path);
        using var file = Open();
        Format = new() { format = SDL3.SDL_AUDIO_F32, channels = file.Channels, freq = file.SampleRate };
        Seconds = file.TotalTime.TotalSeconds;
        if (Seconds > LongestEffect) return;
        Samples = new float[file.TotalSamples * file.Channels];
        file.ReadSamples(Samples);
    }

    public string Name { get; }

    public double Seconds { get; }

    internal SDL_AudioSpec Format { get; }

    /// <summary>Of a short sound, which is heard often.</summary>
    internal float[]? Samples { get; }

    /// <summary>In memory: no disk may fail or dawdle while it plays.</summary>
    internal VorbisReader Open() => new(new MemoryStream(File.ReadAllBytes(_path)));
}
