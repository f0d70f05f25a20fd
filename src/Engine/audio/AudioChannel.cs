namespace Engine;

/// <summary>Plays one clip, and short sounds on top of it.</summary>
public sealed class AudioChannel
{
    /// <summary>The sound that <see cref="Play"/> starts, by name.</summary>
    public string? Clip { get; set; }

    public float Volume { get; set; } = 1;

    public float Pitch { get; set; } = 1;

    public bool Loop { get; set; }

    public bool IsPlaying { get; private set; }

    public void Play() => IsPlaying = Clip != null;

    /// <summary>Does not disturb what the channel plays.</summary>
    public void PlayOnce(string name, float volume = 1) { }

    public void Stop() => IsPlaying = false;
}
