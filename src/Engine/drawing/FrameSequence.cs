namespace Engine;

/// <summary>Shows one sprite after another on the sprite view or image beside it.</summary>
public sealed class FrameSequence : Component
{
    double _time;
    int _passes;

    public Sprite[] Frames { get; set { field = value; Play(); } } = [];

    /// <summary>For each frame.</summary>
    public float Seconds { get; set; } = 0.1f;

    /// <summary>After so many passes it stops; 0 never does.</summary>
    public int Passes { get; set; }

    /// <summary>The frame on which it then stands.</summary>
    public int LastFrame { get; set; }

    public bool IsPlaying { get; private set; }

    public int Frame { get; private set; }

    public void Play()
    {
        (_time, _passes, IsPlaying) = (0, 0, Frames.Length > 0);
        if (IsPlaying) Show(0);
    }

    public void Stop() => IsPlaying = false;

    protected internal override void OnCreate() => Play();

    protected internal override void OnUpdate()
    {
        if (!IsPlaying) return;
        _time += Time.Delta;
        var step = Math.Max(Seconds, 0.001);
        var frame = Frame;
        while (_time >= step - 1e-9)
        {
            _time -= step;
            if (++frame < Frames.Length) continue;
            frame = 0;
            if (Passes == 0 || ++_passes < Passes) continue;
            IsPlaying = false;
            frame = Math.Clamp(LastFrame, 0, Frames.Length - 1);
            break;
        }
        if (frame != Frame) Show(frame);
    }

    void Show(int frame)
    {
        Frame = frame;
        if (Object == null) return;
        if (Get<SpriteView>() is { } view) view.Sprite = Frames[frame];
        else if (Get<Image>() is { } image) image.Sprite = Frames[frame];
    }
}
