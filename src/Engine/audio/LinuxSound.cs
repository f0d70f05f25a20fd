using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>Clears the way for SDL's search for a sound card.</summary>
static unsafe class LinuxSound
{
    const string Pulse = "libpulse-simple.so.0";
    const int NoSuchThing = 5, TimedOut = 8;

    static Task<int>? _answer;

    /// <summary>PipeWire plays for programs of PulseAudio too, and only as one of them SDL hears that it has gone.</summary>
    static LinuxSound() => Prefer("pulseaudio,pipewire,alsa"u8);

    /// <summary>A card goes with its sound server. When it is only unplugged, SDL changes to the next by itself.</summary>
    internal static bool HasLost(SDL_AudioDeviceID card)
    {
        using var cards = SDL_GetAudioPlaybackDevices();
        for (var i = 0; i < cards?.Count; i++)
            if (SDL_GetAudioDeviceName(cards[i]) == SDL_GetAudioDeviceName(card)) return false;
        return true;
    }

    /// <summary>The sound server can be asked for its card now, which may be some frames after the first sound.</summary>
    internal static bool HasAnswered => _answer is { IsCompleted: true };

    /// <summary>False until the sound server has answered: SDL would keep the whole game waiting for one that hangs.</summary>
    internal static bool Prepare()
    {
        _answer ??= Task.Run(Ask);
        if (!HasAnswered) return false;
        var answer = _answer.GetAwaiter().GetResult();
        _answer = null;
        if (answer == TimedOut) return false;
        // SDL finds a sound server that has started anew only if it looks from the beginning. It crashes if it then still
        // has to tell that the last card is lost.
        SDL_PumpEvents();
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
        if (NativeLibrary.TryLoad("libasound.so.2", out var alsa)) Hush(alsa);
        // SDL crashes where PulseAudio has no output. ALSA is silent there, and plays through PulseAudio once there is one.
        if (answer == NoSuchThing) Prefer("alsa"u8);
        return true;
    }

    /// <summary>Unless the player's own setting says otherwise.</summary>
    static void Prefer(ReadOnlySpan<byte> ways) =>
        SDL_SetHintWithPriority(SDL_HINT_AUDIO_DRIVER, ways, SDL_HintPriority.SDL_HINT_DEFAULT);

    /// <summary>On a machine without a sound card this library fills the terminal with its search for one.</summary>
    static void Hush(nint alsa)
    {
        // It complains to a function of its own that does nothing.
        var (set, nothing) = (NativeLibrary.GetExport(alsa, "snd_lib_error_set_handler"), NativeLibrary.GetExport(alsa, "snd_asoundlib_version"));
        ((delegate* unmanaged<nint, int>)set)(nothing);
    }

    /// <summary>What PulseAudio says to somebody who wants to be heard.</summary>
    static int Ask()
    {
        if (!NativeLibrary.TryLoad(Pulse, out _)) return 0;
        const int playback = 1;
        // Samples of 16 bits, 44100 a second, in stereo.
        var stream = pa_simple_new(null, "", playback, null, "", [3, 44100, 2], 0, 0, out var error);
        if (stream == 0) return error;
        pa_simple_free(stream);
        return 0;
    }

    [DllImport(Pulse)]
    static extern nint pa_simple_new(string? server, string program, int direction, string? device, string name, int[] format, nint map, nint stock, out int error);

    [DllImport(Pulse)]
    static extern void pa_simple_free(nint stream);
}
