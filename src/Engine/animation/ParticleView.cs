namespace Engine;

/// <summary>Sets particles free, from one or several emitters.</summary>
public sealed class ParticleView : Component
{
    public Color Tint { get; set; } = Color.White;

    public bool IsPlaying { get; private set; }

    public void Play() => IsPlaying = true;

    public void Stop() => IsPlaying = false;
}
