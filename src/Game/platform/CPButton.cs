namespace Game;

/// <summary>Another game that is recommended here.</summary>
public class VideoAndUrl
{
    const string IdMark = "?id=";

    public string name { get; set; } = "";

    /// <summary>Address of the film.</summary>
    public string videoClip { get; set; } = "";

    /// <summary>How often it is shown, compared with the others.</summary>
    public float weight { get; set; } = 1;

    public string androidUrl { get; set; } = "";

    /// <summary>The name under which the store knows the game.</summary>
    public string? bundleID => androidUrl.IndexOf(IdMark, StringComparison.Ordinal) is >= 0 and var at ? androidUrl[(at + IdMark.Length)..] : null;
}

/// <summary>Shows films of other games in turn; a tap leads to their page. Without any it goes away.</summary>
public class CPButton : Component
{
    VideoPlayer _vp = null!;
    List<VideoAndUrl> _videoList = [];
    int _mediaIndex;

    /// <summary>Filled by whoever has something to recommend.</summary>
    public static List<VideoAndUrl> VideoList { get; } = [];

    protected override void OnCreate()
    {
        _vp = Object.GetOrAdd<VideoPlayer>();
        _videoList = [.. VideoList.Where(IsWorthShowing).OrderByDescending(video => video.weight)];
        if (_videoList.Count > 0) Object.GetInChildren<Button>(inactive: true)?.AddButtonEvent(LinkToStore);
        else
        {
            VelkardLogger.Error("No CP video and url found!");
            Object.Destroy();
        }
    }

    static bool IsWorthShowing(VideoAndUrl video)
    {
        var fault = video.bundleID == Velkard.BundleId ? "it is targeting this game"
            : video.androidUrl == "" || video.videoClip == "" ? "it does not contain store url or video" : null;
        if (fault != null) VelkardLogger.Warn($"Removing {video.name} because {fault}");
        return fault == null;
    }

    protected override void OnEnable() => Play();

    protected override void OnDisable() => StopPlayback();

    protected override void OnFocus(bool focused)
    {
        if (focused) Play();
        else StopPlayback();
    }

    void Play()
    {
        if (_videoList.Count == 0) return;
        var chance = Device.Random.NextSingle() * _videoList.Sum(video => video.weight);
        var place = _videoList.FindIndex(video => (chance -= video.weight) < 0);
        if (place >= 0) _mediaIndex = place;
        _vp.Play(_videoList[_mediaIndex].videoClip);
    }

    public void LinkToStore() => CustomOpenURL.OpenURL(_videoList[_mediaIndex].androidUrl);

    public void StopPlayback() => _vp.Stop();
}
