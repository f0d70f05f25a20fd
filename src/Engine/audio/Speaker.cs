using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine;

/// <summary>One sound on its way to the loudspeaker.</summary>
abstract class Voice
{
    float _volume, _heard = -1;

    internal bool IsDone { get; private protected set; }

    internal void Tune(float volume, float pitch)
    {
        _volume = volume;
        SetPitch(pitch);
        Refresh();
    }

    internal abstract void Stop();

    internal virtual void Refresh()
    {
        var volume = _volume * Audio.MasterVolume * Speaker.Gain;
        if (IsDone || volume == _heard) return;
        _heard = volume;
        SetVolume(volume);
    }

    private protected abstract void SetVolume(float volume);

    private protected abstract void SetPitch(float pitch);
}

/// <summary>The sound card, if there is one.</summary>
static unsafe class Speaker
{
    /// <summary>All sounds and the volumes that the game gives them are soft; this makes them as loud as other games.</summary>
    internal const float Gain = 8;

    const string Kind = ".ogg";

    static readonly Dictionary<AudioClip, Sound> Effects = [];
    static readonly List<Voice> Voices = [];
    static bool? _isOpen;

    /// <summary>Null without a sound card, or when the file cannot be played.</summary>
    internal static Voice? Start(AudioClip clip, bool loops)
    {
        _isOpen ??= Open();
        if (_isOpen == false) return null;
        Voice? voice = loops || clip.IsStreamed ? Stream.Start(clip, loops) : Effect.Start(clip);
        if (voice == null) Log.Warning($"{clip.Path} cannot be played");
        else Voices.Add(voice);
        return voice;
    }

    static bool Open()
    {
        // A third of a second in stock: music must not stutter when a frame takes long.
        Raylib.SetAudioStreamBufferSizeDefault(8192);
        TellAlsa(&Ignore);
        Raylib.InitAudioDevice();
        TellAlsa(null);
        Loop.Quitting += Close;
        if (Raylib.IsAudioDeviceReady()) return true;
        Log.Info("There is no sound card, so the game is silent");
        return false;
    }

    /// <summary>On a machine without a sound card this library fills the terminal with its search for one.</summary>
    static void TellAlsa(delegate* unmanaged<void> complaints)
    {
        if (OperatingSystem.IsLinux() && NativeLibrary.TryLoad("libasound.so.2", out var library)
            && NativeLibrary.TryGetExport(library, "snd_lib_error_set_handler", out var set))
            ((delegate* unmanaged<delegate* unmanaged<void>, int>)set)(complaints);
    }

    [UnmanagedCallersOnly]
    static void Ignore() { }

    static void Close()
    {
        foreach (var voice in Voices) voice.Stop();
        Voices.Clear();
        foreach (var sound in Effects.Values) Raylib.UnloadSound(sound);
        Effects.Clear();
        if (_isOpen == true) Raylib.CloseAudioDevice();
        _isOpen = null;
    }

    internal static void Step()
    {
        for (var i = Voices.Count - 1; i >= 0; i--)
        {
            Voices[i].Refresh();
            if (Voices[i].IsDone) Voices.RemoveAt(i);
        }
    }

    /// <summary>Decoded once; each time it is heard shares the samples.</summary>
    sealed class Effect(Sound sound) : Voice
    {
        internal static Effect? Start(AudioClip clip)
        {
            if (!Effects.TryGetValue(clip, out var source)) Effects[clip] = source = Load(clip);
            if (!Raylib.IsSoundValid(source)) return null;
            var sound = Raylib.LoadSoundAlias(source);
            Raylib.PlaySound(sound);
            return new Effect(sound);
        }

        static Sound Load(AudioClip clip)
        {
            var samples = Raylib.LoadWaveFromMemory(Kind, clip.Read());
            var sound = Raylib.LoadSoundFromWave(samples);
            Raylib.UnloadWave(samples);
            return sound;
        }

        internal override void Refresh()
        {
            if (!IsDone && !Raylib.IsSoundPlaying(sound)) Stop();
            base.Refresh();
        }

        internal override void Stop()
        {
            if (IsDone) return;
            IsDone = true;
            Raylib.StopSound(sound);
            Raylib.UnloadSoundAlias(sound);
        }

        private protected override void SetVolume(float volume) => Raylib.SetSoundVolume(sound, volume);

        private protected override void SetPitch(float pitch) => Raylib.SetSoundPitch(sound, pitch);
    }

    /// <summary>Decoded while it plays; its end leads straight to its beginning.</summary>
    sealed class Stream(Music music, byte[] file) : Voice
    {
        internal static Stream? Start(AudioClip clip, bool loops)
        {
            var file = clip.Read();
            var music = Raylib.LoadMusicStreamFromMemory(Kind, file);
            if (!Raylib.IsMusicValid(music)) return null;
            music.Looping = loops;
            Raylib.PlayMusicStream(music);
            return new Stream(music, file);
        }

        internal override void Refresh()
        {
            if (IsDone) return;
            if (Raylib.IsMusicStreamPlaying(music)) Raylib.UpdateMusicStream(music);
            else Stop();
            base.Refresh();
        }

        internal override void Stop()
        {
            if (IsDone) return;
            IsDone = true;
            Raylib.StopMusicStream(music);
            Raylib.UnloadMusicStream(music);
            GC.KeepAlive(file);
        }

        private protected override void SetVolume(float volume) => Raylib.SetMusicVolume(music, volume);

        private protected override void SetPitch(float pitch) => Raylib.SetMusicPitch(music, pitch);
    }
}
