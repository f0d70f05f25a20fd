namespace Game;

/// <summary>Five channels for short sounds, used in turn, and one for music.</summary>
public class SoundManager
{
    const int EffectChannels = (int)Define.Sound.Bgm;

    /// <summary>Heard so often that each time sounds a little different.</summary>
    static readonly HashSet<string> Frequent = ["button click", "tile_select", "Projectile", "egg crack"];

    /// <summary>In seconds. What begins within a crowd shares its loudness, and a copy of the same sound would only double it.</summary>
    const double Crowd = 0.3, Copy = 0.04;

    readonly List<(AudioClip Clip, double Start)> _crowd = [];
    readonly AudioChannel[] _audioSources = new AudioChannel[(int)Define.Sound.MaxCount];
    readonly Dictionary<string, AudioClip?> _audioClips = [];
    int _effectCount;
    Tween? _fade;

    static bool IsOn => Settings.UseSound;

    AudioChannel Music => _audioSources[(int)Define.Sound.Bgm];

    public void Init()
    {
        for (var i = 0; i < _audioSources.Length; i++) _audioSources[i] = Audio.Channel(i);
        Music.Loop = true;
    }

    public void Play(string path, float volume = 1)
    {
        if (!IsOn) return;
        Play(GetOrAddAudioClip(path), Define.Sound.Effect0, volume);
        _effectCount = (_effectCount + 1) % EffectChannels;
    }

    /// <summary>Music that plays fades out first.</summary>
    public void Play(AudioClip? audioClip, Define.Sound type, float volume)
    {
        if (!IsOn || audioClip == null) return;
        if (type != Define.Sound.Bgm)
        {
            PlayEffect(audioClip, volume);
            return;
        }
        _fade?.Kill();
        if (Music.IsPlaying) _fade = Music.VolumeTo(0, 1).OnComplete(() => StartMusic(audioClip, volume));
        else StartMusic(audioClip, volume);
    }

    void PlayEffect(AudioClip clip, float volume)
    {
        var pitch = Frequent.Contains(clip.Name) ? 0.97f + 0.06f * Device.Random.NextSingle() : 1;
        _crowd.RemoveAll(other => Time.RealNow - other.Start > Crowd);
        if (_crowd.Exists(other => other.Clip == clip && Time.RealNow - other.Start < Copy)) return;
        _crowd.Add((clip, Time.RealNow));
        _audioSources[_effectCount].PlayOnce(clip, volume / MathF.Sqrt(_crowd.Count), pitch);
    }

    void StartMusic(AudioClip clip, float volume)
    {
        Music.Volume = volume;
        Music.Clip = clip;
        Music.Play();
    }

    /// <summary>A missing sound is looked for once.</summary>
    public AudioClip? GetOrAddAudioClip(string path)
    {
        if (!_audioClips.TryGetValue(path, out var clip)) _audioClips[path] = clip = Pictures.Load<AudioClip>(path);
        if (clip == null) Log.Info($"AudioClip Missing ! {path}");
        return clip;
    }

    public void PlayBG(Define.PlayType type, float volume)
    {
        if (!IsOn) return;
        var winter = DataRepository.Event.GetEventInOngoing(EventType.MBR)?.Theme == 1;
        Play(GetOrAddAudioClip(PlayMode.Of(type).Music(winter)), Define.Sound.Bgm, volume);
    }

    /// <summary>Also what would have followed the music that fades out.</summary>
    public void StopBG()
    {
        _fade?.Kill();
        Music.Stop();
    }

    public void TribeJoinBGM() => Play(GetOrAddAudioClip("TribeSystem"), Define.Sound.Bgm, 0.05f);

    public void Clear()
    {
        StopBG();
        foreach (var channel in _audioSources)
        {
            channel.Stop();
            channel.Clip = null;
        }
        _audioClips.Clear();
    }
}
