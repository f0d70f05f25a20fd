namespace Engine;

/// <summary>The sound device and its channels.</summary>
public static partial class Audio
{
    static readonly Dictionary<int, AudioChannel> Channels = [];

    public static float MasterVolume { get; set; } = 1;

    /// <summary>Channels live as long as the program.</summary>
    public static AudioChannel Channel(int index) =>
        Channels.TryGetValue(index, out var channel) ? channel : Channels[index] = new AudioChannel();

    internal static void Reset()
    {
        Channels.Clear();
        MasterVolume = 1;
    }
}
