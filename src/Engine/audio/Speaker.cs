using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>
/// The sound card. While there is none, each new sound looks for one, and music waits. It is closed by the end of the program:
/// SDL would wait for a sound server that hangs.
/// </summary>
static unsafe class Speaker
{
    /// <summary>All sounds and the volumes that the game gives them are soft; this makes them as loud as other games.</summary>
    const float Gain = 5.5f;

    static readonly List<Voice> Voices = [];
    static SDL_AudioDeviceID _card;
    static long _nextLook;

    internal static Voice? Start(AudioClip clip, bool loops)
    {
        if (_card == 0 || OperatingSystem.IsLinux() && LinuxSound.HasLost(_card)) Open();
        if (_card == 0 && !loops) return null;
        var voice = new Voice(clip, loops);
        Voices.Add(voice);
        return voice;
    }

    static void Open()
    {
        // Looking takes a third of a frame, and a fight makes many sounds.
        if (Environment.TickCount64 < _nextLook) return;
        _card = 0;
        if (OperatingSystem.IsLinux() && !LinuxSound.Prepare()) return;
        if (SDL_WasInit(SDL_InitFlags.SDL_INIT_AUDIO) == 0)
        {
            SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
            // About 85 ms ahead, or a busy machine crackles. PulseAudio keeps one such piece in stock, others two.
            SDL_SetHint(SDL_HINT_AUDIO_DEVICE_SAMPLE_FRAMES, SDL_GetCurrentAudioDriver() == "pulseaudio" ? "4096"u8 : "2048"u8);
        }
        _card = SDL_OpenAudioDevice(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, null);
        if (_card == 0) _nextLook = Environment.TickCount64 + 1000;
    }

    internal static void Step()
    {
        if (OperatingSystem.IsLinux() && LinuxSound.HasAnswered) Open();
        if (Voices.Count == 0) return;
        SDL_SetAudioDeviceGain(_card, Audio.MasterVolume * Gain);
        Voices.RemoveAll(voice => !voice.Step(_card));
    }
}
