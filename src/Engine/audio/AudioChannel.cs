namespace Engine;

/// <summary>Plays one clip, and short sounds on top of it.</summary>
public sealed class AudioChannel
{
    readonly List<Sounding> _once = [];
    Sounding? _main;

    /// <summary>A clip that plays until then. There is no voice without a sound card.</summary>
    sealed record Sounding(Voice? Voice, float Volume, float Pitch, double End);

    /// <summary>What <see cref="Play"/> starts.</summary>
    public AudioClip? Clip { get; set; }

    /// <summary>Of everything that the channel plays, now and later.</summary>
    public float Volume { get; set { field = value; Tune(); } } = 1;

    public float Pitch { get; set { field = value; Tune(); } } = 1;

    public bool Loop { get; set; }

    public bool IsPlaying => IsOn(_main) || _once.Exists(IsOn);

    public void Play()
    {
        _main?.Voice?.Stop();
        _main = Clip == null ? null : Start(Clip, Loop, 1, 1);
    }

    /// <summary>Does not disturb what the channel plays. A slightly different pitch each time keeps frequent sounds fresh.</summary>
    public void PlayOnce(AudioClip clip, float volume = 1, float pitch = 1)
    {
        _once.RemoveAll(s => !IsOn(s));
        _once.Add(Start(clip, false, volume, pitch));
    }

    public void PlayOnce(string name, float volume = 1)
    {
        if (Assets.Get<AudioClip>(name) is { } clip) PlayOnce(clip, volume);
    }

    public void Stop()
    {
        _main?.Voice?.Stop();
        _main = null;
        foreach (var sounding in _once) sounding.Voice?.Stop();
        _once.Clear();
    }

    Sounding Start(AudioClip clip, bool loops, float volume, float pitch)
    {
        var end = loops ? double.PositiveInfinity : Time.RealNow + clip.Seconds / (Pitch * pitch);
        var sounding = new Sounding(Audio.Start(clip, loops), volume, pitch, end);
        Tune(sounding);
        return sounding;
    }

    static bool IsOn(Sounding? sounding) => sounding != null && Time.RealNow < sounding.End;

    void Tune()
    {
        if (_main != null) Tune(_main);
        foreach (var sounding in _once) Tune(sounding);
    }

    void Tune(Sounding sounding) => sounding.Voice?.Tune(sounding.Volume * Volume, sounding.Pitch * Pitch);
}
