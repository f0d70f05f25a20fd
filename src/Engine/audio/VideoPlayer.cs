using SkiaSharp;

namespace Engine;

/// <summary>Shows a film on the image beside it. A film is a folder in assets/films with numbered pictures and a sound of its name.</summary>
public sealed class VideoPlayer : Component
{
    const double PicturesPerSecond = 24;

    AssetFile[] _pictures = [];
    Task<SKImage>? _coming;
    double _start;
    int _next;

    /// <summary>The first picture is there, and the film begins.</summary>
    public event Action? Prepared;

    public event Action? Ended;

    public event Action? Failed;

    public AudioChannel Channel { get; } = new();

    public bool IsPlaying { get; private set; }

    /// <summary>Plays the film that is installed under the last part of the address. Without one it ends in the next frame.</summary>
    public void Play(string address)
    {
        Stop();
        var name = Path.GetFileNameWithoutExtension(address.Split('?')[0].TrimEnd('/'));
        _pictures = [.. Assets.Files.Where(f => f.Folder == $"films/{name}" && f.Extension is "jpg" or "png" or "webp")];
        _next = 0;
        Channel.Clip = _pictures.Length > 0 ? Assets.Get<AudioClip>(name) : null;
        IsPlaying = true;
        Fetch();
    }

    public void Stop()
    {
        IsPlaying = false;
        _coming = null;
        Channel.Stop();
    }

    protected internal override void OnDisable() => Stop();

    protected internal override void OnUpdate()
    {
        if (!IsPlaying || _coming is { IsCompleted: false }) return;
        if (_coming == null)
        {
            Stop();
            Ended?.Invoke();
            return;
        }
        if (_next > 0 && Time.RealNow < _start + _next / PicturesPerSecond) return;
        Show();
    }

    void Show()
    {
        if (_coming!.IsFaulted || _coming.GetAwaiter().GetResult() is not { } picture)
        {
            Log.Warning($"{_pictures[_next].Relative} is no picture");
            Stop();
            Failed?.Invoke();
            return;
        }
        Get<Image>()?.Sprite = new Sprite(_pictures[_next].Name, picture);
        if (_next == 0)
        {
            _start = Time.RealNow;
            Channel.Play();
            Prepared?.Invoke();
        }
        // What a slow machine cannot show in time is left out, or picture and sound would part.
        _next = Math.Max(_next + 1, (int)((Time.RealNow - _start) * PicturesPerSecond));
        Fetch();
    }

    void Fetch()
    {
        var path = _next < _pictures.Length ? _pictures[_next].Path : null;
        _coming = path == null ? null : Task.Run(() => SKImage.FromEncodedData(path));
    }
}
