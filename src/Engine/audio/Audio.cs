namespace Engine;

/// <summary>The channels of the sound device. Without a sound card the game plays on in silence.</summary>
public static class Audio
{
    static readonly Dictionary<int, AudioChannel> Channels = [];
    static readonly List<string> Names = [];

    public static float MasterVolume { get; set; } = 1;

    /// <summary>Names of all sounds that were started without a window, for tests.</summary>
    public static IReadOnlyList<string> Played => Names;

    /// <summary>Channels live as long as the program.</summary>
    public static AudioChannel Channel(int index)
    {
        if (!Channels.TryGetValue(index, out var channel)) Channels[index] = channel = new AudioChannel();
        return channel;
    }

    internal static Voice? Start(AudioClip clip, bool loops)
    {
        if (Loop.HasWindow) return Speaker.Start(clip, loops);
        Names.Add(clip.Name);
        return null;
    }

    internal static void Step() => Speaker.Step();

    internal static void Reset()
    {
        foreach (var channel in Channels.Values) channel.Stop();
        Channels.Clear();
        Names.Clear();
        MasterVolume = 1;
    }
}
