using NVorbis;
using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>One sound on its way to the loudspeaker.</summary>
sealed unsafe class Voice
{
    /// <summary>What a frame adds to the stock of music: half a second.</summary>
    static readonly float[] Part = new float[48000];

    /// <summary>In bytes. Music must not stutter when a frame takes long.</summary>
    const int Stock = 8 * 48000 * sizeof(float);

    readonly AudioClip _clip;
    readonly bool _loops;
    VorbisReader? _file;
    SDL_AudioStream* _stream;

    internal Voice(AudioClip clip, bool loops)
    {
        (_clip, _loops) = (clip, loops);
        var format = clip.Format;
        _stream = SDL_CreateAudioStream(&format, &format);
        if (loops || clip.Samples == null) _file = clip.Open();
        else Add(clip.Samples);
    }

    internal void Tune(float volume, float pitch)
    {
        SDL_SetAudioStreamGain(_stream, volume);
        SDL_SetAudioStreamFrequencyRatio(_stream, pitch);
    }

    /// <summary>False when all has been heard.</summary>
    internal bool Step(SDL_AudioDeviceID card)
    {
        if (SDL_GetAudioStreamDevice(_stream) == 0) SDL_BindAudioStream(card, _stream);
        if (_file != null && SDL_GetAudioStreamQueued(_stream) < Stock) Read(_file);
        if (_file != null || SDL_GetAudioStreamAvailable(_stream) > 0) return true;
        Stop();
        return false;
    }

    internal void Stop()
    {
        SDL_DestroyAudioStream(_stream);
        _stream = null;
        _file?.Dispose();
        _file = null;
    }

    /// <summary>The end leads straight to the beginning.</summary>
    void Read(VorbisReader file)
    {
        var count = file.ReadSamples(Part);
        Add(Part.AsSpan(0, count));
        if (count == Part.Length) return;
        file.Dispose();
        _file = _loops ? _clip.Open() : null;
    }

    void Add(ReadOnlySpan<float> samples)
    {
        fixed (float* first = samples) SDL_PutAudioStreamData(_stream, (nint)first, samples.Length * sizeof(float));
    }
}
