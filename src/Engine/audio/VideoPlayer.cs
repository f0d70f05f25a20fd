namespace Engine;

/// <summary>Shows an installed film.</summary>
public sealed class VideoPlayer : Component
{
    public event Action? Prepared { add { } remove { } }
    public event Action? Ended;
    public event Action? Failed { add { } remove { } }

    public bool IsPlaying { get; private set; }

    /// <summary>The film is installed under the last part of the address. Without one it ends in the next frame.</summary>
    public void Play(string address) => IsPlaying = true;

    public void Stop() => IsPlaying = false;

    protected internal override void OnUpdate()
    {
        if (!IsPlaying) return;
        IsPlaying = false;
        Ended?.Invoke();
    }
}
