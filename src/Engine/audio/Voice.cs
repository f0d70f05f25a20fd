using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using NVorbis;
using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>One sound on its way to the loudspeaker.</summary>
sealed unsafe class Voice
{
    readonly bool _loops;
    GCHandle _self;
    VorbisReader? _file;
    SDL_AudioStream* _stream;

    internal Voice(AudioClip clip, bool loops)
    {
        var format = clip.Format;
        _stream = SDL_CreateAudioStream(&format, &format);
        // When a card is lost, music goes on with the next.
        SDL_SetBooleanProperty(SDL_GetAudioStreamProperties(_stream), SDL_PROP_AUDIOSTREAM_AUTO_CLEANUP_BOOLEAN, false);
        if (clip.Samples != null && !loops)
        {
            Add(_stream, clip.Samples);
            return;
        }
        (_file, _loops, _self) = (clip.Open(), loops, GCHandle.Alloc(this));
        SDL_SetAudioStreamGetCallback(_stream, &Read, GCHandle.ToIntPtr(_self));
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
        if (_file != null || SDL_GetAudioStreamAvailable(_stream) > 0) return true;
        Stop();
        return false;
    }

    internal void Stop()
    {
        SDL_DestroyAudioStream(_stream);
        _stream = null;
        _file = null;
        if (_self.IsAllocated) _self.Free();
    }

    /// <summary>The sound card's own thread asks for more, so that music plays on however long a frame takes.</summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Read(nint self, SDL_AudioStream* stream, int missing, int all)
    {
        var voice = (Voice)GCHandle.FromIntPtr(self).Target!;
        Span<float> part = stackalloc float[4096];
        while (missing > 0 && voice._file is { } file)
        {
            var count = file.ReadSamples(part);
            Add(stream, part[..count]);
            missing -= count * sizeof(float);
            if (count == part.Length) continue;
            // The end leads straight to the beginning.
            if (voice._loops) file.SeekTo(0);
            else voice._file = null;
        }
    }

    static void Add(SDL_AudioStream* stream, ReadOnlySpan<float> samples)
    {
        fixed (float* first = samples) SDL_PutAudioStreamData(stream, (nint)first, samples.Length * sizeof(float));
    }
}
